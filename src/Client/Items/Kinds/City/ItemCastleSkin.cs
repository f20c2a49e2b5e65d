/*
 * Represents a castle skin, either the built-in default or one from the catalogue that is
 * permanent or timed. The presence of "seconds" in the definition decides between the last two,
 * and with them the category, the title and the label on the cell. The item's information leads
 * the player to the castle's details.
 */
namespace tovo.Items;

public sealed partial class ItemCastleSkin : Item<BaseItemCastleSkin>
{
    /// <summary>The default skin, which no catalogue entry stands for.</summary>
    public ItemCastleSkin()
        : base(new() { IsDefaultSkin = true, IsPermanent = true }) { }

    /// <summary>
    /// A skin without "seconds" is permanent and gets the category None, which keeps ItemsHandler
    /// from marking it as recent when it is gained. A timed skin is Special and can be marked.
    /// </summary>
    public ItemCastleSkin(JsonNode json)
        : base(
            new()
            {
                OrderIndex = 1,
                ItemCategory = json.Has("seconds") ? ItemsHandler.ItemCategory.Special : ItemsHandler.ItemCategory.None,
                Quantity = json.UInt("seconds"),
                IsPermanent = !json.Has("seconds"),
                SkinType = json.Text("type"),
                BonusValue = json.UInt("bonusValue"),
                BonusType = json.Int("bonusType"),
                CounterBonusType = json.Int("counterBonusType"),
            }
        ) { }

    public string SkinType => itemDataSpecific.SkinType;
    public uint BonusValue => itemDataSpecific.BonusValue;
    public int BonusType => itemDataSpecific.BonusType;
    public int CounterBonusType => itemDataSpecific.CounterBonusType;
    public bool IsDefaultSkin => itemDataSpecific.IsDefaultSkin;
    public bool IsPermanent => itemDataSpecific.IsPermanent;

    protected override (string, string) Information => (GetTitle(), Localization.Get("CastleSkinItemWhere"));
    protected override Fillings Filling => new(OwnedRow.Info, BuyRow.Plain, BuyAndUseRow.Plain);

    /// <summary>
    /// Counts whole days and drops the remainder: 604800 seconds give "7", and 90000 give "1".
    /// </summary>
    private string Days => $"{TimeSpan.FromSeconds(Quantity).Days}";

    public override string GetIconSpriteName() => "skin_" + SkinType;

    public override string GetTitle()
    {
        // The skin type becomes part of the text key with its first letter raised, so a new type
        // needs texts under matching keys: "Name" if permanent, "ItemTitle" if timed.
        var stem = "CastleSkin" + SkinType.FirstCharToUpper();
        var title = IsPermanent
            ? Localization.Get(stem + "Name")
            : Localization.Get(stem + "ItemTitle").Replace("{DAYS}", Days);
        return title.WrapRightToLeft(40);
    }

    public override string GetDescription() => Localization.Get("CastleSkinItemDescription").WrapRightToLeft(40);

    public override void SetItemForDisplay(IItemCell uiItem, bool useButtonVisible)
    {
        base.SetItemForDisplay(uiItem, useButtonVisible);
        // A permanent skin has no duration to show, so its cell gets no day count.
        if (!IsPermanent)
            uiItem.SetSpecialLabelBig(Days);
    }

    protected override void ShowInformation() =>
        UIGeneralModalWithConfirmation.AskTerms(
            "CastleSkinTabSkin",
            "CastleSkinItemInfo",
            () => UIMoreMenu.OpenBuildingDetails(BuildingsTypes.CASTLE)
        );
}
