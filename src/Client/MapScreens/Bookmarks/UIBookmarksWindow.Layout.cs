/*
 * Lays out the bookmarks window: tabs, a list stacked with a notice for when it is empty, and a
 * footer button for more slots. A tab passes its category to OpenCategory, and the list fills each
 * row from _shown. Rebuild sets the row count and decides whether the notice and the footer are
 * seen.
 */
namespace tovo.MapScreens;

public sealed partial class UIBookmarksWindow
{
    private Toggle allToggle = null!;
    private ScrollView scrollView = null!;
    /// <summary>
    /// Its Count must not exceed that of _shown, since rows are read from there by index.
    /// </summary>
    private RecyclingList grid = null!;
    private Node emptyState = null!;
    private Label emptyStateLabel = null!;
    private Node addBookmarkButton = null!;

    protected override Node Build()
    {
        // Shared by the tabs, so that they form one group. The All tab starts out selected, in
        // line with the initial currentOpenCategory.
        var tabs = new ToggleGroup();
        return Theme.Window(
            "BookmarkWindowTitle",
            Theme.Banner("bookmarks_chart", Theme.Strong("BookmarksHint")),
            Theme.TabBar(
                allToggle = Tab(All, "icon_map").Do(tab => tab.SetSilently(true)),
                Tab("Favourite", "icon_favourite"),
                Tab("Friend", "icon_friend"),
                Tab("Enemy", "icon_enemy")
            ),
            Ui.Stack(
                    scrollView = Theme.List(
                        out grid,
                        UIBookmarkListItem.Height,
                        () => Node.With<UIBookmarkListItem>(),
                        (row, index) => row.Set(_shown[index])
                    ),
                    emptyState = Theme
                        .Empty("NoBookmarksNotice", "bookmarkItem")
                        .Do(empty => emptyStateLabel = empty.GetAllInChildren<Label>(includeInactive: true).First())
                        .Hidden()
                )
                .Grow(),
            addBookmarkButton = Theme.Footer(Theme.Button("BookmarksAddSlots", Bookmarking.ShowSlotItems))
        );

        // The category is part of the label's term, the node's name and the text that Rebuild
        // parses, so apart from All it must be the exact name of an AvatarType.
        Toggle Tab(string category, string icon) =>
            Theme.Tab($"BookmarkLabel{category}", icon, tabs, () => OpenCategory(category)).Named(category);
    }
}
