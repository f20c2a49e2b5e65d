/*
 * Checks the frame that carries all game requests: the order of pushes and replies, the undoing of
 * failed requests, timers, the save on disk and the JSON format. WellArea is a small area made for
 * these tests, with one route that changes several things at once and one that speeds up its
 * timer. Start puts it into a new server, and Buckets and Routes read the state and the messages
 * the tests compare. A successful draw adds one bucket at once and the requested number when its
 * timer ends after five minutes.
 */
using System.Text.Json.Nodes;

namespace Zund.LocalServer.Tests;

public class FrameTests
{
    private sealed class WellArea : Area
    {
        public sealed class Well
        {
            public int Buckets { get; set; }
            public List<DateTimeOffset> HauledAt { get; init; } = [];
        }

        private sealed record Haul(int Buckets);

        public override void Register(Registry on)
        {
            on.Route("draw", Draw);
            on.Route(
                "hurry",
                request => request.Player.Timers.SpeedUp("haul", TimeSpan.FromSeconds(request.Int("by")))
            );
            // The last function describes the running timer to the client; it is what pushes
            // "onHaul" when the timer is sped up.
            on.Timer("haul", Finish, (player, timer) => player.Push("onHaul", timer.Describe(player)));
            on.Timer("broken", (_, _) => throw new InvalidOperationException());
        }

        private static void Draw(Request request)
        {
            var player = request.Player;
            player.Push("onBefore");
            player.PushAfterReply("onAfter");
            // Changed before the number of buckets is even read, so a refusal for a bad number,
            // too little gold or a running timer has something to undo.
            player.Get<Well>().Buckets++;
            player.Wallet.SpendGold(request.Int("buckets"));
            player.Timers.Start("haul", TimeSpan.FromMinutes(5), new Haul(request.Int("buckets")));
            // Comes last, when gold, well, pushes and timer have all been touched, so that a crash
            // has the most to take back.
            if (request.Flag("crash"))
                throw new InvalidOperationException();
        }

        private static void Finish(Player player, GameTimer timer)
        {
            player.Get<Well>().Buckets += timer.Details.To<Haul>().Buckets;
            // Inside a timer Now is the moment the timer was due, even if the server was closed
            // then and catches up later; the test with the closed game relies on it.
            player.Get<Well>().HauledAt.Add(player.Now);
            player.Push("onHauled");
        }
    }

    private static TestGame Start(string? folder = null) => new(Seed.New, folder, new WellArea());

    private static int Buckets(TestGame game) => game.With(player => player.Get<WellArea.Well>().Buckets);

    private static IEnumerable<string> Routes(TestGame game) => game.Client.Received.Select(message => message.Route);

    /// <summary>
    /// A number may also arrive as a string.
    /// </summary>
    [Theory]
    [InlineData("7")]
    [InlineData("\"7\"")]
    public void ARequestPushesWhatChangedAroundItsReply(string buckets)
    {
        using var game = Start();
        var gold = (int)game.Client.State["gold"]!["amount"]!;
        game.Client.Received.Clear();

        game.Ask("draw", JsonNode.Parse($$"""{"buckets":{{buckets}}}"""));

        // The gold is spent after "onBefore" was pushed, but the refresh for changed values still
        // goes out first.
        Assert.Equal(["onRefreshGold", "onBefore", TestClient.ReplyMark, "onAfter"], Routes(game));
        Assert.Equal(gold - 7, (int)game.LastPush("onRefreshGold")["gold"]!["amount"]!);
    }

    [Theory]
    [InlineData("{}", Refusal.InvalidRequest)]
    [InlineData("[1]", Refusal.InvalidRequest)]
    [InlineData("""{"buckets":-1}""", Refusal.InvalidRequest)]
    [InlineData("""{"buckets":1.5}""", Refusal.InvalidRequest)]
    [InlineData("""{"buckets":"many"}""", Refusal.InvalidRequest)]
    [InlineData("""{"buckets":{}}""", Refusal.InvalidRequest)]
    [InlineData("""{"buckets":99999999999}""", Refusal.InvalidRequest)]
    [InlineData("""{"buckets":999999}""", "ServerNotEnoughGold")]
    [InlineData("""{"buckets":1,"crash":true}""", "ServerFault")]
    public void ABadRequestChangesNothing(string body, string term)
    {
        using var game = Start();
        var gold = game.With(player => player.Wallet.Gold);

        // Refused also makes sure that neither "onBefore" nor "onAfter" got out.
        Assert.Equal(term, game.Refused("draw", JsonNode.Parse(body)));

        // An hour is far more than the five minutes of a haul, so a timer left over from the
        // failed request would have filled the well by now.
        game.Wait(TimeSpan.FromHours(1));
        Assert.Equal((0, gold), (Buckets(game), game.With(player => player.Wallet.Gold)));
    }

    [Fact]
    public void UnknownRoutesAndStrangersAreRefusedButTrackingIsAnswered()
    {
        using var game = Start();
        Assert.Equal("ServerUnknownRoute", game.Refused("no.such.route"));
        Assert.Equal("ServerNotLoggedIn", game.Connect().Refused("draw", new { buckets = 1 }));
        game.Ask("city.trackingHandler.metrics", new { @event = "x" });
    }

    [Fact]
    public void ATimerEndsOnTimeEvenBehindOneThatFails()
    {
        using var game = Start();
        game.With(player => player.Timers.Start("broken", TimeSpan.FromSeconds(1)));
        game.Ask("draw", new { buckets = 3 });
        // This draw is refused only when it starts the timer, after it has added a bucket; the
        // total of 1 + 3 = 4 below shows that the bucket was taken back.
        Assert.Equal("ServerAlreadyInProgress", game.Refused("draw", new { buckets = 3 }));

        // The broken timer throws after one second. The haul must still end at 300 seconds, not at
        // 299.
        game.Wait(TimeSpan.FromSeconds(299));
        Assert.DoesNotContain("onHauled", Routes(game));
        game.Wait(TimeSpan.FromSeconds(1));
        Assert.Contains("onHauled", Routes(game));
        Assert.Equal(4, Buckets(game));
    }

    [Fact]
    public void SpeedingUpRefreshesAndThenFinishes()
    {
        using var game = Start();
        game.Ask("draw", new { buckets = 3 });
        game.Ask("hurry", new { by = 60 });
        var timer = game.LastPush("onHaul");
        // 300 - 60 = 240 seconds are left while the full length stays 300, and the details of the
        // haul are part of the description.
        Assert.Equal((240, 300, 3), ((int)timer["time_left"]!, (int)timer["real_time"]!, (int)timer["buckets"]!));

        game.Client.Received.Clear();
        // Far more than the 240 seconds left: the time stops at 0 instead of going below, and the
        // timer ends before the reply is sent.
        game.Ask("hurry", new { by = 9999 });
        Assert.Equal(["onHaul", "onHauled", TestClient.ReplyMark], Routes(game));
        Assert.Equal(0, (int)game.LastPush("onHaul")["time_left"]!);
        Assert.Equal("ServerNothingToSpeedUp", game.Refused("hurry", new { by = 1 }));
    }

    [Fact]
    public void TimersRunOnWhileTheGameIsClosed()
    {
        using var folder = new TempFolder();
        using var game = Start(folder.Path);
        var due = game.Clock.GetUtcNow().AddMinutes(5);
        game.Ask("draw", new { buckets = 3 });

        game.Reopen(closedFor: TimeSpan.FromDays(2));

        // Exactly one haul, at the time it was due and not two days later at the reopening.
        Assert.Equal([due], game.With(player => player.Get<WellArea.Well>().HauledAt));
    }

    [Fact]
    public void AnAcknowledgedActionIsOnDiskWithoutAShutdown()
    {
        using TempFolder folder = new(),
            copy = new();
        using var game = Start(folder.Path);
        game.Ask("draw", new { buckets = 3 });

        // Copied while the first game is still running, with the files that stand beside the
        // database, as if the server had died at this point. The copy is needed because a second
        // game on the same folder is refused.
        foreach (var file in Directory.GetFiles(folder.Path, "save.db*"))
            File.Copy(file, Path.Combine(copy.Path, Path.GetFileName(file)));

        using var survivor = Start(copy.Path);
        // Only the bucket of the draw itself: the new game's clock starts at the same time as the
        // first, so the haul is not yet due.
        Assert.Equal(1, Buckets(survivor));
    }

    /// <summary>
    /// With 0 the whole file is overwritten; with 4096 the first 4096 bytes stay good and the
    /// damage begins behind them.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4096)]
    public void ADamagedSaveIsLeftAlone(int damagedFrom)
    {
        using var folder = new TempFolder();
        Seeds.Write(Seed.Midgame, folder.Path, TimeProvider.System);
        var path = Path.Combine(folder.Path, "save.db");
        var bytes = File.ReadAllBytes(path);
        bytes.AsSpan(damagedFrom).Fill(0x5A);
        File.WriteAllBytes(path, bytes);

        Assert.Contains("damaged", Assert.Throws<SaveException>(() => Start(folder.Path)).Message);
        // Writing a new seed must not replace the damaged save either, so the bytes on disk stay
        // as they were.
        Assert.Throws<SaveException>(() => Seeds.Write(Seed.New, folder.Path, TimeProvider.System));
        Assert.Equal(bytes, File.ReadAllBytes(path));
    }

    [Fact]
    public void ASecondGameOnTheSameFolderIsRefused()
    {
        using var folder = new TempFolder();
        using var game = Start(folder.Path);
        Assert.Contains("already running", Assert.Throws<SaveException>(() => Start(folder.Path)).Message);
    }

    [Fact]
    public void TheWireHasNoExponentsAndDatesHaveMilliseconds()
    {
        var value = new
        {
            Small = 0.00001,
            Large = 1e21,
            At = DateTimeOffset.UnixEpoch,
            Absent = (int?)null,
            Cost = new Dictionary<ResourceType, long> { [ResourceType.Wood] = 5 },
        };
        // Names begin in lower case, the null is left out, and a resource used as a key is written
        // as its number.
        Assert.Equal(
            """{"small":0.00001,"large":1000000000000000000000,"at":"1970-01-01T00:00:00.000Z","cost":{"2":5}}""",
            Wire.ToJson(value).ToJsonString()
        );
    }
}
