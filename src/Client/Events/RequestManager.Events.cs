/*
 * Builds the server calls for events, the arena, leaderboards and the event shop. Each method
 * names a server route and passes the caller's Response on, through Fetch where it reads lists and
 * through Send where it changes something, such as leaving a queue or buying a ticket. Methods
 * that take only a Response can be handed over as method groups, as UICurrentEvent does with the
 * member lists.
 */
namespace tovo.Net;

public partial class RequestManager
{
    public IEnumerator GetAllianceEventHistory(Response response) =>
        Fetch("city.allianceHandler.getEventsHistory", response);

    public IEnumerator GetAllianceEventMembers(Response response) =>
        Fetch("city.allianceHandler.eventMembers", response);

    public IEnumerator GetAllianceKVKEventMembers(Response response) =>
        Fetch("city.allianceHandler.kvkEventMembers", response);

    public IEnumerator GetAllianceArenaEventMembers(Response response) =>
        Fetch("city.allianceHandler.royaleEventMembers", response);

    public IEnumerator UnlockArenaPreset(Response response, int slotIndex) =>
        Send("city.arenaHandler.unlockPreset", response, new() { ["slot"] = Digits(slotIndex) });

    public IEnumerator CancelJoinArena(Response response) => Send("city.eventHandler.leaveQueue", response);

    public IEnumerator ExitArena(Response response) => Send("city.eventHandler.leaveArena", response);

    /// <summary>
    /// Joining means using the item with this id. The troops are cloned because a JsonNode can have
    /// only one parent, so a node that still sits in the caller's tree could not be added here;
    /// null troops stay null.
    /// </summary>
    public IEnumerator JoinArena(Response response, string id, JsonNode? troops) =>
        Send("city.cityHandler.useItem", response, new() { ["id"] = id, ["troops"] = troops?.DeepClone() });

    public IEnumerator RequestLeaderboardsLeaders(Response response) =>
        Fetch("city.leaderboardHandler.getLeaderboards", response);

    public IEnumerator RequestLeaderboard(string name, Response response) =>
        Fetch("city.leaderboardHandler.getLeaderboard", response, new() { ["type"] = name });

    public IEnumerator PurchaseArenaTicket(Response response, string id) =>
        Send("city.storeItemsHandler.purchaseItem", response, new() { ["id"] = id });

    public IEnumerator GetUserEventHistory(Response response) => Fetch("city.cityHandler.getEventsHistory", response);

    public IEnumerator GetKvKEventHistory(Response response) =>
        Fetch("city.cityHandler.getKingdomEventsHistory", response);

    public IEnumerator GetBattleRoyaleEventHistory(Response response) =>
        Fetch("city.cityHandler.getRoyaleEventHistory", response);

    /// <summary>
    /// The traded item goes under id and its event under eventId, so the two ints must not be
    /// swapped.
    /// </summary>
    public IEnumerator ShopEventTrade(Response response, int eventId, int shopItemId) =>
        Send("city.eventHandler.collectShopItems", response, new() { ["id"] = shopItemId, ["eventId"] = eventId });
}
