/*
 * Packs orders for buildings, the tavern chest and research into requests to the server. Each
 * method names a handler, puts its arguments under the handler's keys and returns the routine from
 * Send for the caller to run, with the Response passed along for the answer. Key names and number
 * formats differ between handlers, some values going through Digits and others as plain numbers,
 * so they should not be copied from one method to another.
 */
namespace tovo.Net;

public partial class RequestManager
{
    /// <summary>
    /// The builder's index travels under the key "slot".
    /// </summary>
    public IEnumerator CreateBuilding(Response response, int tileId, int buildingTypeId, int index, int x, int y) =>
        Send(
            "city.cityHandler.startUpgrade",
            response,
            new()
            {
                ["tile_id"] = tileId,
                ["type_id"] = buildingTypeId,
                ["slot"] = index,
                ["x"] = x,
                ["y"] = y,
            }
        );

    /// <summary>
    /// The level is the one to reach. A free build sends 1 as isFree, a paid one null rather than
    /// 0.
    /// </summary>
    public IEnumerator InstantBuild(
        Response response,
        int tileId,
        int buildingTypeId,
        int level,
        int realTime,
        int x,
        int y,
        bool isFree
    ) =>
        Send(
            "city.cityHandler.instantBuild",
            response,
            new()
            {
                ["tile_id"] = tileId,
                ["type_id"] = buildingTypeId,
                ["level"] = level,
                ["realTime"] = realTime,
                ["x"] = x,
                ["y"] = y,
                ["isFree"] = isFree ? 1 : null,
            }
        );

    /// <summary>
    /// The key here is "tileId", while the two building requests above use "tile_id".
    /// </summary>
    public IEnumerator InstantDemolish(int tileId, Response response) =>
        Send("city.cityHandler.instantDemolish", response, new() { ["tileId"] = Digits(tileId) });

    public IEnumerator CollectTavernChest(Response response, int type) =>
        Send("city.lootCratesHandler.collect", response, new() { ["type"] = type });

    /// <summary>
    /// The research's id goes under the key "researchType".
    /// </summary>
    public IEnumerator Research(int researchId, int level, Response response) =>
        Send(
            "city.researchHandler.start",
            response,
            new() { ["researchType"] = Digits(researchId), ["level"] = Digits(level) }
        );

    /// <summary>
    /// Sends the gold cost along with the time, whereas InstantBuild sends only the time and the
    /// free flag.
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

    public IEnumerator CollectResearch(Response response) => Send("city.timersHandler.collectResearch", response);
}
