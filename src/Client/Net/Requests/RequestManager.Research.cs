/*
 * Starts or finishes research, collects what finished timers have yielded, trades in shop events
 * and runs quests of the games service. Starting and collecting are separate requests, and nothing
 * here checks that a timer has run out or chains the two. Numbers mostly travel as text through
 * Digits, and dates through DateText.
 */
using System.Globalization;

namespace tovo.Net;

// Research, finished timers, shop events and games-service quests.
public partial class RequestManager
{
    public IEnumerator Research(int researchId, int level, Response response) =>
        Send(
            "city.researchHandler.start",
            response,
            new() { ["researchType"] = Digits(researchId), ["level"] = Digits(level) }
        );

    /// <summary>
    /// The time comes before the gold, both as ints, so swapped arguments would compile and trade
    /// places in the body.
    /// </summary>
    public IEnumerator InstantResearch(int researchId, int level, int realTime, int gold, Response response) =>
        Send(
            "city.researchHandler.instantResearch",
            response,
            new()
            {
                ["researchType"] = Digits(researchId),
                ["level"] = Digits(level),
                ["goldCost"] = Digits(gold),
                ["realTime"] = Digits(realTime),
            }
        );

    public IEnumerator CollectHealedTroops(Response response) =>
        Send("city.timersHandler.collectHealedTroops", response);

    public IEnumerator CollectTrainedTroops(Response response) =>
        Send("city.timersHandler.collectTrainedTroops", response);

    public IEnumerator CollectResearch(Response response) => Send("city.timersHandler.collectResearch", response);

    /// <summary>
    /// The item goes under "id" and the event under "eventId", although the parameters come the
    /// other way round.
    /// </summary>
    public IEnumerator ShopEventTrade(Response response, int eventId, int shopItemId) =>
        Send("city.eventHandler.collectShopItems", response, new() { ["id"] = shopItemId, ["eventId"] = eventId });

    /// <summary>
    /// Both ids are strings and both dates share a type, so only the argument order keeps quest
    /// from event and start from end.
    /// </summary>
    public IEnumerator StartGoogleQuest(
        Response response,
        string questId,
        string eventId,
        DateTime startDate,
        DateTime endDate,
        int milestone
    ) =>
        Send(
            "city.googleQuestsHandler.start",
            response,
            new()
            {
                ["startAt"] = DateText(startDate),
                ["finishAt"] = DateText(endDate),
                ["milestone"] = Digits(milestone),
                ["questId"] = questId,
                ["eventId"] = eventId,
            }
        );

    public IEnumerator ClaimGoogleQuestReward(Response response, string questId) =>
        Send("city.googleQuestsHandler.collect", response, new() { ["questId"] = questId });

    public IEnumerator GetCompletedQuests(Response response) =>
        Send("city.googleQuestsHandler.getCompletedQuests", response);

    /// <summary>
    /// The invariant culture keeps the device's language and calendar out of the text; with a Thai
    /// culture, for instance, the year would otherwise be counted in the Buddhist era.
    /// </summary>
    private static string DateText(DateTime date) =>
        date.ToString(Utils.ServerDatePattern, CultureInfo.InvariantCulture);
}
