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

    public static HashSet<BonusType> All { get; } =
    [
        TroopAttack,
        TroopDefense,
        TroopHealth,
        TroopAttackDebuff,
        TroopDefenseDebuff,
        TroopHealthDebuff,
        RallyTroopAttack,
        MonsterAttack,
        .. Kinds.Values.SelectMany(k => new[] { k.Attack, k.Defense, k.Health, k.HealthDebuff }).Except([None]),
    ];

    /// <param name="occasion">What the kind of battle adds to his attack, in percent.</param>
    public static double Attack(Troop troop, Fighter own, Fighter foe, double occasion) =>
        Weight(troop)
        * troop.Attack
        * Factor(occasion + Sum(own, TroopAttack, Kinds[troop.Type].Attack))
        / Factor(Sum(foe, TroopAttackDebuff));

    /// <summary>The damage that fells one soldier.</summary>
    public static double Toughness(Troop troop, Fighter own, Fighter foe)
    {
        var kind = Kinds[troop.Type];
        var defense = Factor(Sum(own, TroopDefense, kind.Defense)) / Factor(Sum(foe, TroopDefenseDebuff));
        var health =
            Factor(Sum(own, TroopHealth, kind.Health)) / Factor(Sum(foe, TroopHealthDebuff, kind.HealthDebuff));
        return Weight(troop) * Math.Sqrt(troop.Defense * troop.Health) * defense * health;
    }

    public static double Sum(Fighter fighter, params BonusType[] types) =>
        types.Sum(type => fighter.Bonuses.GetValueOrDefault(type));

    // Stars end at five, so by themselves they would not tell the tiers apart as their power does.
    private static double Weight(Troop troop) => Math.Sqrt(troop.Power);

    private static double Factor(double percent) => 1 + Math.Max(0, percent) / 100;
}
