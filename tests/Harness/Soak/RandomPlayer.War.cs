using Zund.LocalServer;
using Zund.LocalServer.Marches;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

// Taps alone seldom get an army out, and most of the war's screens need one.
internal sealed partial class RandomPlayer
{
    private void StirUpWar()
    {
        var (rival, ally) = (_game.Lord(OneOf("Aldric", "Morgause")), _game.Lord(OneOf("Brenna", "Corwin")));
        var (enemyCastle, allyCastle) = (rival.Summary.Castle, ally.Summary.Castle);
        var (what, deed) = OneOf<(string, Action)>(
            ("a rival attacks", () => rival.Attacks()),
            ("a rival calls a rally", () => rival.Rallies()),
            ("an ally calls a rally", () => ally.Rallies(rival)),
            ("an army attacks", () => Server.With(player => Send(player, MarchType.Attack, enemyCastle))),
            ("an army reinforces", () => Server.With(player => Send(player, MarchType.Reinforce, allyCastle))),
            ("an army gathers", () => Server.With(player => Send(player, MarchType.Gather, NearestField(player)))),
            ("a rally is called", () => Server.With(player => player.CallRally(enemyCastle, player.Detach(count: 300))))
        );
        Note(what);
        Arrange(deed);
    }

    private static void Send(Player player, MarchType type, Tile target) =>
        player.SendMarch(type, target, player.Detach(count: 300));

    private static Tile NearestField(Player player) =>
        player.World.Land.Near(player.Profile.Castle, 20).FirstOrDefault(site => site.Kind == SiteKind.Field)?.Tile
        ?? player.Profile.Castle;
}
