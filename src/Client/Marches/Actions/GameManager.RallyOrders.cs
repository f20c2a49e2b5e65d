namespace tovo.Core;

public partial class GameManager
{
    /// <param name="canKeepShield">True against a fort.</param>
    public void StartRally(
        int minutes,
        Vector2 coordFinished,
        JsonObject troopsJson,
        bool usedQueueMax,
        bool lordInMarch,
        bool canKeepShield,
        IReadOnlyDictionary<string, JsonNode>? extraParams = null
    )
    {
        UIModal.Instance.HideAll();
        var body = TextNumbers([], ("minutes", minutes));
        body["troops"] = troopsJson.DeepClone();
        TextNumbers(body, ("x", coordFinished.X), ("y", coordFinished.Y));
        StartRoutine(IStartRally(WithArmyOptions(body, usedQueueMax, lordInMarch, extraParams), canKeepShield));
    }

    /// <param name="finished">Is told whether the server agreed.</param>
    public void CancelRally(Rally rally, Action<bool>? finished = null) => StartRoutine(ICancelRally(rally, finished));

    private IEnumerator IStartRally(JsonObject json, bool canKeepShield) =>
        OrderBehindLoader(
            response => m_RequestManager.StartRally(json, response),
            canKeepShield ? null : Game.Instance.RemovePeaceShield
        );

    private IEnumerator ICancelRally(Rally rally, Action<bool>? finished)
    {
        var response = new Response();
        yield return m_RequestManager.CancelStartRally(response);
        if (response.Succeeded)
            DropTimer(Game.Instance.StartRallyTimers, timer => timer.ActiveRally.ID == rally.ID);
        else
            ExplainMarchRefusal(response);
        UIModal.Instance.HideAll();
        finished?.Invoke(response.Succeeded);
    }
}
