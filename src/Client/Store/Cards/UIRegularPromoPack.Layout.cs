/*
 * Lays out the wide promotion card: a header, the artwork beside the texts and the buy button, and
 * a sideways list of the contents at the foot. Build assigns the widgets that PromoCard and the
 * other half fill, so it has to come before Set.
 */
namespace tovo.Store;

public sealed partial class UIRegularPromoPack
{
    protected override Node Build() =>
        Theme.Card(
            PackWidgets.Header(out _headerBackground, _title = Theme.Title()),
            Ui.Row(
                    28,
                    Artwork(sealSize: 170).Size(500, 320),
                    Ui.Column(
                            2,
                            _description = Theme.Caption().Ellipsis(2).Shrink(0.7f),
                            PackWidgets.GoldLine(_receiveLabel1 = Theme.Heading(), 34),
                            _receiveLabel2 = Theme.Body().FontSize(28).OneLine(),
                            Ui.Spacer(),
                            _timeLeft = Theme.Strong().FontSize(28).Tint(Palette.Danger).OneLine(),
                            Ui.Row(
                                Theme.SmallGap,
                                BuyButton().MinWidth(240),
                                _remainingPacks = Theme.Strong().FontSize(28).Grow()
                            )
                        )
                        .Grow()
                )
                .EqualHeights(),
            PackWidgets.Sideways(out _listWrapper, 140, 8).Height(144)
        );

    /// <summary>
    /// Makes an empty cell for the sideways list. ShowContents passes it as the factory, and
    /// OnItemRefresh requires the UIMiniItemDisplay that it puts on the node.
    /// </summary>
    private static Node Cell() => Node.With<UIMiniItemDisplay>();
}
