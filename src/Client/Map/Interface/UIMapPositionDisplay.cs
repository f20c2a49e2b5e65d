/*
 * Shows the view's middle tile as text and offers buttons for entering coordinates and opening
 * bookmarks. Build subscribes OnUpdateMap to the close view, whose updates rewrite the label when
 * the tile has changed.
 */
namespace tovo.UI;

/// <summary>The coordinates of the middle of the view, between the buttons that lead to other places.</summary>
public sealed class UIMapPositionDisplay(MapController closeView) : View
{
    private const float ButtonSize = 76;

    private Label positionLabel = null!;
    private Node _bookmarks = null!;
    private Vector2? lastGridPos;

    public void OnUpdateMap(Vector2 gridPos)
    {
        // The map can report the same tile repeatedly; the text is formatted again just for a new
        // one.
        if (gridPos == lastGridPos)
            return;
        lastGridPos = gridPos;
        // The arena has no bookmarks button, and its places are written without a kingdom.
        _bookmarks.SetActive(!TappedTile.InArena);
        positionLabel.Text = TappedTile.InArena
            ? ReportTexts.Place(gridPos, inKingdom: false)
            : KingdomsHandler.GetDisplayCoordinatesWithKingdomStringLoc(gridPos);
    }

    /// <summary>
    /// Null equals no position, so the first update after enabling is written even if the view has
    /// not moved.
    /// </summary>
    protected override void OnEnabled() => lastGridPos = null;

    protected override Node Build()
    {
        closeView.OnUpdateMap += OnUpdateMap;
        return Ui.Row(
            Theme.SmallGap,
            Theme
                .Pill(
                    Theme.Icon("icon_pin", 44),
                    positionLabel = Theme.Strong().FontSize(30).Centered().OneLine().Grow()
                )
                .Size(480, 68)
                .OnClick(OpenCoordinates)
                .Named("Coordinates"),
            _bookmarks = Theme.IconButton("bookmarkItem", OpenBookmarks, Tone.Blue, ButtonSize).Named("Bookmarks")
        );
    }

    private static void OpenCoordinates() =>
        UIModal.Instance.Show(GameManager.Instance.uiModals.goToMapCoordinatesModal);

    private static void OpenBookmarks() => GameManager.Instance.uiScripts.uiKingdomViewTopMenu.OpenBookmarksWindow();
}
