namespace tovo.Core;

public partial class GameManager
{
    private static void LoadBookmarkConfig(JsonNode config) =>
        Game.Instance.MaxBookmarksCapacity = config.UInt("maxBookmarkSlots", Game.Instance.MaxBookmarksCapacity);

    private static void LoadBookmarkCapacity(JsonNode player) =>
        Game.Instance.BookmarksCapacity = player.UInt("bookmarkCapacity", Game.Instance.BookmarksCapacity);

    private static void LoadBookmarks(JsonNode data)
    {
        if (data.GetValue("bookmarks") is { } bookmarks)
            Game.Instance.Bookmarks =
            [
                .. bookmarks.Elements().Select(json => new BookmarkFormatter(json).ToBookmark()),
            ];
    }
}
