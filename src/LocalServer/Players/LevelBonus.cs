namespace Zund.LocalServer;

/// <summary>A bonus that grows by the same percentage with every level from some level on.</summary>
/// <param name="Key">The client's word for it in a building's tables.</param>
public sealed record LevelBonus(BonusType Type, int From, int PerLevel, string Key = "")
{
    public int TotalAt(int level) => Math.Max(0, level - From + 1) * PerLevel;

    public static IEnumerable<KeyValuePair<BonusType, int>> Totals(IEnumerable<LevelBonus> bonuses, int level) =>
        from bonus in bonuses
        where bonus.Type != BonusType.None && level >= bonus.From
        select KeyValuePair.Create(bonus.Type, bonus.TotalAt(level));
}
