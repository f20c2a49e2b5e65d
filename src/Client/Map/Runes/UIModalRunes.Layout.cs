/*
 * Lays out the rune popup and connects its buttons to the handlers in the other half of the class.
 */
namespace tovo.UI;

public sealed partial class UIModalRunes
{
    /// <summary>
    /// The label, image, bar and bookmark fields are assigned while the tree is built, so
    /// UpdateView and OnShow need this to have run first.
    /// </summary>
    protected override Node Build() =>
        TileWidgets.Popup(
            _titleLabel = Theme.Title(),
            Close,
            TileWidgets.Scene(out _resourceImage).With(TileWidgets.Info(OnInfoButton)),
            TileWidgets.Place(
                _coordsLabel = Theme.Strong(),
                _bookmarkButton = TileWidgets.Bookmark(OnBookmarkButton),
                TileWidgets.Share(OnShareButton)
            ),
            Theme.CardRow(
                Theme.Icon("arrow_up", 56),
                _bonusNameLabel = Theme.Strong().Grow(),
                _bonusAmountLabel = Theme.Heading().Tint(Palette.Good)
            ),
            _progressBarHolder = Theme.ProgressBar(Tone.Blue),
            Theme.Button("TileOccupy", OnOccupyButton)
        );
}
