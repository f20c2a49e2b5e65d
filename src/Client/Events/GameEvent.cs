namespace tovo.Events;

/// <summary>A scored event.</summary>
public abstract partial class GameEvent(JsonNode? json, GameEvent.EventType kind) : BasicEvent(json)
{
    public enum EventType
    {
        None,
        UserEvent,
        AllianceEvent,
        KVKEvent,
        BattleRoyaleEvent,
    }

    public EventType GameEventType { get; } = kind;

    /// <summary>The activity that scores, as the server names it.</summary>
    public string Type { get; } = json.Text("type");
    public string Title { get; } = TitleOf(json.Text("type"));

    /// <summary>Names the event in what is stored, whatever language the player reads.</summary>
    public string Key { get; } = $"{kind} {json.Text("type")}";
    public string Difficulty { get; } = json.Text("difficulty");

    public string DifficultyTitle =>
        Difficulty is "easy" or "normal" or "hard" or "impossible"
            ? Localization.Get(
                "EventsDifficulty",
                ("DIFFICULTY", Localization.Get("EventsDifficulty" + Utils.UppercaseFirst(Difficulty)))
            )
            : "";

    /// <summary>The points that each action earns.</summary>
    public Dictionary<string, int> Requirements { get; } = json.GetValue("howToEarnPoints").ToNamedInts();

    /// <summary>The resource tiles that may be attacked while the event runs.</summary>
    public List<(MapCacheResource.ResourceType Type, int Level)> AttackableTilesLevels { get; } =
    [.. json.GetValue("attackableResourceTiles").TileLevels()];

    public bool IsKillEvent() => Type == "killTroops";

    /// <summary>A kill event between kingdoms words its ways to score differently.</summary>
    public bool IsKvkKillEvent => GameEventType == EventType.KVKEvent && IsKillEvent();

    internal static string TitleOf(string type) =>
        type switch
        {
            "gatherResources" => Localization.Get("EventNameGather"),
            "killTroops" => Localization.Get("EventNameKill"),
            "research" => Localization.Get("EventNameResearch"),
            "train" => Localization.Get("EventNameTrain"),
            "build" => Localization.Get("EventNameBuild"),
            "defeatMonsters" => Localization.Get(
                "EventNameKillMonstersDynamic",
                ("MONSTER", SpecialEventHandler.GetMonsterName(Season))
            ),
            "rallyMonsters" => Localization.Get(
                "EventNameRallyMonsterDynamic",
                ("MONSTER_FORT", SpecialEventHandler.GetMonsterFortName(Season))
            ),
            "royale" => Localization.Get("ArenaEventTitle"),
            _ => Localization.Get("EventNameChallenge"),
        };

    private static SpecialEventType Season => GameManager.Instance.SpecialEventType;
}
