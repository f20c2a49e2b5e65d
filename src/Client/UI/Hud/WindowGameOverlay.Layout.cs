/*
 * Builds the overlay from two sliding halves: queues and the city or kingdom menu on the left,
 * offers and messages on the right. Area registers each block's Panel in the top, middle or bottom
 * list, and the Block methods switch input on and off through these lists. Buttons and menus that
 * depend on the game's state start hidden and are shown later by methods such as ShowTopMenuFor,
 * ShowQueueFor and ShowMarchButtons.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    private const float SideWidth = 164;
    /// <summary>
    /// Distance a half slides when hidden, negative for the left; at 320 it exceeds the 164 of a
    /// button column.
    /// </summary>
    private const float Away = 320;

    private readonly List<Panel> _topCanvasGroup = [];
    private readonly List<Panel> _middleCanvasGroup = [];
    private readonly List<Panel> _bottomCanvasGroup = [];
    /// <summary>
    /// Lies inside Left and holds just the build button, so opening the build menu can slide that
    /// away while the queues stay.
    /// </summary>
    private SlidingPanel _cityLeftOverlay = null!;
    private Image _changeMapZoomButtonImage = null!;

    public UIQueue Queue { get; } = Node.With<UIQueue>();
    /// <summary>
    /// Starts hidden, as the main game's queue is the default; ShowQueueFor swaps the two by game
    /// type.
    /// </summary>
    public UIQueueBattleRoyale BattleRoyaleQueue { get; } = Node.With<UIQueueBattleRoyale>().Hidden();
    public FooterButton BuildButton { get; private set; } = null!;
    public FooterButton MailButton { get; private set; } = null!;
    public Node GoldButton { get; private set; } = null!;
    public Node HelpAllButton { get; private set; } = null!;
    public Node MarchMenuButton { get; private set; } = null!;
    public Node IncomingMarchButton { get; private set; } = null!;

    /// <summary>What shows over the city only, and over the kingdom only.</summary>
    public Node CityMenu { get; private set; } = null!;
    public Node KingdomMenu { get; private set; } = null!;

    /// <summary>All that leaves to the left or to the right when the HUD hides.</summary>
    public SlidingPanel Left { get; private set; } = null!;
    public SlidingPanel Right { get; private set; } = null!;

    protected override Node Build() =>
        Ui.Stack(
            Left = SlidingPanel.Around(Ui.Stack(Queues(), CityMenu = City(), KingdomMenu = Kingdom().Hidden()), -Away),
            Right = SlidingPanel.Around(Ui.Stack(Offers(), Messages()), Away)
        );

    private Node Queues() => Area(Ui.Stack(Queue, BattleRoyaleQueue).Anchor(Align.TopLeft, 8), _topCanvasGroup);

    /// <summary>The buttons down the right side, under the clock.</summary>
    private Node Offers() =>
        Area(
            Side(
                Align.TopRight,
                GoldButton = Theme.HudButton("hud_store", "Store", OpenStore, Tone.Gold),
                Node.With<UIBoostsButton>()
            ),
            _middleCanvasGroup
        );

    /// <summary>The buttons up the right side, over the footer.</summary>
    private Node Messages() =>
        Area(
            Side(
                    Align.BottomRight,
                    IncomingMarchButton = Theme
                        .HudButton("attack_icon", "HudIncoming", OpenIncomingMarches, Tone.Red)
                        .Hidden(),
                    MarchMenuButton = Theme.HudButton("rally_icon", "HudMarches", OpenMarchMenu, Tone.Blue).Hidden(),
                    HelpAllButton = Theme.HudButton("help_icon", "HudHelpAll", OpenHelpRequests, Tone.Green).Hidden(),
                    MailButton = Theme.HudButton("mail_icon", "Mail", OnMailButtonPressed)
                )
                .Offset(0, -56),
            _bottomCanvasGroup
        );

    private Node City()
    {
        // The lambda looks up UIManager.Instance at the click, so it need not exist when the
        // overlay is built.
        BuildButton = Theme.HudButton(
            "icon_hammer",
            "HudBuild",
            () => UIManager.Instance.ShowBuildMenu(),
            Tone.Green,
            140
        );
        return Ui.Stack(_cityLeftOverlay = SlidingPanel.Around(Ui.Stack(OverSwitch(BuildButton)), -Away));
    }

    private Node Kingdom()
    {
        var zoom = Theme.HudButton("zoom-out", null, OnChangeMapZoomButtonPressed, Tone.Blue).Named("Zoom");
        // Relies on the button's face having a child named "Icon"; UpdateZoomButtonImage and
        // PingZoomButton work on this image. It starts with "zoom-out", the picture for zoom level
        // 0.
        _changeMapZoomButtonImage = zoom.Face.Find("Icon")!.Require<Image>();
        return Ui.Stack(OverSwitch(zoom));
    }

    /// <summary>
    /// Used for both the build and the zoom button, so BlockBottomArea covers these two as well as
    /// the messages on the right.
    /// </summary>
    private Node OverSwitch(Node button) => Area(Side(Align.BottomLeft, button).Offset(30, 12), _bottomCanvasGroup);

    private static Node Side(Align corner, params Node[] buttons) =>
        Ui.Column(Theme.SmallGap, buttons).AlignChildren(Align.Center).Width(SideWidth).Anchor(corner);

    private static Node Area(Node content, List<Panel> group)
    {
        // Takes the Panel already on the node if there is one, so that the block gets a single
        // switch for its input.
        group.Add(content.GetOrAdd<Panel>());
        return content;
    }
}
