using static Zund.Engine.Ui;

namespace tovo.Core;

public sealed partial class StartSceneManager
{
    private Label loadingTipText = null!;
    private Label progressBarText = null!;
    private Image progressSprite = null!;
    private Panel _splashScreen = null!;
    private Node _maintenanceScreen = null!;

    /// <summary>Above the splash and the game alike: the place for the sign-in and banned overlays.</summary>
    public Node Overlays { get; private set; } = null!;

    protected override void OnAttached()
    {
        var caption = new TextStyle
        {
            Size = 36,
            Bold = true,
            Outline = 3,
            Align = TextAlign.Center,
        };
        var loadingBar = Column(
            24,
            loadingTipText = Label("", caption).Height(110),
            Stack(
                    progressSprite = Image("bar_gold").Stretched().Filled(0).Margin(6),
                    progressBarText = Label("", caption)
                )
                .Background("bar_track")
                .Height(64)
        );
        _splashScreen = Canvas(LoadingOrder.Splash)
            .Named("Splash")
            .With(
                Image("splash_kingdom").Cropped().Cover().BlocksInput(),
                Image("logo_zund").Width(860).Anchor(Align.Top, y: -90),
                loadingBar.Width(900).Anchor(Align.Bottom, y: 90),
                Label($"{gameSettings.ZundVersionName}+{gameSettings.ZundVersionCode}")
                    .FontSize(28)
                    .Tint(Color.White.WithAlpha(0.6f))
                    .Anchor(Align.BottomRight, -24, 16)
            )
            .In(Node)
            .Node.GetOrAdd<Panel>();
        Overlays = Canvas(LoadingOrder.Account).Named("Overlays").In(Node).Node;
        _maintenanceScreen = new Node("Maintenance").Add(new UIMaintenanceNotice(loadingBar)).Hidden().In(Node).Node;
    }
}
