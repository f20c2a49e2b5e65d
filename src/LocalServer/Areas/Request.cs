namespace Zund.LocalServer;

public sealed class Request : Fields
{
    private readonly Session? _session;

    internal Request(JsonNode body, World world, Session session)
        : base(body) => (World, PlayerId, _session) = (world, session.PlayerId, session);

    internal Request(JsonNode body, Player actor)
        : base(body) => (World, PlayerId) = (actor.World, actor.Id);

    public World World { get; }

    /// <summary>Who is asking. A route that only reads is quicker if it uses this and leaves <see cref="Player"/> alone.</summary>
    public int PlayerId { get; }

    /// <summary>Who is asking. Refuses a connection that has not logged in.</summary>
    public Player Player => World.FindPlayer(PlayerId) ?? throw Refuse("ServerNotLoggedIn");

    /// <summary>A lord has none.</summary>
    internal Session Session => _session ?? throw Refuse(InvalidRequest);

    public void Follow(Topic topic) => World.Follow(PlayerId, topic);

    public void Unfollow(Topic topic) => World.Unfollow(PlayerId, topic);
}
