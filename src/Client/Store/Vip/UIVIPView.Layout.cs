/*
 * Lays out the VIP window: level and points at the top, a sideways strip of levels, the benefits
 * of a level, and the status button at the foot. Build creates the controls and keeps them in
 * fields, most of them still without text or children. The plus button opens the window for
 * points, the status button the one for time.
 */
namespace tovo.Store;

public sealed partial class UIVIPView
{
    /// <summary>Lets the first and the last bullet reach the middle.</summary>
    private const float StripMargin = 410;

    private Label vipLevel = null!;
    private ProgressBar progressBar = null!;
    /// <summary>
    /// Snaps to its children, so that scrolling comes to rest on a bullet and not between two.
    /// </summary>
    private ScrollView levelsScrollView = null!;
    /// <summary>
    /// Padded by StripMargin at both ends. With a bullet 190 wide, the first centre lies at 410 +
    /// 95 = 505, the middle of a strip 1010 wide, so a change to either width calls for a new
    /// margin.
    /// </summary>
    private Node levelsGrid = null!;
    private ScrollView benefitsScrollView = null!;
    /// <summary>
    /// Sits in a scroll view above the faint VIP icon, which comes first in the stack and stays
    /// still while the benefits scroll.
    /// </summary>
    private Node benefitsGrid = null!;
    private Label _benefitsTitle = null!;
    private Label nextLoginStatusLabel = null!;
    private Label currentLoginStreakLabel = null!;
    private Button _getPoints = null!;
    private UIVIPStatusButton _status = null!;

    protected override Node Build() =>
        Theme.Window(
            "VipTitle",
            Theme.CardRow(
                Ui.Stack(Theme.Rays(300).Anchor(Align.Center), Theme.Icon("icon_vip", 200)).Size(230),
                Ui.Column(
                        Theme.SmallGap,
                        vipLevel = Theme.Heading().FontSize(52),
                        Ui.Row(
                            Theme.SmallGap,
                            progressBar = Theme.ProgressBar(Tone.Gold).Grow(),
                            _getPoints = Theme
                                .IconButton("icon_plus", OpenGetPointsWindow, Tone.Green, 80)
                                .Named("Get Points")
                        ),
                        currentLoginStreakLabel = Theme.Strong().FontSize(30),
                        nextLoginStatusLabel = Theme.Caption()
                    )
                    .Grow()
            ),
            levelsScrollView = Ui.ScrollSideways(levelsGrid = Ui.Row().Pad(StripMargin, 16))
                .Height(224)
                .Do(strip => strip.SnapsToChildren = true),
            Theme.Section(_benefitsTitle = Theme.Heading()),
            Theme
                .Slate(
                    Ui.Stack(
                            Theme.Icon("icon_vip", 560).Opacity(0.08f).Anchor(Align.Center),
                            benefitsScrollView = AutoScroll.Around(benefitsGrid = Ui.Column())
                        )
                        .Grow(),
                    Theme.Caption("VipBenefitsNote").Balanced().Centered()
                )
                .Grow(),
            Theme.Footer(_status = new Node("Status").Add(new UIVIPStatusButton(OpenGetTimeWindow)).Grow())
        );
}
