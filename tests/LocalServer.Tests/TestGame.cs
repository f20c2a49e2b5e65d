using System.Text.Json.Nodes;
using Zund.Protocol;

namespace Zund.LocalServer.Tests;

/// <summary>A real server on a fake clock, and a bare client logged in to it.</summary>
public sealed class TestGame : IDisposable
{
    public TestGame(Seed seed = Seed.New, string? dataFolder = null, params Area[] extraAreas)
        : this(seed, WorldSize.Few, dataFolder, extraAreas) { }

    /// <summary>The lords keep still until <see cref="GameServer.LordsAct"/> is set.</summary>
    public TestGame(Seed seed, WorldSize world, string? dataFolder = null, params Area[] extraAreas)
    {
        Options = new ServerOptions
        {
            Clock = Clock,
            Seed = seed,
            RandomSeed = 1,
            World = world,
            LordsAct = false,
            DataFolder = dataFolder,
            ExtraAreas = extraAreas,
        };
        Server = GameServer.Start(Options);
        Client = Connect().LogIn();
    }

    public FakeTimeProvider Clock { get; } = new(new DateTimeOffset(2030, 3, 4, 12, 0, 0, TimeSpan.Zero));
    public ServerOptions Options { get; }
    public GameServer Server { get; private set; }
    public TestClient Client { get; private set; }

    public TestClient Connect() => new(Server.Port, Clock);

    /// <summary>Sends a request that must succeed, and gives its "msg".</summary>
    public JsonNode Ask(string route, object? body = null) => Client.Ask(route, body);

    /// <summary>Sends a request that must get code 500 and push nothing, and gives its term.</summary>
    public string Refused(string route, object? body = null) => Client.Refused(route, body);

    public JsonNode LastPush(string route) => Client.LastPush(route);

    public T With<T>(Func<Player, T> work) => Server.With(work);

    public void With(Action<Player> work) => Server.With(work);

    public LordHandle Lord(string name) => Server.Lord(name);

    public void Wait(TimeSpan time)
    {
        Traffic.On(Clock).WaitUntilSettled();
        Clock.Advance(time);
        Traffic.On(Clock).WaitUntilSettled();
    }

    public void LogInAgain()
    {
        Client.Link.disconnect();
        Client = Connect().LogIn();
    }

    /// <summary>Closes the game for a while and opens it again. Needs a data folder.</summary>
    public void Reopen(TimeSpan closedFor)
    {
        Server.Dispose();
        Wait(closedFor);
        Server = GameServer.Start(Options);
        LogInAgain();
    }

    public void Dispose() => Server.Dispose();
}
