/*
 * Holds the city quests and the recommended quest, and handles collecting, dismissing and the
 * server's pushes about them. SetCityQuests refills the lists from a message, whereas
 * SettleCityQuest takes out a single quest after an answer. Both change the data before they fire
 * UpdateCityQuests, so that subscribers read the new state. The recommended quest is kept apart
 * from cityQuests, though the same id may be in both, so a removal has to look at each.
 */
namespace tovo.Core;

public partial class GameManager
{
    private const int ListedPerCategory = 5;
    private const string CityQuestMetric = "Recommended Quests";
    private const int QuestThatOffersGamesService = 131;

    /// <summary>
    /// Sets the order of cityQuests and of the listed quests. Each name in lower case is also the
    /// key of its list in the message.
    /// </summary>
    private static readonly CityQuest.Category[] CityQuestLists =
    [
        CityQuest.Category.Completed,
        CityQuest.Category.Build,
        CityQuest.Category.Train,
        CityQuest.Category.Research,
        CityQuest.Category.Miscellaneous,
    ];

    public static Signal UpdateCityQuests { get; } = new();

    /// <summary>The id of the city quest that the server last reported completed.</summary>
    public static ReactiveProperty<int> CompletedQuest { get; } = new();

    public ReactiveProperty<CityQuest?> recommendedQuest { get; } = new();

    /// <summary>The completed ones first, then by category.</summary>
    public ReactiveCollection<CityQuest> cityQuests { get; } = [];

    public void SetCityQuests(JsonNode? message)
    {
        cityQuests.Clear();
        // The running count is the order for a quest that brings none: after two completed quests,
        // the first build quest gets 2.
        foreach (var category in CityQuestLists)
        foreach (var json in message.GetValue("questsLists").GetValue($"{category}".ToLowerInvariant()).Elements())
            cityQuests.Add(new(json, category, cityQuests.Count));

        // The lists are filled by now, which matters because setting recommendedQuest already
        // refreshes the missions panel. If the message names none, the former recommendation stays
        // unless it is listed as completed.
        if (message.GetValue("recommendedQuest") is { } recommended)
            recommendedQuest.Value = new(recommended, CityQuest.Category.None, 0) { IsRecommendedQuest = true };
        // The very last quest has no successor, and could not be collected from the panel while it is recommended.
        else if (cityQuests.Any(quest => quest.IsCompleted && quest.ID == recommendedQuest.Value?.ID))
            recommendedQuest.Value = null;
        UpdateCityQuests.Fire();
    }

    /// <param name="count">Below 1 for all.</param>
    public void GetCityQuestsOfCategory(CityQuest.Category category, List<BaseQuest> quests, int count) =>
        quests.AddRange(
            cityQuests.Where(quest => quest.QuestCategory == category).Take(count < 1 ? int.MaxValue : count)
        );

    /// <summary>What every list shows: all the completed quests, and the first few of each other category.</summary>
    public List<BaseQuest> GetListedCityQuests()
    {
        List<BaseQuest> quests = [];
        // A count of 0 asks for all: 7 completed, 12 build and 3 train quests give 7 + 5 + 3 = 15.
        foreach (var category in CityQuestLists)
            GetCityQuestsOfCategory(category, quests, category == CityQuest.Category.Completed ? 0 : ListedPerCategory);
        return quests;
    }

    /// <summary>
    /// Settles the quest whether or not it was collected; the metrics and the removal depend on the
    /// answer.
    /// </summary>
    public void CollectCityQuest(int questId) =>
        Server.Ask(
            this,
            response => m_RequestManager.CollectCityQuest(questId, response),
            refused: Server.Explain,
            answered: collected =>
            {
                if (collected)
                {
                    AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.collectQuest);
                    MetricsManagerHandler.Log_CollectQuestCompleted(CityQuestMetric, questId);
                }
                SettleCityQuest(questId, isGone: collected);
            },
            once: $"city {questId}"
        );

    /// <summary>
    /// Its once key is the one CollectCityQuest uses, such as "city 42", so both requests for a
    /// quest share it.
    /// </summary>
    public void DismissCityQuest(CityQuest quest) =>
        Server.Ask(
            this,
            response => m_RequestManager.DismissCityQuest(quest.ID, response),
            refused: Server.Explain,
            answered: skipped =>
            {
                if (skipped)
                    MetricsManagerHandler.Log_DismissQuest(CityQuestMetric, quest.ID);
                SettleCityQuest(quest.ID, isGone: skipped);
            },
            once: $"city {quest.ID}"
        );

    // The screens drop a row at the tap, so after a refusal the event brings it back.
    private void SettleCityQuest(int questId, bool isGone)
    {
        // cityQuests is changed first, since clearing recommendedQuest makes the missions panel
        // read the lists.
        if (isGone && cityQuests.FirstOrDefault(quest => quest.ID == questId) is { } gone)
            cityQuests.Remove(gone);
        // A skipped recommendation may have no successor to replace it.
        if (isGone && recommendedQuest.Value?.ID == questId)
            recommendedQuest.Value = null;
        RecountTimedQuests();
        UpdateCityQuests.Fire();
    }

    private void BindCityQuestPushes()
    {
        OnPush("onQuestCompleted", CelebrateQuest);
        OnPush(
            "onRefreshQuests",
            body =>
            {
                // A push without quests leaves the current lists as they are.
                if (body.GetValue("quests") is not { } quests)
                    return;
                SetCityQuests(quests);
                RecountTimedQuests();
                StartRoutine(IUpdateQuestsWindows());
            }
        );
    }

    private void CelebrateQuest(JsonNode? body)
    {
        if (!body.Has("quest_id"))
            return;
        var id = CompletedQuest.Value = new CityQuest(body).ID;
        MetricsManagerHandler.Log_QuestCompleted(CityQuestMetric, id);
        UnlockQuestAchievement(id);
        if (
            id == QuestThatOffersGamesService
            && !isSocialAuthenticated
            && IAPSettings.Instance.DeployStore.IsGooglePlay()
        )
            Invoke(() => UIModal.Instance.Show(uiModals.GooglePlayModal), 5);
        OfferRatingForQuest(id);
    }

    private IEnumerator IUpdateQuestsWindows()
    {
        // Lets the frame end, then reloads the quests window only if it exists and is active.
        yield return Wait.EndOfFrame;
        if (uiLayers.Windows.Existing<UIEmpireQuests>()?.cityQuests is { IsActiveAndEnabled: true } window)
            window.SetQuests();
    }
}
