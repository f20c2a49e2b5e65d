/*
 * Runs game servers inside the test process and sets clients on them that intrude, flood, guess
 * passwords or stall. The tests check that such abuse is bounded and that other players are not
 * harmed by it. Requests go out by route name and are mostly judged by the "code" of the reply,
 * while server state is prepared or inspected through `InWorld` and `With`. Game time comes from a
 * fake clock that moves when a test moves it, so limits per time can be tested without waiting.
 * Tests that need a save use `_folder`, which xUnit creates anew with the class for each test.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Accounts;
using Zund.LocalServer.Chat;
using Zund.Protocol;

namespace Zund.LocalServer.Tests;

/// <summary>What a program on the same machine may try, by accident or on purpose.</summary>
public sealed class SiegeTests : IDisposable
{
    private const string Gate = "gate.gateHandler.queryEntry";
    private const string Entry = "connector.entryHandler.entry";
    private const string Register = "auth.authHandler.register";
    private const string Start = "city.messagesHandler.startConversation";
    private const string Say = "chat.chatHandler.sendMessage";

    private sealed class SmithArea : Area
    {
        /// <summary>
        /// The timer that one session starts and later sessions look up, so each server opened on
        /// the save has to register this area.
        /// </summary>
        public const string Cooling = "cooling";

        /// <summary>
        /// The work behind "forge". The default lets the area be added for its timer alone.
        /// </summary>
        public Func<bool> Forge { get; init; } = () => true;

        public override void Register(Registry on)
        {
            on.Timer(Cooling, (_, _) => { });
            on.Route(
                "forge",
                _ => new Aside(() =>
                {
                    // Runs in the outer function of the Aside. The result is captured by the inner
                    // function, which gets the request and builds the reply.
                    var result = Forge();
                    return request => new { result, request.PlayerId };
                })
            );
        }
    }

    private readonly TempFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void AStrangerCannotEnterAPrivateServer()
    {
        var clock = new FakeTimeProvider();
        using var server = GameServer.Start(new ServerOptions { Clock = clock, IsPrivate = true });
        var owner = new TestClient(server.Port, clock).LogIn("owner");

        // Another clock stands for another program.
        var stranger = new PomeloClient("127.0.0.1", server.Port, closed: null, TimeProvider.System);
        // The first pass opens the connection and the later ones reuse it, so the gate has to come
        // first. Each route must refuse by itself, since a program may call the others without
        // heeding the gate's answer.
        foreach (var route in (string[])[Gate, Entry, "city.cityHandler.initGame"])
        {
            using var answered = new ManualResetEventSlim();
            JsonNode? reply = null;
            stranger.request(route, new JsonObject { ["newUid"] = "stranger" }, Answer);
            if (route == Gate)
                stranger.Connect(_ => stranger.request(route, Answer));
            // The stranger runs on the system clock, so his traffic takes real time and is awaited
            // with an event.
            Assert.True(answered.Wait(TimeSpan.FromSeconds(20)));
            Assert.Equal("""{"code":2001}""", reply!.ToJsonString());

            void Answer(JsonNode answer)
            {
                // The reply is stored before the event is set, so the waiting thread finds it once
                // it wakes.
                reply = answer;
                answered.Set();
            }
        }
        stranger.disconnect();

        Assert.Null(owner.Kicked);
        // One device in the book is the owner's, so the refused requests have left no account
        // behind.
        Assert.Single(server.InWorld(world => world.Get<AccountBook>().Devices));
    }

    [Fact]
    public void AFullServerSaysSoButLetsItsPlayersReturn()
    {
        using var game = new TestGame();
        // Keeps the test below the connection limit: most - 1 logins, four later probes and the
        // game's own client make MostConnections - 28.
        var most = PomeloServer.MostConnections - 32;
        game.Server.InWorld(world =>
        {
            // Blank players do, and settling so many would take long.
            var accounts = world.Get<AccountBook>();
            for (var device = 1; device < most; device++)
                accounts.Devices[AccountBook.DeviceKey($"{device}")] = World.HeraldId + device;
            // One above the highest id given out, as the loop ends at HeraldId + most - 1.
            accounts.PlayerCount = World.HeraldId + most;
        });
        // Opens a new connection for each call and leaves it open, so the server fills up. Device
        // 0 stands for one that has no account.
        int Code(string route, int device) =>
            (int)game.Connect().Send(route, new { newUid = device == 0 ? "newcomer" : $"{device}" })["code"]!;

        for (var device = 1; device < most; device++)
            Assert.Equal(200, Code(Entry, device));

        // The newcomer is refused at the gate and at the entry alike, while device 7, which has an
        // account, passes both.
        Assert.Equal((2001, 2001), (Code(Gate, 0), Code(Entry, 0)));
        Assert.Equal((200, 200), (Code(Gate, 7), Code(Entry, 7)));
        Assert.Null(game.Client.Kicked);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3650)]
    public void AClockThatWasAheadHoldsNothingUp(int days)
    {
        var rightTime = new DateTimeOffset(2030, 3, 4, 12, 0, 0, TimeSpan.Zero);
        // The first session runs with the clock ahead and leaves an hour-long timer in the save.
        Open(rightTime.AddDays(days), (_, player) => player.Timers.Start(SmithArea.Cooling, TimeSpan.FromHours(1)));
        Open(
            rightTime.AddMinutes(5),
            (clock, player) =>
            {
                // The player's time does not fall back with the clock. With 3650 days, the clock
                // reads five minutes past the right time, yet the player goes on from about 3650
                // days later, where the first session stood.
                Assert.Equal(clock.GetUtcNow().AddDays(days).AddMinutes(-5), player.Now, TimeSpan.FromMinutes(2));
                Assert.NotNull(player.Timers.Find(SmithArea.Cooling));
            }
        );
        // The time while the game was closed counts.
        Open(rightTime.AddHours(2), (_, player) => Assert.Null(player.Timers.Find(SmithArea.Cooling)));
        // A day past the first session the clock has overtaken the player's time, and the two
        // agree again.
        Open(
            rightTime.AddDays(days + 1),
            (clock, player) => Assert.Equal(clock.GetUtcNow(), player.Now, TimeSpan.FromSeconds(1))
        );
    }

    [Fact]
    public void WhatIsSlowHoldsNobodyUp()
    {
        // Assigned only after the smith is built. Forge reads the variable when "forge" is asked,
        // and by then it is set.
        TestGame game = null!;
        // Forge enters the world from another thread and waits for that. If the server held the
        // world during the slow step, the wait would run out after 20 seconds and "result" would
        // be false.
        var smith = new SmithArea
        {
            Forge = () => Task.Run(() => game.Server.InWorld(_ => { })).Wait(TimeSpan.FromSeconds(20)),
        };
        using (game = new TestGame(Seed.New, null, smith))
            Assert.Equal("""{"result":true,"playerId":1}""", game.Ask("forge").ToJsonString());
    }

    [Fact]
    public void GuessesAreFewAndKeepNobodyOut()
    {
        using var game = new TestGame(dataFolder: _folder.Path);
        game.Ask(Register, new { email = "a@b.cd", password = "drawbridge" });
        game.Ask("auth.authHandler.logOut");
        // Tries the registered address from a given connection and device and returns the code.
        int SignIn(TestClient client, string device, string password) =>
            (int)
                client.Send(
                    Entry,
                    new
                    {
                        newUid = device,
                        loginType = "email",
                        email = "a@b.cd",
                        password,
                    }
                )["code"]!;

        // Each guess has its own connection and device, so a count kept for either would never
        // reach ten.
        for (var guess = 0; guess < 10; guess++)
            Assert.Equal(1003, SignIn(game.Connect(), $"thief{guess}", $"guess{guess}"));

        // After ten wrong guesses even the right password fails from an unknown device, and with
        // the same code, so the thief does not learn that he has hit it. The client that
        // registered still gets in, and a minute later a new device does too.
        Assert.Equal(1003, SignIn(game.Connect(), "thief", "drawbridge"));
        Assert.Equal(200, SignIn(game.Client, "device", "drawbridge"));
        game.Wait(TimeSpan.FromMinutes(1));
        Assert.Equal(200, SignIn(game.Connect(), "new device", "drawbridge"));

        string Letter()
        {
            game.Connect().Ask("connector.accountHandler.resetPassword", new { email = "a@b.cd" });
            return File.ReadAllText(Directory.GetFiles(_folder.Path, "password-*", SearchOption.AllDirectories)[0]);
        }
        // Asking twice must give the same letter, so repeated requests cannot spoil one that is
        // already on its way.
        Assert.Equal(Letter(), Letter());
    }

    [Fact]
    public void ATalkerThrowsNobodyOut()
    {
        using var game = new TestGame(Seed.Midgame);
        game.Ask("chat.chatHandler.joinChannel", new { channelId = "kingdom" });
        // No game time is let pass between the lines, so all 100 count as one burst, of which ten
        // are taken.
        var said = Enumerable
            .Range(0, 100)
            .Count(line => (int)game.Client.Send(Say, new { channelId = "kingdom", body = $"{line}" })["code"]! == 200);
        Assert.Equal(10, said);

        game.Lord("Aldric")
            .With(lord =>
            {
                // Calls `Say` on the lord directly instead of the chat route, to flood the
                // listener with far more than a client could send.
                for (var line = 0; line < 3000; line++)
                    lord.Say(Channel.OfKingdom(lord.World.Summary(lord.Id)), $"{line}");
            });
        game.Wait(TimeSpan.FromSeconds(10));
        Assert.Null(game.Client.Kicked);
        Assert.Contains("2999", (string)game.LastPush("onChatMessage")["message"]!["body"]!);
    }

    [Fact]
    public void AWriterPushesOutOnlyHisOwnLetters()
    {
        using var game = new TestGame();
        game.Lord("Brenna").With(lord => lord.World.SendMail(lord.Id, 1, "Keep", "this"));
        var writer = game.Connect().LogIn("writer");
        // The first 20 letters go out in one burst, the other 40 ten seconds apart. The expected
        // 50 fits ten from the burst and all of the spaced ones.
        var sent = Enumerable
            .Range(0, 60)
            .Count(i =>
            {
                if (i >= 20)
                    game.Wait(TimeSpan.FromSeconds(10));
                var letter = new
                {
                    recipientId = 1,
                    subject = $"{i}",
                    body = "Buy!",
                };
                return (int)writer.Send(Start, letter)["code"]! == 200;
            });

        Assert.Equal(50, sent);
        var kept = game.Server.InWorld(world =>
            world.GetPlayer(1).PeekAll<Conversation>().ConvertAll(mail => mail.Subject.In())
        );
        // The box is full, yet the oldest letter, Brenna's, is still first and the writer's newest
        // is last. What had to go were letters of the writer.
        Assert.Equal((Post.MostConversations, "Keep", "59"), (kept.Count, kept[0], kept[^1]));
    }

    [Fact]
    public void NothingIsMadeUpThatStaysInTheSave()
    {
        using var game = new TestGame();
        game.Refused(Say, new { channelId = "language_Elvish", body = "Mellon" });
        game.Ask(Say, new { channelId = "language_Icelandic", body = "Halló" });

        var link = game.Connect();
        // One connection may create three accounts. The fourth is refused, but logging in to an
        // existing one still works.
        for (var account = 0; account < 3; account++)
            link.Ask(Entry, new { newUid = $"{account}" });
        link.Refused(Entry, new { newUid = "one more" });
        link.Ask(Entry, new { newUid = "0" });
    }

    /// <summary>
    /// Plays one session at the given time. The server is disposed before the method returns, so
    /// the next call on the same folder starts from what this one saved, and nothing else passes
    /// between sessions.
    /// </summary>
    private void Open(DateTimeOffset time, Action<FakeTimeProvider, Player> work)
    {
        var clock = new FakeTimeProvider(time);
        using var server = GameServer.Start(
            new ServerOptions
            {
                Clock = clock,
                DataFolder = _folder.Path,
                Seed = Seed.New,
                World = WorldSize.Few,
                ExtraAreas = [new SmithArea()],
            }
        );
        server.With(player => work(clock, player));
    }
}
