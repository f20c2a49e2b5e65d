/*
 * Builds the widget tree of an item from its template and fills the fields that the class's
 * setters write to. A widget the template leaves out keeps its field null, which is why those
 * setters go through a null-conditional access. The name label is built on both paths, so it is
 * declared non-null. Rows answer a tap with OnClick; a header gets no tap handler.
 */
namespace tovo.Alliances;

public sealed partial class UIMemberStatsItem
{
    protected override Node Build() => template == Template.Header ? Header() : Row().OnTap(OnClick);

    private Node Header() =>
        Ui.Row(
                Theme.SmallGap,
                _badge = Theme.Icon(size: 64),
                nameLabel = Theme.Heading().FontSize(34).OneLine().Grow(),
                button = Theme.InfoButton(size: 60)
            )
            .Pad(44, 0)
            .Height(80)
            .Background("frame_band")
            .OnDark();

    /// <summary>
    /// Standing ends in the value where the other rows have the button, so its button stays null
    /// and Offer can only mark it.
    /// </summary>
    private Node Row() =>
        Theme
            .CardRow(
                backgroundSprite = Ui.Image("frame_card_gold").Cover().Hidden(),
                template == Template.Plain
                    ? null
                    : rankLabel = Theme.Heading().Tint(Palette.Faded).OneLine().Centered().Width(56),
                _portrait = Theme.Portrait(out avatar, size: 104),
                Ui.Column(
                        2,
                        Ui.Row(
                            8,
                            countryFlag = AllianceWidgets.Flag(44),
                            nameLabel = Theme.Strong().Plain().OneLine().Grow()
                        ),
                        template is Template.Member or Template.LastSeen ? Value() : null,
                        template == Template.LastSeen ? lastSeenLabel = Theme.Caption().OneLine() : null
                    )
                    .Grow(),
                template == Template.Standing
                    ? valueLabel = Theme.Heading().FontSize(36).OneLine()
                    : button = Theme.Button(out buttonLabel, tone: Tone.Blue).Small().MaxWidth(280)
            )
            .Pad(20, 12, 24, 18)
            .MinHeight(104);

    /// <summary>
    /// Fills the same field that a Standing row fills at its end, so Set and ShowValue work for
    /// both layouts.
    /// </summary>
    private Node Value() =>
        Ui.Row(8, Theme.Icon("icon_power", 40).Margin(2, 0), valueLabel = Theme.Body().FontSize(30).OneLine());
}
