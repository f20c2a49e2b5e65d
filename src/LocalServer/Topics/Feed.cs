using Zund.LocalServer.Chat;
using Zund.Protocol;

namespace Zund.LocalServer;

/// <summary>
/// The topics that one connection follows, and their news on its way. The client handles one push a frame and drops
/// what exceeds a hundred, so after a burst the rest is sent more slowly than it is handled.
/// </summary>
internal sealed class Feed(ServerConnection connection)
{
    public const int Burst = 50;
    public static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(50);
    private const int LongestBacklog = 2000;
    private const int MostChatWaiting = ChatLog.MostLines;

    private readonly List<World.PendingPush> _backlog = [];

    /// <summary>When the client will have handled all that was sent.</summary>
    private DateTimeOffset _busyUntil;

    public HashSet<Topic> Topics
    {
        get;
        set
        {
            // Whoever comes back to a topic is told how it stands, and older news after that would mislead him.
            _backlog.RemoveAll(push => field.Overlaps(push.Topics) && !value.Overlaps(push.Topics));
            field = value;
        }
    } = [];
    public bool IsBehind => _backlog.Count > 0;

    public void Send(World.PendingPush news, DateTimeOffset now)
    {
        if (news.State is { } state)
            _backlog.RemoveAll(push => state.Equals(push.State));
        _backlog.Add(news);
        // No talker can throw his readers out: they lose the oldest lines, which the channel forgets as well.
        if (news.Route == Speaking.Push && _backlog.Count(push => push.Route == news.Route) > MostChatWaiting)
            _backlog.RemoveAt(_backlog.FindIndex(push => push.Route == news.Route));
        // Logging in again is quicker than catching up with so much.
        if (_backlog.Count > LongestBacklog)
            connection.Close();
        Flush(now);
    }

    public void Flush(DateTimeOffset now)
    {
        if (!connection.IsOpen)
            _backlog.Clear();
        // The upper bound is for a clock that was set back.
        if (_busyUntil < now || _busyUntil > now + Pause * (Burst + 1))
            _busyUntil = now;
        var sent = 0;
        for (; _busyUntil < now + Pause * Burst && sent < _backlog.Count; _busyUntil += Pause)
            connection.Push(_backlog[sent].Route, _backlog[sent++].Body);
        _backlog.RemoveRange(0, sent);
    }
}
