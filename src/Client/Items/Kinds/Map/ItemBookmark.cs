namespace tovo.Items;

public sealed class ItemBookmark(JsonNode json)
    : FixedItem("bookmarkItem", "BookmarkSlotsItemTitle", "BookmarkSlotsItemDescription", json.UInt("amount"))
{
    private const int SlotsPerItem = 5;
    private const int MostItems = 10;

    public override bool IsOfUse => Owned + Game.Instance.BookmarksCapacity / SlotsPerItem < MostItems;

    /// <summary>How many more of these items fit before the player reaches the most bookmarks there can be.</summary>
    private static long FreeSlots =>
        Math.Max(
            0,
            ((long)Game.Instance.MaxBookmarksCapacity - Game.Instance.BookmarksCapacity) / SlotsPerItem - Owned
        );

    private static int Owned =>
        Game.Instance.Items.GetMyItems("bookmarkSlots", includeEmpties: false).FirstOrDefault()?.Amount ?? 0;

    protected override (int, int) LineLengths => (0, 50);

    protected override Fillings Filling => Fillings.UsedFromLists;

    /// <summary>What the player can pay for, but of this kind no more than he has room for.</summary>
    public static long MostToGet(Item item, long affordable) =>
        item is ItemBookmark ? Math.Min(FreeSlots, affordable) : affordable;

    public override string DescribeUse(uint amount) => Localization.Get("BookmarkSlotsAddedNotification");

    public override void AfterUseItem(Item item, uint amount, Response response) =>
        Game.Instance.BookmarksCapacity += Quantity;
}
