/*
 * Ties the kinds of quest together: one method binds the pushes of all three, one loads timed
 * quests and daily tasks from the player's data, and ResetQuests empties the lists of all three.
 */
namespace tovo.Core;

// What the three kinds of quest share: loading, resetting and the pushes.
public partial class GameManager
{
    public bool EnableQuestsOrdering { get; private set; }

    public void DefineGameEventDelegatesQuests()
    {
        BindCityQuestPushes();
        BindTimedQuestPushes();
        BindDailyTaskPushes();

        // Known to the protocol, but no screen shows what it tells.
        OnPush("onRefreshGoogleEvent", _ => { });
    }

    private void LoadQuestConfig() => EnableQuestsOrdering = true;

    private void LoadQuests(JsonNode player)
    {
        LoadTimedQuests(player);
        LoadDailyTasks(player);
        RecountTimedQuests();
    }

    private void ResetQuests()
    {
        isDailyQuestInProgress = isAllianceQuestInProgress = isVipQuestInProgress = false;
        cityQuests.Clear();
        dailyQuests.Clear();
        allianceQuests.Clear();
        vipQuests.Clear();
        dailyTasks.Clear();
        dailyTaskThresholds.Clear();
        dailyTasksThresholdRewards.Clear();
        recommendedQuest.Value = null;
        // Comes after the lists are emptied, so it no longer finds the old quests in them.
        UpdateAllCompletedQuests();
        BugUserForInput();
    }

    /// <summary>
    /// Keeps the list object and swaps its contents. The contents must not be a lazy query over the
    /// same list, which would be empty by the time it is read.
    /// </summary>
    private static void Refill<T>(List<T> list, IEnumerable<T> contents)
    {
        list.Clear();
        list.AddRange(contents);
    }
}
