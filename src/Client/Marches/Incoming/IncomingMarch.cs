/*
 * Describes a march that comes toward the player and works out its remaining time, its direction
 * and its troops. UpdateObject reads a server message and may run again on the same object; some
 * details survive when a later message omits them. The remaining time is computed from the seconds
 * in the last message and the moment it came. The GetTroopsTypes methods turn the raw troop JSON
 * into names and amounts, and the caller picks the one that fits the shape of that JSON.
 */
namespace tovo.Marches;

/// <summary>Another player's march on its way to the player, with as much as the server chose to reveal.</summary>
public partial class IncomingMarch
{
    private static readonly string[] TroopKinds = ["Infantry", "Ranged", "Cavalry", "Siege"];
    private const int ArenaTier = 5;

    /// <summary>
    /// Read together with updatedAt, so both must be set at once; TimeLeft subtracts the time
    /// passed since then.
    /// </summary>
    private int secondsAtUpdate;
    private DateTime updatedAt;

    public IncomingMarch(JsonNode? json) => UpdateObject(json);

    /// <summary>A member's march to a rally. It does not count down.</summary>
    public IncomingMarch(RallyMember member, Rally rally)
    {
        // Member ids are narrowed to int here, the type used for incoming marches.
        Id = (int)member.ID;
        PlayerName = member.Name;
        PlayerCoordinates = member.Coordinates;
        AllianceName = rally.Owner?.AllianceName ?? "";
        AllianceAcronym = rally.Owner?.AllianceAcronym ?? "";
        MarchType = March.Type.RallyJoin;
        // A member without a march keeps zero for both times.
        if (member.March is not { } march)
            return;
        RealTime = (int)march.RealTime;
        // Seconds left at this moment. HasTimer stays false, so TimeLeft returns this number
        // unchanged; a later value needs a new object.
        secondsAtUpdate = (int)(march.FinishAt - Game.Instance.CurrentUtcTime).TotalSeconds;
    }

    public int Id { get; private set; }
    public string PlayerName { get; private set; } = "";
    public string AllianceName { get; private set; } = "";
    public string AllianceAcronym { get; private set; } = "";
    public Vector2 PlayerCoordinates { get; private set; }
    public Vector2 TargetCoordinates { get; private set; }
    public bool IsWonderMarch { get; private set; }
    public March.Type MarchType { get; private set; }

    /// <summary>An estimate.</summary>
    public int AttackingTroopsNumber { get; private set; }
    public JsonNode? IncomingTroops { get; private set; }
    public JsonNode? MilitaryResearches { get; private set; }
    public int HeroLevel { get; private set; }
    public int PlayerMarchID { get; private set; }
    public int RealTime { get; private set; }
    public bool HasTimer { get; private set; }

    /// <summary>
    /// With 90 seconds at the update and 25.7 passed, the cast drops the fraction and 90 - 25 = 65
    /// remain. After 100 seconds the result is held at 0, not -10.
    /// </summary>
    public int TimeLeft =>
        HasTimer ? Math.Max(secondsAtUpdate - (int)(Clock.UtcNow - updatedAt).TotalSeconds, 0) : secondsAtUpdate;
    public bool HeroInBattle => HeroLevel != 0;
    public bool HasAlliance => AllianceName != "";
    /// <summary>
    /// Zero coordinates stand for no target, as with a rally member's march, which never sets them.
    /// </summary>
    public bool HasTargetCoordinates => TargetCoordinates != Vector2.Zero;
    public bool IsHostile => MarchType.IsHostile();

    /// <summary>
    /// A march without a target is taken to be bound for the castle.
    /// </summary>
    public bool IsTowardsCastle => !HasTargetCoordinates || TargetCoordinates == Game.Instance.User.GridPosition;

    /// <summary>Otherwise it heads for his troops in the field.</summary>
    public bool IsTowardsPlayer => IsWonderMarch || IsTowardsCastle || ArenaHelper.Instance.IsWatching;

    public void UpdateObject(JsonNode? json)
    {
        Id = json.Int("id");
        PlayerName = json.Text("playerName");
        AllianceName = json.Text("allianceName");
        PlayerCoordinates = json.GetValue("playerCoordinates").Tile();
        var target = json.GetValue("targetCoordinates");
        // PlayerCoordinates must be read first: an axis missing from the target falls back to the
        // sender's own.
        TargetCoordinates = new(target.Int("x", (int)PlayerCoordinates.X), target.Int("y", (int)PlayerCoordinates.Y));
        IsWonderMarch = json.Text("target") == "wonder";
        MarchType = (March.Type)json.Int("type");
        AttackingTroopsNumber = json.Int("estimatedTroopsNumber");
        PlayerMarchID = json.Int("playerMarchId");
        RealTime = json.Int("real_time");
        // Decided by whether the field is there, not by its value, so a march with 0 seconds left
        // still has a timer.
        HasTimer = json.Has("time_left");
        (secondsAtUpdate, updatedAt) = (json.Int("time_left"), Clock.UtcNow);

        // Once revealed, these stay known.
        AllianceAcronym = json.Text("allianceAcronym", AllianceAcronym);
        // The current value is passed as the default, so a message without the level does not set
        // it back to 0, which would read as no hero.
        HeroLevel = json.Int("heroLevel", HeroLevel);
        IncomingTroops = json.GetValue("troops") ?? IncomingTroops;
        MilitaryResearches = json.GetValue("researches") ?? MilitaryResearches;
    }

    /// <summary>Amounts by name, where the server reveals only the kinds of troops.</summary>
    public Dictionary<string, string> GetTroopsTypesBasic() => Amounts(IncomingTroops, termSuffix: "").ToDictionary();

    /// <summary>Amounts by name, where the server reveals the tiers too.</summary>
    public Dictionary<string, string> GetTroopsTypesAdvanced() =>
        Enumerable.Range(1, ArenaTier - 1).SelectMany(tier => AmountsOfTier(tier)).ToDictionary();

    /// <summary>The arena has a tier of its own, without siege engines.</summary>
    public Dictionary<string, string> GetTroopsTypesArena() => AmountsOfTier(ArenaTier, kinds: 3).ToDictionary();

    /// <summary>
    /// Tiers are keys of the outer object and kinds of the inner one: {"2": {"1": 300}} gives the
    /// term InfantryTroopsTier2 with 300.
    /// </summary>
    private IEnumerable<(string, string)> AmountsOfTier(int tier, int kinds = 4) =>
        Amounts(IncomingTroops.GetValue($"{tier}"), $"Tier{tier}", kinds);

    /// <summary>
    /// Yields a localized name with its amount. The callers make dictionaries of the pairs, and
    /// ToDictionary throws on a repeated key, so the translated names must differ from one another.
    /// </summary>
    private static IEnumerable<(string, string)> Amounts(JsonNode? byKind, string termSuffix, int kinds = 4)
    {
        // Kinds count from 1 and the array from 0, and kinds must not exceed the array's 4 names.
        // A missing kind is skipped, while an amount of 0 keeps the name with a blank amount. With
        // 3 kinds Siege is left out.
        for (var kind = 1; kind <= kinds; kind++)
            if (byKind.GetValue($"{kind}")?.AsLong() is { } amount)
                yield return (
                    Localization.Get($"{TroopKinds[kind - 1]}Troops{termSuffix}"),
                    amount == 0 ? "" : Utils.FormatNumber(amount)
                );
    }
}
