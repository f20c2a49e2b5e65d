/*
 * Builds a chest from its json: ChestLook supplies the kind, order, category and icon, and
 * ReadContents fills two dictionaries with the listed items and their amounts. Cells show the
 * ordinary items both for display and for sale. After a use, AfterUseItem hands the pieces in the
 * server's reply to the receiver for that kind of chest.
 */
namespace tovo.Items;

/// <summary>A chest or crate: a fixed list of items, or pieces that the server draws when it is opened.</summary>
public sealed partial class ItemResourcePack : Item<BaseItemResourcePack>
{
    private readonly ChestLook _look;

    public enum Type
    {
        None,
        ResourcesChest,
        HolidayChest,
        EasterChest,
        ResourcesPack1,
        ResourcesPack2,
        ResourcesPack3,
        SpeedUpPack1,
        SpeedUpPack2,
        SpeedUpPack3,
        HeroEquipment,
        HeroSupplies,
        CommanderPartsChest,
    }

    /// <summary>
    /// The catalogue must already hold the items that the chest lists, because ids it does not find
    /// are left out.
    /// </summary>
    public ItemResourcePack(JsonNode json, ItemsHandler catalogue)
        : base(new() { chestType = json.Text("type") })
    {
        // Relies on chestType, which the base call has already stored; YieldsPieces below in turn
        // needs the ChestType set here.
        _look = ChestLook.Of(chestType);
        (itemDataSpecific.ChestType, OrderIndex, ItemCategory) = (_look.Type, _look.Order, _look.Category);
        if (YieldsPieces)
            itemDataSpecific.chestItemsAmount = json.Int("amount");
        ReadContents(json.GetValue("gameItems"), catalogue, m_Items);
        ReadContents(json.GetValue("equipmentItems"), catalogue, m_EquipmentItems);
    }

    public Dictionary<Item, int> m_Items => itemDataSpecific.m_Items;
    public Dictionary<Item, int> m_EquipmentItems => itemDataSpecific.m_EquipmentItems;
    public string chestType => itemDataSpecific.chestType;
    public Type ChestType => itemDataSpecific.ChestType;
    public int ChestItemsAmount => itemDataSpecific.chestItemsAmount;

    /// <summary>
    /// Commander parts chests are offered for multiple use, all others as packs.
    /// </summary>
    public override ItemAction BagAction =>
        ChestType == Type.CommanderPartsChest ? ItemAction.MultipleUse : ItemAction.Pack;

    protected override Fillings Filling => Fillings.UsedFromLists with { Owned = OwnedRow.Use };

    /// <summary>
    /// These kinds take a piece count from the json, and their pieces arrive with the reply to a
    /// use.
    /// </summary>
    public bool YieldsPieces => ChestType is Type.HeroEquipment or Type.HeroSupplies or Type.CommanderPartsChest;

    public override string GetIconSpriteName() => _look.Icon;

    public override string GetTitle() => Localization.Get(_look.TitleTerm);

    /// <summary>
    /// The three placeholders all take the same count, so a term may use whichever fits its
    /// wording.
    /// </summary>
    public override string GetDescription() =>
        Localization
            .Get(_look.DescriptionTerm)
            .Replace("{EQUIPMENT_AMOUNT}", Utils.FormatNumber(ChestItemsAmount))
            .Replace("{SUPPLIES_AMOUNT}", $"{ChestItemsAmount}")
            .Replace("{AMOUNT}", $"{ChestItemsAmount}")
            .WrapRightToLeft(50);

    public override string GetTooltipDescription() =>
        ChestType == Type.HeroEquipment ? $"{GetDescription()}\n{DescribeOnlyPiece()}" : GetDescription();

    public override void SetItemForDisplay(IItemCell uiItem, bool useButtonVisible)
    {
        base.SetItemForDisplay(uiItem, useButtonVisible);
        uiItem.SetContents(m_Items);
    }

    public override void SetItemForBuy(IItemCell uiItem)
    {
        base.SetItemForBuy(uiItem);
        uiItem.SetContents(m_Items);
    }

    public override void AfterUseItem(Item item, uint amount, Response response)
    {
        if (ChestType == Type.HeroEquipment)
            GameManager.Instance.EquipmentChestOpened(response.Message.GetValue("chestEquipment"));
        if (ChestType == Type.HeroSupplies)
            GameManager.Instance.SuppliesChestOpened(response.Message.GetValue("supplies"));
        // A reply without commanderParts opens no window.
        if (ChestType == Type.CommanderPartsChest && response.Message.GetValue("commanderParts") is { } parts)
            UIWindowGifts.Show<UIWindowGenericGifts>(ItemModel.ReadAll(parts));
    }

    private static void ReadContents(JsonNode? entries, ItemsHandler catalogue, Dictionary<Item, int> contents)
    {
        foreach (var entry in entries.Elements().Where(entry => entry.Has("id") && entry.Has("amount")))
        {
            // A later entry for an equal item replaces the earlier amount: 2 followed by 3 leaves
            // 3, not 5.
            if (catalogue.GetItem(entry.Int("id")) is { } item)
                contents[item] = entry.Int("amount");
        }
    }

    /// <summary>The first-level bonuses of a chest that holds just one piece of equipment, a line each.</summary>
    private string DescribeOnlyPiece()
    {
        // With no piece or several, the tooltip gets no bonus lines.
        if (m_EquipmentItems.Count != 1)
            return "";
        var id = m_EquipmentItems.Keys.First().Id;
        // Item ids are text, so the equipment id is formatted before it is compared.
        var piece = Game.Instance.AvailableEquipmentItems?.FirstOrDefault(piece => $"{piece.EquipmentId}" == id);
        // A missing equipment list, an unknown id and a piece without levels all end in an empty
        // list, and so in an empty text.
        var bonuses = piece?.Levels.FirstOrDefault()?.BonusesList ?? [];
        return string.Concat(
            bonuses.Select(bonus => $"{Bonuses.Names[bonus.Key]} - {Utils.FormatPercent(bonus.Value)}\n")
        );
    }
}
