/*
 * Sends the player's quest, daily task and gift actions to the server. Each method names a handler
 * and its parameters and hands the caller's Response to Send or Fetch, whose IEnumerator it
 * returns for the caller to run. Parameters are worked out when the method is called.
 * CollectCityQuest counts the completed quests at that moment, so taking the collected quest off
 * the local list first would turn five into four and change the flag.
 */
namespace tovo.Net;

public partial class RequestManager
{
    /// <summary>Collecting with exactly five quests completed also asks for a fresh list.</summary>
    public IEnumerator CollectCityQuest(int questId, Response response) =>
        Send(
            "city.cityHandler.collectQuest",
            response,
            new()
            {
                ["questId"] = Digits(questId),
                ["resetQuests"] = Flag(
                    GameManager.Instance.cityQuests.Count(quest => quest.QuestCategory == CityQuest.Category.Completed)
                        == 5
                ),
            }
        );

    /// <summary>
    /// The handler calls this skipping, where the client says dismissing.
    /// </summary>
    public IEnumerator DismissCityQuest(int questId, Response response) =>
        Send("city.cityHandler.skipQuest", response, new() { ["questId"] = Digits(questId) });

    /// <summary>
    /// Daily, alliance and VIP quests each have a collect and a start call, alike but for the
    /// handler.
    /// </summary>
    public IEnumerator CollectDailyQuest(int questId, Response response) =>
        Send("city.cityHandler.collectDailyQuest", response, new() { ["questId"] = Digits(questId) });

    public IEnumerator StartDailyQuest(int questId, Response response) =>
        Send("city.cityHandler.startDailyQuest", response, new() { ["questId"] = Digits(questId) });

    public IEnumerator CollectAllianceQuest(int questId, Response response) =>
        Send("city.cityHandler.collectAllianceQuest", response, new() { ["questId"] = Digits(questId) });

    public IEnumerator StartAllianceQuest(int questId, Response response) =>
        Send("city.cityHandler.startAllianceQuest", response, new() { ["questId"] = Digits(questId) });

    public IEnumerator CollectVipQuest(int questId, Response response) =>
        Send("city.cityHandler.collectVipQuest", response, new() { ["questId"] = Digits(questId) });

    public IEnumerator StartVipQuest(int questId, Response response) =>
        Send("city.cityHandler.startVipQuest", response, new() { ["questId"] = Digits(questId) });

    /// <summary>
    /// The id goes as "taskId" and as a plain number, where quest ids pass through Digits.
    /// </summary>
    public IEnumerator CollectDailyTask(int taskId, Response response) =>
        Send("city.cityHandler.collectDailyTask", response, new() { ["taskId"] = taskId });

    public IEnumerator ResetDailyTasks(Response response) => Send("city.cityHandler.resetDailyTasks", response);

    /// <summary>
    /// A chest is identified by its threshold, not by an id.
    /// </summary>
    public IEnumerator CollectThresholdChest(int threshold, Response response) =>
        Send("city.cityHandler.collectThresholdChest", response, new() { ["threshold"] = threshold });

    /// <summary>
    /// The three flags are sent whether true or false, so none is missing from the request.
    /// </summary>
    public IEnumerator CollectDailyReward(Response response, bool videoAd, bool facebookLike, bool autoClose) =>
        Send(
            "city.cityHandler.collectDailyBonus",
            response,
            new()
            {
                ["videoAd"] = Flag(videoAd),
                ["facebookLike"] = Flag(facebookLike),
                ["autoClose"] = Flag(autoClose),
            }
        );

    public IEnumerator CollectSecretGift(Response response) => Send("city.cityHandler.collectSecretGift", response);

    /// <summary>
    /// Uses Fetch where the others use Send, and a handler outside cityHandler.
    /// </summary>
    public IEnumerator GetCompletedQuests(Response response) =>
        Fetch("city.googleQuestsHandler.getCompletedQuests", response);
}
