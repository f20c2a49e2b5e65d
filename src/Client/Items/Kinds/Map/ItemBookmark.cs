/*
 * Raises the bookmark capacity on the client after a use, and limits how many items one use may
 * take.
 */
namespace tovo.Items;

public sealed class ItemBookmark(JsonNode json)
    : FixedItem("bookmarkItem", "BookmarkSlotsItemTitle", "BookmarkSlotsItemDescription", json.UInt("amount"))
{
    private const int SlotsPerItem = 5;

    /// <summary>
    /// Whole items only, because the division rounds down: 12 free slots allow 2 items, and 4 allow
    /// none.
    /// </summary>
    public override long MostOfUse =>
        ((long)Game.Instance.MaxBookmarksCapacity - Game.Instance.BookmarksCapacity) / SlotsPerItem;

    protected override (int, int) LineLengths => (0, 50);

    protected override Fillings Filling => Fillings.UsedFromLists;

    public override string DescribeUse(uint amount) => Localization.Get("BookmarkSlotsAddedNotification");

    public override void AfterUseItem(Item item, uint amount, Response response) =>
        Game.Instance.BookmarksCapacity += Quantity;
}
