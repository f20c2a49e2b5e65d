/*
 * Draws one research as a card in the tree and opens its details on a tap. SetItem redraws the
 * card from the research's state, UpdateItem only its level, and SetAsRecommended the star and the
 * donation badge. The card keeps no progress of its own: each redraw looks the research up in
 * Game, so a call after a state change is enough to bring it up to date.
 */
namespace tovo.Alliances;

/// <summary>One research in the tree.</summary>
/// <param name="lines">From its prerequisites; they light up once those are met.</param>
public sealed class UIAllianceResearchTreeBranch(AllianceResearchType type, List<BranchLine> lines) : View
{
    /// <summary>
    /// The tree's layout derives its row spacing and the line ends from this, so changing it moves
    /// every row.
    /// </summary>
    public const float Height = 296;

    private Node _card = null!;
    private Image _icon = null!;
    private Image _lockSprite = null!;
    private Image _runningMark = null!;
    private Label _researchNameLabel = null!;
    private ProgressBar _levelProgressBar = null!;
    private Node _recommendedNotification = null!;

    public AllianceResearchType researchType => type;
    public UIDonationsNotification Notification { get; } = UIDonationsNotification.Create();

    /// <summary>
    /// Fails if the type has no definition, so the definitions must be there before a branch is
    /// drawn or tapped.
    /// </summary>
    public AllianceResearch GetAllianceResearch() => Game.Instance.AllianceResearchDefinitions[(int)type];

    public void SetItem()
    {
        var state = GetAllianceResearch().GetState();
        var isLocked = state == ResearchState.Locked;
        // The lock and the hourglass share one spot on the icon. A research has a single state, so
        // at most one of them shows.
        _lockSprite.SetActive(isLocked);
        _runningMark.SetActive(state == ResearchState.InProgress);
        _icon.Grey = isLocked;
        _card.Background(state == ResearchState.MaxLevel ? "frame_card_gold" : "frame_card");
        _researchNameLabel.Text = GetAllianceResearch().GetResearchTitle();
        foreach (var line in lines)
        {
            line.Color = isLocked ? Color.Hex(0xCDB88E) : Palette.Green;
            // Lines of different branches can overlap in the gutter; moving the lit ones to the
            // front keeps unlit ones from covering them.
            if (!isLocked)
                line.Node.MoveToFront();
        }
        UpdateItem();
    }

    public void UpdateItem()
    {
        var research = GetAllianceResearch();
        _levelProgressBar.Text = research.GetLevelProgress();
        // The cast prevents integer division, which would give 0 for every unfinished level: 3 of
        // 10 fills 0.3 of the bar. The cap keeps a level above the maximum from overfilling it.
        _levelProgressBar.Value = Math.Min((float)research.Player.CurrentLevel / research.Config.MaxLevel, 1);
    }

    public void SetAsRecommended(bool isRecommended)
    {
        _recommendedNotification.SetActive(isRecommended);
        // Decides CanShow, which has to be settled before Notification.Set redraws the badge. It
        // runs for unmarked branches as well, since the badge can fall to one of them.
        handleNotification();
        Notification.Set();
    }

    protected override Node Build() =>
        _card = Theme.Pressable(
            Ui.Column(
                    4,
                    Ui.Stack(
                        _icon = Theme.Icon(AllianceResearchConfig.GetAllianceResearchIconName(type), 120),
                        _lockSprite = Theme.Icon("icon_lock", 64).Anchor(Align.Bottom, 48),
                        _runningMark = Theme.Icon("icon_hourglass", 64).Anchor(Align.Bottom, 48)
                    ),
                    _researchNameLabel = Theme.Strong().FontSize(28).Centered().Balanced().Height(80),
                    _levelProgressBar = Theme.ProgressBar(),
                    _recommendedNotification = Theme
                        .Icon("icon_star", 76)
                        .Anchor(Align.TopLeft, -14, 16)
                        .Named("Recommended"),
                    Notification
                )
                .Pad(14, 14, 14, 24)
                .Height(Height),
            Open
        );

    protected override void OnAttached()
    {
        base.OnAttached();
        Node.Add<AppearancePulse>();
    }

    // At most one branch offers the badge: the recommended one, or else the first that is neither running nor complete.
    private void handleNotification()
    {
        var game = Game.Instance;
        // The recommended research wins even if it is running or complete. The fallback applies
        // when the recommended type has no definition.
        var target =
            game.AllianceResearchDefinitions.GetValueOrDefault((int)game.RecommendedAllianceResearchType)
            ?? game.FirstUnfinishedAllianceResearch;
        // Each branch compares the same target with its own type, so the one that matches turns
        // its badge on and the others turn theirs off.
        if (target != null)
            Notification.CanShow = target.Config.Type == type;
    }

    private void Open()
    {
        // A completed research has no next level to donate to or start, so the tap does nothing.
        if (GetAllianceResearch().Player.ResearchAtMaxLevel)
            return;
        var details = GameManager.Instance.uiScripts.uiAllianceResearch.researchDetailsView;
        // The details get their research before they are shown, so they do not open on the one
        // viewed last.
        details.Set(GetAllianceResearch(), _icon.SpriteName);
        details.screenManager.Show(details);
    }
}
