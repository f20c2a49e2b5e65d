namespace Zund.LocalServer;

/// <summary>A bonus that grows by the same percentage with every level from some level on.</summary>
/// <param name="Key">The client's word for it in a building's tables.</param>
/// <param name="AtHome">It counts only for those who defend the building's city.</param>
public sealed record LevelBonus(BonusType Type, int From, int PerLevel, string Key = "", bool AtHome = false)
{
    public int TotalAt(int level) => Math.Max(0, level - From + 1) * PerLevel;

    public static IEnumerable<KeyValuePair<BonusType, int>> Totals(
        IEnumerable<LevelBonus> bonuses,
        int level,
        bool atHome = false
    ) =>
        from bonus in bonuses
        where bonus.AtHome == atHome && level >= bonus.From
        select KeyValuePair.Create(bonus.Type, bonus.TotalAt(level));
}
