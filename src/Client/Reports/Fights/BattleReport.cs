using static tovo.Boosts.BonusType;

namespace tovo.Reports;

/// <summary>An attack or a rally against a castle, gatherers or a wonder.</summary>
public sealed class BattleReport : Report
{
    public BattleReport(JsonNode? report)
        : base(report)
    {
        (Attacker, Defender) = (new(Details.GetValue("attacker")), new(Details.GetValue("defender")));
        var (asAttacker, asDefender) = (AttackerMembers.Own(), DefenderMembers.Own());
        battlePlayerSide = asDefender != null ? BattleSide.Defender : BattleSide.Attacker;
        RallySide = asAttacker != null ? BattleSide.Attacker : battlePlayerSide;
        ResourcesResult =
            asDefender == null ? asAttacker?.ResourcesLoot
            : Defender.Id == Game.Instance.User.Id ? Details.GetValue("defender").GetValue("resourcesLost")
            : null;
    }

    /// <summary>The bonuses by which the two sides are compared, in groups.</summary>
    public static IReadOnlyList<BonusType[]> GeneralBonuses { get; } =
    [
        [TROOP_ATTACK, TROOP_HEALTH, TROOP_DEFENSE],
        [TROOP_DEFENSE_DEBUFF, TROOP_HEALTH_DEBUFF, TROOP_ATTACK_DEBUFF],
        [RANGED_ATTACK, SIEGE_ATTACK, CAVALRY_ATTACK, INFANTRY_ATTACK],
        [RANGED_DEFENSE, SIEGE_DEFENSE, CAVALRY_DEFENSE, INFANTRY_DEFENSE],
        [INFANTRY_HEALTH, CAVALRY_HEALTH, RANGED_HEALTH],
    ];

    public string ReportType => Type;
    public bool IsRallyReport => ReportType != "attack";
    public JsonNode? BattleCoordinates => Details.GetValue("battleAt");
    public Vector2 Position => BattleCoordinates.AsGridPosition();

    /// <summary>False in the arena.</summary>
    public bool isDefinedKingdom => KingdomsHandler.IsKingdomDefined(Position);
    public ReportTargetType TargetType => Details.Target();
    public WonderType WonderType => Details.GetValue("defender").Wonder("type");

    public BattleParty Attacker { get; }
    public BattleParty Defender { get; }
    public Dictionary<uint, RallyMemberReport> AttackerMembers => Attacker.Members;
    public Dictionary<uint, RallyMemberReport> DefenderMembers => Defender.Members;

    /// <summary>A player who is listed on both sides defends here, but attacks in <see cref="RallySide"/>.</summary>
    public BattleSide battlePlayerSide { get; }
    public BattleSide RallySide { get; }
    public bool IsDefending => battlePlayerSide == BattleSide.Defender;

    /// <summary>What the player has lost as a defender, or carried off himself as an attacker. Only the host of a castle's defenders loses any.</summary>
    public JsonNode? ResourcesResult { get; }
    public string Winner => Details.Text("winner");

    public BattleResult IsWinner =>
        Winner switch
        {
            "attacker" when IsDefending => BattleResult.Lose,
            "defender" when !IsDefending => BattleResult.Lose,
            "none" => BattleResult.Draw,
            _ => BattleResult.Win,
        };

    /// <summary>Nobody is left to tell of it. A castle that falls still has its watchmen.</summary>
    public bool LostAllTroops =>
        IsDefending
            ? TargetType == ReportTargetType.Gathering && Defender.TroopsSurvived == 0
            : Attacker.TroopsSurvived == 0;
}
