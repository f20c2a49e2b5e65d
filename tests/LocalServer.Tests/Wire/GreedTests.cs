/*
 * Checks that one busy player cannot flood or push out the others. Two clients share a server: the
 * first, player 1, sends requests at a high rate on the fake clock, and the other one counts what
 * reaches it. CountNews does both for the tests about portraits, invitations and ranks, while the
 * rest look at the chat log and at the haste of the connections. MillArea gives a route whose work
 * a test can set.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Chat;

namespace Zund.LocalServer.Tests;

/// <summary>What a player who is in may do to the others by doing it without end.</summary>
public sealed class GreedTests : IDisposable
{
    private sealed class MillArea : Area
    {
        public Action Grind { get; set; } = () => { };

        /// <summary>
        /// Reads Grind at each request, so a test can replace the work after the server has
        /// started.
        /// </summary>
        public override void Register(Registry on) => on.Route("grind", _ => Grind());
    }

    private readonly MillArea _mill = new();
    private readonly TestGame _game;

    /// <summary>The greedy one is the first, who leads an alliance.</summary>
    private readonly TestClient _other;

    public GreedTests()
    {
        _game = new TestGame(Seed.Maxed, extraAreas: _mill);
        _other = _game.Connect().LogIn("other");
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_portrait_that_changes_without_end_throws_nobody_out()
    {
        var castle = Greedy(player => player.Profile.Castle);
        // The other one has to watch the zone of the castle to hear of its changes.
        _other.Ask("map.mapHandler.subscribe", new { zones = new[] { castle.Cell.Id } });

        var news = CountNews(2500, "city.cityHandler.changePlayerAvatar", turn => new { avatarId = 101 + turn % 2 });

        // 2500 changes in 12.5 seconds must shrink to 60 to 90 messages. The last one must still
        // show the final portrait, so what is held back may be merged but not lost.
        Assert.InRange(news, 60, 90);
        Assert.Null(_other.Kicked);
        Assert.Contains(
            $"\"avatarId\":{Greedy(player => player.Profile.AvatarId)}",
            _other.LastPush("onRefreshTile").ToJsonString()
        );
    }

    [Fact]
    public void Invitations_and_ranks_have_their_limit_too()
    {
        var id = (int)_other.User["id"]!;
        var invitation = new { action = "invite", userId = id };
        Assert.InRange(CountNews(200, "city.allianceHandler.allianceManagement", _ => invitation), 60, 200);

        _game.Wait(TimeSpan.FromMinutes(2));
        // Joins him directly in the world, since a rank can be given only to a member. The value
        // returned has no meaning; Greedy needs one.
        Greedy(player =>
        {
            player.World.GetPlayer(id).Join(player.OwnAlliance());
            return true;
        });
        var news = CountNews(
            200,
            "city.allianceHandler.setUserRank",
            turn => new { memberId = id, newRank = 1 + turn % 2 }
        );
        Assert.InRange(news, 60, 200);
    }

    [Fact]
    public void Whoever_comes_and_goes_does_not_drive_out_what_was_said()
    {
        var alliance = Greedy(player =>
        {
            player.Say(Channel.OfAlliance(player.OwnAlliance().Id), "Hold the bridge");
            // Open, so that the other one can join again and again without an invitation.
            player.OwnAlliance().Status = Alliance.Open;
            return player.OwnAlliance().Id;
        });
        // With a line for each coming and each going, this would make twice as many lines as the
        // log holds and drive out the first one.
        for (var visit = 0; visit < ChatLog.MostLines; visit++)
        {
            _other.Ask("city.allianceHandler.join", new { id = alliance });
            _other.Ask("city.allianceHandler.leave");
            _game.Wait(TimeSpan.FromSeconds(2));
        }
        var lines = _game.Server.InWorld(world => world.LinesOf(Channel.OfAlliance(alliance)).ToList());
        Assert.Contains(lines, line => line.Words.In() == "Hold the bridge");
    }

    [Fact]
    public void Whoever_keeps_the_server_busy_for_long_is_in_haste_sooner()
    {
        _other.Ask("grind");
        // Moves the clock while the request is being handled, so the server sees 100 milliseconds
        // of work each time. Two such requests put the first player in haste; the other one's
        // request took no time.
        _mill.Grind = () => _game.Clock.Advance(TimeSpan.FromMilliseconds(100));
        _game.Client.Ask("grind");
        _game.Client.Ask("grind");

        var inHaste = _game.Server.InWorld(world =>
            world.Loop.Sessions.ToDictionary(session => session.PlayerId, session => session.Connection.IsInHaste)
        );
        Assert.Equal((true, false), (inHaste[1], inHaste[(int)_other.User["id"]!]));
    }

    /// <summary>
    /// Runs in the world of the server as player 1, who is logged in on the game's own client.
    /// </summary>
    private T Greedy<T>(Func<Player, T> work) => _game.Server.InWorld(world => work(world.GetPlayer(1)));

    /// <summary>What the other one hears of so many requests, of which the greedy one sends 200 a second.</summary>
    private int CountNews(int count, string route, Func<int, object> body)
    {
        _other.Received.Clear();
        for (var turn = 0; turn < count; turn++)
        {
            _game.Clock.Advance(TimeSpan.FromMilliseconds(5));
            // Send and not Ask, because a refused request must not end the count.
            _game.Client.Send(route, body(turn));
        }
        // Lets messages that were held back arrive before they are counted.
        _game.Wait(TimeSpan.FromSeconds(5));
        return _other.Received.Count;
    }
}
