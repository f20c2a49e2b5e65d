/*
 * Carries a request from its connection to its reply, and runs the host's own work in the same
 * way. Serve finds the handler, Answer wraps it for Run, and Run takes the turn, finishes due
 * timers and calls Transact, which commits and then sends. A handler may instead return a further
 * step, which Serve carries out outside the turn before it calls Answer again. The sessions, the
 * timer queue and the save are shared by all of this, so they are used only while holding the turn
 * once the constructor is done.
 */
using System.Text.Json;
using Zund.Protocol;

namespace Zund.LocalServer;

/// <summary>Owns the state, and runs requests and timers one at a time, each as a transaction.</summary>
internal sealed partial class GameLoop : IDisposable
{
    /// <summary>What a single request counts as at most, however slow it was.</summary>
    private const double MostAtATime = 40;

    private static readonly Allowance Requests = new("requests", AtOnce: 20, TimeSpan.FromMilliseconds(250));
    private static readonly TimeSpan UsualRequest = TimeSpan.FromMilliseconds(5);

    /// <summary>
    /// Must let its holder enter again: Open calls Run, and Run calls Wake, each while the turn is
    /// already held.
    /// </summary>
    private readonly Turnstile _turn = new();
    private readonly GameClock _clock;
    private bool _disposed;

    public GameLoop(ServerOptions options)
    {
        _clock = options.Clock as GameClock ?? new GameClock(options.Clock);
        (IsPrivate, LordsAct) = (options.IsPrivate, options.LordsAct);
        Save = new SaveFile(options.DataFolder);
        // Has to come before the first use of Now. If the mark says 12:00 and the machine 11:50,
        // the game goes on from 12:00 with a lead of ten minutes.
        if (Save.Documents.Find(GameClock.MarkKey) is { } mark)
            _clock.RunOnFrom(mark.Shared<GameClock.Mark>());
        Random = options.RandomSeed is { } seed ? new Random(seed) : new Random();
        Registry = new Registry(options.ExtraAreas);
        Registry.Areas.ForEach(area => area.Configure(Config, Now));
        // Taken once every area has added its part; what is put into Config later would not be in
        // this answer.
        ConfigAnswer = JsonSerializer.SerializeToElement(Config);
        ConfigId = ConfigSeal.Of(Config);
        DataFolder = options.DataFolder;
        // Created asleep. The first Wake, at the end of the first Run in Open, sets it going.
        _alarm = _clock.CreateTimer(_ => Wake(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        try
        {
            // A new game's founding exists only in memory until Open saves it in the first
            // transaction.
            var founding = new World(this, Now).Peek<Founding>() ?? Founding.Of(options, Now);
            Nature = new Nature(founding.Seed);
            Roster = new Roster(founding, Nature);
            Castles = new CastleIndex(Roster);
            Census = new Census(this);
            Open(founding, options.Seed);
        }
        catch
        {
            // The caller gets no object to dispose of when a constructor throws, so the save and
            // the alarm are released here.
            Dispose();
            throw;
        }
    }

    public Registry Registry { get; }
    public string? DataFolder { get; }
    public SaveFile Save { get; }
    public Nature Nature { get; }
    public Roster Roster { get; }
    public CastleIndex Castles { get; }
    public Census Census { get; }
    public Random Random { get; }
    public Allowances Allowances { get; } = new();
    public bool IsPrivate { get; }
    public bool LordsAct { get; set; }
    public JsonObject Config { get; } = [];

    /// <summary>The configuration as text, which goes into an answer as it is.</summary>
    public JsonElement ConfigAnswer { get; }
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
            var (handler, repeated, rest) = (HandlerOf(incoming.Route), (OrderNumber?)null, (object?)null);
            // Answer returns null once the reply is sent. After an Aside the same request goes on
            // with the handler that Work returned; after a Forward, route and body are replaced
            // and the first order number is kept. Either way the next round is a new transaction.
            while ((rest = Answer(incoming, handler, repeated)) is Aside or Forward)
            {
                if (rest is Forward(var order, var route, var body))
                    (incoming, repeated) = (incoming with { Route = route, Body = body }, order);
                handler = (rest as Aside)?.Work() ?? HandlerOf(incoming.Route);
            }
            if (rest is LongReply reply)
                incoming.Reply(reply.Write());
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
        catch (SaveException error)
        {
            Log.Error("{Route} failed. {Reason:l}", incoming.Route, error.Message);
            incoming.Reply(Reply.Refused("ServerCannotSave").ToJson());
        }
        catch (Exception error)
        {
            Log.Error(error, "{Route} failed", incoming.Route);
            incoming.Reply(Reply.Refused("ServerFault").ToJson());
        }
    }

    /// <summary>Runs a transaction now, after the timers that are due.</summary>
    /// <param name="done">Runs last, also after a failure.</param>
    public T Run<T>(
        Func<World, T> work,
        Action<T>? reply = null,
        string? cause = null,
        bool isInHaste = false,
        Action? done = null
    )
    {
        using (_turn.Enter(isInHaste))
        {
            // Checked after entering, because Dispose may have had the turn while this caller
            // waited.
            ObjectDisposedException.ThrowIf(_disposed, this);
            try
            {
                var now = Now;
                // The work must see what ended before it. If a timer cannot be saved, the
                // exception leaves here and the work is not begun.
                FinishDueTimers(now);
                return Transact(now, work, reply, cause);
            }
            finally
            {
                // Still within the turn, since it may touch the sessions. Wake follows because the
                // transaction may have changed the timers or queued follow-ups.
                done?.Invoke();
                Wake();
            }
        }
    }

    public void Run(Action<World> work) => Run(Doing(work));

    /// <summary>Runs work on a world that is then thrown away, as after a refusal.</summary>
    public void Try(Action<World> work)
    {
        using (_turn.Enter())
            if (!_disposed)
                work(new World(this, Now));
    }

    /// <summary>Keeps the timer queue and the castle index in step with a document that was loaded, written or deleted.</summary>
    public void Index(DocumentKey key)
    {
        if (TimerList.IsTimer(key))
            QueueTimer(key);
        else if (key == DocumentKey.Of<Profile>(key.Owner) && Save.Documents.Find(key) is { } profile)
            Castles.Place(key.Owner, profile.Shared<Profile>().Castle);
    }

    public void Dispose()
    {
        using (_turn.Enter())
        {
            _disposed = true;
            _alarm.Dispose();
            Save.Dispose();
            // Comes last, so that the alarm and the save are released whatever it finds.
            Save.Documents.RequireUntampered();
        }
    }

    private static Func<World, bool> Doing(Action<World> work) =>
        world =>
        {
            work(world);
            return true;
        };

    private void Open(Founding founding, Seed? seed)
    {
        // Held throughout, so that no timer ends in a save that has yet to be migrated.
        using (_turn.Enter())
        {
            foreach (var key in Save.Documents.All)
                Index(key);
            // Transact rather than Run, which would first finish due timers on documents that
            // CatchUp has not yet seen.
            Transact(
                Now,
                world =>
                {
                    world.IsOpening = true;
                    world.Set(founding);
                    Houses.Found(world);
                    SaveHistory.CatchUp(world);
                }
            );
            // The first Run: timers that ended while the game was closed are finished before the
            // areas start.
            Run(world => Registry.Areas.ForEach(area => area.Started(world)));
            Save.ForgetLostChanges();
            if (seed is not null)
                Run(world => Seeds.Plant(world, seed.Value));
        }
    }

    private Func<Request, object?> HandlerOf(string route) =>
        Registry.Routes.GetValueOrDefault(route) ?? throw Refuse("ServerUnknownRoute");

    /// <param name="repeated">The number under which the request came first, on an earlier link.</param>
    /// <returns>What has to be done before there is an answer.</returns>
    private object? Answer(IncomingRequest incoming, Func<Request, object?> handler, OrderNumber? repeated = null)
    {
        var start = 0L;
        return Run(
            world =>
            {
                // Measured from here, so that waiting for the turn and finishing due timers do not
                // count against the asker. The commit and the reply do.
                start = _clock.GetTimestamp();
                var session = SessionOf(incoming.Connection);
                var request = new Request(incoming.Body, world, session);
                world.AskerId = request.PlayerId;
                Require(request.PlayerId != 0 || Registry.OpenRoutes.Contains(incoming.Route), "ServerNotLoggedIn");
                var result = handler(request);
                // No reply yet, but what the handler has changed so far is still committed.
                if (result is Aside or Forward or LongReply)
                    return (World: world, Left: (object?)result, Reply: (JsonObject?)null);
                // A forwarded request is entered under the number it first had, so that asking
                // again under that number finds it.
                if (request.PlayerId != 0 && incoming.Id is { } id)
                    world.Order = (request.PlayerId, repeated ?? new OrderNumber(session.Link, id));
                var reply = result as Reply ?? new Reply(Reply.Success, new { msg = Wire.ToJson(result) });
                // Written out before the commit, so that a result that cannot be written fails the
                // whole transaction.
                return (world, null, reply.ToJson());
            },
            answer =>
            {
                if (answer.Reply is not { } reply)
                    return;
                // Asked only now, after the commit, when it is settled whether the order has been
                // entered as done.
                if (repeated is { } order && answer.World.Order is var (playerId, _))
                    reply["isDone"] = answer.World.HasDone(playerId, order);
                incoming.Reply(reply);
            },
            incoming.Route,
            incoming.Connection.IsInHaste,
            done: () => NoteHaste(SessionOf(incoming.Connection), _clock.GetElapsedTime(start))
        ).Left;
    }

    /// <summary>All others have waited for that long, so a slow request counts as several.</summary>
    private void NoteHaste(Session session, TimeSpan took)
    {
        // The allowance belongs to the player, not the connection, so several connections of one
        // player use it up together.
        var who = session.PlayerId == 0 ? session.Stranger : session.PlayerId;
        // A request of 2 ms counts as 1, one of 50 ms as 10, and one of a second as 40 rather than
        // 200. At 250 ms each, those 40 use up ten seconds of the allowance.
        var times = Math.Clamp(took / UsualRequest, 1, MostAtATime);
        // Takes effect from the connection's next request, when Answer passes it to Run.
        session.Connection.IsInHaste = !Allowances.Use(Requests, who, Now, times);
    }

    private Session SessionOf(ServerConnection connection)
    {
        Sessions.RemoveAll(session => !session.Connection.IsOpen);
        if (Sessions.Find(session => session.Connection == connection) is { } known)
            return known;
        // New sessions go to the end, so a search from the end finds the latest connection first.
        Sessions.Add(new Session(connection));
        return Sessions[^1];
    }

    private void Transact(DateTimeOffset now, Action<World> work, string? cause = null) =>
        Transact(now, Doing(work), reply: null, cause);

    private T Transact<T>(DateTimeOffset now, Func<World, T> work, Action<T>? reply, string? cause)
    {
        var world = new World(this, now);
        var result = work(world);
        // The clock's mark is saved along with the work, and only when the last one is no longer
        // good.
        if (_clock.NextMark(world.Peek<GameClock.Mark>()) is { } mark)
            world.Set(mark);
        // If the work throws, this is not reached: nothing is saved or sent. Pushes and the reply
        // wait for the commit, so no client hears of a change that was not saved.
        var outbox = new Transaction(world).Commit();
        world.Raise(new Committed(cause));
        outbox.SendBeforeReply();
        reply?.Invoke(result);
        outbox.SendAfterReply();
        return result;
    }
}
