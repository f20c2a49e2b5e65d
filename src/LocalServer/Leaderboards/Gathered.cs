namespace Zund.LocalServer.Leaderboards;

/// <summary>All that a player's armies have ever gathered. Part of his state, and of his summary.</summary>
public sealed record Gathered(long Total)
{
    public static Gathered Of(Player player) => player.Peek<Gathered>() ?? new(0);
}
