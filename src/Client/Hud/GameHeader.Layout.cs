/*
 * Builds the header's node tree once it is attached: the resource bar, the row with VIP level,
 * power, clock and gold, and the lord's portrait. The building methods also store the labels, bars
 * and icons in fields and properties, which the class's subscriptions then write to, so the tree
 * must be built before RegisterSubscribers runs. Where a part differs by window shape, Arranged
 * takes two layouts, the first for a narrow window and the second for a wide one.
 */
namespace tovo.UI;

public sealed partial class GameHeader
{
    public const float Height = 236;

    /// <summary>Room for the lord's standing on one side of a wide window, and for gold and the clock on the other.</summary>
    private const float BesideBar = 700;

    /// <summary>
    /// Set by Gold(), and written by the gold subscription; like the four fields after it, it is
    /// null until OnAttached has built the tree.
    /// </summary>
    private Label _goldLabel = null!;
    private Label _utcTime = null!;
    /// <summary>
    /// The three nodes from here on are landing points in RewardTargets, which reads them afresh on
    /// each call, so it gives usable targets only after the tree is built.
    /// </summary>
    private Node _goldIcon = null!;
    private Node _powerIcon = null!;
    private Node _levelBadge = null!;

    /// <summary>
    /// The order matters: RewardTargets picks the icons by index, 0 for food up to 4 for silver, so
    /// moving an entry here sends rewards to the wrong icon. The counters exist before the tree
    /// does, and Resources() lays out these same instances.
    /// </summary>
    public IReadOnlyList<ResourceCounter> Counters { get; } =
    [
        Counter("Food", ResourcesTypes.FOOD, "food_l"),
        Counter("Wood", ResourcesTypes.WOOD, "wood_l"),
        Counter("Stone", ResourcesTypes.STONE, "stone_l"),
        Counter("Iron", ResourcesTypes.IRON, "iron_l"),
        Counter("Silver", ResourcesTypes.SILVER, "silver_l"),
    ];

    public Image Avatar { get; private set; } = null!;
    public Image StaminaBar { get; private set; } = null!;
    public Label PowerText { get; private set; } = null!;
    public Label LevelLabel { get; private set; } = null!;
    public ProgressBar LevelBar { get; private set; } = null!;

    /// <summary>Where each kind of reward lands in the header.</summary>
    public IEnumerable<UICollectRewardManager.RewardTarget> RewardTargets =>
        [
            new(QuestReward.Food, Counters[0].Icon),
            new(QuestReward.Wood, Counters[1].Icon),
            new(QuestReward.Stone, Counters[2].Icon),
            new(QuestReward.Iron, Counters[3].Icon),
            new(QuestReward.Silver, Counters[4].Icon),
            new(QuestReward.Gold, _goldIcon),
            new(QuestReward.Power, _powerIcon),
            new(QuestReward.Experience, _levelBadge),
        ];

    protected override void OnAttached()
    {
        base.OnAttached();
        // The three calls do more than return nodes: they fill the fields that the subscriptions,
        // the clock and the reward targets rely on.
        this.Height(Height).With(Resources(), Standing(), Lord());
    }

    // The pages' X lies over the last one.
    private static ResourceCounter Counter(string name, int type, string sprite) =>
        new Node($"Header {name}")
            .Add(new ResourceCounter(type, sprite))
            .Do(counter => Ui.Button(counter.Node, () => UIResourcesItemsAmount.Open(type)).Deciding())
            .Grow();

    /// <summary>In a wide window the board is no wider than a page, which then covers all of it.</summary>
    private Node Resources() =>
        Ui.Row(4)
            .With(Counters)
            .Anchor(Align.Top)
            .FillWidth()
            .Height(100)
            .Arranged(
                bar => bar.MaxWidth(float.PositiveInfinity).Pad(190, 0, 12, 18).Background("hud_top_bar"),
                bar =>
                    bar.MaxWidth(Math.Min(Screen.PageWidth, Screen.Width - 2 * BesideBar))
                        .Pad(30, 0, 30, 18)
                        .Background("hud_top_board")
            );

    /// <summary>Under the resources, or beside them; the clock then joins the row.</summary>
    private Node Standing()
    {
        // Kept in a field because ShowClock rewrites its text on a repeating timer.
        _utcTime = Theme.Outlined().FontSize(28).OneLine().Named("Clock");
        // In a narrow window the clock is anchored out of the row's flow, 74 below the row's top
        // and so 6 under its 68 height. In a wide one Unanchor puts it back into the flow, between
        // the spacer and the gold.
        var clock = Theme
            .Pill(_utcTime)
            .Pad(16, 0)
            .MinHeight(44)
            .Arranged(pill => pill.Anchor(Align.TopRight, -12, -74), pill => pill.Unanchor().Align(Align.Center));
        // The left padding of 222 clears the portrait: that starts at 10 and is 164 wide, and its
        // ring of 216 juts out 26 more, to 200. A narrow window puts the row 100 down, just under
        // the resource bar. A wide one puts it at the top, in the room the board leaves: on a
        // screen 2400 wide the board gets at most 2400 - 2 * 700 = 1000.
        return Ui.Row(14, Vip(), Power(), Ui.Spacer(), clock, Gold())
            .Pad(222, 0, 12)
            .Height(68)
            .FillWidth()
            .Arranged(row => row.Anchor(Align.Top, 0, -100), row => row.Anchor(Align.Top, 0, -10));
    }

    private Node Lord()
    {
        // The portrait node goes into the stack, while the picture inside it is kept as Avatar,
        // whose sprite follows the player's choice.
        var portrait = Theme.Portrait(out var picture, size: 164);
        Avatar = picture;
        // Track and arc share size, centre and flip, so that the arc lies exactly on its track.
        // The arc starts at the fill that stands for no stamina, 0.64, and
        // UpdateStaminaProgressBar moves it towards 0.89; half the stamina gives 0.765. The
        // stamina icon and the experience bar have click actions of their own, inside the portrait
        // that opens the profile.
        return Ui.Stack(
                Ui.Image("hud_stamina_track").Size(216).Anchor(Align.Center).FlipX(),
                StaminaBar = Ui.Image("hud_stamina_arc")
                    .Filled(minFillAmountValue, FillDirection.Clockwise)
                    .Size(216)
                    .Anchor(Align.Center)
                    .FlipX(),
                portrait,
                Theme
                    .Icon("icon_stamina", 56)
                    .Anchor(Align.BottomRight, 20, 0)
                    .OnClick(OpenStaminaItems)
                    .Named("Header Stamina"),
                LevelBar = Theme
                    .ProgressBar(Tone.Blue, 26)
                    .MinWidth(0)
                    .Width(128)
                    .Anchor(Align.BottomLeft, 34, -26)
                    .OnClick(OpenExperienceItems)
                    .Named("Header Experience"),
                _levelBadge = Ui.Stack(LevelLabel = Theme.Outlined().FontSize(28).OneLine())
                    .Background("hud_level_badge")
                    .Size(68)
                    .Anchor(Align.BottomLeft)
                    .Pivot(Align.Center)
                    .Offset(28, -8)
            )
            .Size(164)
            .Anchor(Align.TopLeft, 10, -10)
            .OnClick(OpenProfile)
            .Named("Header Profile");
    }

    private Node Vip()
    {
        // The same two nodes go into the capsule and to the indicator, so what the indicator
        // changes is what the capsule shows. RegisterSubscribers calls VipIndicator, which
        // therefore has to be set here first.
        var (icon, level) = (Theme.Icon("icon_vip"), Amount());
        VipIndicator = Capsule(icon, level).Add(new UIVipScreenIndicator(icon, level));
        return VipIndicator.Node.OnClick(OpenVip).Named("Header Vip");
    }

    /// <summary>
    /// Both assignments happen while the arguments are evaluated: the icon becomes a reward target,
    /// and ShowPower writes to the label.
    /// </summary>
    private Node Power() =>
        Capsule(_powerIcon = Theme.Icon("icon_power"), PowerText = Amount()).Hint("PowerHint").Named("Header Power");

    /// <summary>
    /// The minimum width keeps the capsule from shrinking around a short amount. The plus has a
    /// right margin of -22 against the capsule's padding of 20, so it juts 2 past the end.
    /// GoToStoreButton sits on the whole capsule and not just on the plus.
    /// </summary>
    private Node Gold() =>
        Capsule(
                _goldIcon = Theme.Icon("icon_coin"),
                _goldLabel = Amount().Tint(Palette.BrightGold).MinWidth(100),
                Ui.Stack(Theme.Icon("icon_plus", 36)).Size(60).Margin(right: -22).Background("button_round_green")
            )
            .Do(capsule => capsule.Add<GoToStoreButton>())
            .Named("Header Gold");

    private static Label Amount() => Theme.Outlined().FontSize(30).OneLine().Centered();

    /// <summary>
    /// The icon's left margin of -26 outweighs the padding of 20, so it starts 6 outside the pill.
    /// The -8 above and below lets an icon of up to 72 fit the height of 56 without stretching it.
    /// </summary>
    private static Node Capsule(Node icon, params Node[] content) =>
        Theme.Pill([icon.Margin(-26, -8, 0, -8), .. content]).Pad(20, 0).Height(56);
}
