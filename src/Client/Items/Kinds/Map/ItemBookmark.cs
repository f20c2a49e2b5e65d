namespace tovo.Items;

public sealed class ItemBookmark(JsonNode json)
    : FixedItem("bookmarkItem", "BookmarkSlotsItemTitle", "BookmarkSlotsItemDescription", json.UInt("amount"))
{
    private const int SlotsPerItem = 5;
    private const int MostItems = 10;

    /// <summary>How many more of these items the player may buy before reaching the most bookmarks there can be.</summary>
    public static long FreeSlots =>
        Math.Max(
            0,
            ((long)Game.Instance.MaxBookmarksCapacity - Game.Instance.BookmarksCapacity) / SlotsPerItem - Owned
        );

    public static bool IsSoldOut => Owned + Game.Instance.BookmarksCapacity / SlotsPerItem >= MostItems;

    private static int Owned =>
        Game.Instance.Items.GetMyItems("bookmarkSlots", includeEmpties: false).FirstOrDefault()?.Amount ?? 0;

    protected override (int, int) LineLengths => (0, 50);

    protected override Fillings Filling => Fillings.UsedFromLists;

    public override void AfterUseItem(Item item, uint amount, Response response)
    {
        Game.Instance.BookmarksCapacity += Quantity;
        ItemDialogs.ToastReceived(Localization.Get("BookmarkSlotsAddedNotification"), GetIconSpriteName());
    }
}
