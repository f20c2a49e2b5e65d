/*
 * Sends bookmark changes to the server and keeps the list in Game in step with the replies. Saving
 * and deleting both pass through ChangeBookmarks, which touches the local list only in its
 * accepted callback and then refreshes the bookmarks window. The loaders fill the list and its two
 * limits from server data.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <param name="slot">0 for a new bookmark.</param>
    public void SaveBookmark(int coordinates, int avatar, string name, int slot, Action leave) =>
        ChangeBookmarks(
            response => m_RequestManager.SaveBookmark(response, coordinates, avatar, name, slot),
            reply =>
            {
                // A new bookmark is sent with slot 0 and takes its number from the reply; if the
                // reply names no slot, the one that was sent is kept.
                var saved = new Bookmark((Bookmark.AvatarType)avatar, coordinates, name, reply.Int("slot", slot));
                // Makes an edit a replacement: saving slot 4 drops the old slot 4 before the new
                // entry joins the end of the list.
                ForgetBookmark(saved.Slot);
                Game.Instance.Bookmarks.Add(saved);
                UINotification.Instance.ShowReceived(Localization.Get("BookmarkSavedSuccess"), "advisor_circle");
            },
            leave
        );

    public void DeleteBookmark(int slot) =>
        ChangeBookmarks(
            response => m_RequestManager.DeleteBookmark(slot, response),
            _ =>
            {
                ForgetBookmark(slot);
                UIModal.Instance.HideAll();
            }
        );

    private void ChangeBookmarks(
        Func<Response, IEnumerator> request,
        Action<JsonNode> accepted,
        Action? leave = null
    ) =>
        Server.Ask(
            this,
            request,
            accepted: reply =>
            {
                accepted(reply);
                // Comes after the list has changed, because the window reads it anew. Without an
                // existing window nothing is refreshed.
                uiLayers.Windows.Existing<UIBookmarksWindow>()?.RefreshView();
            },
            loader: true,
            leave: leave
        );

    private static void ForgetBookmark(int slot) =>
        Game.Instance.Bookmarks.RemoveAll(bookmark => bookmark.Slot == slot);

    private static void LoadBookmarkConfig(JsonNode config) =>
        Game.Instance.MaxBookmarksCapacity = config.UInt("maxBookmarkSlots", Game.Instance.MaxBookmarksCapacity);

    private static void LoadBookmarkCapacity(JsonNode player) =>
        Game.Instance.BookmarksCapacity = player.UInt("bookmarkCapacity", Game.Instance.BookmarksCapacity);

    private static void LoadBookmarks(JsonNode data)
    {
        // Data without "bookmarks" leaves the present list alone, whereas an empty one empties it.
        if (data.GetValue("bookmarks") is { } bookmarks)
            Game.Instance.Bookmarks =
            [
                .. bookmarks.Elements().Select(json => new BookmarkFormatter(json).ToBookmark()),
            ];
    }
}
