/*
 * Tests the way into the game, from the gate's answer through the choice of account to the first
 * pushes, and the server's own start, stop and port. Most tests use TestGame, whose client is
 * already logged in as player 1. Those about IsPrivate and the data folder start GameServer
 * themselves with a fake clock, because they vary the options and log in with devices of their
 * own. The next free player id is 3, which is how a new account is recognised.
 */
using System.Net.Sockets;
using Zund.LocalServer.Accounts;

namespace Zund.LocalServer.Tests;

public class LogInTests
{
    private const string Gate = "gate.gateHandler.queryEntry";
    private const string Entry = "connector.entryHandler.entry";

    [Fact]
    public void TheGateSendsTheConfigurationOnlyToThoseWhoLackIt()
    {
        using var game = new TestGame();
        var client = game.Connect();
        // The answer carries the configuration and its id. Sending that id back means the client
        // has it, so the next answer leaves it out.
        var first = client.Send(Gate, new { configId = "EMPTY" });
        Assert.Equal(game.Server.Port, (int)first["port"]!);
        Assert.NotNull(first["config"]);
        Assert.Null(client.Send(Gate, new { configId = (string)first["configId"]! })["config"]);

        // A host and port named by the client come back unchanged, in place of the server's own
        // port.
        var tunnelled = client.Send(Gate, new { host = "far.example", port = 4000 });
        Assert.Equal(("far.example", 4000), ((string)tunnelled["host"]!, (int)tunnelled["port"]!));

        game.Server.GateCode = 2002;
        Assert.Equal(2002, (int)client.Send(Gate)["code"]!);
    }

    [Fact]
    public void ASecondLogInKicksTheFirstButAnotherDeviceDoesNot()
    {
        using var game = new TestGame(Seed.Midgame);
        // An unknown device gets a new player, so nobody is displaced.
        var stranger = game.Connect().LogIn("other device");
        Assert.Equal(3, (int)stranger.User["id"]!);
        Assert.Null(game.Client.Kicked);

        // LogIn without a device name leads to player 1 again, so the game's first client has to
        // go while the stranger stays.
        var second = game.Connect().LogIn();
        Assert.Equal(1, (int)second.User["id"]!);
        Assert.Equal((true, null), (game.Client.Kicked, stranger.Kicked));
    }

    [Fact]
    public void TheLogInBlockChoosesTheAccount()
    {
        using var game = new TestGame();
        // Links the address to player 1 directly in the world, so the test needs no registration.
        game.With(player =>
            player.World.Get<AccountBook>().Link("email", "a@b.c", AccountBook.Login.For(player.Id, "secret"))
        );
        var client = game.Connect();
        int Code(object body) => (int)client.Send(Entry, body)["code"]!;
        int Id(object body) => (int)client.Ask(Entry, body)["user"]!["id"]!;

        // The device first gets player 3 and keeps him when it comes back. A wrong password then
        // gives 1003 and does not fall back to that player.
        Assert.Equal(3, Id(new { newUid = "device", startNewAccount = true }));
        Assert.Equal(3, Id(new { newUid = "device" }));
        Assert.Equal(
            1003,
            Code(
                new
                {
                    newUid = "device",
                    loginType = "email",
                    email = "a@b.c",
                    password = "guess",
                }
            )
        );
        // The address outranks the device's own player 3, and its case does not matter. This log
        // in also ties the device to player 1, which the last step relies on.
        Assert.Equal(
            1,
            Id(
                new
                {
                    newUid = "device",
                    loginType = "email",
                    email = "A@b.c",
                    password = "secret",
                }
            )
        );

        // The body names just the device, yet the ban on player 1 applies, as the device now leads
        // to him and no longer to player 3.
        game.With(player => player.World.Get<AccountBook>().Banned.Add(1));
        Assert.Equal(1005, Code(new { newUid = "device" }));
    }

    [Fact]
    public void PushesWaitForTheInitialStateAndTheUserIsResentOnlyWhenItChanges()
    {
        using var game = new TestGame();
        var routes = game.Client.Received.ConvertAll(message => message.Route);
        // The first two messages are replies, so no push came ahead of them. The range then asks
        // for at least one push and caps their number.
        Assert.Equal([TestClient.ReplyMark, TestClient.ReplyMark], routes[..2]);
        Assert.InRange(routes.Count, 3, 60);

        // A change of power has its own push. That no user was resent must be checked before the
        // name changes below, as Received keeps what has come so far.
        game.With(player => player.Wallet.AddPower(5));
        Assert.Equal((int)game.Client.User["power"]! + 5, (int)game.LastPush("onRefreshPower")["power"]!);
        Assert.DoesNotContain(game.Client.Received, message => message.Route == "onRefreshUser");

        game.With(player => player.Profile.Name = "Maud");
        Assert.Equal("Maud", (string)game.LastPush("onRefreshUser")["user"]!["name"]!);
    }

    [Fact]
    public void AStoppedServerComesBackOnItsPort()
    {
        using var game = new TestGame();
        game.Server.Stop();
        game.Wait(TimeSpan.Zero);
        // Kicked has three states: null while the link holds, true after a second log in
        // elsewhere, and false here, where the server went away.
        Assert.False(game.Client.Kicked);
        Assert.ThrowsAny<SocketException>(game.Connect);

        game.Server.Restart();
        game.LogInAgain();
        Assert.Equal(1, (int)game.Client.User["id"]!);
    }

    /// <summary>
    /// Both log ins use different devices. A private server takes the second for its owner who lost
    /// his id and gives him player 1, an open one makes a new player 3.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 3)]
    public void AnInstallationThatLostItsIdKeepsItsKingdom(bool isPrivate, int player)
    {
        var clock = new FakeTimeProvider();
        using var server = GameServer.Start(new ServerOptions { Clock = clock, IsPrivate = isPrivate });
        new TestClient(server.Port, clock).LogIn("before");
        Assert.Equal(player, (int)new TestClient(server.Port, clock).LogIn("after").User["id"]!);
    }

    [Fact]
    public void AFolderBelongsToItsOwnWindowAndNotToWhoeverVisitedLast()
    {
        using var folder = new TempFolder();
        // The third log in comes from a device never seen before and after a visitor was the last
        // to play, so player 1 can only come from the folder's owner being remembered.
        Assert.Equal(1, LogIn("owner", isPrivate: true));
        Assert.Equal(3, LogIn("friend", isPrivate: false));
        Assert.Equal(1, LogIn("owner without his preferences", isPrivate: true));

        int LogIn(string device, bool isPrivate)
        {
            var options = new ServerOptions { Clock = new FakeTimeProvider(), IsPrivate = isPrivate };
            // The server is disposed on return, so the next call starts a new one over the same
            // folder.
            using var server = GameServer.Start(options with { DataFolder = folder.Path });
            return (int)new TestClient(server.Port, options.Clock).LogIn(device).User["id"]!;
        }
    }

    [Fact]
    public void ATakenPortIsAnErrorUnlessAnyWillDo()
    {
        using var game = new TestGame();
        // The running game holds this port, so a plain start must throw, and with the fallback the
        // server has to settle on another.
        var options = game.Options with { Port = game.Server.Port };
        Assert.Throws<SocketException>(() => GameServer.Start(options));
        using var other = GameServer.Start(options with { FallBackToFreePort = true });
        Assert.NotEqual(game.Server.Port, other.Port);
    }
}
