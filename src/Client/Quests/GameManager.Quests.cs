namespace tovo.Core;

// What the three kinds of quest share: loading, resetting, the pushes and the way a request is made.
public partial class GameManager
{
    private readonly HashSet<string> _questRequestsUnderWay = [];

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
        _questRequestsUnderWay.Clear();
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
    private IEnumerator AskAboutQuest(string subject, Func<Response, IEnumerator> request, Action<bool>? answered)
    {
        if (!_questRequestsUnderWay.Add(subject))
            yield break;
        var response = new Response();
        yield return request(response);
        _questRequestsUnderWay.Remove(subject);
        if (!response.Succeeded)
            ShowQuestError(response);
        answered?.Invoke(response.Succeeded);
    }

    private static void ShowQuestError(Response response) =>
        UINotification.Instance.ShowFailure(
            response.Message.AsText() is var term && Localization.TryGet(term, out _) ? term : "PleaseTryAgainLater",
            "Error"
        );

    private static void Refill<T>(List<T> list, IEnumerable<T> contents)
    {
        list.Clear();
        list.AddRange(contents);
    }
}
