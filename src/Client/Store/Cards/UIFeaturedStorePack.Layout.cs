/*
 * Builds the widgets of the large featured card in one column and assigns the fields that the
 * other half and PromoCard write to. Build has to run before Set, since those fields start as
 * null.
 */
namespace tovo.Store;

public sealed partial class UIFeaturedStorePack
{
    /// <summary>
    /// The price is enlarged inside Do, which is reached only after BuyButton has returned.
    /// </summary>
    protected override Node Build() =>
        PackWidgets
            .Holder(
                out _background,
                PackWidgets.Header(out _headerBackground, _title = Theme.Title(), 116),
                Artwork(sealSize: 230).Height(540),
                _description = Theme.Body().Balanced().Centered().Margin(24, 0),
                Ui.Column(
                        PackWidgets.GoldLine(_subtitle = Theme.Heading(), 48),
                        _extraText = Theme.Strong().Tint(Palette.Good).OneLine()
                    )
                    .AlignChildren(Align.Center),
                PackWidgets.Contents(out _listWrapper, columns: 2),
                _remainingPacks = Theme.Strong().Centered(),
                _timeLeft = Theme.Strong().Tint(Palette.Danger).Centered(),
                BuyButton().MinWidth(480).MinHeight(124).Do(_ => _price.FontSize = 48)
            )
            .Pad(32, 28, 32, 36);
}
