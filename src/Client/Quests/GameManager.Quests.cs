namespace tovo.Core;

// What the three kinds of quest share: loading, resetting, the pushes and the way a request is made.
public partial class GameManager
{
    public bool EnableQuestsOrdering { get; private set; }

    public void DefineGameEventDelegatesQuests()
    {
        BindCityQuestPushes();
        BindTimedQuestPushes();
        BindDailyTaskPushes();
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
        UpdateAllCompletedQuests();
        BugUserForInput();
    }

    /// <summary>Sends a request about a quest unless one is already on its way, and tells the player of a refusal.</summary>
    private Routine AskAboutQuest(
        string subject,
        Func<Response, IEnumerator> request,
        Action<bool>? answered,
        bool loader = false
    ) => Server.Ask(this, request, refused: Server.Explain, answered: answered, loader: loader, once: subject);

    private static void Refill<T>(List<T> list, IEnumerable<T> contents)
    {
        list.Clear();
        list.AddRange(contents);
    }
}
