/*
 * Draws one row of the bookmarks list and offers to delete, edit, share or visit its bookmark. Set
 * stores the bookmark and fills the row, and the button handlers then act on whatever was stored
 * last. Deleting goes through a confirmation and the GameManager, and editing through the
 * bookmarks dialog, so the row never changes the list itself.
 */
namespace tovo.MapScreens;

public sealed class UIBookmarkListItem : View
{
    /// <summary>
    /// The window gives this to its list as the row height, so the picture of 112 and the buttons
    /// have to fit within it.
    /// </summary>
    public const float Height = 160;

    private const float ButtonSize = 88;

    private Label nameLabel = null!;
    private Label coordinatesLabel = null!;
    private Image avatarSprite = null!;
    private Image borderSprite = null!;
    private Bookmark _bookmark = null!;

    private Vector2 coordinates2D => KingdomsHandler.GetGridPostionAsVector2(_bookmark.Coordinates1D);

    /// <summary>
    /// Rows are reused for other bookmarks, so each part that shows bookmark data must be
    /// overwritten here, or it would keep the former one's.
    /// </summary>
    public void Set(Bookmark bookmark)
    {
        _bookmark = bookmark;
        avatarSprite.SpriteName = Bookmarking.IconOf(bookmark.Avatar);
        borderSprite.SpriteName = Bookmarking.FrameOf(bookmark.Avatar);
        nameLabel.Text = bookmark.Name;
        coordinatesLabel.Text = KingdomsHandler.GetDisplayCoordinatesFrom1D(bookmark.Coordinates1D);
    }

    public void DeleteBookmark()
    {
        // Read before the question appears: the row may hold another bookmark by the time the
        // player confirms, and the one that was pressed must go.
        var slot = _bookmark.Slot;
        UIGeneralModalWithConfirmation.AskTerms(
            "BookmarkWindowTitle",
            "DeleteBookmarkConfirmation",
            () => GameManager.Instance.DeleteBookmark(slot)
        );
    }

    /// <summary>
    /// Passes the existing slot along, which makes the later save replace this bookmark.
    /// </summary>
    public void EditBookmark() =>
        GameManager.Instance.uiModals.bookmarksModal.SetBookmarkModal(
            coordinates2D,
            _bookmark.Name,
            (int)_bookmark.Avatar,
            _bookmark.Slot,
            isEditMode: true
        );

    public void SeeOnMap() => GameManager.Instance.GoToMapGridPosition(coordinates2D);

    public void CopyCoordinates() => GameManager.Instance.CopyCoordinates(coordinates2D);

    protected override Node Build() =>
        Theme.CardRow(
            Ui.Stack(borderSprite = Ui.Image(), avatarSprite = Theme.Icon(size: 80)).Size(112),
            Ui.Column(0, nameLabel = Theme.Strong().Plain().OneLine(), coordinatesLabel = Theme.Caption().OneLine())
                .Grow(),
            Ui.Row(
                8,
                Theme.IconButton("icon_trash", DeleteBookmark, Tone.Red, ButtonSize).Named("Delete"),
                Theme.IconButton("icon_edit", EditBookmark, Tone.Blue, ButtonSize).Named("Edit"),
                TileWidgets.Share(CopyCoordinates),
                Theme.IconButton("icon_next", SeeOnMap, Tone.Green, ButtonSize).Named("Visit")
            )
        );
}
