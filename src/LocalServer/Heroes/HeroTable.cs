namespace Zund.LocalServer.Heroes;

public sealed record HeroTable(
    int MaxLevel,
    Curve RequiredXp,
    Curve TotalPower,
    int SkillPointsPerLevel,
    int StaminaCapacity,
    int StaminaPerHour
)
{
    public static HeroTable Instance { get; } = Tables.Load<HeroTable>("hero");

    public int SkillPointsAt(int level) => Math.Max(0, level - 1) * SkillPointsPerLevel;
}
