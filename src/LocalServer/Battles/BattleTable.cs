/*
 * Holds the figures that steer every battle, loaded once from the "battle" table and shared
 * through Instance.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Battles;

public sealed record BattleTable(
    double Lethality,
    double Escalation,
    int MaxRounds,
    double Luck,
    Dictionary<TroopType, TroopType[]> Counters,
    double Strong,
    double Weak,
    double XpPerPower,
    Dictionary<BattleTarget, BattleTable.Fate> Attackers,
    BattleTable.Fate Defenders
)
{
    /// <summary>The shares of the fallen who get up again, and who die outright.</summary>
    public sealed record Fate(double Slight, double Killed);

    public static BattleTable Instance { get; } = Tables.Load<BattleTable>("battle");

    /// <summary>
    /// The striker's advantage is checked first, so two types that counter each other would both
    /// get Strong. Both types need an entry in Counters, or the lookup throws.
    /// </summary>
    public double Edge(TroopType striker, TroopType struck) =>
        Counters[striker].Contains(struck) ? Strong
        : Counters[struck].Contains(striker) ? Weak
        : 1;
}
