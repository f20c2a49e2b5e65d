namespace Zund.LocalServer.Map;

/// <summary>Held only while a player's castle stands abroad. When the pass runs out, the castle goes home.</summary>
public sealed class KingdomPass
{
    internal const string Timer = "kingdomPass";

    /// <summary>Where the castle stood before it left.</summary>
    public Tile Home { get; init; }

    /// <summary>Starts or renews a stay abroad. Call it before the castle moves.</summary>
    public static void Grant(Player player, TimeSpan stay)
    {
        if (player.Find<KingdomPass>() is null)
            player.Set(new KingdomPass { Home = player.Profile.Castle });
        player.Timers.Restart(Timer, stay);
    }
}
