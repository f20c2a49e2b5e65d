namespace Zund.LocalServer.Accounts;

/// <summary>The road into the game: gate, connector entry and the two init requests.</summary>
public sealed class LogInArea : Area
{
    private const int UserNotFound = 1003;
    private const int UserIsSignedOut = 1004;
    private const int UserBanned = 1005;

    public override void Register(Registry on)
    {
        on.OpenRoute("gate.gateHandler.queryEntry", QueryGate);
        on.OpenRoute("connector.entryHandler.entry", Enter);
        on.Route("city.cityHandler.initGame", InitGame);
        on.Route("city.cityHandler.postInitGame", PostInitGame);
    }

    private static Reply QueryGate(Request request)
    {
        var loop = request.World.Loop;
        if (loop.GateCode != Reply.Success)
            return new Reply(loop.GateCode);
        var config = request.OptionalText("configId") == loop.ConfigId ? null : loop.Config;
        return new Reply(
            Reply.Success,
            new
            {
                host = "127.0.0.1",
                loop.Port,
                loop.ConfigId,
                config,
            }
        );
    }

    private static object Enter(Request request)
    {
        request.Session.SystemLanguage = request.OptionalText("systemLanguage") ?? "";
        var accounts = request.World.Get<AccountBook>();
        Require(request.Text("newUid") != "");
        var device = AccountBook.DeviceKey(request.Text("newUid"));
        switch (Identify(request, accounts, device))
        {
            case null:
                return new Reply(UserNotFound);
            case AccountBook.SignedOut:
                return new Reply(UserIsSignedOut);
            case { } id when accounts.Banned.Contains(id):
                return new Reply(UserBanned, new { msg = new { user = new { id } } });
            case { } id:
                (accounts.Devices[device], accounts.LastDevice) = (id, device);
                request.World.AfterCommit.Add(() => TakeOver(request, id, device));
                return Introduce(request, request.World.FindPlayer(id)!);
        }
    }

    /// <summary>The initial state does not repeat the user record, so its mirror starts from here.</summary>
    private static object Introduce(Request request, Player player)
    {
        var mirror = request.World.Loop.Registry.Mirrors.Single(mirror => mirror.Push == "onRefreshUser");
        var (mirrored, told) = (request.Session.Mirrored, mirror.Read(player));
        request.World.AfterCommit.Add(() =>
        {
            mirrored.Clear();
            mirrored[mirror] = told;
        });
        return new { user = player.DescribeUser() };
    }

    private static int? Identify(Request request, AccountBook accounts, string device)
    {
        switch (request.OptionalText("loginType"))
        {
            case AccountBook.Email:
                return EmailArea.SignIn(request.World, request.Text("email"), request.Text("password"));
            case { } service:
                var token = request.OptionalText("accessToken") ?? request.Text("authToken");
                return accounts.SignIn(service, request.Text("loginId"), token);
        }
        if (request.Flag("startNewAccount"))
            return request.World.CreatePlayer().Id;
        if (accounts.Devices.TryGetValue(device, out var known))
            return known;
        if (request.World.Loop.HasOneDevice && accounts.Devices.TryGetValue(accounts.LastDevice ?? "", out var last))
            return last;

        var id = accounts.Unclaimed ?? request.World.CreatePlayer().Id;
        accounts.Unclaimed = null;
        return id;
    }

    private static void TakeOver(Request request, int playerId, string device)
    {
        foreach (var other in request.World.Loop.Sessions.Where(s => s.PlayerId == playerId && s != request.Session))
        {
            other.PlayerId = 0;
            other.Connection.Kick();
        }
        (request.Session.PlayerId, request.Session.Device, request.Session.Listening) = (playerId, device, false);
    }

    /// <summary>Goes through the likeliest log-in, for a world that is never committed.</summary>
    internal static void Rehearse(World world)
    {
        var accounts = world.Get<AccountBook>();
        var id = accounts.Unclaimed ?? accounts.Devices.GetValueOrDefault(accounts.LastDevice ?? "");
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
        world.Areas.ForEach(area => area.LoggedIn(player));

        JsonObject state = [];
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
