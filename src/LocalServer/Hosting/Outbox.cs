namespace Zund.LocalServer;

/// <summary>All that a transaction tells its clients: prepared before the commit, sent only after it.</summary>
internal sealed class Outbox
{
    private readonly List<Action> _before;
    private readonly List<Action> _after = [];
    private readonly HashSet<int> _listeners = [];

    public Outbox(World world)
    {
        _before = [.. world.AfterCommit];
        foreach (var session in world.Loop.Sessions)
        {
            // A client that is asking for its initial state must have that before any push.
            var starting = session == world.StartingSession;
            if (!starting && !session.Listening)
                continue;
            if (world.Touched(session.PlayerId) is { } player)
                AddMirrors(session, player, starting);
            foreach (var push in world.Pushes.Where(push => push.PlayerId == session.PlayerId))
                Add(
                    session,
                    starting || push.Delivery == World.Delivery.AfterReply,
                    () => Send(session, push, world.Present)
                );
        }
        if (world.StartingSession is { } started)
            _before.Add(() => started.Listening = true);
    }

    /// <summary>The players who will be told something.</summary>
    public IReadOnlySet<int> Listeners => _listeners;

    public void SendBeforeReply() => _before.ForEach(send => send());

    public void SendAfterReply() => _after.ForEach(send => send());

    private static void Send(Session session, World.PendingPush push, DateTimeOffset now)
    {
        if (push.Delivery == World.Delivery.Paced)
            session.Feed.Send(push, now);
        else
            session.Connection.Push(push.Route, push.Body);
    }

    private void Add(Session session, bool afterReply, Action send)
    {
        _listeners.Add(session.PlayerId);
        (afterReply ? _after : _before).Add(send);
    }

    private void AddMirrors(Session session, Player player, bool starting)
    {
        foreach (var mirror in player.World.Loop.Registry.Mirrors)
        {
            var (watched, told) = (mirror.Read(player), session.Mirrored.GetValueOrDefault(mirror));
            if (!starting && watched == told)
                continue;
            Add(session, starting, () => session.Mirrored[mirror] = watched);
            // What the entry told the client may have changed before it asked for the rest.
            if (starting && !mirror.AtLogIn && (told == null || told == watched))
                continue;
            var body = mirror.Write(player, starting ? null : told);
            Add(session, starting, () => session.Connection.Push(mirror.Push, body));
        }
    }
}
