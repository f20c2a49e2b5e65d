namespace tovo.Core;

public partial class Game
{
    public List<Bookmark> Bookmarks { get; set; } = [];

    /// <summary>The slots that the player owns; items add more, up to <see cref="MaxBookmarksCapacity"/>.</summary>
    public uint BookmarksCapacity { get; set; }
    public uint MaxBookmarksCapacity { get; set; }

    private void ResetBookmarks()
    {
        Bookmarks = [];
        BookmarksCapacity = 0;
    }
}
