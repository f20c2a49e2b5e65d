namespace Zund.LocalServer.Construction;

/// <summary>The simulated allies, and how much and how fast they help.</summary>
public sealed record HelpTable(string[] Allies, int MinSeconds, double Share, int MinPause, int MaxPause)
{
    public static HelpTable Instance { get; } = Tables.Load<HelpTable>("alliance-help");
}
