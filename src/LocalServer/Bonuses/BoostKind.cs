/*
 * Holds the rows of the boosts table, loaded once, and tells by shared families which kinds cannot
 * run together.
 */
namespace Zund.LocalServer.Bonuses;

/// <summary>One row of the boosts table.</summary>
public sealed record BoostKind(int Id, string Key, string Category, BonusType Bonus = BonusType.None)
{
    public static IReadOnlyList<BoostKind> All { get; } = Tables.Load<BoostKind[]>("boosts");
    /// <summary>
    /// Stays below All: static initializers run in textual order, and Named reads All.
    /// </summary>
    public static BoostKind PeaceShield { get; } = Named("peaceShield");
    public static BoostKind AntiScout { get; } = Named("antiScout");

    public IReadOnlyList<string> Families { get; init; } = [];

    public static BoostKind Named(string key) => All.Single(kind => kind.Key == key);

    /// <summary>
    /// A kind with any family also excludes itself.
    /// </summary>
    public bool Excludes(BoostKind other) => Families.Intersect(other.Families).Any();
}
