/*
 * Builds the bodies of the march, rally, reinforcement and preset requests and passes them to Send
 * or Fetch with the caller's Response. Each method returns the resulting IEnumerator to its
 * caller. JSON handed in by the caller is cloned first, because a JSON node can have only one
 * parent.
 */
namespace tovo.Net;

public partial class RequestManager
{
    /// <summary>
    /// The hero entry is "1" if the lord goes along and null otherwise; the null goes through
    /// WithoutAbsent.
    /// </summary>
    public IEnumerator SaveMarchPreset(
        Response response,
        string presetType,
        string presetName,
        int presetSlot,
        JsonObject marchPreset,
        bool lordActive
    ) =>
        Send(
            "city.presetsHandler.save",
            response,
            new()
            {
                ["type"] = presetType,
                ["name"] = presetName,
                ["slot"] = Digits(presetSlot),
                ["preset"] = WithoutAbsent(
                    new JsonObject { ["troops"] = marchPreset.DeepClone(), ["hero"] = lordActive ? "1" : null }
                ),
            }
        );

    /// <summary>
    /// The clone keeps the request apart from later changes to the caller's object.
    /// </summary>
    public IEnumerator StartMarch(JsonObject marchJson, Response response) =>
        Send("city.cityHandler.startMarch", response, marchJson.DeepClone().AsObject());

    public IEnumerator RedirectMarch(JsonObject marchJson, Response response) =>
        Send("city.cityHandler.routeMarch", response, marchJson.DeepClone().AsObject());

    public IEnumerator StartRally(JsonObject marchJson, Response response) =>
        Send("city.cityHandler.startRally", response, marchJson.DeepClone().AsObject());

    /// <summary>
    /// Takes no rally ID, so the request names none.
    /// </summary>
    public IEnumerator CancelStartRally(Response response) => Send("city.cityHandler.cancelRally", response);

    public IEnumerator StartGatheringRecall(ulong gatheringId, Response response) =>
        Send("city.cityHandler.goHome", response, new() { ["gatheringId"] = gatheringId });

    public IEnumerator SendReinforcementsHome(Response response) =>
        Send("city.cityHandler.releaseReinforcements", response);

    /// <summary>
    /// Sends one key, never both: a wonder ID other than 0 wins and the player ID is ignored. With
    /// wonder 0 and player 7 the body holds just playerId 7.
    /// </summary>
    public IEnumerator RecallReinforcements(int playerID, ulong wonderId, Response response) =>
        Send(
            "city.cityHandler.recallReinforcements",
            response,
            wonderId != 0 ? new JsonObject { ["wonderId"] = wonderId } : new JsonObject { ["playerId"] = playerID }
        );

    public IEnumerator CheckTargetEmbassy(uint x, uint y, Response response) =>
        Fetch("city.cityHandler.getTargetEmbassy", response, new() { ["x"] = Digits(x), ["y"] = Digits(y) });
}
