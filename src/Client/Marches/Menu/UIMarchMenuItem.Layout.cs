/*
 * Builds the row's widgets and keeps those that change in fields: the icon with the hero's
 * portrait, the texts above the progress bar, and the two order buttons. The fields are null until
 * Build has run, so it must come before any Set method.
 */
namespace tovo.Marches;

public sealed partial class UIMarchMenuItem
{
    private Label marchType = null!;
    private Label marchCoordinates = null!;
    private Label marchTroops = null!;
    private ProgressBar marchProgressBar = null!;
    private Image marchIcon = null!;
    private Node heroHolder = null!;
    private Image heroSprite = null!;
    private Button button1 = null!;
    private Button button2 = null!;
    /// <summary>
    /// Starts hidden; SetValuesMarch shows it for marches other than rallies.
    /// </summary>
    private Button _speedUpButton = null!;

    protected override Node Build() =>
        Theme.CardRow(
            Ui.Stack(
                marchIcon = Theme.Icon(size: 120),
                heroHolder = Theme.Portrait(out heroSprite, size: 76).Anchor(Align.BottomRight, 14, -18)
            ),
            Ui.Column(
                    4,
                    marchType = Theme.Strong(),
                    marchCoordinates = Theme.Caption(),
                    marchTroops = Theme.Caption(),
                    Ui.Row(
                            8,
                            (marchProgressBar = Theme.ProgressBar()).Grow(),
                            _speedUpButton = Theme
                                .IconButton("speedup_l", SpeedUpMarch, size: 68)
                                .Named("SpeedUp")
                                .Hidden()
                        )
                        .MinHeight(58)
                )
                .Grow(),
            Ui.Column(8, button1 = Order(), button2 = Order()).Width(250)
        );

    /// <summary>
    /// The caption is only a beginning: SetButton gives each button its own term, click and tone
    /// for the record shown.
    /// </summary>
    private static Button Order() => Theme.Button("Cancel").Small().FillWidth();
}
