/*
 * Sends armies out, calls them back and exchanges help. JSON that comes from the caller is cloned
 * before it goes to Send, which removes null members from its body and may keep it for the next
 * log-in.
 */
namespace tovo.Net;

// Marches, rallies, reinforcements and help.
public partial class RequestManager
{
    /// <summary>
    /// Without the clone, Send would strip the caller's own march, and a later change to that march
    /// would alter a request still waiting.
    /// </summary>
    public IEnumerator StartMarch(JsonObject marchJson, Response response) =>
        Send("city.cityHandler.startMarch", response, marchJson.DeepClone().AsObject());

    public IEnumerator RedirectMarch(JsonObject marchJson, Response response) =>
        Send("city.cityHandler.routeMarch", response, marchJson.DeepClone().AsObject());

    public IEnumerator StartRally(JsonObject marchJson, Response response) =>
        Send("city.cityHandler.startRally", response, marchJson.DeepClone().AsObject());

    public IEnumerator CancelStartRally(Response response) => Send("city.cityHandler.cancelRally", response);

    public IEnumerator StartGatheringRecall(ulong gatheringId, Response response) =>
        Send("city.cityHandler.goHome", response, new() { ["gatheringId"] = gatheringId });

    public IEnumerator SendReinforcementsHome(Response response) =>
        Send("city.cityHandler.releaseReinforcements", response);

    /// <summary>
    /// A wonder takes precedence: with any wonderId but 0, playerID is ignored and only wonderId is
    /// sent. With 0, only playerId is.
    /// </summary>
    public IEnumerator RecallReinforcements(int playerID, ulong wonderId, Response response) =>
        Send(
            "city.cityHandler.recallReinforcements",
            response,
            wonderId != 0 ? new JsonObject { ["wonderId"] = wonderId } : new JsonObject { ["playerId"] = playerID }
        );

    public IEnumerator CheckTargetEmbassy(uint x, uint y, Response response) =>
        Send("city.cityHandler.getTargetEmbassy", response, new() { ["x"] = Digits(x), ["y"] = Digits(y) });

    public IEnumerator RequestHelp(string type, Response response) =>
        Send("city.cityHandler.requestHelp", response, new() { ["type"] = type });

    /// <summary>
    /// A JsonNode can have only one parent, so an array that already sits in another tree would
    /// throw here if it weren't cloned.
    /// </summary>
    public IEnumerator HelpUsers(JsonArray users, Response response) =>
        Send("city.cityHandler.helpAll", response, new() { ["helpRequests"] = users.DeepClone() });

    /// <summary>
    /// The list is read when this is called, not when the sequence runs, so requests that come in
    /// between are left out.
    /// </summary>
    public IEnumerator HelpAll(Response response) => HelpUsers(Game.Instance.getHelpRequests(), response);
}
