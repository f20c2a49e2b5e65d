/*
 * Reads one side of a battle from its JSON node. The plain figures are read from the node at each
 * access, while Members and Bonuses are filled once, in the constructor. The side's leader is a
 * hero or, failing that, a commander, and LeaderXp picks its source by which of them is there.
 */
namespace tovo.Reports;

/// <summary>One side of a <see cref="BattleReport"/>, under the name of the player who led it.</summary>
public sealed class BattleParty
{
    /// <summary>For <see cref="TroopsSlightlyWoundedAmount"/>.</summary>
    public const int NotReported = -1;

    private readonly JsonNode? _side;

    public BattleParty(JsonNode? side)
    {
        // Must come first, because AllianceAcronym on the next line already reads _side.
        _side = side;
        Members = side.Participants(AllianceAcronym);
        // The keys are bonus types written as text, and are turned into numbers here for lookup.
        foreach (var (type, value) in side.GetValue("bonuses").Members())
            Bonuses[ConvertJson.ToInt32(type)] = value.AsFloat();
    }

    public int Id => _side.Int("id");
    public string Name => _side.Text("name");

    /// <summary>In its brackets; empty without an alliance.</summary>
    public string AllianceAcronym => _side.Has("allianceAcronym") ? $"<{_side.Text("allianceAcronym")}>" : "";
    public string FullName => AllianceAcronym + Name;
    public JsonNode? Coordinates => _side.GetValue("location");
    public int PowerLost => _side.Int("powerLost");
    public JsonNode? TroopsLost => _side.GetValue("troopsLost");
    public int InitialTroopsAmount => _side.Int("initialTroopsAmount");
    public int TroopsLostAmount => _side.Int("troopsLostAmount");
    public int TroopsKilledAmount => _side.Int("troopsKilledAmount");
    public int TroopsWoundedAmount => _side.Int("troopsInjuredAmount");
    /// <summary>
    /// Gives -1 when the count is missing, to tell that from a reported 0, so it must be clamped
    /// before it is shown or added up.
    /// </summary>
    public int TroopsSlightlyWoundedAmount => _side.Int("troopsSlightlyWoundedAmount", NotReported);
    public int TroopsPrisonersAmount => _side.Int("prisonersCount");
    /// <summary>
    /// Only the lost are taken off, not the killed or wounded as well: 1000 troops with 300 lost
    /// leave 700.
    /// </summary>
    public int TroopsSurvived => InitialTroopsAmount - TroopsLostAmount;

    public bool HasHero => Hero != null;
    public int HeroLevel => Hero.Int("level");
    /// <summary>
    /// Without the bonus, which LeaderXp adds: 200 earned at a bonus of 0.25 comes to 250 there.
    /// </summary>
    public int HeroXpEarned => Hero.Int("xpEarned");

    /// <summary>As a fraction of what was earned.</summary>
    public float HeroXpBonus => Hero.Float("xpBonus");
    public bool HasCommander => Commander != null;
    public int CommanderLevel => Commander.Int("level");
    public uint CommanderId => Commander.UInt("id");

    /// <summary>A commander's stands only beside the player whom he serves.</summary>
    public long LeaderXp =>
        HasHero
            ? (long)(HeroXpEarned + HeroXpBonus * HeroXpEarned)
            : Members.GetValueOrDefault((uint)Id)?.XpEarned ?? 0;

    public JsonNode? ItemsGained => _side.GetValue("itemsGained");
    public Dictionary<int, float> Bonuses { get; } = [];
    public Dictionary<uint, RallyMemberReport> Members { get; }

    private JsonNode? Hero => _side.GetValue("hero");
    /// <summary>
    /// Null beside a hero, even if the node has a commander, so HasHero and HasCommander are never
    /// both true.
    /// </summary>
    private JsonNode? Commander => HasHero ? null : _side.GetValue("commander");
}
