namespace Zund.LocalServer;

// Who is online, what they follow, and what this transaction has to tell them.
public sealed partial class World
{
    private const int MostTopics = 4096;

    internal enum Delivery
    {
        BeforeReply,
        AfterReply,
        Paced,
    }

    internal sealed record PendingPush(int PlayerId, string Route, JsonNode Body, Delivery Delivery)
    {
        /// <summary>What it is news of, if it was published.</summary>
        public IReadOnlyCollection<Topic> Topics { get; init; } = [];

        /// <summary>What it tells the whole state of, if it does: an older push about the same may then be left out.</summary>
        public object? State { get; init; }
    }

    private readonly Dictionary<Session, HashSet<Topic>> _changedTopics = [];

    /// <summary>The humans who are connected.</summary>
    public List<int> Online => [.. OpenSessions.Select(session => session.PlayerId)];

    internal List<PendingPush> Pushes { get; } = [];

    private IEnumerable<Session> OpenSessions =>
        Loop.Sessions.Where(session => session.PlayerId != 0 && session.Connection.IsOpen);

    public bool IsOnline(int playerId) => SessionOf(playerId) is not null;

    /// <summary>Like <see cref="Player.Push"/>, without the cost of loading the player.</summary>
    public void Push(int playerId, string route, object? body = null) =>
        Pushes.Add(new(playerId, route, Wire.ToJson(body), Delivery.BeforeReply));

    /// <summary>Does nothing for a lord, or for a player who is not online.</summary>
    public void Follow(int playerId, Topic topic) =>
        ChangeTopics(playerId, topics => Require(!topics.Add(topic) || topics.Count <= MostTopics));

    public void Unfollow(int playerId, Topic topic) => ChangeTopics(playerId, topics => topics.Remove(topic));

    /// <summary>Of the topics of one kind, the player follows these and no others from now on.</summary>
    public void FollowOnly(int playerId, string kind, params IReadOnlyCollection<long> ids)
    {
        var followed = Followed(playerId, kind);
        foreach (var id in followed.Except(ids))
            Unfollow(playerId, new(kind, id));
        foreach (var id in ids.Except(followed))
            Follow(playerId, new(kind, id));
    }

    /// <summary>The ids of the topics of one kind that a player follows, such as the cells that he watches.</summary>
    public List<long> Followed(int playerId, string kind) =>
        SessionOf(playerId) is { } session
            ? [.. from topic in TopicsOf(session) where topic.Kind == kind orderby topic.Id select topic.Id]
            : [];

    /// <summary>The players who follow any of these topics.</summary>
    public List<int> Followers(params IEnumerable<Topic> topics) =>
        [.. OpenSessions.Where(session => TopicsOf(session).Overlaps(topics)).Select(session => session.PlayerId)];

    /// <summary>Pushes to a topic's followers once the transaction has committed.</summary>
    /// <param name="state">What the body tells the whole state of. It takes the place of older news about it that still waits.</param>
    public void Publish(Topic topic, string route, object? body = null, object? state = null) =>
        Publish([topic], route, _ => body ?? new { }, state);

    /// <summary>Pushes once to each follower of any of the topics.</summary>
    /// <param name="bodyFor">What the player with that id is told; null passes him over.</param>
    /// <param name="state">As above.</param>
    public void Publish(
        IReadOnlyCollection<Topic> topics,
        string route,
        Func<int, object?> bodyFor,
        object? state = null
    )
    {
        foreach (var id in Followers(topics))
        {
            if (bodyFor(id) is { } body)
                Pushes.Add(
                    new(id, route, body as JsonNode ?? Wire.ToJson(body), Delivery.Paced)
                    {
                        Topics = topics,
                        State = state,
                    }
                );
        }
    }

    private Session? SessionOf(int playerId) => OpenSessions.LastOrDefault(session => session.PlayerId == playerId);

    private HashSet<Topic> TopicsOf(Session session) =>
        _changedTopics.GetValueOrDefault(session) ?? session.Feed.Topics;

    private void ChangeTopics(int playerId, Action<HashSet<Topic>> change)
    {
        if (SessionOf(playerId) is not { } session)
            return;
        if (!_changedTopics.TryGetValue(session, out var topics))
        {
            _changedTopics[session] = topics = [.. session.Feed.Topics];
            AfterCommit.Add(() => session.Feed.Topics = topics);
        }
        change(topics);
    }
}
