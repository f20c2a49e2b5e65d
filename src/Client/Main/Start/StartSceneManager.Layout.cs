/*
 * Builds the start scene's canvases: the splash, the account overlays with a backdrop beneath, and
 * the maintenance screen. OnAttached fills the fields that the rest of the class uses for
 * progress, tips and fading. Land and Wing compose the splash picture so that it also covers
 * windows wider than the page.
 */
using static Zund.Engine.Ui;

namespace tovo.Core;

public sealed partial class StartSceneManager
{
    /// <summary>
    /// Width of one side image. Each wing adds a mirrored copy the same distance further out, so a
    /// side reaches 3480 units.
    /// </summary>
    private const float WingWidth = 1740;
    /// <summary>
    /// Draws each wing inwards to hide the seam. For a page 1000 wide, the centre lies at (1000 +
    /// 1740) / 2 - 3 = 1367, so the inner edge is at 497, inside the picture's edge at 500.
    /// </summary>
    private const float WingOverlap = 3;

    private Label loadingTipText = null!;
    private Label progressBarText = null!;
    private ProgressBar progressSprite = null!;
    private Panel _splashScreen = null!;
    private Node _splashPicture = null!;
    private Node _maintenanceScreen = null!;
    private UILayer _overlays = null!;

    /// <summary>Stands in for the city of a player who has left his account, or was never let in.</summary>
    private Node _besideOverlays = null!;

    /// <summary>
    /// Has to run before OnCreated, which already uses loadingTipText.
    /// </summary>
    protected override void OnAttached()
    {
        var loadingBar = Column(
            Theme.Gap,
            loadingTipText = Theme.Outlined().FontSize(36).Centered().Balanced().Height(110),
            progressSprite = Theme.ProgressBar(Tone.Gold, 64)
        );
        progressBarText = progressSprite.Label.FontSize(32);
        _splashScreen = WindowCanvas(LoadingOrder.Splash)
            .Named("Splash")
            .With(
                _splashPicture = Land().With(Image("logo_zund").Width(860).Anchor(Align.Top, y: -90)).BlocksInput(),
                loadingBar.Width(900).Anchor(Align.Bottom, y: 80),
                Node.With<DisplayGameVersion>().Anchor(Align.BottomRight, -24, 16)
            )
            .In(Node)
            .Node.GetOrAdd<Panel>();
        // One step below the overlays' order, so it lies behind them. It starts hidden, and
        // OnLateUpdate decides when it shows.
        _besideOverlays = WindowCanvas(LoadingOrder.Account - 1)
            .Named("Beside Overlays")
            .With(Land().Background(Palette.Outline))
            .Hidden()
            .In(Node)
            .Node;
        _overlays = new UILayer("Overlays", LoadingOrder.Account, Node);
        _maintenanceScreen = Canvas(LoadingOrder.Maintenance).Named("Maintenance").Hidden().In(Node).Node;
        _maintenanceScreen.Add(new UIMaintenanceNotice(loadingBar));
    }

    /// <summary>Fills a window of any shape.</summary>
    private static Node Land() =>
        Stack(
            Wing("splash_west", -1),
            Wing("splash_east", 1),
            Image("splash_kingdom").Cropped().Width(Screen.PageWidth).Anchor(Align.Center).FillHeight()
        );

    /// <summary>
    /// The land beside the picture, which laps over its edge a little; and the same mirrored, for the longest of windows.
    /// </summary>
    private static Node Wing(string sprite, int side) =>
        Stack(Image(sprite), Image(sprite).FlipX().Anchor(Align.Center, side * WingWidth))
            .Size(WingWidth, Screen.PageHeight)
            .Anchor(Align.Center, side * ((Screen.PageWidth + WingWidth) / 2 - WingOverlap));
}
