/*
 * Lays out the card of a pack that pays out daily, with its picture on the left and texts and
 * buttons on the right. The buy, collect and collected buttons share one column, and Set shows
 * exactly one of them.
 */
namespace tovo.Store;

public sealed partial class UIResourcePack
{
    public const float Height = 490;

    /// <summary>
    /// The collected button is made non-interactable here once and for all, so Set only has to
    /// switch its visibility.
    /// </summary>
    protected override Node Build() =>
        Theme
            .CardRow(
                PackWidgets.Picture(out _image).Width(500),
                Ui.Column(
                        8,
                        _title = Theme.Heading().FontSize(44).OneLine().Centered(),
                        Theme.Divider(),
                        _description = Theme.Body().FontSize(30).Balanced().Centered().Grow(),
                        _goldLine = PackWidgets.GoldLine(_subtitle = Theme.Strong(), 32).Align(Align.Center),
                        _validity = Theme.Strong().FontSize(28).Tint(Palette.Good).OneLine().Centered(),
                        BuyButton(),
                        _collectButton = Theme
                            .Button("PackCollect", CollectSubscription, Tone.Gold)
                            .Sound(ButtonSound.Type.Reward),
                        _disabledCollectButton = Theme.Button("PackCollected").Do(button => button.Interactable = false)
                    )
                    .Grow()
            )
            .EqualHeights();
}
