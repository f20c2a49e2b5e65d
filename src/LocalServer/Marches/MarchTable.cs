/*
 * Holds the numbers that set the pace of marches, gathering and fights, loaded from the "marches"
 * table.
 */
namespace Zund.LocalServer.Marches;

public sealed record MarchTable(
    double ScoutSpeed,
    double TradeSpeed,
    Curve GatherRate,
    int GoldWeight,
    int AttackableFromLevel,
    double RoundSeconds,
    int FireMinutes,
    int SmokeMinutes
)
{
    public static MarchTable Instance { get; } = Tables.Load<MarchTable>("marches");
}
