/*
 * Lays out the popup of open ground: a clearing, the place, a hint, the bonus, the number of
 * teleports and the button to move there. SetVisuals and UpdateVisuals fill the fields that Build
 * assigns.
 */
namespace tovo.MapScreens;

public sealed partial class UIModalTeleport
{
    private Label _coordsLabel = null!;
    private Label _frontLabel = null!;
    private Label _teleportsLeftLabel = null!;
    /// <summary>
    /// Has no text at first; SetVisuals picks its term.
    /// </summary>
    private Label _hint = null!;
    private Label _bonusLabel = null!;
    /// <summary>
    /// Hidden when the bonus text is empty.
    /// </summary>
    private Node _bonusHolder = null!;
    private Button _teleportButton = null!;
    private Button _bookmarkButton = null!;

    protected override Node Build() =>
        TileWidgets.Popup(
            Theme.Title("TileOpenGround"),
            Close,
            TileWidgets.Landscape("tile_clearing"),
            TileWidgets.Place(
                Ui.Column(0, _frontLabel = Theme.Strong(), _coordsLabel = Theme.Caption()),
                _bookmarkButton = TileWidgets.Bookmark(OnBookmarkButton)
            ),
            Theme.Well(
                _hint = Theme.Body(),
                _bonusHolder = TileWidgets.Note("icon_star", _bonusLabel = Theme.Strong().Tint(Palette.Good)),
                TileWidgets.Note("teleport_advanced", _teleportsLeftLabel = Theme.Strong())
            ),
            _teleportButton = Theme.Button("Teleport", OnTeleportButton).Spending()
        );
}
