using System.Security.Cryptography;
using System.Text;
using Zund.Protocol;

namespace Zund.LocalServer;

/// <summary>Owns the state, and runs requests and timers one at a time, each as a transaction.</summary>
internal sealed class GameLoop : IDisposable
{
    private static readonly TimeSpan LongestSleep = TimeSpan.FromHours(1);

    private readonly Lock _turn = new();
    private readonly TimeProvider _clock;
    private readonly ITimer _alarm;
    private readonly SortedDictionary<int, DateTimeOffset> _nextTimerByOwner = [];
    private bool _disposed;

    public GameLoop(ServerOptions options)
    {
        _clock = options.Clock;
        HasOneDevice = options.HasOneDevice;
        Random = options.RandomSeed is { } seed ? new Random(seed) : new Random();
        Registry = new Registry(options.ExtraAreas);
        Registry.Areas.ForEach(area => area.Configure(Config));
        ConfigId = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Config.ToJsonString())))[..32];
        Save = new SaveFile(options.DataFolder);
        _alarm = _clock.CreateTimer(_ => Wake(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        try
        {
            Open(options.Seed);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public Registry Registry { get; }
    public SaveFile Save { get; }
    public Random Random { get; }
    public bool HasOneDevice { get; }
    public JsonObject Config { get; } = [];
    public string ConfigId { get; }
    public List<Session> Sessions { get; } = [];
    public int Port { get; set; }
    public int GateCode { get; set; } = Reply.Success;

    // Saves keep milliseconds, so a finer time would not survive being saved.
    public DateTimeOffset Now => DateTimeOffset.FromUnixTimeMilliseconds(_clock.GetUtcNow().ToUnixTimeMilliseconds());

    public void Serve(IncomingRequest incoming)
    {
        try
        {
            Run(world => Answer(world, incoming).ToJson(), incoming.Reply);
        }
        catch (Refusal refusal)
        {
            Log.Information("Refused {Route}: {Reason}", incoming.Route, refusal.Message);
            incoming.Reply(Reply.Refused(refusal.Message).ToJson());
        }
        catch (ObjectDisposedException) when (_disposed)
        {
            incoming.Connection.Close();
        }
        catch (Exception error)
        {
            Log.Error(error, "{Route} failed", incoming.Route);
            incoming.Reply(Reply.Refused("ServerFault").ToJson());
        }
    }

    /// <summary>Runs a transaction now, after the timers that are due.</summary>
    public T Run<T>(Func<World, T> work, Action<T>? reply = null)
    {
        lock (_turn)
        {
            ObjectDisposedException.ThrowIf(_disposed, this);
            try
            {
                var now = Now;
                FinishDueTimers(now);
                return Transact(now, work, reply);
            }
            finally
            {
                Wake();
            }
        }
    }

    public void Dispose()
    {
        lock (_turn)
        {
            _disposed = true;
            _alarm.Dispose();
            Save.Dispose();
        }
    }

    private static Func<World, bool> Doing(Action<World> work) =>
        world =>
        {
            work(world);
            return true;
        };

    private void Open(Seed? seed)
    {
        var saved = new World(this, Now);
        foreach (var key in Save.Documents.Keys.Where(key => key.Name == StateOwner.NameOf<TimerList.Saved>()))
            NoteNextTimer(saved.Owner(key.Owner));

        Run(Doing(world => Registry.Areas.ForEach(area => area.Started(world))));
        if (seed is not null)
            Run(Doing(world => Seeds.Plant(world, seed.Value)));
    }

    private Reply Answer(World world, IncomingRequest incoming)
    {
        var handler = Registry.Routes.GetValueOrDefault(incoming.Route) ?? throw Refuse("ServerUnknownRoute");
        var request = new Request(incoming.Body, world, SessionOf(incoming.Connection));
        if (!Registry.OpenRoutes.Contains(incoming.Route))
            _ = request.Player;
        var result = handler(request);
        return result as Reply ?? new Reply(Reply.Success, new { msg = Wire.ToJson(result) });
    }

    private Session SessionOf(ServerConnection connection)
    {
        Sessions.RemoveAll(session => !session.Connection.IsOpen);
        if (Sessions.Find(session => session.Connection == connection) is { } known)
            return known;
        Sessions.Add(new Session(connection));
        return Sessions[^1];
    }

    private T Transact<T>(DateTimeOffset now, Func<World, T> work, Action<T>? reply = null)
    {
        var world = new World(this, now);
        var result = work(world);
        foreach (var player in world.TouchedPlayers)
            Registry.Areas.ForEach(area => area.BeforeCommit(player));
        var outbox = new Outbox(world);

        List<StateOwner> owners = [world, .. world.TouchedPlayers];
        Dictionary<DocumentKey, string?> changes = [];
        owners.ForEach(owner => owner.CollectChanges(changes));
        Save.Commit(changes);
        owners.ForEach(NoteNextTimer);

        outbox.SendBeforeReply();
        reply?.Invoke(result);
        outbox.SendAfterReply();
        return result;
    }

    private void NoteNextTimer(StateOwner owner)
    {
        if (owner.Timers.Next is { } next)
            _nextTimerByOwner[owner.Id] = next.EndsAt;
        else
            _nextTimerByOwner.Remove(owner.Id);
    }

    private void Wake()
    {
        lock (_turn)
        {
            if (_disposed)
                return;
            var now = Now;
            FinishDueTimers(now);
            var sleep = _nextTimerByOwner.Values.Select(due => due - now).Append(LongestSleep).Min();
            _alarm.Change(sleep, Timeout.InfiniteTimeSpan);
        }
    }

    private void FinishDueTimers(DateTimeOffset now)
    {
        while (
            _nextTimerByOwner.Count > 0 && _nextTimerByOwner.MinBy(next => next.Value) is var (id, due) && due <= now
        )
        {
            // A timer whose handler fails is dropped, or it would block all that end after it.
            if (
                !TryTransact(due, world => world.Owner(id).Timers.FinishNext())
                && !TryTransact(due, world => world.Owner(id).Timers.DropNext())
            )
                _nextTimerByOwner.Remove(id);
        }
    }

    private bool TryTransact(DateTimeOffset now, Action<World> work)
    {
        try
        {
            return Transact(now, Doing(work));
        }
        catch (Exception error)
        {
            Log.Error(error, "A timer could not be finished");
            return false;
        }
    }
}
