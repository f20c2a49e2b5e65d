/*
 * Holds the numbers behind the VIP levels, loaded once and shared through Instance.
 */
namespace Zund.LocalServer.Store;

public sealed record VipTable(
    int MaxLevel,
    Curve PointsNeeded,
    Curve FreeSpeedUpMinutes,
    LevelBonus[] Bonuses,
    int BuilderLevel,
    Dictionary<string, int> Privileges
)
{
    public static VipTable Instance { get; } = Tables.Load<VipTable>("vip");
}
