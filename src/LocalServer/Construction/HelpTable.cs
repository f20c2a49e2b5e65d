namespace Zund.LocalServer.Construction;

/// <summary>How much and how fast the lords of an alliance help.</summary>
public sealed record HelpTable(int MinSeconds, double Share, int MinPause, int MaxPause)
{
    public static HelpTable Instance { get; } = Tables.Load<HelpTable>("alliance-help");
}
