/*
 * Sends the requests that start and collect daily, alliance and VIP quests. The public methods
 * just pair a request with a shared routine, so the three kinds behave alike except in how a batch
 * is wrapped. A single collect shows that quest's own rewards; a batch asks for its quests in turn
 * and shows one sum. Collecting ends with a recount, which brings the quest counters up to date.
 */
namespace tovo.Core;

// Starting and collecting timed quests.
public partial class GameManager
{
    /// <summary>
    /// Kinds without a SumIcon are left out, because SumOfRewards uses the icon as a dictionary key
    /// and a null key would throw.
    /// </summary>
    private static readonly RewardKind[] SummedRewards =
    [
        .. RewardKind
            .Given(
                QuestReward.Power,
                QuestReward.Experience,
                QuestReward.Food,
                QuestReward.Iron,
                QuestReward.Silver,
                QuestReward.Stone,
                QuestReward.Wood
            )
            .Where(kind => kind.SumIcon != null),
    ];

    /// <summary>
    /// Pass a named method, not a lambda: the method's name becomes part of the key that Server
    /// gets for the request.
    /// </summary>
    private delegate IEnumerator QuestRequest(int questId, Response response);

    public void StartDailyQuest(TimeBasedQuest quest, Action<bool> callback) =>
        StartTimedQuest(m_RequestManager.StartDailyQuest, quest, callback);

    public void StartAllianceQuest(TimeBasedQuest quest, Action<bool> callback) =>
        StartTimedQuest(m_RequestManager.StartAllianceQuest, quest, callback);

    public void StartVipQuest(TimeBasedQuest quest, Action<bool> callback) =>
        StartTimedQuest(m_RequestManager.StartVipQuest, quest, callback);

    public void CollectDailyQuest(TimeBasedQuest quest, Action<bool, TimeBasedQuest> callback) =>
        CollectTimedQuest(m_RequestManager.CollectDailyQuest, quest, callback);

    public void CollectAllianceQuest(TimeBasedQuest quest, Action<bool, TimeBasedQuest> callback) =>
        CollectTimedQuest(m_RequestManager.CollectAllianceQuest, quest, callback);

    public void CollectVipQuest(TimeBasedQuest quest, Action<bool, TimeBasedQuest> callback) =>
        CollectTimedQuest(m_RequestManager.CollectVipQuest, quest, callback);

    /// <summary>
    /// Unlike the alliance and VIP batches, this one runs without the loader and leaves open modals
    /// alone.
    /// </summary>
    public void CollectDailyQuests(List<TimeBasedQuest> quests, Action<bool, TimeBasedQuest> callback) =>
        StartRoutine(CollectTimedQuests(m_RequestManager.CollectDailyQuest, quests, callback));

    public void CollectAllianceQuests(List<TimeBasedQuest> quests, Action<bool, TimeBasedQuest> callback) =>
        CollectBehindLoader(m_RequestManager.CollectAllianceQuest, quests, callback);

    public void CollectVipQuests(List<TimeBasedQuest> quests, Action<bool, TimeBasedQuest> callback) =>
        CollectBehindLoader(m_RequestManager.CollectVipQuest, quests, callback);

    private void StartTimedQuest(QuestRequest request, TimeBasedQuest quest, Action<bool> callback)
    {
        UIModal.Instance.HideAll();
        Server.Ask(
            this,
            response => request(quest.Id, response),
            refused: Server.Explain,
            answered: callback,
            loader: true,
            once: SubjectOf(request, quest)
        );
    }

    private void CollectTimedQuest(QuestRequest request, TimeBasedQuest quest, Action<bool, TimeBasedQuest> callback) =>
        Server.Ask(
            this,
            response => request(quest.Id, response),
            refused: Server.Explain,
            answered: collected =>
            {
                // Called whether or not the quest was collected, and before the recount, so that
                // changes it makes to the quest are counted.
                callback(collected, quest);
                if (collected)
                    ShowQuestRewards(quest.GetRewardsDetails());
                RecountTimedQuests();
            },
            once: SubjectOf(request, quest)
        );

    private void CollectBehindLoader(
        QuestRequest request,
        List<TimeBasedQuest> quests,
        Action<bool, TimeBasedQuest> callback
    )
    {
        // Open modals are closed before the loader appears.
        UIModal.Instance.HideAll();
        StartRoutine(Server.BehindLoader(CollectTimedQuests(request, quests, callback)));
    }

    private IEnumerator CollectTimedQuests(
        QuestRequest request,
        List<TimeBasedQuest> quests,
        Action<bool, TimeBasedQuest> callback
    )
    {
        // The key is the method name alone, so a whole batch of one kind shares it, while single
        // requests add the quest's ID. Steps is called inside the lambda, so its list and refusal
        // start out fresh with each run.
        return Server.Once(request.Method.Name, () => Server.UntilLogIn(Steps()));

        IEnumerator Steps()
        {
            List<TimeBasedQuest> collected = [];
            // Holds the latest refusal; several refusals in a batch lead to one explanation, not a
            // row of them.
            Response? refusal = null;
            // Yielding on each request makes the next one wait for its answer. A refusal does not
            // stop the loop.
            foreach (var quest in quests)
                yield return Server.Ask(
                    this,
                    response => request(quest.Id, response),
                    accepted: _ => collected.Add(quest),
                    refused: response => refusal = response,
                    answered: isCollected => callback(isCollected, quest)
                );
            // With three quests and one refusal, the rewards of the other two are shown and then
            // the refusal is explained. If all are refused, just the explanation appears.
            if (collected.Count > 0 || refusal == null)
                ShowQuestRewards(SumOfRewards(collected));
            if (refusal != null)
                Server.Explain(refusal);
            RecountTimedQuests();
        }
    }

    /// <summary>
    /// Quest 7 started as a daily quest gives "StartDailyQuest 7", so starting and collecting the
    /// same quest have different keys.
    /// </summary>
    private static string SubjectOf(QuestRequest request, TimeBasedQuest quest) => $"{request.Method.Name} {quest.Id}";

    /// <summary>
    /// Adds up amounts that share an icon: two quests with 500 and 700 food give one entry of 1200,
    /// formatted as text. Zero amounts are skipped, so they add no icon. The cast to long comes
    /// before the sum, which keeps large totals clear of the int limit.
    /// </summary>
    private static Dictionary<string, string> SumOfRewards(List<TimeBasedQuest> quests) =>
        (
            from quest in quests
            from reward in SummedRewards
            where quest.GetRewardValue(reward.Type) != 0
            group (long)quest.GetRewardValue(reward.Type) by reward.SumIcon
        ).ToDictionary(amounts => amounts.Key, amounts => Utils.FormatNumber(amounts.Sum()));

    private static void ShowQuestRewards(Dictionary<string, string> rewards) =>
        UINotification.Instance.ShowWithRewards(Localization.Get("Rewards"), rewards, "quest_icon");
}
