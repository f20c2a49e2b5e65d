namespace Zund.LocalServer.Bonuses;

/// <summary>Base values with all bonuses applied, rounded exactly as the client's previews are.</summary>
public static class EffectiveValues
{
    /// <summary>The total that the client is sent, plus what it adds by itself.</summary>
    /// <param name="withLord">False for an army that marches without him.</param>
    public static float EffectiveBonus(this Player player, BonusType type, bool withLord = true) =>
        player.EffectiveBonuses(withLord).GetValueOrDefault(type);

    public static Dictionary<BonusType, float> EffectiveBonuses(this Player player, bool withLord = true)
    {
        var totals = player.BonusTotals().ToDictionary(total => total.Key, total => (float)Math.Max(0, total.Value));
        var added = player
            .World.Areas.Where(area => withLord || !area.BonusesNeedTheLord)
            .SelectMany(area => area.ClientAddedBonuses(player));
        foreach (var bonuses in added.GroupBy(bonus => bonus.Key, bonus => bonus.Value))
            totals[bonuses.Key] = totals.GetValueOrDefault(bonuses.Key) + bonuses.Sum();
        return totals;
    }

    public static TimeSpan ConstructionTime(this Player player, int seconds) =>
        TimeSpan.FromSeconds(Math.Round(seconds / (player.EffectiveBonus(BonusType.Construction) / 100.0 + 1)));

    public static TimeSpan ResearchTime(this Player player, int seconds) =>
        player.Shortened(seconds, BonusType.Research);

    public static TimeSpan TrainingTime(this Player player, int seconds) =>
        player.Shortened(seconds, BonusType.TroopTraining);

    public static TimeSpan Shortened(this Player player, int seconds, BonusType type) =>
        TimeSpan.FromSeconds((int)(seconds / Factor(player, type)));

    private static float Factor(Player player, BonusType type) => (player.EffectiveBonus(type) + 100) / 100;
}
