/*
 * Sends the orders of a city: building, moving, collecting, training, healing and hiring.
 * Coordinates and ids are passed on unchecked, so a refusal shows only in the Response once the
 * sequence has run. Key spelling and value type belong to the route: startUpgrade gets tile_id as
 * a number, moveBuilding gets it as text, and instantDemolish gets tileId.
 */
namespace tovo.Net;

// Buildings, troops and knights.
public partial class RequestManager
{
    /// <summary>
    /// A new building goes through the upgrade route, told apart by its content: type, slot and
    /// position are sent, but no level.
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
    /// Takes a level where CreateBuilding takes a slot. isFree travels as the number 1 or, when
    /// false, not at all, since Send removes null members.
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

    public IEnumerator InstantDemolish(int tileId, Response response) =>
        Send("city.cityHandler.instantDemolish", response, new() { ["tileId"] = Digits(tileId) });

    public IEnumerator MoveBuilding(Response response, int tileId, int x, int y) =>
        Send(
            "city.cityHandler.moveBuilding",
            response,
            new()
            {
                ["tile_id"] = Digits(tileId),
                ["x"] = Digits(x),
                ["y"] = Digits(y),
            }
        );

    public IEnumerator CollectResource(Response response, int resourceType) =>
        Send("city.cityHandler.collectResources", response, new() { ["resourceType"] = resourceType });

    public IEnumerator Train(uint tier, uint type, uint amount, Response response) =>
        Send(
            "city.cityHandler.startTrain",
            response,
            new()
            {
                ["tier"] = tier,
                ["type"] = type,
                ["amount"] = amount,
            }
        );

    /// <summary>
    /// The troops are serialised at the call, so they travel as a string inside the body and later
    /// changes to the object don't reach the request. Unlike isFree above, instant is sent when
    /// false too.
    /// </summary>
    public IEnumerator StartHeal(Response response, JsonObject troops, bool instantHeal) =>
        Send(
            "city.cityHandler.startHeal",
            response,
            new() { ["troops"] = troops.ToJsonString(), ["instant"] = instantHeal }
        );

    public IEnumerator HireKnight(uint knightID, Response response) =>
        Send("city.cityHandler.hireKnight", response, new() { ["knightId"] = Digits(knightID) });

    /// <summary>
    /// A null itemId is stripped by Send, so the route then gets an empty body.
    /// </summary>
    public IEnumerator UseCastleSkin(string? itemId, Response response) =>
        Send("city.cityHandler.useSkin", response, new() { ["itemId"] = itemId });
}
