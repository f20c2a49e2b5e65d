namespace tovo.UI;

// The plan of the HUD. Each area makes its own parts, in its share of this class.
public sealed partial class WindowGameOverlay
{
    private const float SideWidth = 164;
    private const float Away = 360;

    /// <summary>The chat strip lies right of the view switch, and reaches this far over the footer.</summary>
    private const float OverChat = 40;

    /// <summary>In a wide window the clock stands beside the gold, not under it.</summary>
    private const float UnderClock = 120;

    /// <summary>There the chat strip lies beside the footer, so that what stands over it comes down.</summary>
    private const float BesideFooter = 100;

    private readonly List<Panel> _topCanvasGroup = [];
    private readonly List<Panel> _middleCanvasGroup = [];
    private readonly List<Panel> _bottomCanvasGroup = [];
    private SlidingPanel _cityLeftOverlay = null!;
    private Node _missionsPlace = null!;

    /// <summary>The room on either side of a wide window's footer.</summary>
    public static float BesideBar => (Screen.Width - GameFooter.WideBar) / 2;

    /// <summary>Whether the missions fit in there, or lie over the footer.</summary>
    private static bool HasRoomBesideBar => BesideBar > 940;

    public UIQueue Queue { get; } = Node.With<UIQueue>();
    public UIQueueBattleRoyale BattleRoyaleQueue { get; } = Node.With<UIQueueBattleRoyale>().Hidden();

    /// <summary>The lists of timers and of marches.</summary>
    public Node Timers { get; private set; } = null!;
    public FooterButton BuildButton { get; private set; } = null!;

    /// <summary>What shows over the city only, and over the kingdom only.</summary>
    public Node CityMenu { get; private set; } = null!;
    public Node KingdomMenu { get; private set; } = null!;

    /// <summary>All that leaves to the left or to the right when the HUD hides.</summary>
    public SlidingPanel Left { get; private set; } = null!;
    public SlidingPanel Right { get; private set; } = null!;

    protected override Node Build() =>
        Ui.Stack(
            Left = SlidingPanel.Around(
                Ui.Stack(Queues(), CityMenu = City(), HomeOnly.Around(KingdomMenu = Kingdom().Hidden())),
                -Away
            ),
            Right = SlidingPanel.Around(Ui.Stack(HomeOnly.Around(Offers()), Messages()), Away),
            Middle()
        );

    /// <summary>Down the left side, 700 wide.</summary>
    private Node Queues() =>
        Area(
            Timers = Ui.Column(Theme.SmallGap, Ui.Stack(Queue, BattleRoyaleQueue).Align(Align.Left), MarchPanelPlace)
                .Anchor(Align.TopLeft, 8),
            _topCanvasGroup
        );

    /// <summary>Two columns under the clock, each with room for five buttons.</summary>
    private Node Offers() =>
        Area(
            Ui.Stack(Regulars(), Specials().Offset(-SideWidth, 0))
                .Arranged(area => area.Margin(0), area => area.Margin(top: -UnderClock)),
            _middleCanvasGroup
        );

    private Node Regulars() => Side(Align.TopRight, Store(), Events(), Node.With<UIBoostsButton>(), ConnectivityButton);

    private Node Specials() =>
        Side(
            Align.TopRight,
            new Node("Offers").Add(
                new FoldingOffers(
                    (SecretGift, () => SecretGift.TimeLeft == 0),
                    (FriendGold, () => true),
                    (SubscriptionChest(), () => SubscriptionIndicator.CurrentActiveSubscription != null),
                    (FreeGold(), () => false),
                    (Promo(), () => false)
                )
            )
        );

    /// <summary>Up the right side, over the chat strip. What comes and goes most often, with the allies, is on top.</summary>
    private Node Messages() =>
        Area(
            Side(Align.BottomRight, HomeOnly.Around(HelpAll()), Incoming(), Marches(), HomeOnly.Around(Mail()))
                .Arranged(column => column.Offset(0, OverChat), column => column.Offset(0, -BesideFooter)),
            _bottomCanvasGroup
        );

    /// <summary>Between the side columns, over the chat strip; or each on its own, round the footer.</summary>
    private Node Middle()
    {
        var column = Ui.Column(Theme.SmallGap, _missionsPlace = Ui.Column(MissionsPanel))
            .Arranged(
                place => place.Anchor(Align.Bottom, 30, OverChat),
                place => place.Anchor(Align.BottomLeft, 250, HasRoomBesideBar ? 24 - GameFooter.Height : -30)
            )
            .Width(680);
        var overFooter = Ui.Stack().Anchor(Align.Bottom);
        MapIndicators.Arranged(
            place => place.In(column).MoveToBack(),
            // The arena has no missions to stand over.
            place =>
                place
                    .In(HasRoomBesideBar || GameManager.gameType == GameType.BattleRoyale ? overFooter : column)
                    .MoveToBack()
        );
        return Area(Ui.Stack(column, overFooter), _bottomCanvasGroup);
    }

    private Node City()
    {
        BuildButton = Theme.HudButton(
            "icon_hammer",
            "HudBuild",
            () => UIManager.Instance.ShowBuildMenu(),
            Tone.Green,
            140
        );
        return Ui.Stack(_cityLeftOverlay = SlidingPanel.Around(Ui.Stack(OverSwitch(Adviser, BuildButton)), -Away));
    }

    /// <summary>Two buttons up the left side; <see cref="UIKingdomViewTopMenu"/> lies over them.</summary>
    private Node Kingdom() => Ui.Stack(OverSwitch(Search(), Zoom()));

    private Node OverSwitch(params Node[] buttons) =>
        Area(Side(Align.BottomLeft, buttons).Offset(30, 12), _bottomCanvasGroup);

    private static Node Side(Align corner, params Node[] buttons) =>
        Ui.Column(Theme.SmallGap, buttons).AlignChildren(Align.Center).Width(SideWidth).Anchor(corner);

    private static Node Area(Node content, List<Panel> group)
    {
        group.Add(content.GetOrAdd<Panel>());
        return content;
    }
}
