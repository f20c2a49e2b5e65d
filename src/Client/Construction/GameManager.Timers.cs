/*
 * Ties the server's timer pushes to their handlers and keeps the research timer in step with them.
 * A refresh push runs through SetResearchTimer and AdoptTimer, which either updates the held timer
 * or replaces it, and then renews the queue, the help record and the speed-up window. The flag
 * isResearchInProgress links one push to the next: it is read while a timer is adopted and written
 * only afterwards.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>A timer's time has changed.</summary>
    public static Signal UpdateSpeedupWindow { get; } = new();

    /// <summary>
    /// Tells AdoptTimer whether a received research timer continues the held one (true) or starts a
    /// new job (false).
    /// </summary>
    public static bool isResearchInProgress { get; set; }

    public void DefineGameEventDelegatesTimers()
    {
        // Such as "onUpgradeTimerFinished", and "onUpgrade2TimerFinished" for the second builder.
        foreach (var slot in Game.AllBuilderSlots)
        {
            var suffix = UpgradeBuildingTimer.SlotSuffix(slot);
            // The slot's timer is looked up when the push arrives, not on registration, so the
            // handler gets whichever timer the slot holds by then.
            OnPush(
                $"onRefreshUpgrade{suffix}Timer",
                body => OnRefreshTimerUpdate(Game.Instance.BuildingTimers[slot], body)
            );
            OnPush(
                $"onUpgrade{suffix}TimerFinished",
                body => OnFinishUpgradeTimer(Game.Instance.BuildingTimers[slot], body)
            );
        }
        OnPushDirect("onRefreshResearchTimer", RefreshResearchTimer);
        OnPushDirect("onFinishResearchTimer", _ => FinishResearch());
        OnPushDirect("onFinishTrainTimer", _ => FinishTraining());
        OnPushDirect("onRefreshTrainTimer", RefreshTrainTimer);
        OnPushDirect("onRefreshHealTroopsTimer", RefreshHealTimer);
        OnPushDirect("onFinishHealTroopsTimer", _ => FinishHealing());
    }

    public void SetResearchTimer(ResearchTimer researchTimer)
    {
        Game.Instance.ResearchTimer = AdoptTimer(Game.Instance.ResearchTimer, researchTimer, isResearchInProgress);
        CityManager.instance?.ShowTimer(Game.Instance.ResearchTimer);
    }

    /// <summary>The timer to hold from now on: the running one with fresh times, or the new one with a new row.</summary>
    private T AdoptTimer<T>(T? held, T received, bool inProgress)
        where T : QueueTimer
    {
        // Without a held timer there is nothing to update, so the received one is adopted even if
        // the flag is set.
        if (inProgress && held != null)
        {
            // Updated in place, so that whatever already refers to this timer sees the new times,
            // and no second row is added.
            held.CopyTimesFrom(received);
            return held;
        }
        // The old timer is expired before the new one gets its row.
        held?.ExpireTimer();
        uiScripts.uiQueue.DisplayTimer(received);
        UIWindow.ShowClean(null);
        return received;
    }

    /// <summary>A timer that has run out leaves nothing to speed up. Any other screen moves on with the news.</summary>
    private bool CloseScreensIfEnded(QueueTimer timer)
    {
        // A time left of 0 or below counts as ended; 1 still runs.
        var ended = timer.TimeLeft < 1;
        if (ended && ScreenManager.Showing<UIWindowSpeedup>() != null && UIWindowSpeedup.IsAbout(timer))
            ScreenManager.HideAll();
        return ended;
    }

    private void RefreshResearchTimer(JsonNode? body)
    {
        var timer = new ResearchTimer(body);
        // Must come before the flag is set. A first push with 600 seconds left finds false and is
        // adopted as new; the next, with 300, finds true and only copies its times. One with 0
        // left turns the flag back to false.
        SetResearchTimer(timer);
        isResearchInProgress = !CloseScreensIfEnded(timer);
        if (isResearchInProgress)
            uiScripts.uiQueue.DestroyResearchAvailable();
        else
            uiScripts.uiQueue.SetResearchAvailable();
        MergeOwnHelp(timer.GetStringType(), body, timer.TypeId, timer.Level);
        UpdateSpeedupWindow.Fire();
    }

    private void FinishResearch()
    {
        // Cleared so that the next research is adopted as a new timer instead of being copied into
        // this expired one.
        isResearchInProgress = false;
        Game.Instance.ResearchTimer?.ExpireTimer();
        uiScripts.uiQueue.SetResearchAvailable();
        UINotification.Instance.ShowTerms(
            "ResearchCompleted",
            "ResearchCompletedNotificationDescription",
            "research_icon"
        );
        UnlockAchievement(GooglePlayServicesManager.Achievements.Researches);
        UpdateSpeedupWindow.Fire();
    }
}
