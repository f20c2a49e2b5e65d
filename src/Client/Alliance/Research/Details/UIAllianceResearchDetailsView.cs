/*
 * Shows one alliance research and switches between donating, starting, running, locked and
 * complete. Set with a research stores it and draws what depends on it, then the plain Set copies
 * the donation counts and redraws the rest. SetAfterDonate does the same without touching those
 * counts, so that quick taps are not undone. Timers run while the screen shows: OnShow starts the
 * one for the running research, and OnHide cancels them all. The screen keeps its own total of
 * points, which decides between donating and starting.
 */
namespace tovo.Alliances;

/// <summary>One alliance research: its level and bonus, and the donations or the start that it waits for.</summary>
[NamedScreen("Alliance Research Detail View Modal", Priority = ScreenManager.LayerPriority.Popup)]
public sealed partial class UIAllianceResearchDetailsView : SimpleTweenScreen
{
    /// <summary>
    /// One container for each state that setResearchState tells apart.
    /// </summary>
    private sealed record StateContainers(
        Node researchActive,
        Node researchLocked,
        Node researchInProgress,
        Node researchMaxLevelReached
    );

    /// <summary>
    /// The lowest rank that may start or recommend a research. Lower ranks can still donate.
    /// </summary>
    private const int _minRankToResearch = AllianceRanks.Officer;

    private readonly StartResearchDetails startResearchDetails = new();
    private Label _resourceTitle = null!;
    private Label _resourceDescription = null!;
    private Label _resourceCurrentProgress = null!;
    private Label _researchCurrentLevel = null!;
    private Label _researchNextLevel = null!;
    private Label _researchBonusName = null!;
    private Label _researchBonusValue = null!;
    private Label _researchLockedLabel = null!;
    private Label _warningMessageLabel = null!;
    private Label _startResearchButtonLabel = null!;
    private Image _allianceResearchIcon = null!;
    private Image _resourceSpriteLocked = null!;
    private ProgressBar _progressBar = null!;
    private Node _levelInfoContainer = null!;
    private Node _warningMessageContainer = null!;
    private Node resourcesGrid = null!;
    private UIAllianceResearchBonuses _uiAllianceResearchBonuses = null!;
    private Button StartResearchButton = null!;
    private Button recommendButton = null!;
    private StateContainers _stateContainers = null!;

    /// <summary>
    /// Kept from the last call of Set with a research, so a research unlocked since then needs
    /// UpdateView.
    /// </summary>
    private bool _isLocked;
    /// <summary>
    /// Set by a tap that donates or starts, and read in OnHide to decide whether the held donation
    /// state must be validated.
    /// </summary>
    private bool _changeOccured;

    /// <summary>Donations raise it ahead of the server, whose word then replaces it.</summary>
    private uint _allianceResearchTotalPoints;

    /// <summary>Null unless it is showing.</summary>
    public static UIAllianceResearchDetailsView? Shown =>
        GameManager.Instance.ScreenManager.Showing<UIAllianceResearchDetailsView>();

    public AllianceResearch AllianceResearch { get; private set; } = null!;

    /// <summary>
    /// Compares the level's requirement with the screen's own total, so the switch from donating to
    /// starting can come before the server's answer. A completed research never qualifies.
    /// </summary>
    public bool CanStart =>
        !IsComplete && Level.LevelRequirements.ResearchPointsRequirements == _allianceResearchTotalPoints;

    private static GameManager Manager => GameManager.Instance;
    private static Game State => Game.Instance;
    private static bool IsOfficer => State.User.AllianceRank >= _minRankToResearch;

    /// <summary>
    /// Covers every research of the alliance, this one included, because a running one blocks the
    /// start of others.
    /// </summary>
    private static bool AnyResearchRuns =>
        State.AllianceResearchDefinitions.Values.Any(research => research.Player.ResearchInProgress);

    private bool IsComplete => AllianceResearch.Player.ResearchAtMaxLevel;
    private bool IsRunning => AllianceResearch.Player.ResearchInProgress;

    /// <summary>The level in work, or the last one of a research that has been completed while it showed.</summary>
    private AllianceResearchLevel Level => AllianceResearch.Config.Levels[AllianceResearch.TargetLevel - 1];

    public void Set(AllianceResearch allianceResearch, string? spriteName)
    {
        // Comes first, because IsComplete, Level and the texts below all read it.
        AllianceResearch = allianceResearch;
        _isLocked = allianceResearch.GetState() == ResearchState.Locked;
        (_allianceResearchIcon.SpriteName, _allianceResearchIcon.Grey) = (spriteName, _isLocked);
        _resourceSpriteLocked.SetActive(_isLocked);
        _levelInfoContainer.SetActive(!_isLocked && !IsComplete);
        _researchLockedLabel.Text = DescribePrerequisites();
        _resourceCurrentProgress.Text = allianceResearch.GetLevelProgress();
        _researchCurrentLevel.Text =
            $"{Localization.Get("AllianceResearchLevel")} {allianceResearch.Player.CurrentLevel}";
        _researchNextLevel.Text = $"{allianceResearch.TargetLevel}";
        (_researchBonusName.Text, _researchBonusValue.Text) = (Bonuses.Names[Level.BonusId], DescribeBonus());
        _resourceTitle.Text = allianceResearch.GetResearchTitle();
        _resourceDescription.Text = allianceResearch.GetResearchDescription();
        // An open list of levels is refilled too, or it would go on showing the previous research.
        if (_uiAllianceResearchBonuses.Node.Active)
            _uiAllianceResearchBonuses.PopulateList(allianceResearch);
        // Comes last, because the redraw relies on _isLocked and on the research set above.
        Set();
    }

    /// <summary>Redraws all from the game state.</summary>
    public void Set()
    {
        // The counts must be copied first, since the badge, the chance labels and the buttons
        // drawn next read them.
        CopyDonationState();
        SetAfterDonate();
        UpdateDonateButtons(null, updateBoth: true);
    }

    /// <summary>Takes over the research's points, but keeps the screen's own count of chances and gold.</summary>
    public void SetAfterDonate()
    {
        // Replaces the total that donations had raised. It comes before the rest because the
        // warning, the panels and the bar depend on it.
        _allianceResearchTotalPoints = (uint)AllianceResearch.Player.CurrentResearchPoints;
        ShowWarning();
        ShowChanceBadge();
        setResearchState();
        UpdateProgressBar();
        UpdateNextChanceLabels();
        // Ends the block that Recommend puts on the button after a tap.
        recommendButton.Interactable = true;
        UpdateRecommendedButton();
        setResearchDetails();
    }

    /// <summary>
    /// Reuses the sprite name already on the icon, so the caller need not know it.
    /// </summary>
    public void UpdateView(AllianceResearch updatedResearch) => Set(updatedResearch, _allianceResearchIcon.SpriteName);

    /// <summary>
    /// Offers the recommendation to officers, and not for the research that is already recommended.
    /// </summary>
    public void UpdateRecommendedButton() =>
        recommendButton.SetActive(
            TakesDonations
                && IsOfficer
                && !IsRunning
                && AllianceResearch.Config.Type != State.RecommendedAllianceResearchType
        );

    /// <summary>A research has been started: this one, or another that now keeps it waiting.</summary>
    public void OnUpdateStartResearch()
    {
        SetAfterDonate();
        StartRunningTime();
    }

    public void UpdateProgressBar()
    {
        var required = Level.LevelRequirements.ResearchPointsRequirements;
        // Limits the displayed points: 1200 of 1000 reads as 1000/1000.
        var points = Math.Min(_allianceResearchTotalPoints, required);
        startResearchDetails.currentResearchProgressLabel.Text =
            $"{Utils.FormatNumber(points)}/{Utils.FormatNumber(required)}";
        // The divisor is at least 1, so a requirement of 0 does not divide by zero. With 250 of
        // 1000 points the bar stands at 0.25.
        _progressBar.Value = Math.Min((float)points / Math.Max(1, required), 1);
    }

    /// <summary>
    /// Closes one layer at a time: the list of levels if it is open, otherwise the screen. The back
    /// key takes the same path.
    /// </summary>
    public void Hide()
    {
        if (_uiAllianceResearchBonuses.Node.Active)
            _uiAllianceResearchBonuses.Hide();
        else
            Close();
    }

    public override void OnBackKey() => Hide();

    protected override void OnShow()
    {
        // Hiding has taken the requirement rows, and the badges have started anew.
        Set();
        StartRunningTime();
        KeepUpToDate(ShowRights);
    }

    // While the answer to a donation is on its way, the screen's own count of the gold is ahead of the server's.
    private void ShowRights()
    {
        // Repeated while the screen shows, because rank and recommendation can change without a
        // call to Set.
        UpdateRecommendedButton();
        if (Manager.GoldDonationsUnderWay == 0)
            _userGoldAmount = State.GoldAmount;
        UpdateDonateButtons(null, updateBoth: true);
    }

    protected override void OnHide()
    {
        if (_changeOccured)
            State.SetValidatedAllianceResearchDonated();
        // Without an argument this stops both repeating tasks, the chance countdown and the
        // running time. UpdateNextChanceLabels and StartRunningTime start them again on the next
        // show.
        CancelInvoke();
        resourcesGrid.DestroyChildren();
        // Hidden here so that the dialog is opaque again when the screen is next shown.
        _uiAllianceResearchBonuses.Hide();
        _animationParent.DestroyChildren();
        // The branch screen may be open beneath, and donations can have changed what its badge
        // should tell.
        UIAllianceResearch.Shown?.UpdateBranchNotification();
    }

    private string DescribeBonus()
    {
        // These two bonuses are plain counts. The others get a percent sign.
        var isCount = (BonusType)Level.BonusId is BonusType.ALLIANCE_HELP or BonusType.GREATER_ALLIANCE;
        var (now, more) = (
            Utils.FormatNumber(AllianceResearch.Player.CurrentLevelBonus),
            Utils.FormatNumber(Level.Bonus)
        );
        if (!isCount)
            (now, more) = (Utils.WithPercent(now), Utils.WithPercent(more));
        // A completed research has no further level to gain, so the coloured increase is left out.
        return IsComplete ? now : $"{now}<color=#92FF00> + {more}</color>";
    }

    /// <summary>
    /// Lists the prerequisites not yet reached. If research 3 must reach level 5, it is listed at
    /// level 4 and dropped at 5. Each required id must be among the definitions, or the lookup
    /// throws.
    /// </summary>
    private string DescribePrerequisites() =>
        Localization.Caption(Localization.Get("AllianceResearchUnlockRequirements"))
        + "\n\n"
        + string.Join(
            '\n',
            from needed in Level.PrerequisitesRequirements
            let research = State.AllianceResearchDefinitions[needed.Key]
            where research.Player.CurrentLevel < needed.Value
            select research.GetTitleAtLevel(needed.Value)
        );

    private void ShowWarning()
    {
        // The order sets the precedence: another running research is named before a missing rank.
        // Nothing is shown while the points are still short or this research itself runs.
        var term =
            !CanStart || IsRunning ? null
            : AnyResearchRuns ? "AllianceResearchInProgress"
            : !IsOfficer ? "AllianceResearchUnlockRank45"
            : null;
        _warningMessageContainer.SetActive(term != null);
        _warningMessageLabel.Text = term == null ? "" : Localization.Get(term);
    }

    private void setResearchState()
    {
        // Asks for the state anew, so the container follows a start or completion even when
        // _isLocked and the texts were set earlier.
        var state = AllianceResearch.GetState();
        _stateContainers.researchActive.SetActive(state == ResearchState.Active);
        _stateContainers.researchLocked.SetActive(state == ResearchState.Locked);
        _stateContainers.researchInProgress.SetActive(state == ResearchState.InProgress);
        _stateContainers.researchMaxLevelReached.SetActive(state == ResearchState.MaxLevel);
    }

    private void setResearchDetails()
    {
        var (panel, rewards) = (startResearchDetails, Settings.AllianceDefaultRewards);
        // Rewards and requirements exclude each other, so exactly one of the two panels is active.
        panel.researchRewards.SetActive(!CanStart);
        panel.researchRequirements.SetActive(CanStart);
        panel.reward1Label.Text = panel.reward3Label.Text = Utils.FormatNumber(rewards.LoyaltyPoints);
        panel.reward2Label.Text = Utils.FormatNumber(rewards.ResearchPoints);
        // Goes last and may hide the start button again through ShowRequirements.
        updateStartResearchButton();
    }

    private void updateStartResearchButton()
    {
        // Must come before ShowRequirements, which hides the button again if a resource is
        // lacking. In the other order this line would undo that.
        StartResearchButton.SetActive(CanStart && !_isLocked);
        StartResearchButton.Interactable = IsOfficer && !IsRunning;
        _startResearchButtonLabel.Text = Utils.FormatTime(Level.TimeToComplete);
        DonateResourcesButton.SetActive(TakesDonations);
        DonateCurrencyButton.SetActive(TakesDonations);
        if (CanStart && !_isLocked)
            ShowRequirements();
    }

    private void ShowRequirements()
    {
        var requirements = Level.LevelRequirements.ResourceRequirements;
        // Runs at every button update, so the earlier rows are removed or they would pile up.
        resourcesGrid.DestroyChildren();
        resourcesGrid.SetActive(requirements.Count > 0);
        foreach (var (key, amount) in requirements)
        {
            var row = Node.With<UIAllianceResearchResource>().In(resourcesGrid);
            row.Set(key, amount);
            // One lacking resource is enough to hide the button, and later rows that suffice do
            // not bring it back.
            if (AnyResearchRuns || !row.HasEnough)
                StartResearchButton.SetActive(false);
        }
    }

    private void StartRunningTime()
    {
        // Cancels first, so that repeated calls do not leave several timers running.
        CancelInvoke(ShowRunningTime);
        if (IsRunning)
            Repeat(ShowRunningTime, 0.001, 1);
    }

    private void ShowRunningTime()
    {
        // A missing record fails the pattern just as a negative time does, and both end the timer.
        // At exactly 0 the time is still shown.
        if (State.AllianceResearchInProgress?.SecondsLeft is >= 0 and var seconds)
            startResearchDetails.researchTimeRemainingLabel.Text = Localization.Fact(
                "AllianceResearchInProgress",
                Utils.FormatTime(seconds)
            );
        else
            CancelInvoke(ShowRunningTime);
    }

    private void StartResearch()
    {
        _changeOccured = true;
        // Hidden at once, so that a second tap cannot send the start again before the answer.
        StartResearchButton.SetActive(false);
        Manager.StartResearch();
    }

    private void Recommend()
    {
        // The button is hidden from lower ranks, so arriving here without the rank points to a
        // fault in the display and is logged.
        if (!IsOfficer)
        {
            Log.Error(
                "Set recommended research button should not be enabled for alliance members with ranking less then 4"
            );
            return;
        }
        // Blocks further taps until SetAfterDonate enables the button again.
        recommendButton.Interactable = false;
        Manager.SetAllianceRecommendedResearch(AllianceResearch.Config.Type);
    }
}
