/*
 * Reads from the json which quest list it renews, and names its icon and texts after that type.
 * Whoever shows an entry sets ActionType, which decides both the owned row and the use button.
 * Both ways of use go back from the current window and then hand one item to GameManager, with
 * GoldSpending in between when it must be bought.
 */
namespace tovo.Items;

/// <summary>Renews one list of timed quests.</summary>
public sealed class ItemRefreshQuests : Item<BaseItemRefreshQuests>
{
    public enum Type
    {
        None,
        Daily,
        Alliance,
        Vip,
    }

    public enum ActionButton
    {
        /// <summary>
        /// Being the first member, this is the value ActionType has until it is set.
        /// </summary>
        Info,
        Use,
        BuyAndUse,
    }

    public ItemRefreshQuests(JsonNode json)
        : base(new() { ItemCategory = ItemsHandler.ItemCategory.Other, Quantity = json.UInt("amount") })
    {
        itemDataSpecific.QuestType = json.Text("type") switch
        {
            "daily" => Type.Daily,
            "alliance" => Type.Alliance,
            "vip" => Type.Vip,
            _ => Type.None,
        };
    }

    public Type QuestType => itemDataSpecific.QuestType;

    // A second one would only draw the list again.
    public override bool CanUseMultiple => false;
    /// <summary>
    /// The alliance list needs a membership and the VIP list an active VIP level; the other types,
    /// None included, pass.
    /// </summary>
    public override bool HasUse =>
        QuestType switch
        {
            Type.Alliance => Game.Instance.User.IsInAlliance,
            Type.Vip => Game.Instance.ActiveVipLevel != null,
            _ => true,
        };

    public override ItemAction BagAction => UseInBag;

    /// <summary>The button that this entry's owned row offers.</summary>
    public ActionButton ActionType { get; set; }

    /// <summary>
    /// BuyAndUse reaches the last arm, so its owned row offers no use.
    /// </summary>
    protected override Fillings Filling =>
        Fillings.UsedElsewhere with
        {
            Owned = ActionType switch
            {
                ActionButton.Use => OwnedRow.Slot,
                ActionButton.Info => OwnedRow.Info,
                _ => OwnedRow.NoUse,
            },
        };

    public override string GetIconSpriteName() => $"refresh_{QuestType}";

    public override string GetTitle() => Localization.Get($"Refresh{QuestType}MissionsItemTitle");

    public override string GetDescription() => Localization.Get($"Refresh{QuestType}MissionsItemDescription");

    /// <summary>
    /// The caller's useButtonVisible is ignored in favour of ActionType.
    /// </summary>
    public override void SetItemForDisplay(IItemCell uiItem, bool useButtonVisible) =>
        base.SetItemForDisplay(uiItem, useButtonVisible: ActionType == ActionButton.Use);

    protected override void UseFrom(IItemCell cell)
    {
        UIWindow.GoBack();
        GameManager.Instance.UseItem(this, 1);
    }

    protected override void BuyAndUseFrom(IItemCell cell)
    {
        SoundManager.Instance.PlayTapSound();
        // Leaving the window is part of the callback, so it stays open unless GoldSpending runs
        // it.
        GoldSpending.Spend(
            GoldCost,
            () =>
            {
                UIWindow.GoBack();
                GameManager.Instance.BuyAndUseItem(this, 1);
            }
        );
    }
}
