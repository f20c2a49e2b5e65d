namespace Zund.LocalServer.Bonuses;

/// <summary>Base values with all bonuses applied, rounded exactly as the client's previews are.</summary>
public static class EffectiveValues
{
    /// <summary>The total that the client is sent, plus what it adds by itself.</summary>
    public static float EffectiveBonus(this Player player, BonusType type) =>
        Math.Max(0, player.Bonus(type))
        + player
            .World.Areas.SelectMany(area => area.ClientAddedBonuses(player))
            .Where(bonus => bonus.Key == type)
            .Sum(bonus => bonus.Value);

    public static TimeSpan ConstructionTime(this Player player, int seconds) =>
        TimeSpan.FromSeconds(Math.Round(seconds / (player.EffectiveBonus(BonusType.Construction) / 100.0 + 1)));

    public static TimeSpan ResearchTime(this Player player, int seconds) =>
        player.Shortened(seconds, BonusType.Research);

    public static TimeSpan TrainingTime(this Player player, int seconds) =>
        player.Shortened(seconds, BonusType.TroopTraining);

    public static TimeSpan Shortened(this Player player, int seconds, BonusType type) =>
        TimeSpan.FromSeconds((int)(seconds / Factor(player, type)));

    /// <summary>For sizes and loads.</summary>
    public static long Increased(this Player player, long value, BonusType type) =>
        (long)(Factor(player, type) * value);

    private static float Factor(Player player, BonusType type) => (player.EffectiveBonus(type) + 100) / 100;
}
