/*
 * Holds the figures for levels, skill points, stamina and the arena, loaded once and shared
 * through Instance; commanders use its curves too.
 */
namespace Zund.LocalServer.Heroes;

public sealed record HeroTable(
    int MaxLevel,
    Curve RequiredXp,
    Curve TotalPower,
    int SkillPointsPerLevel,
    int StaminaCapacity,
    int StaminaPerHour,
    HeroTable.ArenaRules Arena
)
{
    /// <param name="PresetPrices">In gold, for each slot after the free ones.</param>
    public sealed record ArenaRules(int Level, int FreePresets, int[] PresetPrices);

    public static HeroTable Instance { get; } = Tables.Load<HeroTable>("hero");

    public int ArenaSkillPoints => SkillPointsAt(Arena.Level);

    /// <summary>
    /// Level 1 grants nothing: at 2 points per level, level 5 has 8.
    /// </summary>
    public int SkillPointsAt(int level) => Math.Max(0, level - 1) * SkillPointsPerLevel;
}
