namespace Zund.LocalServer;

/// <summary>All that a transaction tells its clients: prepared before the commit, sent only after it.</summary>
internal sealed class Outbox
{
    private readonly List<Action> _before;
    private readonly List<Action> _after = [];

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
                (starting || push.Delivery == World.Delivery.AfterReply ? _after : _before).Add(() =>
                    Send(session, push, world.Present)
                );
        }
        if (world.StartingSession is { } started)
            _before.Add(() => started.Listening = true);
    }

    public void SendBeforeReply() => _before.ForEach(send => send());

    public void SendAfterReply() => _after.ForEach(send => send());

    private static void Send(Session session, World.PendingPush push, DateTimeOffset now)
    {
        if (push.Delivery == World.Delivery.Paced)
            session.Feed.Send(push, now);
        else
            session.Connection.Push(push.Route, push.Body);
    }

    private void AddMirrors(Session session, Player player, bool starting)
    {
        var sends = starting ? _after : _before;
        foreach (var mirror in player.World.Loop.Registry.Mirrors)
        {
            var (watched, told) = (mirror.Read(player), session.Mirrored.GetValueOrDefault(mirror));
            if (!starting && watched == told)
                continue;
            sends.Add(() => session.Mirrored[mirror] = watched);
            // What the entry told the client may have changed before it asked for the rest.
            if (starting && !mirror.AtLogIn && (told == null || told == watched))
                continue;
            var body = mirror.Write(player, starting ? null : told);
            sends.Add(() => session.Connection.Push(mirror.Push, body));
        }
    }
}
