/*
 * Makes two online players deal with each other on the server, with no taps on either client.
 * MeetOtherHuman draws the pair and a deed, notes it, and runs the deed on both Player objects
 * through Arrange and Server.InWorld.
 */
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Marches;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

// Left to their taps, two clients in one world would hardly ever meet.
internal sealed partial class RandomPlayer
{
    private void MeetOtherHuman()
    {
        // Sorting by random keys shuffles the ids, so the first two are a random pair of different
        // players, the actor first. With fewer than two online, nothing happens.
        var ids = Server.InWorld(world => world.Online.OrderBy(_ => _random.Next()).ToArray());
        if (ids is not [var one, var other, ..])
            return;
        var (what, deed) = OneOf<(string, Action<Player, Player>)>(
            ("attacks", (actor, target) => Send(actor, MarchType.Attack, target.Profile.Castle)),
            ("scouts", (actor, target) => actor.SendMarch(MarchType.Scout, target.Profile.Castle)),
            ("reinforces", (actor, target) => Send(actor, MarchType.Reinforce, target.Profile.Castle)),
            ("joins the rally of", (actor, target) => Send(actor, MarchType.RallyJoin, target.Profile.Castle)),
            ("sends wood to", SendWood),
            ("falls out or makes up with", ChangeSides)
        );
        Note($"player {one} {what} player {other}");
        Arrange(() => Server.InWorld(world => deed(world.GetPlayer(one), world.GetPlayer(other))));
    }

    /// <summary>
    /// Goes through the request handler, so the fields bear the names it is asked with, and
    /// resources are keyed by the number of their type.
    /// </summary>
    private static void SendWood(Player actor, Player target) =>
        actor.Ask(
            "city.cityHandler.startMarch",
            new
            {
                type = MarchType.Trade,
                finishCoordinateX = target.Profile.X,
                finishCoordinateY = target.Profile.Y,
                resources = new Dictionary<int, int> { [(int)ResourceType.Wood] = 1000 },
            }
        );

    private static void ChangeSides(Player actor, Player target)
    {
        // A member leaves his alliance, and one without joins the target's. If neither has one,
        // nothing changes.
        if (actor.PeekAlliance() != null)
            actor.Ask("city.allianceHandler.leave");
        else if (target.PeekAlliance() != null)
            actor.Join(target.OwnAlliance());
    }
}
