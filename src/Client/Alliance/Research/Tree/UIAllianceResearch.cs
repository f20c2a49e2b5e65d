/*
 * Keeps the research screen up to date while it shows. OnShow starts the timers, subscribes to the
 * donation and research signals and draws everything once; after that, signals and direct calls
 * from Game and GameManager trigger the redraws. All values are read afresh from Game, so callers
 * must change the state there before they call in. The branches redraw themselves, and this class
 * only passes the call on to them.
 */
namespace tovo.Alliances;

/// <summary>The tree of the alliance's researches, under the one that is running and the player's donations of the day.</summary>
[NamedScreen("Alliance Research Modal")]
public sealed partial class UIAllianceResearch : AllianceScreen
{
    private readonly List<UIAllianceResearchTreeBranch> allianceResearchTreeBranches = [];
    private Label _todayDonationsLabel = null!;
    private Label _donationsTimerLabel = null!;
    private Node _researchInProgressContainer = null!;
    private Image _researchInProgressIcon = null!;
    private Label _researchInProgressLabel = null!;
    private Label _researchInProgressTimerLabel = null!;

    /// <summary>Null unless it is showing.</summary>
    public static UIAllianceResearch? Shown => GameManager.Instance.ScreenManager.Showing<UIAllianceResearch>();

    public UIAllianceResearchDetailsView researchDetailsView =>
        screenManager.GetScreen<UIAllianceResearchDetailsView>();

    private static Game State => Game.Instance;

    /// <summary>
    /// Visits the unmarked branches too, so that the one that was recommended before loses its star
    /// and badge. With NONE, no branch in the tree matches.
    /// </summary>
    public void UpdateRecommendedResearch() =>
        allianceResearchTreeBranches.ForEach(branch =>
            branch.SetAsRecommended(branch.researchType == State.RecommendedAllianceResearchType)
        );

    public void RefreshTreeBranches()
    {
        // States first, then the marks; the second call also works out anew which branch carries
        // the donation badge.
        allianceResearchTreeBranches.ForEach(branch => branch.SetItem());
        UpdateRecommendedResearch();
    }

    public void UpdateBranchNotification() =>
        allianceResearchTreeBranches.Find(branch => branch.Notification.CanShow)?.Notification.Set();

    /// <summary>Shows the running research, or that there is none.</summary>
    public void UpdateResearchInProgress()
    {
        // Stops the earlier countdown first, so that repeated calls do not stack up timers and
        // none is left when nothing runs.
        CancelInvoke(ShowResearchTime);
        // With no running research the comparison is null > 0, which is false, so the panel hides.
        _researchInProgressContainer.SetActive(State.AllianceResearchInProgress?.ResearchTimeLeft > 0);
        if (State.AllianceResearchInProgress is not { } running)
            return;
        var research = State.AllianceResearchDefinitions[running.ResearchType];
        _researchInProgressIcon.SpriteName = AllianceResearchConfig.GetAllianceResearchIconName(research.Config.Type);
        _researchInProgressLabel.Text = research.GetTitleAtLevel(running.ResearchLevel);
        Repeat(ShowResearchTime, 0.001, 1);
        RefreshTreeBranches();
        UIAllianceResearchDetailsView.Shown?.OnUpdateStartResearch();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Repeat(ShowTimeToReset, 0.001, 1);
        var details = researchDetailsView;
        WhileShown(details.UpdateAllianceResearchTodayDonated.Subscribe(ShowTodaysPoints));
        WhileShown(GameManager.UpdateAllianceResearchDonations.Subscribe(ShowTodaysPoints));
        WhileShown(GameManager.UpdateAllianceResearchCurrentResearch.Subscribe(UpdateResearchInProgress));
        // Signals report only later changes, so the present state has to be drawn once here.
        UpdateResearchInProgress();
        ShowTodaysPoints();
        // Needed although UpdateResearchInProgress refreshes the branches too: it returns before
        // that when no research is running.
        RefreshTreeBranches();
    }

    /// <summary>
    /// Without an argument this stops both repeating updates, the time to reset and the research
    /// countdown.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke();

    private void ShowTodaysPoints() =>
        _todayDonationsLabel.Text = Localization.Fact(
            "AllianceResearchTodayDonation",
            Utils.FormatNumber(State.AllianceResearchDonated?.DonatedPoints ?? 0)
        );

    /// <summary>
    /// Counts down to midnight UTC: at 21:30 there are 2.5 hours left, 9000 seconds.
    /// </summary>
    private void ShowTimeToReset() =>
        _donationsTimerLabel.Text = Utils.FormatTime(
            (float)(TimeSpan.FromDays(1) - State.CurrentUtcTime.TimeOfDay).TotalSeconds
        );

    private void ShowResearchTime()
    {
        // No research and no time left both fail this pattern and end the countdown. Only the
        // panel is hidden; the research stays in Game until progress data or a reset removes it.
        if (State.AllianceResearchInProgress?.SecondsLeft is > 0 and var seconds)
        {
            _researchInProgressTimerLabel.Text = Utils.FormatTime(seconds);
            return;
        }
        _researchInProgressContainer.SetActive(false);
        CancelInvoke(ShowResearchTime);
    }
}
