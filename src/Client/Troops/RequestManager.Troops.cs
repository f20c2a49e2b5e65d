/*
 * Wraps the training, healing and collecting calls to the server. Each method returns the routine
 * made by Send, which the caller has to run.
 */
namespace tovo.Net;

public partial class RequestManager
{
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
    /// The troops travel as JSON text and not as a nested object: {"1": {"2": "30"}} is sent as one
    /// string.
    /// </summary>
    public IEnumerator StartHeal(Response response, JsonObject troops, bool instantHeal) =>
        Send(
            "city.cityHandler.startHeal",
            response,
            new() { ["troops"] = troops.ToJsonString(), ["instant"] = instantHeal }
        );

    public IEnumerator CollectHealedTroops(Response response) =>
        Send("city.timersHandler.collectHealedTroops", response);

    public IEnumerator CollectTrainedTroops(Response response) =>
        Send("city.timersHandler.collectTrainedTroops", response);
}
