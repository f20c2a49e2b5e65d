using Zund.LocalServer;
using Alliance = Zund.LocalServer.Alliances.Alliance;

namespace Zund.Bench;

/// <summary>Does the work of the routes that are not built yet, through the operations that they will call.</summary>
internal sealed class StandInArea : Area
{
    public override void Register(Registry on)
    {
        // TODO(events): measure the real leaderboard route in RequestBench, and delete this one
        on.Route(
            "bench.board",
            request => new
            {
                players = request.World.Board(Ranking.ByPower).Take(100).Select(player => Row(request.World, player)),
                rank = request.World.RankOf(Ranking.ByPower, request.PlayerId),
            }
        );
        on.Route("bench.touch", request => request.Player.Id);
    }

    private static object Row(World world, PlayerSummary player) =>
        new
        {
            player.Id,
            player.Name,
            player.Power,
            player.AvatarId,
            player.CountryCode,
            player.AllianceRank,
            player.Castle,
            world.Peek<Alliance>(player.AllianceId)?.Acronym,
        };
}
