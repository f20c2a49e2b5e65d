/*
 * Turns march orders into request bodies, sends them and deals with the answer. Scouting,
 * exploring, trading and ordinary marches pass through SendMarch, which logs them and calls
 * GiveOrder; a redirect logs itself and calls GiveOrder directly. GiveOrder handles popups, peace
 * shield and refusals in one place. The two recalls go straight to Server.Ask, as they have no
 * march type and leave the shield alone. TextNumbers and the With methods change the body they are
 * given and return the same object.
 */
using System.Globalization;
using ExtraParams = System.Collections.Generic.IReadOnlyDictionary<string, System.Text.Json.Nodes.JsonNode>;

namespace tovo.Core;

// Sending marches out and calling them back. What comes of an order arrives by push.
public partial class GameManager
{
    public void StartMarch(
        Vector2 coordFinished,
        March.Type type,
        float duration,
        JsonObject troopsJson,
        bool usedQueueMax,
        bool lordInMarch,
        ExtraParams? extraParams = null,
        Action? leave = null
    )
    {
        // The troops are cloned because a JsonNode can have only one parent: adding the caller's
        // object directly would throw if it already sat in another body.
        var body = TextNumbers(
            new() { ["troops"] = troopsJson.DeepClone() },
            ("finishCoordinateX", coordFinished.X),
            ("finishCoordinateY", coordFinished.Y),
            ("marchTime", duration),
            ("type", (int)type)
        );
        // Joining a rally against a fort leaves the peace shield up. With no rally selected, or
        // one without a target, this is false and the usual rule holds.
        var joinsFortRally =
            type == March.Type.RallyJoin && Game.Instance.SelectedRally?.Target?.Type == ReportTargetType.Fort;
        SendMarch(
            "Troop Selector",
            WithArmyOptions(body, usedQueueMax, lordInMarch, extraParams),
            type,
            keepsShield: joinsFortRally,
            leave
        );
    }

    public void StartScout(bool areCostsMet, MarchTarget target)
    {
        if (!areCostsMet)
        {
            UIGeneralModal.InformTerms("NotEnoughSilver", "NotEnoughSilverDescription");
            return;
        }
        // Cleared before the order goes out, since GiveOrder may hide the popups.
        ExecuteAfterHideAll = QueueAction.None;
        SoundManager.Instance.PlayScoutingSound();
        StartScout(target.Position, March.Type.Scout);
    }

    public void StartScout(Vector2 coordFinished, March.Type type) =>
        SendMarch(
            "Troop Selector",
            TextNumbers(
                [],
                ("finishCoordinateX", coordFinished.X),
                ("finishCoordinateY", coordFinished.Y),
                ("type", (int)type)
            ),
            type
        );

    /// <summary>
    /// Zone and type go as JSON numbers here, not as texts.
    /// </summary>
    public void StartExplore(int _zoneId, March.Type _type) =>
        SendMarch("Troop Selector", new() { ["zoneId"] = _zoneId, ["type"] = (int)_type }, _type);

    public void StartTradeMarch(Vector2 coordFinished, float duration, JsonObject contentJson, Action leave) =>
        SendMarch(
            "Resource Selector",
            TextNumbers(
                new() { ["resources"] = contentJson.DeepClone() },
                ("finishCoordinateX", coordFinished.X),
                ("finishCoordinateY", coordFinished.Y),
                ("marchTime", duration),
                ("type", (int)March.Type.Trade)
            ),
            March.Type.Trade,
            leave: leave
        );

    /// <param name="extraParams">Names the march: "entity", "entityId" and, for exploring, "zone".</param>
    public void RedirectMarch(Vector2 coordFinished, March.Type type, ExtraParams? extraParams)
    {
        // Coordinates and type are JSON numbers here, while StartMarch sends them as texts through
        // TextNumbers. The two forms are not interchangeable without a matching server.
        JsonObject body = new()
        {
            ["finishCoordinateX"] = coordFinished.X,
            ["finishCoordinateY"] = coordFinished.Y,
            ["type"] = (int)type,
        };
        MetricsManagerHandler.Log_ActionKingdomView("Redirect March", $"March {type}");
        WithExtras(body, extraParams);
        GiveOrder(response => m_RequestManager.RedirectMarch(body, response), type);
    }

    public void StartMarchRecall(ItemMarchRecall? itemMarchRecall, ulong marchId, bool isInBattle)
    {
        // Without an item nothing is sent and the popups just close. With one they close as well,
        // without waiting for the answer.
        if (itemMarchRecall != null)
            Server.Ask(
                this,
                response => m_RequestManager.UseItemMarchRecall(response, itemMarchRecall, marchId, isInBattle),
                accepted: _ => MetricsManagerHandler.Log_ActionCityView("March Recall", "March Recall Started"),
                refused: refusal => ExplainMarchRefusal(refusal),
                loader: true
            );
        UIModal.Instance.HideAll();
    }

    public void StartGatheringRecall(ulong gatheringId) =>
        Server.Ask(
            this,
            response => m_RequestManager.StartGatheringRecall(gatheringId, response),
            refused: refusal => ExplainMarchRefusal(refusal),
            loader: true
        );

    /// <summary>In the main game an aggressive march ends the peace shield.</summary>
    public void CheckForShield(March.Type type)
    {
        if (EndsShield(type))
            Game.Instance.RemovePeaceShield();
    }

    /// <summary>
    /// Decides two things in GiveOrder: whether popups close before sending, and whether the shield
    /// goes once the order is accepted.
    /// </summary>
    private static bool EndsShield(March.Type type) => gameType == GameType.MainGame && type.IsAggressive();

    private static JsonObject TextNumbers(JsonObject body, params (string Key, float Value)[] numbers)
    {
        // The invariant culture keeps the decimal point in languages that write a comma, so 12.5
        // is sent as "12.5". G7 keeps seven significant digits, which turns 1234567.75 into
        // "1234568".
        foreach (var (key, value) in numbers)
            body[key] = value.ToString("G7", CultureInfo.InvariantCulture);
        return body;
    }

    private static JsonObject WithArmyOptions(
        JsonObject body,
        bool usedQueueMax,
        bool lordInMarch,
        ExtraParams? extraParams
    )
    {
        // Sent as the text "True" or "False", with a capital. The hero's key, by contrast, is left
        // out altogether when the lord stays at home.
        body["usedAutoSelect"] = usedQueueMax.ToString();
        if (lordInMarch)
            body["useHero"] = "1";
        return WithExtras(body, extraParams);
    }

    private static JsonObject WithExtras(JsonObject body, ExtraParams? extraParams)
    {
        // Added last, so an extra with the same key replaces what the body already had. Null
        // extras add nothing.
        foreach (var (key, value) in extraParams?.AsEnumerable() ?? [])
            body[key] = value.DeepClone();
        return body;
    }

    private void ExplainMarchRefusal(Response response, March.Type type = March.Type.None)
    {
        var reason = response.Message.AsText();
        // Refusals are told apart by the server's English wording, which differs between the
        // cases: "troops capacity" for joining a rally, "troop capacity" for a reinforcement. A
        // changed wording, or the default type None, falls through to the general title with the
        // response's own reason.
        var (title, text) = type switch
        {
            March.Type.RallyJoin when reason.Contains("March size is bigger than troops capacity") => TooLarge(),
            March.Type.Reinforce when reason.Contains("March size is bigger than troop capacity") => TooLarge(),
            March.Type.RallyJoin when reason.Contains("ER_DUP_ENTRY") => ("OneRallyMarchTitle", "OneRallyMarchMessage"),
            March.Type.Reinforce when reason.Contains("ER_DUP_ENTRY") => (
                "ActionNotCompleted",
                "OneReinforceMarchMessage"
            ),
            _ => ("ActionNotCompleted", response.ReasonTerm),
        };
        UINotification.Instance.ShowFailure(text, title);

        static (string, string) TooLarge() =>
            ("MarchSizeBiggerThanCapacityTitle", "MarchSizeBiggerThanCapacityMessage");
    }

    private void SendMarch(
        string source,
        JsonObject body,
        March.Type type,
        bool keepsShield = false,
        Action? leave = null
    )
    {
        MetricsManagerHandler.Log_ActionKingdomView(source, $"March {type}");
        GiveOrder(response => m_RequestManager.StartMarch(body, response), type, keepsShield, leave);
    }

    private void GiveOrder(
        Func<Response, IEnumerator> request,
        March.Type type,
        bool keepsShield = false,
        Action? leave = null
    )
    {
        // Popups close before the request for a march that ends the shield, but stay open when the
        // shield is kept.
        if (EndsShield(type) && !keepsShield)
            UIModal.Instance.HideAll();
        // The shield falls only after the server accepts, so a refused march costs the player
        // nothing. The loader is shown just for callers that pass a leave action.
        Server.Ask(
            this,
            request,
            accepted: keepsShield ? null : _ => CheckForShield(type),
            refused: refusal => ExplainMarchRefusal(refusal, type),
            loader: leave != null,
            leave: leave
        );
    }
}
