/*
 * Raises the player's bookmark capacity after a use by adding this item's quantity on the client,
 * then confirms it with a toast.
 */
namespace tovo.Items;

public sealed class ItemBookmark(JsonNode json)
    : FixedItem("bookmarkItem", "BookmarkSlotsItemTitle", "BookmarkSlotsItemDescription", json.UInt("amount"))
{
    protected override Fillings Filling => Fillings.UsedFromLists;

    public override void AfterUseItem(Item item, uint amount, Response response)
    {
        Game.Instance.BookmarksCapacity += Quantity;
        ItemDialogs.ToastReceived(Localization.Get("BookmarkSlotsAddedNotification"), GetIconSpriteName());
    }
}
