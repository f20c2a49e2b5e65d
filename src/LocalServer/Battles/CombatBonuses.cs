using Zund.LocalServer.City;
using static Zund.LocalServer.BonusType;

namespace Zund.LocalServer.Battles;

/// <summary>The bonuses that count in a battle, and what they make of a soldier.</summary>
internal static class CombatBonuses
{
    private sealed record OfKind(BonusType Attack, BonusType Defense, BonusType Health, BonusType HealthDebuff);

    private static readonly Dictionary<TroopType, OfKind> Kinds = new()
    {
        [TroopType.Infantry] = new(InfantryAttack, InfantryDefense, InfantryHealth, InfantryHealthDebuff),
        [TroopType.Ranged] = new(RangedAttack, RangedDefense, RangedHealth, RangedHealthDebuff),
        [TroopType.Cavalry] = new(CavalryAttack, CavalryDefense, CavalryHealth, CavalryHealthDebuff),
        [TroopType.Siege] = new(SiegeAttack, SiegeDefense, None, None),
    };

    private static readonly HashSet<BonusType> Debuffs =
    [
        TroopAttackDebuff,
        TroopDefenseDebuff,
        TroopHealthDebuff,
        .. Kinds.Values.Select(kind => kind.HealthDebuff).Except([None]),
    ];

    public static HashSet<BonusType> All { get; } =
    [
        TroopAttack,
        TroopDefense,
        TroopHealth,
        RallyTroopAttack,
        MonsterAttack,
        .. Kinds.Values.SelectMany(kind => new[] { kind.Attack, kind.Defense, kind.Health }).Except([None]),
        .. Debuffs,
    ];

    /// <summary>What weakens a side's enemies: the strongest of each kind that anyone on it brings.</summary>
    public static Dictionary<BonusType, float> DebuffsOf(IEnumerable<Fighter> side) =>
        side.SelectMany(fighter => fighter.Bonuses)
            .Where(bonus => Debuffs.Contains(bonus.Key))
            .GroupBy(bonus => bonus.Key, bonus => bonus.Value)
            .ToDictionary(debuff => debuff.Key, debuff => debuff.Max());

    /// <param name="occasion">What the kind of battle adds to his attack, in percent.</param>
    public static double Attack(Troop troop, Fighter own, Dictionary<BonusType, float> debuffs, double occasion) =>
        Weight(troop)
        * troop.Attack
        * Factor(occasion + Sum(own, TroopAttack, Kinds[troop.Type].Attack))
        / Factor(Sum(debuffs, TroopAttackDebuff));

    /// <summary>The damage that fells one soldier.</summary>
    public static double Toughness(Troop troop, Fighter own, Dictionary<BonusType, float> debuffs)
    {
        var kind = Kinds[troop.Type];
        var defense = Factor(Sum(own, TroopDefense, kind.Defense)) / Factor(Sum(debuffs, TroopDefenseDebuff));
        var health =
            Factor(Sum(own, TroopHealth, kind.Health)) / Factor(Sum(debuffs, TroopHealthDebuff, kind.HealthDebuff));
        return Weight(troop) * Math.Sqrt(troop.Defense * troop.Health) * defense * health;
    }

    public static double Sum(Fighter fighter, params BonusType[] types) => Sum(fighter.Bonuses, types);

    private static double Sum(Dictionary<BonusType, float> bonuses, params BonusType[] types) =>
        types.Sum(type => bonuses.GetValueOrDefault(type));

    // Stars end at five, so by themselves they would not tell the tiers apart as their power does.
    private static double Weight(Troop troop) => Math.Sqrt(troop.Power);

    private static double Factor(double percent) => 1 + Math.Max(0, percent) / 100;
}
