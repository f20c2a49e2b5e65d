namespace Zund.LocalServer;

public sealed class Request : Fields
{
    internal Request(JsonNode body, World world, Session session)
        : base(body) => (World, Session) = (world, session);

    public World World { get; }

    /// <summary>Who is asking. Refuses a connection that has not logged in.</summary>
    public Player Player => World.FindPlayer(Session.PlayerId) ?? throw Refuse("ServerNotLoggedIn");

    internal Session Session { get; }
}
