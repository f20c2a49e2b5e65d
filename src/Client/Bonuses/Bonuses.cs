/*
 * Keeps the bonus totals and turns base figures into effective ones. Server messages pass through
 * Read into two dictionaries, one for the player's totals and one for the alliance's. The GetBonus
 * methods add up the points that count for a rule, and the GetReal methods apply the sum through
 * Factor or Grow. Times are divided by the factor; speeds, sizes and loads are multiplied by it.
 */
using static tovo.Boosts.BonusType;

namespace tovo.Boosts;

/// <summary>
/// The effective values of the game's rules. All bonuses are percent points. The server's totals leave out the hero,
/// its equipment and supplies, the commanders and the alliance; each rule here adds those that count for it.
/// </summary>
public sealed partial class Bonuses
{
    /// <summary>
    /// Holds an entry for every type from the start, because the rules read it with the indexer,
    /// which throws on a missing key. ResetBonuses therefore writes zeros and does not clear it.
    /// </summary>
    public static Dictionary<BonusType, int> BonusValues { get; } =
        Enum.GetValues<BonusType>().ToDictionary(type => type, _ => 0);

    public Dictionary<BonusType, int> AllianceBonusesValues { get; } = [];

    /// <summary>Merges the server's totals: a type that the message leaves out keeps its value.</summary>
    public void UpdateBonuses(JsonNode? _json)
    {
        foreach (var (type, value) in Read(_json))
            BonusValues[type] = value;
    }

    /// <summary>
    /// Replaces the old totals, unlike UpdateBonuses: a type missing from the message falls back to
    /// 0. Entries whose keys read as the same type add up, so 5 and 10 give 15.
    /// </summary>
    public void UpdateAllianceBonuses(JsonNode? _json)
    {
        ResetAllianceBonuses();
        foreach (var (type, value) in Read(_json))
            AllianceBonusesValues[type] = AllianceBonusesValues.GetValueOrDefault(type) + value;
    }

    public void ResetBonuses()
    {
        foreach (var type in Enum.GetValues<BonusType>())
            BonusValues[type] = 0;
    }

    public void ResetAllianceBonuses() => AllianceBonusesValues.Clear();

    public float GetAllianceBonusValue(BonusType _bonusType) =>
        Game.Instance.User.IsInAlliance ? AllianceBonusesValues.GetValueOrDefault(_bonusType) : 0;

    public float GetBonusValue(BonusType _type, bool includeHero) =>
        BonusValues[_type] + (includeHero ? HeroBonuses.Total(_type) : 0) + GetAllianceBonusValue(_type);

    /// <summary>
    /// A commander's points come on top of the hero's, which are included here without a choice.
    /// </summary>
    public float GetBonusValue(BonusType _type, Commander? cmd) =>
        HeroBonuses.Skills(cmd, _type) + HeroBonuses.Talents(cmd, _type) + GetBonusValue(_type, true);

    public float GetBonusTrainingSpeed() => QueueSpeed(TROOP_TRAINING);

    public float GetBonusResearchSpeed() => QueueSpeed(RESEARCH);

    public float GetBonusConstructionSpeed() => QueueSpeed(CONSTRUCTION);

    /// <summary>
    /// Speed divides time: 3600 seconds at 50 points become 2400. The cast drops any fraction.
    /// </summary>
    public int GetTrainingRealTime(int seconds) => (int)(seconds / Factor(GetBonusTrainingSpeed()));

    public int GetResearchRealTime(int seconds) => (int)(seconds / Factor(GetBonusResearchSpeed()));

    /// <summary>
    /// Rounds where training and research cut off: 100 seconds at 30 points are 76.9, which gives
    /// 77 here and 76 there.
    /// </summary>
    public int GetNewConstructionRealTime(int seconds) =>
        (int)Math.Round(seconds / (GetBonusConstructionSpeed() / 100.0 + 1));

    /// <summary>What so much earned experience comes to: none when nobody can rise.</summary>
    public long GetRealXp(long xp) =>
        Game.Instance.CanLeadersRise ? xp + xp * (long)GetBonusValue(COMMANDER_XP, includeHero: true) / 100 : 0;

    /// <summary>
    /// The alliance's bonus and the hero's skills do not count for march size, only the hero's
    /// equipment.
    /// </summary>
    public float GetBonusMarchSize(bool includeHero) =>
        BonusValues[MARCH_SIZE] + (includeHero ? HeroBonuses.Equipment(MARCH_SIZE) : 0);

    public float GetBonusMarchSize(Commander? cmd) => BonusValues[MARCH_SIZE] + HeroBonuses.Talents(cmd, MARCH_SIZE);

    public float GetRealMarchSize(uint size, bool includeHero) => Grow(size, GetBonusMarchSize(includeHero));

    public float GetRealMarchSize(uint size, Commander? cmd) => Grow(size, GetBonusMarchSize(cmd));

    public float GetBonusTroopLoad(bool includeHero) =>
        BonusValues[TROOP_LOAD]
        + (includeHero ? HeroBonuses.SkillGroup(TROOP_LOAD) + HeroBonuses.Equipment(TROOP_LOAD) : 0)
        + GetAllianceBonusValue(TROOP_LOAD);

    public float GetBonusTroopLoad(Commander? cmd) =>
        BonusValues[TROOP_LOAD]
        + HeroBonuses.SkillGroup(cmd, TROOP_LOAD)
        + HeroBonuses.Talents(cmd, TROOP_LOAD)
        + GetAllianceBonusValue(TROOP_LOAD);

    public int GetRealTroopLoad(int load, bool includeHero) => (int)Grow(load, GetBonusTroopLoad(includeHero));

    public float GetRealTroopLoad(int load, Commander? cmd) => Factor(GetBonusTroopLoad(cmd)) * load;

    /// <summary>The troops that a load fills, rounded down; <paramref name="unit"/> is one troop's base load.</summary>
    public int GetRealTroopFromLoad(int load, float unit, bool includeHero) =>
        unit == 0 ? 0 : (int)(load / (Factor(GetBonusTroopLoad(includeHero)) * unit));

    /// <summary>The fewest troops that carry the whole load.</summary>
    public int GetRealTroopFromLoad(int load, float unit, Commander? cmd)
    {
        // The base load is cut to a whole number before the bonus is applied. The check below
        // keeps a load of zero or less out of the division.
        var perTroop = GetRealTroopLoad((int)unit, cmd);
        if (perTroop <= 0)
            return 0;
        // For a load of 1000 and 10.5 per troop, the division gives 95.2 and the cast 95. Those
        // carry only 997.5, so the loop adds one and returns 96.
        var troops = (int)(load / perTroop);
        while (troops * perTroop < load)
            troops++;
        return troops;
    }

    /// <summary>
    /// The hero's trade bonus counts even when includeHero is false.
    /// </summary>
    public float GetMarchRealSpeed(float speed, bool includeHero, March.Type marchType) =>
        MarchSpeed(speed, marchType, type => GetBonusValue(type, includeHero || type == TRADE_MARCH_SPEED));

    public float GetCommanderMarchRealSpeed(float speed, Commander? cmd, March.Type marchType) =>
        MarchSpeed(speed, marchType, type => GetBonusValue(type, cmd));

    /// <summary>A fraction, unlike the other bonuses.</summary>
    public float GetSuppliesActiveTimeBonus() => BonusValues[SUPPLIES_ACTIVE_TIME] / 100f;

    /// <summary>
    /// Each key is the number of a BonusType written as text.
    /// </summary>
    private static IEnumerable<(BonusType Type, int Value)> Read(JsonNode? json) =>
        json.Members().Select(member => ((BonusType)JsonValue.Create(member.Key).AsInt(), member.Value.AsInt()));

    private static float Factor(float bonus) => (bonus + 100) / 100;

    /// <summary>
    /// Drops the fraction: 99 at 10 points is 108.9 and gives 108.
    /// </summary>
    private static float Grow(float value, float bonus) => MathF.Truncate(Factor(bonus) * value);

    private static float MarchSpeed(float speed, March.Type marchType, Func<BonusType, float> bonus)
    {
        // A march type without a bonus of its own adds 0, leaving just MARCH_SPEED.
        var forThisMarch = marchType.SpeedBonus() is { } own ? bonus(own) : 0;
        return Factor(forThisMarch + bonus(MARCH_SPEED)) * speed;
    }

    /// <summary>
    /// The hero's skills and equipment speed up a queue only while IsHeroFree holds.
    /// </summary>
    private float QueueSpeed(BonusType type) =>
        BonusValues[type]
        + (HeroBonuses.IsHeroFree ? HeroBonuses.SkillGroup(type) + HeroBonuses.Equipment(type) : 0)
        + GetAllianceBonusValue(type);
}
