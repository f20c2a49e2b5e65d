using Zund.LocalServer.Map;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Events;

/// <summary>The kingdom that a player counts for, wherever his castle stands. Part of his summary.</summary>
public sealed record Allegiance(Kingdom Kingdom)
{
    public static Allegiance Of(Player player)
    {
        var id =
            (player.Peek<KingdomPass>()?.Home ?? player.Peek<Contender>()?.Home)?.KingdomId ?? player.Profile.KingdomId;
        return new(id == Kingdom.Neighbour.Id ? Kingdom.Neighbour : Kingdom.Home);
    }
}

internal static class Allegiances
{
    public static Kingdom Homeland(this PlayerSummary player) => player.Get<Allegiance>().Kingdom;
}
