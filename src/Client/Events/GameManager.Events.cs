/*
 * Loads the events and the arena from the player's JSON and keeps them current from server pushes.
 * LoadEvents empties the lists and TakeEvents fills them; later pushes go through TakeEvents
 * again, or through SetEventPoints when only a score changes. The events live in Game.Instance,
 * and UpdateEventPoints tells listeners of a new score.
 */
namespace tovo.Core;

public partial class GameManager
{
    private const string BattleRoyaleTroopsKey = "battleRoyaleTroops";

    public static Signal UpdateEventPoints { get; } = new();

    /// <summary>The season that dresses the client.</summary>
    public SpecialEventType SpecialEventType { get; set; }

    public void UpdateEventsInterface() => uiScripts?.eventsButton?.CheckEvents();

    private void LoadEventConfig(JsonNode config)
    {
        // The current season is passed as the default, so a config without "specialEvent" leaves
        // it as it was.
        SpecialEventType = (SpecialEventType)config.Int("specialEvent", (int)SpecialEventType);
        if (config.GetValue("arena") is { } arena)
            ArenaHelper.Instance.SetArenaFromConfig(arena);
        if (Preferences.Has(BattleRoyaleTroopsKey))
            Game.Instance.BattleRoyaleSelectedTroops = JsonReading.ParseObject(
                Preferences.GetString(BattleRoyaleTroopsKey)
            );
    }

    /// <summary>
    /// A queue goes before a match: once isArenaQueue is set, the "arena" entry is not read and the
    /// game type becomes MainGame.
    /// </summary>
    private static void LoadArena(JsonNode player)
    {
        if (player.GetValue("arenaQueue") is { } queue)
        {
            isArenaQueue = true;
            Game.Instance.ArenaQueue = queue.Int("count", Game.Instance.ArenaQueue);
        }
        if (!isArenaQueue && player.GetValue("arena") is { } arena)
            ArenaHelper.Instance.SetPlayerArena(arena);
        else
            gameType = GameType.MainGame;
    }

    /// <summary>
    /// Emptying the lists first drops kinds that the new data lacks; TakeEvents alone would keep
    /// them.
    /// </summary>
    private void LoadEvents(JsonNode player)
    {
        Game.Instance.GameEvents = [];
        Game.Instance.ShopEvents = [];
        TakeEvents(player);
    }

    /// <summary>Each takes the place of an earlier one of its kind. One that has no successor yet is still shown as over.</summary>
    private void TakeEvents(JsonNode player)
    {
        // T is inferred from what each lambda returns, so Take removes only events of that very
        // kind before it adds the new one.
        Take("event", json => new UserGameEvent(json));
        Take("allianceEvent", json => new AllianceGameEvent(json));
        Take("kingdomEvent", json => new KvKGameEvent(json));
        Take("royaleEvent", json => new BattleRoyaleGameEvent(json));
        // Shop events are replaced as a whole list, not kind by kind; without the key the present
        // list stays.
        if (player.GetValue("shopEvents") is { } shops)
            Game.Instance.ShopEvents = [.. shops.Children().Select(json => new ShopEvent(json))];
        UpdateEventsInterface();

        void Take<T>(string key, Func<JsonNode, T> read)
            where T : GameEvent
        {
            if (player.GetValue(key) is not { } json)
                return;
            // Look-ups take the first event of a kind, so an earlier one would hide the new one.
            Game.Instance.GameEvents.RemoveAll(earlier => earlier is T);
            Game.Instance.GameEvents.Add(read(json));
        }
    }

    private void BindEventPushes()
    {
        DefineGameEventDelegatesArena();
        OnPush("onRefreshEvent", body => SetEventPoints(SoloScope(body.Text("scope", "solo")), body));
        OnPush("onRefreshAllianceEventPoints", body => SetEventPoints(AllianceScope(body.Text("scope")), body));
        OnPush("onRefreshEvents", body => TakeEvents(body ?? new JsonObject()));
        // This push carries the bare event, so it is wrapped under the key that TakeEvents looks
        // for. It is cloned because a JsonNode can have only one parent.
        OnPush("onRefreshAllianceEvent", body => TakeEvents(new JsonObject { ["allianceEvent"] = body?.DeepClone() }));
    }

    private static GameEventComponent? SoloScope(string scope) =>
        scope switch
        {
            "solo" => Game.Instance.FindEvent<UserGameEvent>()?.Details,
            "kvk" => Game.Instance.FindEvent<KvKGameEvent>()?.SoloDetails,
            "royale" => Game.Instance.FindEvent<BattleRoyaleGameEvent>()?.SoloDetails,
            _ => null,
        };

    private static GameEventComponent? AllianceScope(string scope) =>
        scope == "kvk"
            ? Game.Instance.FindEvent<KvKGameEvent>()?.AllianceDetails
            : Game.Instance.FindEvent<AllianceGameEvent>()?.Details;

    /// <summary>
    /// The scope is null when its event isn't held or the scope name is unknown; the push is then
    /// dropped without a signal. Otherwise the pushed points replace the old total and are not
    /// added to it.
    /// </summary>
    private static void SetEventPoints(GameEventComponent? scope, JsonNode? body)
    {
        if (scope == null)
            return;
        scope.Points = body.Long("points");
        UpdateEventPoints.Fire();
    }
}
