/*
 * Checks how news published to a topic reaches the clients that follow it: who hears it, in what
 * order, how fast, and what is dropped while it waits. `CrierArea` gives clients routes to follow,
 * leave and publish, and each line carries its number, so that `Heard` can compare exact
 * sequences. Every test has its own game, whose clock moves with `Wait`.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Tests;

public sealed class TopicTests : IDisposable
{
    private static readonly Topic Square = new("square");

    private sealed class CrierArea : Area
    {
        public override void Register(Registry on)
        {
            on.Route(
                "listen",
                request =>
                {
                    request.Follow(Square);
                    // Refuses after following, not before, so that a refused request has something
                    // to undo. "cry" does the same with what it publishes.
                    Require(request);
                }
            );
            on.Route("leave", request => request.Unfollow(Square));
            on.Route(
                "cry",
                request =>
                {
                    // Lines with a "state" are news of one thing and may replace each other while
                    // they wait. Without it, each line stands for itself.
                    for (var line = 0; line < request.Int("lines"); line++)
                        request.World.Publish(Square, "onCry", new { line }, request.OptionalText("state"));
                    Require(request);
                }
            );
        }

        private static void Require(Request request) => Refusal.Require(!request.Flag("refuse"));
    }

    private readonly TestGame _game = new(Seed.Midgame, null, new CrierArea());

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Followers_hear_what_was_committed_until_they_leave_or_disconnect()
    {
        var other = _game.Connect().LogIn("other");
        other.Refused("listen", new { refuse = true });
        _game.Ask("cry", new { lines = 1 });
        Assert.Empty(Heard(other));

        other.Ask("listen");
        _game.Refused("cry", new { lines = 1, refuse = true });
        _game.Ask("cry", new { lines = 2 });
        other.Ask("leave");
        _game.Ask("cry", new { lines = 3 });
        // Only the second cry counts: the first came after a refused "listen", the one before it
        // was refused, and the last came after "leave".
        Assert.Equal([0, 1], Heard(other));
        Assert.Empty(Heard(_game.Client));

        _game.Ask("listen");
        // A new login ends the old connection, and its following has to end with it.
        _game.LogInAgain();
        Assert.Empty(_game.Server.InWorld(world => world.Followers(Square)));
    }

    [Fact]
    public void A_burst_arrives_whole_and_in_order_but_never_fills_the_clients_queue()
    {
        _game.Ask("listen");
        _game.Ask("cry", new { lines = 300 });

        for (var frame = 0; frame < 30 * 15; frame++)
        {
            // Fifty lines may arrive at once and then one per frame, at 30 frames a second. The
            // other 250 take a good eight seconds, well within the 15 played here.
            Assert.InRange(Heard(_game.Client).Count - frame, int.MinValue, 50);
            _game.Wait(TimeSpan.FromSeconds(1.0 / 30));
        }
        Assert.Equal(Enumerable.Range(0, 300), Heard(_game.Client));
    }

    [Fact]
    public void News_that_waits_gives_way_to_newer_news_of_the_same()
    {
        _game.Ask("listen");
        _game.Ask("cry", new { lines = 60 });
        _game.Ask("cry", new { lines = 2000, state = "the gate" });
        _game.Ask("cry", new { lines = 500, state = "the well" });
        _game.Wait(TimeSpan.FromSeconds(2));
        // The 60 plain lines all arrive, while each state shrinks to its last line: 1999 of the
        // gate, 499 of the well.
        Assert.Equal([.. Enumerable.Range(0, 60), 1999, 499], Heard(_game.Client));
    }

    [Fact]
    public void Whoever_comes_back_to_a_topic_hears_no_news_from_before_he_left()
    {
        _game.Ask("listen");
        _game.Ask("cry", new { lines = 80 });
        _game.Ask("leave");
        _game.Ask("listen");
        _game.Wait(TimeSpan.FromSeconds(10));
        // Fifty lines went out at once. The 30 still waiting were dropped on leaving, and coming
        // back does not revive them.
        Assert.Equal(Enumerable.Range(0, 50), Heard(_game.Client));
    }

    [Fact]
    public void A_member_follows_his_alliance_while_he_belongs_to_it()
    {
        var alliance = Topic.Alliance((int)_game.Client.User["allianceId"]!);
        Assert.Equal([1], _game.Server.InWorld(world => world.Followers(alliance)));
        // Changes the membership directly, without any route, and the topic must still lose its
        // follower.
        _game.With(player => player.Get<Membership>().AllianceId = 0);
        Assert.Empty(_game.Server.InWorld(world => world.Followers(alliance)));
    }

    private static List<int> Heard(TestClient client) =>
        [.. client.Received.Where(message => message.Route == "onCry").Select(message => (int)message.Body["line"]!)];
}
