/*
 * Lays out the tall promotion card. The field names are swapped against the other cards: _subtitle
 * is the header and holds the pack's title, while _title and _description hold the gold lines. The
 * seal has no caption, so _bubbleLabel2 stays null.
 */
namespace tovo.Store;

public sealed partial class UIVerticalPromoPack
{
    public const float Width = 468;

    protected override Node Build() =>
        PackWidgets.Holder(
            out _background,
            PackWidgets.Header(out _headerBackground, _subtitle = Theme.Title(), 72),
            Artwork(sealSize: 128, withCaption: false).Height(236),
            Ui.Column(
                    PackWidgets.GoldLine(_title = Theme.Heading(), 30),
                    _description = Theme.Body().FontSize(28).OneLine()
                )
                .AlignChildren(Align.Center),
            PackWidgets.Contents(out _listWrapper),
            Ui.Column(
                _remainingPacks = Theme.Strong().FontSize(28).OneLine().Centered(),
                _timeLeft = Theme.Strong().FontSize(28).OneLine().Centered()
            ),
            BuyButton()
        );
}
