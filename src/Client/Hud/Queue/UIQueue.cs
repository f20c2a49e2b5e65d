/*
 * Adds to the timer list the hints for an idle builder, university and barracks, and picks the
 * timer that carries the video mark. The Set methods offer a hint if it is due and the Destroy
 * methods withdraw it, mostly through scheduled tasks. Each hint is known by its fixed name, which
 * is also its sort key, so it appears at most once.
 */
namespace tovo.UI;

/// <summary>The main game's timers, followed by hints while a builder, the university or the barracks is idle.</summary>
public sealed partial class UIQueue : TimerQueue
{
    // A year in seconds, so that the hints sort after the timers.
    public const string buildAvailableName = "31557600";
    /// <summary>
    /// One more than the builder's key, and the barracks' is one more again, which fixes the order
    /// of the hints.
    /// </summary>
    public const string researchAvailableName = "31557601";
    public const string trainAvailableName = "31557602";

    /// <summary>Told of each row that is added during the onboarding.</summary>
    public static Action<UIQueueTimer>? OnChildAdd { get; set; }

    private static GameManager Manager => GameManager.Instance;

    public override void DisplayTimer(QueueTimer queueTimer)
    {
        base.DisplayTimer(queueTimer);
        // A new row can change which timer should be marked, so the choice is made again.
        if (VideoAdHandler.CanShowVideoAd())
            CheckVideoAdsIndicator();
    }

    public void ResetData()
    {
        SetTrainAvailable();
        SetBuildingAvailable();
        SetResearchAvailable();
    }

    public void SetBuildingAvailable()
    {
        // Once no building can be raised further the hint is withdrawn instead. Otherwise the free
        // builder is looked for when the task runs, not now.
        if (Manager.BuildingsMaxLevelReached())
            DestroyBuildingAvailable();
        else
            Manager.ScheduleTask(() => Offer(buildAvailableName, Game.Instance.GetFreeBuilder() != 0, BuildHint));
    }

    public void SetResearchAvailable() =>
        Manager.ScheduleTask(() =>
        {
            // Here the check for the highest level is also left until the task runs.
            if (Manager.ResearchesMaxLevelReached())
                DestroyResearchAvailable();
            else
                Offer(researchAvailableName, !GameManager.isResearchInProgress, ResearchHint);
        });

    public void SetTrainAvailable() =>
        Manager.ScheduleTask(() => Offer(trainAvailableName, !GameManager.isTrainingTroopsInProgress, TrainHint));

    public void DestroyBuildingAvailable() => Manager.ScheduleTask(() => Withdraw(buildAvailableName));

    /// <summary>
    /// Withdraws at once, unlike the other two, which schedule it.
    /// </summary>
    public void DestroyResearchAvailable() => Withdraw(researchAvailableName);

    public void DestroyTrainAvailable() => Manager.ScheduleTask(() => Withdraw(trainAvailableName));

    public void ShowBuilding() => StartRoutine(LeadToBuilding());

    public void OpenResearchWindow() => UIMoreMenu.OpenBuildingDetails(BuildingsTypes.UNIVERSITY);

    public void OpenBarracksWindow() => UIMoreMenu.OpenBuildingDetails(BuildingsTypes.BARRACKS);

    /// <summary>Marks the longest timer; if the oldest is one that a video would finish, the longest of those.</summary>
    public void CheckVideoAdsIndicator()
    {
        var minimum = Game.Instance.VideoAdsMinTimer;
        UIQueueTimer? choice = null;
        foreach (var row in TimerRows)
        {
            // Clears the mark on every row, even those passed over below, so that only the final
            // choice carries it.
            row.SetVideoIndicator(false);
            if (!row.canShowVideoAdIndicator || row.QueueTimer is not { TimeLeft: var timeLeft })
                continue;
            // The first eligible row is taken as it is. A longer one replaces it unless that would
            // go from below the minimum to the minimum or above. With a minimum of 300, rows of
            // 120, 900 and 200 end at 200; rows of 400, 120 and 900 end at 900.
            if (
                choice?.QueueTimer?.TimeLeft is not { } best
                || (timeLeft > best && (best >= minimum || timeLeft < minimum))
            )
                choice = row;
        }
        choice?.SetVideoIndicator(true);
    }

    protected override string KeyFor(UIQueueTimer row, QueueTimer timer)
    {
        if (OnChildAdd == null || !GameManager.isOnboardingActive)
            return base.KeyFor(row, timer);
        // The listener gets the row before it shows its timer or joins the grid, as DisplayTimer
        // asks for the key first.
        OnChildAdd(row);
        return UIQueueTimer.TutorialKey;
    }

    private void Offer(string key, bool isDue, Func<Node> hint)
    {
        // The hint is built only if it is due and not yet listed, and is named before AddRow sorts
        // by that name. A hint that is no longer due stays until Withdraw is called.
        if (isDue && queueGrid.Find(key) == null)
            AddRow(hint().Named(key));
    }

    private void Withdraw(string key)
    {
        if (queueGrid.Find(key) is not { } hint)
            return;
        // Detached as well as destroyed, so that the recount that follows no longer includes it.
        hint.DetachAndDestroy();
        CheckActiveProgressBars();
    }

    private static IEnumerator LeadToBuilding()
    {
        // The guidance begins only after entering the city has finished.
        yield return Manager.EnterCity();
        // Takes the first suitable quest in the list's order; without one, the player gets the
        // general build menu.
        if (Manager.cityQuests.FirstOrDefault(CanBeginBuilding) is { } next)
            Manager.GuideBuildingUpgrade(next.Requirements.BuildingType, next.Requirements.Level);
        else
            UIManager.Instance.ShowBuildMenu();
    }

    /// <summary>
    /// Only building quests count, and of those only the ones for whose type IsBuildingType gives
    /// null.
    /// </summary>
    private static bool CanBeginBuilding(CityQuest quest) =>
        quest.QuestCategory == CityQuest.Category.Build
        && Game.Instance.IsBuildingType(quest.Requirements.BuildingType) == null;
}
