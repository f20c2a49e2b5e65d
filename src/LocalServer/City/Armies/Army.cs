namespace Zund.LocalServer.City;

/// <summary>The troops in a player's city. Whoever takes troops elsewhere counts their power there.</summary>
public sealed class Army
{
    public TroopSet Home { get; init; } = [];
    public TroopSet Wounded { get; init; } = [];
}
