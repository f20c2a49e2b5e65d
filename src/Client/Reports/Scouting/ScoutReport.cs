/*
 * Gives typed access to a scout's mission, where the attacker in the details is the scout and the
 * defender is his target. The properties read the JSON again at each access, and those that return
 * troops build a new object each time. The static helpers turn troop tables into ordered lists of
 * names and counts for ScoutReportDetails. They all end in the last Counts overload, which decides
 * how absent and zero counts look.
 */
namespace tovo.Reports;

/// <summary>A scout's mission. Its target gets the report too, without the findings.</summary>
public sealed class ScoutReport(JsonNode? report) : Report(report)
{
    /// <summary>
    /// The order here is the order of the rows, within a tier too.
    /// </summary>
    private static readonly int[] Kinds =
    [
        TroopTypes.INFANTRY,
        TroopTypes.RANGED,
        TroopTypes.CAVALRY,
        TroopTypes.SIEGE,
    ];
    /// <summary>
    /// Drops the last kind, so siege has to stay last in Kinds. Static fields are set in the order
    /// they are written, so this must also stay below Kinds.
    /// </summary>
    private static readonly int[] ArenaKinds = Kinds[..^1];
    private static readonly int[] Tiers = [1, 2, 3, 4];

    public Vector2 ScoutCoordinates => Details.GetValue("battleAt").AsGridPosition();
    /// <summary>
    /// A report without coordinates counts as defined, because ScoutCoordinates would then give a
    /// default position that says nothing about the kingdom.
    /// </summary>
    public bool isDefinedKingdom => !Details.Has("battleAt") || KingdomsHandler.IsKingdomDefined(ScoutCoordinates);
    public bool IsAntiscout => Details.Bool("antiscout");
    public ReportTargetType TargetType => Details.Target();
    /// <summary>
    /// The kind of wonder is filed under the defender and reads as NONE when absent.
    /// </summary>
    public WonderType WonderType => Scouted.Wonder("type");

    public int ScouterUserId => Scouter.Int("id");
    public string ScouterUserName => Scouter.Text("name");
    public string ScouterAllianceAcronym => Scouter.Text("allianceAcronym");
    public int ScoutedUserId => Scouted.Int("id");
    public string ScoutedUserName => Scouted.Text("name");
    public string ScoutedAllianceAcronym => Scouted.Text("allianceAcronym");
    public bool IScouted => ScouterUserId == Game.Instance.User.Id;
    public bool IWasScouted => ScoutedUserId == Game.Instance.User.Id;

    public JsonNode? ScoutedResources => Scouted.GetValue("resources");
    /// <summary>
    /// Null when the report tells nothing of the target's own troops, which the view takes as
    /// nothing to show.
    /// </summary>
    public Troops? ScoutedTroops => Scouted.GetValue("troops") is { } troops ? new(troops) : null;
    public AditionalTroops? ScoutedReinforcedTroops => Group("reinforcements");
    public AditionalTroops? ScoutedRalliedTroops => Group("rally");
    public AditionalTroops? ScoutedInjuredTroops => Group("injured");
    public AditionalTroops? ScoutedHealingTroops => Group("healing");
    public int ScoutedReinforcingPlayersCount => Players.Int("count");
    public List<string> ScoutedReinforcingPlayers =>
        [.. Players.GetValue("details").Elements().Select(name => name.AsText())];
    public JsonArray? Buildings => Scouted.GetValue("buildings") as JsonArray;
    /// <summary>
    /// Left as a node so that an absent level can be told from a level of 0; the view takes absence
    /// to mean that there is no lord.
    /// </summary>
    public JsonNode? HeroLevel => Scouted.GetValue("heroLevel");
    public JsonNode? DefenderAvatarId => Scouted.GetValue("avatarId");
    public uint DefenderCommanderId => Scouted.UInt("commanderId");
    /// <summary>
    /// The view takes 0, which an absent key reads as too, to mean that no commander leads the
    /// defence.
    /// </summary>
    public uint DefenderCommanderLevel => Scouted.UInt("commanderLevel");

    private JsonNode? Scouter => Details.GetValue("attacker");
    private JsonNode? Scouted => Details.GetValue("defender");
    private JsonNode? Players => Scouted.GetValue("reinforcements").GetValue("players");

    /// <summary>
    /// The counts are dropped here, so a kind is listed when its key has a value, even 0.
    /// </summary>
    public static List<string> GetTroopsNames(JsonNode? troops) => [.. GetTroopsTypes(troops).Keys];

    /// <summary>The counts of a table by kind, under the kinds' names. A count of 0 is an empty text.</summary>
    public static OrderedDictionary<string, string> GetTroopsTypes(JsonNode? troops) =>
        Counts(Kinds.Select(kind => (TroopTypes.names[kind], troops.GetValue($"{kind}"))));

    /// <summary>The same for a table by tier, without the arena's tier.</summary>
    public static OrderedDictionary<string, string> GetTroopsTiers(JsonNode? troops) => Counts(troops, Tiers, Kinds);

    /// <summary>
    /// One tier and three kinds, so at most three entries.
    /// </summary>
    public static OrderedDictionary<string, string> GetTroopsTypesArena(JsonNode? troops) =>
        Counts(troops, [ArenaHelper.ARENA_TROOPS_TIER], ArenaKinds);

    /// <summary>
    /// Runs through the kinds within a tier before the next tier. Four tiers of four kinds give at
    /// most 16 entries, those of tier 1 first.
    /// </summary>
    private static OrderedDictionary<string, string> Counts(JsonNode? troops, int[] tiers, int[] kinds) =>
        Counts(
            from tier in tiers
            from kind in kinds
            select (TroopTypes.GetNameFromTierAndType(tier, kind), troops.GetValue($"{tier}").GetValue($"{kind}"))
        );

    /// <summary>
    /// An absent count leaves its name out, while 0 keeps the name with an empty text. Infantry 5,
    /// ranged 0 and no cavalry give two entries, the second of them blank.
    /// </summary>
    private static OrderedDictionary<string, string> Counts(IEnumerable<(string Name, JsonNode? Count)> entries)
    {
        OrderedDictionary<string, string> counts = [];
        foreach (var (name, count) in entries.Where(entry => entry.Count != null))
            counts[name] = count.AsLong() == 0 ? "" : Utils.FormatNumber(count.AsLong());
        return counts;
    }

    /// <summary>
    /// The null check comes first because AditionalTroops needs a node to read from.
    /// </summary>
    private AditionalTroops? Group(string key) => Scouted.GetValue(key) is { } group ? new(group) : null;
}
