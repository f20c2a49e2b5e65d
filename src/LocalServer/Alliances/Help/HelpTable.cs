namespace Zund.LocalServer.Alliances;

/// <summary>What a help is worth, and how fast the lords of an alliance give it.</summary>
public sealed record HelpTable(
    int MinSeconds,
    double Share,
    int MinPause,
    int MaxPause,
    int Points,
    int DailyPoints,
    int LordsRequestMinutes
)
{
    public static HelpTable Instance { get; } = Tables.Load<HelpTable>("alliance-help");
}
