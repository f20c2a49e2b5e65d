using Zund.LocalServer;
using Zund.LocalServer.Accounts;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

// Two clients on one server.
public sealed partial class Play
{
    /// <summary>Runs the other client's frame, whenever this one has moved the clock.</summary>
    private Action? _othersFrame;

    /// <summary>The link is the host's to cut, whichever of the two plays.</summary>
    private Action? _hostsBeforeReplies;

    public int PlayerId => Game.Instance.User.Id;

    /// <summary>Runs a transaction on this client's player. <see cref="Server"/> alone takes whoever logged in last.</summary>
    public T OnServer<T>(Func<Player, T> work)
    {
        var id = PlayerId;
        return Server.With(any => work(any.World.FindPlayer(id)!));
    }

    /// <summary>Logs a second client in, with a kingdom of its own.</summary>
    public Guest Join(Saves save)
    {
        Server.With(host =>
        {
            host.World.Get<AccountBook>().Unclaimed = host.World.CreatePlayer(SeedOf(save)).Id;
        });
        var start = typeof(Play).GetMethod(nameof(StartAsGuest), AnyMember)!;
        var (frame, call, close) = ((Action, Func<object[], object?>, Action))
            Sandbox.CallBeside(start, Server, Time, (Action)FrameBeside, (Action)(() => BeforeReplies?.Invoke()))!;
        _othersFrame = frame;
        AtEnd(close);
        return new Guest(call).Do(guest => guest.LogIn());
    }

    private static object StartAsGuest(
        GameServer server,
        FakeTimeProvider time,
        Action hostsFrame,
        Action beforeReplies
    )
    {
        Sprites.Include(typeof(ConvertJson).Assembly);
        var game = new Play(time: time)
        {
            _server = server,
            _othersFrame = hostsFrame,
            _hostsBeforeReplies = beforeReplies,
        };
        game.StartClient();
        Func<object[], object?> call = packed => PackedLambda.Call(packed, game);
        return ((Action)FrameBeside, call, (Action)game.Close);
    }

    private static void FrameBeside()
    {
        Stage.Frame();
        Watcher.ThrowOnProblems();
    }
}
