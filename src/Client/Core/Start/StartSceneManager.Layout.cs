/*
 * Builds the screens of the start scene when the manager is attached: the splash with its loading
 * bar, a layer for overlays and a hidden maintenance screen. The fields keep the controls for
 * later use and hold null until OnAttached has run, so nothing may touch them earlier.
 */
using static Zund.Engine.Ui;

namespace tovo.Core;

public sealed partial class StartSceneManager
{
    private Label loadingTipText = null!;
    private Label progressBarText = null!;
    private ProgressBar progressSprite = null!;
    private Panel _splashScreen = null!;
    private Node _splashPicture = null!;
    private Node _maintenanceScreen = null!;
    private UILayer _overlays = null!;

    protected override void OnAttached()
    {
        // Kept in a local because two screens need it: the splash places it, and the maintenance
        // notice receives it at the end.
        var loadingBar = Column(
            Theme.Gap,
            loadingTipText = Theme.Outlined().FontSize(36).Centered().Balanced().Height(110),
            progressSprite = Theme.ProgressBar(Tone.Gold, 64)
        );
        // The text belongs to the progress bar, which brings its own label; the field is only a
        // shortcut to it.
        progressBarText = progressSprite.Label.FontSize(32);
        _splashScreen = Canvas(LoadingOrder.Splash)
            .Named("Splash")
            .With(
                _splashPicture = Stack(
                        Image("splash_kingdom").Cropped().Cover(),
                        Image("logo_zund").Width(860).Anchor(Align.Top, y: -90)
                    )
                    .BlocksInput(),
                loadingBar.Width(900).Anchor(Align.Bottom, y: 80),
                Node.With<DisplayGameVersion>().Anchor(Align.BottomRight, -24, 16)
            )
            .In(Node)
            .Node.GetOrAdd<Panel>();
        _overlays = new UILayer("Overlays", LoadingOrder.Account, Node);
        _maintenanceScreen = Canvas(LoadingOrder.Maintenance).Named("Maintenance").Hidden().In(Node).Node;
        // The notice is given the splash's own bar, not a copy, so the bar must be built first.
        _maintenanceScreen.Add(new UIMaintenanceNotice(loadingBar));
    }
}
