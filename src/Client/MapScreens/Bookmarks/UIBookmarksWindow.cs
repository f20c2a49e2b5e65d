/*
 * Filters the player's bookmarks by the open tab and shows them. Enabling the window, opening a
 * tab and an accepted change each call RefreshView, which starts Rebuild; that reads Game afresh,
 * so callers hand nothing over.
 */
namespace tovo.MapScreens;

/// <summary>The player's bookmarks, all together or by kind.</summary>
public sealed partial class UIBookmarksWindow : View
{
    private const string All = "All";

    private string currentOpenCategory = All;
    private List<Bookmark> _shown = [];

    public void RefreshView() => StartRoutine(Rebuild());

    protected override void OnEnabled() => RefreshView();

    private void OpenCategory(string category)
    {
        currentOpenCategory = category;
        RefreshView();
    }

    private IEnumerator Rebuild()
    {
        // Everything is read after this wait, so changes made later in the same frame still show.
        yield return Wait.EndOfFrame;
        var game = Game.Instance;
        // "Friend" parses and keeps that kind alone. All relies on failing to parse, which selects
        // the whole list, sorted by kind and otherwise in its existing order.
        _shown = Enum.TryParse(currentOpenCategory, out Bookmark.AvatarType kind)
            ? game.Bookmarks.FindAll(bookmark => bookmark.Avatar == kind)
            : [.. game.Bookmarks.OrderBy(bookmark => bookmark.Avatar)];

        addBookmarkButton.SetActive(game.BookmarksCapacity < game.MaxBookmarksCapacity);
        emptyState.SetActive(_shown.Count == 0);
        emptyStateLabel.Term = currentOpenCategory == All ? "NoBookmarksNotice" : "NoBookmarksOfThisTypeNotice";
        grid.Count = _shown.Count;
        scrollView.ScrollToStart();
        foreach (var allTabTitle in allToggle.Node.GetAllInChildren<Label>(includeInactive: true))
            allTabTitle.Text =
                $"{Localization.Get("BookmarkLabelAll")} ({game.Bookmarks.Count}/{game.BookmarksCapacity})";
    }
}
