/*
 * Starts a rally or calls one off. StartRally builds its body with the helpers of the march orders
 * but calls Server.Ask itself, because its shield rule comes from canKeepShield and not from a
 * march type. Refusals are explained without a type, so they get the general title.
 */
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
        IReadOnlyDictionary<string, JsonNode>? extraParams = null,
        Action? leave = null
    )
    {
        UIModal.Instance.HideAll();
        var body = TextNumbers([], ("minutes", minutes));
        body["troops"] = troopsJson.DeepClone();
        // The result can be ignored, here and on the next line, because the helpers write into
        // body itself.
        TextNumbers(body, ("x", coordFinished.X), ("y", coordFinished.Y));
        WithArmyOptions(body, usedQueueMax, lordInMarch, extraParams);
        Server.Ask(
            this,
            response => m_RequestManager.StartRally(body, response),
            accepted: canKeepShield ? null : _ => Game.Instance.RemovePeaceShield(),
            refused: refusal => ExplainMarchRefusal(refusal),
            loader: true,
            leave: leave
        );
    }

    /// <param name="finished">Is told whether the server agreed.</param>
    public void CancelRally(Rally rally, Action<bool>? finished = null) =>
        Server.Ask(
            this,
            response => m_RequestManager.CancelStartRally(response),
            accepted: _ => DropTimer(Game.Instance.StartRallyTimers, timer => timer.ActiveRally.ID == rally.ID),
            refused: refusal => ExplainMarchRefusal(refusal),
            answered: agreed =>
            {
                // Runs after a refusal as well as after consent, so the popups close either way.
                // The timer, however, is dropped only on consent. The request carries no rally;
                // its ID serves to find the local timer.
                UIModal.Instance.HideAll();
                finished?.Invoke(agreed);
            }
        );
}
