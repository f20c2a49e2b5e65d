/*
 * Turns the configuration of one alliance research into typed levels and a numeric id, and maps
 * research types to sprite names. The levels are parsed once, at construction, and the type is the
 * id cast to the enum.
 */
namespace tovo.Alliances;

public sealed class AllianceResearchConfig(JsonNode? levels, string id)
{
    /// <summary>
    /// Must stay above Icons: static initializers run in textual order, and spreading a null array
    /// would throw. It fills indices 8 to 12 and again 18 to 22, so another entry would shift the
    /// later types.
    /// </summary>
    private static readonly string[] GatheringIcons =
    [
        "research_economy_food_gather_speed",
        "research_economy_oil_gather_speed",
        "research_economy_cement_gather_speed",
        "research_economy_steel_gather_speed",
        "research_economy_cash_gather_speed",
    ];

    /// <summary>Sprite names by <see cref="AllianceResearchType"/>.</summary>
    public static IReadOnlyList<string> Icons { get; } =
    [
        "",
        "research_economy_alliance_help",
        "research_economy_alliance_members",
        "research_economy_construction_speed",
        "research_economy_research",
        "research_economy_monster_attack",
        "research_economy_commander_xp",
        "research_economy_monster_march_speed",
        .. GatheringIcons,
        "research_economy_troop_load",
        "research_economy_gathering_march_speed",
        "research_economy_monster_attack",
        "research_economy_monster_march_speed",
        "research_economy_troops_healing_speed",
        .. GatheringIcons,
        "research_economy_alliance_members",
    ];

    /// <summary>
    /// Index 0 holds level 1, so callers subtract one from a level number.
    /// </summary>
    public List<AllianceResearchLevel> Levels { get; } =
    [.. levels.Children().Select(level => new AllianceResearchLevel(level))];
    public int MaxLevel => Levels.Count;
    public uint ResearchId { get; } = id.Length > 0 ? ConvertJson.ToUInt32(id) : 0;
    public AllianceResearchType Type => (AllianceResearchType)ResearchId;

    /// <summary>
    /// A type outside the list, such as 24, gives an empty name.
    /// </summary>
    public static string GetAllianceResearchIconName(AllianceResearchType type) =>
        Icons.ElementAtOrDefault((int)type) ?? "";
}
