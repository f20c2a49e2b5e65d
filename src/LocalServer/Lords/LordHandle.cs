namespace Zund.LocalServer;

/// <summary>Lets a scenario make one lord act at once. Each call is a transaction, and a refusal is thrown.</summary>
public sealed partial class LordHandle
{
    private readonly GameServer _server;

    internal LordHandle(GameServer server, string name)
    {
        _server = server;
        Id = server.InWorld(world => world.FindSummary(name)) is { IsLord: true } lord
            ? lord.Id
            : throw new ArgumentException($"This world has no lord named {name}");
    }

    public int Id { get; }
    public PlayerSummary Summary => _server.InWorld(world => world.Summary(Id));

    /// <summary>Does a deed that an area has declared, towards the player who logged in last.</summary>
    public LordHandle Does(string deed) =>
        Towards((lord, human) => lord.World.Loop.Registry.Deeds[deed].Act(lord, human));

    /// <summary>Sends a request as his client would, and gives the reply's "msg".</summary>
    public JsonNode Asks(string route, object? body = null) => With(lord => lord.Ask(route, body));

    public T With<T>(Func<Player, T> work) => _server.InWorld(world => work(world.GetPlayer(Id)));

    public void With(Action<Player> work) => _server.InWorld(world => work(world.GetPlayer(Id)));

    private LordHandle Towards(Action<Player, Player> act)
    {
        _server.With(human => act(human.World.GetPlayer(Id), human));
        return this;
    }
}
