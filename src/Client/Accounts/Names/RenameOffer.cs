/*
 * Settles which item a rename takes and whether it must first be bought, and gives both rename
 * dialogs the text, the price and the name check that follow from it. A dialog calls Find, asks
 * Takes as the player types and then calls Submit. The record is a snapshot, so a dialog has to
 * call Find again to see a change.
 */
namespace tovo.Accounts;

/// <summary>The item that a rename takes: the player's own, or else the store's.</summary>
internal sealed record RenameOffer(Item? Item, bool IsOwned)
{
    public const int LongestName = 12;

    public string Info =>
        IsOwned ? Localization.Get("ChangePlayerNameUseItemInfo")
        : Item == null ? Localization.Get("FeatureUnavailable")
        : Localization.Get("ChangePlayerNameItemMissing", ("AMOUNT", 1), ("GOLD_COST", Price));

    public string Price => Utils.FormatNumber(Item?.GoldCost ?? 0);

    public static RenameOffer Find()
    {
        var items = Game.Instance.Items;
        // An owned item comes before the store's. With neither, Item is null and Takes refuses
        // every name.
        var owned = items.GetMyItems(ItemsHandler.ItemCategory.Other).OfType<ItemChangeName>().FirstOrDefault();
        return new(owned ?? items.GetChangeNameStoreItem(), owned != null);
    }

    public static void ToastSuccess() =>
        UINotification.Instance.ShowReceived(Localization.Get("ChangeNameSuccessMessage"), "advisor_circle");

    /// <summary>Whether that is another name.</summary>
    public bool Takes(string typed) =>
        Item != null && Markup.Strip(typed) is not "" and var name && name != Game.Instance.User.Name;

    /// <summary>The outcome comes with <see cref="GameManager.UpdateUserName"/>.</summary>
    public void Submit(string typed)
    {
        // The keyboard can submit while the button is disabled, so the check is repeated; it also
        // ensures that Item is not null below.
        if (!Takes(typed))
            return;
        var (manager, name, item) = (GameManager.Instance, Markup.Strip(typed), Item!);
        if (IsOwned)
            manager.UseItem(item, 1, info: name);
        else
            GoldSpending.Spend(item.GoldCost, () => manager.BuyAndUseItem(item, 1, info: name));
        AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.changeName);
    }
}
