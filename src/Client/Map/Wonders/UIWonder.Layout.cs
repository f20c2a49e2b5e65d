/*
 * Lays out the king's window: the king's panel, the list of titles inherited from TitlesWindow,
 * and the footer. What depends on the server's answer starts hidden, and OnTitles reveals it.
 */
namespace tovo.UI;

public sealed partial class UIWonder
{
    /// <summary>
    /// kingHolder and noKingLabel are shown in turn, never together. The window starts with the
    /// notice that there is no king, until the titles arrive.
    /// </summary>
    private Node kingHolder = null!;
    private Node noKingLabel = null!;
    private Label kingNameLabel = null!;
    private Label kingBonusLabel = null!;
    private Image kingAvatar = null!;
    /// <summary>
    /// Hidden until OnTitles finds that the player's alliance holds the wonder.
    /// </summary>
    private Button ReinforcementsButton = null!;

    protected override Node Build() =>
        Theme.Window(
            "TileTitles",
            Theme.Slate(
                kingHolder = Ui.Row(
                        Theme.Gap,
                        Theme
                            .Portrait(out kingAvatar, size: 190)
                            .With(Theme.Icon("theKing", 84).Anchor(Align.BottomRight, 14, -8)),
                        Ui.Column(4, kingNameLabel = Theme.Heading().Plain(), kingBonusLabel = Theme.Body()).Grow(),
                        Theme.IconButton("icon_pin", ShowKingOnMap).Named("Find King")
                    )
                    .Hidden(),
                noKingLabel = Ui.Row(Theme.Gap, Theme.Icon("theKing", 190), Theme.Body("WonderNoKing").Grow())
            ),
            scrollView,
            Theme.Footer(
                Theme.Buttons(
                    Theme.Button("Information", ShowInformation, Tone.Blue),
                    ReinforcementsButton = Theme.Button("WonderGarrison", ShowReinforcements).Hidden()
                )
            )
        );
}
