/*
 * Builds the map's requests to the server: zone subscriptions, cleared fog, village rewards and
 * bookmarks. Each method pairs a route with its JSON body, passes both with the caller's response
 * to Send or SendBriefly, and returns the enumerator that it gets back.
 */
namespace tovo.Net;

public partial class RequestManager
{
    /// <summary>
    /// The zones are cloned because a JSON node can have only one parent: an array that already
    /// sits in another body could not be added here, and the caller's own array stays free for the
    /// next request.
    /// </summary>
    public IEnumerator SubscribeOnMapZone(JsonArray array, Response response, bool isFirstSubscribe) =>
        SendBriefly(
            "map.mapHandler.subscribe",
            response,
            new()
            {
                ["zones"] = array.DeepClone(),
                ["arena"] = Flag(GameManager.gameType == GameType.BattleRoyale),
                ["firstSubscribe"] = Flag(isFirstSubscribe),
            }
        );

    public IEnumerator UnsubscribeOnMapZone(JsonArray array, Response response, bool isLastUnsubscribe) =>
        SendBriefly(
            "map.mapHandler.unSubscribe",
            response,
            new() { ["zones"] = array.DeepClone(), ["lastUnsubscribe"] = Flag(isLastUnsubscribe) }
        );

    public IEnumerator RequestMapZonesDetails(JsonArray array, Response response) =>
        SendBriefly("map.mapHandler.getZones", response, new() { ["zones"] = array.DeepClone() });

    public IEnumerator RequestClearedFog(Response response) => SendBriefly("map.mapHandler.getClearedFog", response);

    /// <summary>
    /// The route says "help" for collecting, as does the "isHelped" key from which
    /// VillageCacheResource reads its flag.
    /// </summary>
    public IEnumerator CollectVillageReward(int villageId, Response response) =>
        Send("map.mapHandler.helpVillage", response, new() { ["villageId"] = Digits(villageId) });

    /// <summary>Slot 0 asks for a new bookmark; the reply names the slot that it got.</summary>
    public IEnumerator SaveBookmark(Response response, int coordinates, int avatar, string name, int slot) =>
        Send(
            "city.bookmarkHandler.save",
            response,
            new()
            {
                ["coordinate"] = coordinates,
                ["avatar"] = avatar,
                ["name"] = name,
                ["slot"] = slot != 0 ? slot : null,
            }
        );

    /// <summary>
    /// The slot goes out as it is; 0 is not turned into null here as it is in SaveBookmark.
    /// </summary>
    public IEnumerator DeleteBookmark(int slot, Response response) =>
        Send("city.bookmarkHandler.delete", response, new() { ["slot"] = slot });
}
