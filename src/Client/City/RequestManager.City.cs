/*
 * Builds the parameters of the city's requests and hands them to Send, whose enumerator the caller
 * has to run. The keys are the names sent to the server, so renaming one changes the protocol.
 */
namespace tovo.Net;

public partial class RequestManager
{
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

    public IEnumerator UseCastleSkin(string? itemId, Response response) =>
        Send("city.cityHandler.useSkin", response, new() { ["itemId"] = itemId });
}
