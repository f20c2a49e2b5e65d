/*
 * Takes a client from the gate into the game. The gate tells it where to connect, entry settles
 * which player it is, and the two init requests collect the state from all areas. Enter finds the
 * player through SigningIn or Identify, and both ways end in Admit, which refuses him or notes his
 * device and a new link number. The session is bound to the player only by TakeOver, which waits
 * in AfterCommit, so the init requests rely on an entry that was committed.
 */
using Zund.Protocol;

namespace Zund.LocalServer.Accounts;

/// <summary>The road into the game: gate, connector entry and the two init requests.</summary>
public sealed class LogInArea : Area
{
    private const int UserNotFound = 1003;
    private const int UserIsSignedOut = 1004;
    private const int UserBanned = 1005;
    private const int LongestHost = 253;
    private const int MostPlayers = PomeloServer.MostConnections - 32;

    private static readonly Allowance AccountsOfLink = new("accounts of a link", AtOnce: 3, TimeSpan.FromMinutes(1));
    private static readonly Allowance AccountsOfServer = new("accounts", AtOnce: 30, TimeSpan.FromSeconds(6));

    /// <summary>The client says that the server is out of order.</summary>
    internal static readonly Reply NoPlace = new(2001);

    public override void Register(Registry on)
    {
        on.OpenRoute("gate.gateHandler.queryEntry", QueryGate);
        on.OpenRoute("connector.entryHandler.entry", Enter);
        on.Route("city.cityHandler.initGame", InitGame);
        on.Route("city.cityHandler.postInitGame", PostInitGame);
        on.Migration("ownDevice", world => GuessOwnDevice(world.Get<AccountBook>()));
    }

    private static object QueryGate(Request request)
    {
        var loop = request.World.Loop;
        if (loop.GateCode != Reply.Success)
            return new Reply(loop.GateCode);
        // An unknown device counts as player 0 here: the gate creates no account, it only checks
        // for a place.
        var playerId = request.World.Peek<AccountBook>()?.Devices.GetValueOrDefault(DeviceOf(request)) ?? 0;
        if (!HasPlaceFor(request.World, playerId))
            return NoPlace;
        // The game is played where it was asked for: at the near end of a tunnel, if it came through one.
        var (host, port) = (request.OptionalText("host", LongestHost) ?? "127.0.0.1", request.OptionalInt("port"));
        // The config is added to the reply only if the client does not name the current ConfigId.
        var knowsConfig = request.OptionalText("configId") == loop.ConfigId;
        return new LongReply(() =>
        {
            var details = new
            {
                host,
                port = port ?? loop.Port,
                loop.ConfigId,
            };
            var reply = new Reply(Reply.Success, details).ToJson();
            if (!knowsConfig)
                reply["config"] = JsonObject.Create(loop.ConfigAnswer);
            return reply;
        });
    }

    private static object Enter(Request request)
    {
        request.Session.SystemLanguage = request.OptionalText("systemLanguage") ?? "";
        // DeviceOf turns a missing id into an empty one, which the gate puts up with; here the
        // device is about to be noted, so it must have a name.
        Require(request.Text("newUid") != "");
        return request.OptionalText("loginType") is { } loginType
            ? SigningIn.Begin(request, loginType, Admit)
            : Admit(request, Identify(request));
    }

    private static object Admit(Request request, int? playerId)
    {
        var (world, accounts, device) = (request.World, request.World.Get<AccountBook>(), DeviceOf(request));
        // The order matters: the marker for a signed-out device is no player's id, so it is sorted
        // out before the ban and the free places are looked up. Nothing is written until all
        // refusals are past.
        switch (playerId)
        {
            case null:
                return new Reply(UserNotFound);
            case <= AccountBook.SignedOut:
                return new Reply(UserIsSignedOut);
            case { } id when accounts.Banned.Contains(id):
                return new Reply(UserBanned, new { msg = new { user = new { id } } });
            case { } id when !HasPlaceFor(world, id):
                return NoPlace;
            case { } id:
                // From now on Identify finds this player by the device alone. In a private loop
                // the device also becomes the own device, whose account unknown devices are given.
                accounts.Devices[device] = id;
                if (world.Loop.IsPrivate)
                    accounts.OwnDevice = device;
                var link = ++accounts.LastLink;
                // Other sessions are thrown out only once the entry is committed; one that fails
                // leaves them playing.
                world.AfterCommit.Add(() => TakeOver(request, id, device, link));
                return Introduce(request, world.FindPlayer(id)!, link);
        }
    }

    internal static string DeviceOf(Request request) => AccountBook.DeviceKey(request.OptionalText("newUid") ?? "");

    /// <summary>Some connections stay free for those who are about to log in, or to take over from themselves.</summary>
    private static bool HasPlaceFor(World world, int playerId) =>
        world.Online.Count < MostPlayers || world.IsOnline(playerId);

    /// <summary>Every account stays in the save, so a client gets only a few.</summary>
    internal static int Found(Request request)
    {
        // The first allowance is counted for the session's Stranger, the second under one key for
        // all callers. Both are spent before the player is created.
        request.World.Spend(AccountsOfLink, request.Session.Stranger);
        request.World.Spend(AccountsOfServer, "");
        return request.World.CreatePlayer().Id;
    }

    /// <summary>The initial state does not repeat the user record, so its mirror starts from here.</summary>
    private static object Introduce(Request request, Player player, long link)
    {
        // Exactly one mirror may push "onRefreshUser": Single throws if there is none or a second.
        var mirror = request.World.Loop.Registry.Mirrors.Single(mirror => mirror.Push == "onRefreshUser");
        var (mirrored, told) = (request.Session.Mirrored, mirror.Read(player));
        request.World.AfterCommit.Add(() =>
        {
            // What the session was told before may concern another player, so it is forgotten. The
            // value read above, along with the answer, becomes the one to compare with.
            mirrored.Clear();
            mirrored[mirror] = told;
        });
        return new
        {
            user = player.DescribeUser(),
            link,
            time = player.World.Present,
        };
    }

    /// <summary>
    /// Tries in turn: an account asked for as new, the device's own entry, the own device's account
    /// in a private loop, the unclaimed account, and last a new one. The entry may be the
    /// signed-out marker, which Admit answers.
    /// </summary>
    private static int Identify(Request request)
    {
        if (request.Flag("startNewAccount"))
            return Found(request);
        var accounts = request.World.Get<AccountBook>();
        if (accounts.Devices.TryGetValue(DeviceOf(request), out var known))
            return known;
        if (request.World.Loop.IsPrivate && accounts.Devices.TryGetValue(accounts.OwnDevice ?? "", out var own))
            return own;

        // Whoever comes first takes the unclaimed account; clearing it sends the next unknown
        // device on to Found.
        var id = accounts.Unclaimed ?? Found(request);
        accounts.Unclaimed = null;
        return id;
    }

    /// <summary>Earlier saves noted only the last device, which may be a visitor's. Most were first opened by their own window.</summary>
    private static void GuessOwnDevice(AccountBook accounts) =>
        accounts.OwnDevice = accounts.Devices.Keys.FirstOrDefault();

    private static void TakeOver(Request request, int playerId, string device, long link)
    {
        foreach (var other in request.World.Loop.Sessions.Where(s => s.PlayerId == playerId && s != request.Session))
        {
            // The session loses its player before the kick, so that it no longer acts for him
            // while its connection closes.
            other.PlayerId = 0;
            other.Connection.Kick();
        }
        var session = request.Session;
        (session.PlayerId, session.Device, session.Link, session.Listening) = (playerId, device, link, false);
    }

    /// <summary>Goes through the likeliest log-in, for a world that is never committed.</summary>
    internal static void Rehearse(World world)
    {
        // With neither an unclaimed account nor a known own device the id is 0, and nothing is
        // rehearsed unless a player is found. The JSON is thrown away; building it is the purpose.
        var accounts = world.Get<AccountBook>();
        var id = accounts.Unclaimed ?? accounts.Devices.GetValueOrDefault(accounts.OwnDevice ?? "");
        if (world.FindPlayer(id) is { } player)
            Wire.ToJson(
                new object[] { player.DescribeUser(), InitialState(world, player), PostInitState(world, player) }
            );
    }

    private static JsonObject InitGame(Request request)
    {
        request.World.StartingSession = request.Session;
        return InitialState(request.World, request.Player);
    }

    private static JsonObject PostInitGame(Request request) => PostInitState(request.World, request.Player);

    private static JsonObject InitialState(World world, Player player)
    {
        // All areas hear of the log-in before the first one describes anything, so the state
        // includes what they change here, such as referral rewards.
        world.Areas.ForEach(area => area.LoggedIn(player));

        JsonObject state = [];
        // The state is put into its message while still empty, because areas may write beside
        // "player" through state.Root, as NotificationsArea does with "device".
        var message = new JsonObject { ["player"] = state };
        world.Areas.ForEach(area => area.DescribeInitialState(player, state));
        return message;
    }

    private static JsonObject PostInitState(World world, Player player)
    {
        JsonObject state = [];
        world.Areas.ForEach(area => area.DescribePostInit(player, state));
        return state;
    }
}
