namespace Zund.LocalServer;

/// <summary>The running timers of one player, or of the world. Each is saved by itself.</summary>
public sealed class TimerList(StateOwner owner, Registry registry)
{
    private const string Prefix = "Timer:";

    public GameTimer? Find(string kind, long id = 0) => owner.Load<GameTimer>(KeyOf(kind, id));

    /// <summary>In the order of their ids.</summary>
    public List<GameTimer> All(string kind) =>
        owner.KeysOf(Prefix + kind).ConvertAll(id => owner.Load<GameTimer>(new(owner.Id, Prefix + kind, id))!);

    /// <summary>Refuses when that timer already runs.</summary>
    /// <param name="details">Read back with <c>timer.Details.To&lt;T&gt;()</c>.</param>
    public GameTimer Start(string kind, TimeSpan duration, object? details = null, long id = 0)
    {
        if (!registry.Timers.ContainsKey(kind))
            throw new ArgumentException($"No area has declared the timer {kind}");
        Require(Find(kind, id) is null, "ServerAlreadyInProgress");
        var timer = new GameTimer
        {
            Kind = kind,
            Id = id,
            EndsAt = owner.Now + duration,
            Seconds = (int)Math.Ceiling(duration.TotalSeconds),
            Details = Wire.ToJson(details),
        };
        Put(timer);
        return timer;
    }

    /// <summary>Starts a timer in place of the one that may be running.</summary>
    public GameTimer Restart(string kind, TimeSpan duration, object? details = null, long id = 0)
    {
        Cancel(kind, id);
        return Start(kind, duration, details, id);
    }

    /// <summary>
    /// Makes sure that a timer runs which ends once a period until it is cancelled. Of the turns that it missed while
    /// the game was closed it takes only the last, and a turn that is refused does not stop it.
    /// </summary>
    /// <param name="first">The wait for its first turn, if not a whole period.</param>
    public GameTimer Repeat(string kind, TimeSpan period, TimeSpan? first = null, object? details = null, long id = 0)
    {
        ArgumentOutOfRangeException.ThrowIfLessThanOrEqual(period, TimeSpan.Zero);
        var timer = Find(kind, id) ?? Start(kind, first ?? period, details, id);
        timer.Period = period;
        return timer;
    }

    /// <summary>Repeats at the whole multiples of a period that divides the day, counted from midnight UTC.</summary>
    public GameTimer RepeatByTheClock(string kind, TimeSpan period) =>
        Repeat(kind, period, first: period - TimeSpan.FromTicks(owner.Now.UtcTicks % period.Ticks));

    public void Cancel(string kind, long id = 0) => owner.Store(KeyOf(kind, id), null);

    /// <summary>Shortens a timer, and finishes it at once when nothing is left. Refuses when it is not running.</summary>
    public void SpeedUp(string kind, TimeSpan by, long id = 0)
    {
        var timer = Find(kind, id) ?? throw Refuse("ServerNothingToSpeedUp");
        timer.EndsAt = by < timer.EndsAt - owner.Now ? timer.EndsAt - by : owner.Now;
        registry.Timers[kind].Changed(owner, timer);
        if (timer.EndsAt <= owner.Now)
            Finish(timer);
    }

    internal static bool IsTimer(DocumentKey key) => key.Type.StartsWith(Prefix, StringComparison.Ordinal);

    internal void Put(GameTimer timer) => owner.Store(KeyOf(timer.Kind, timer.Id), timer);

    internal void Finish(DocumentKey key) => Finish(owner.Load<GameTimer>(key)!);

    /// <summary>Ends a turn whose handler has failed.</summary>
    internal void Fail(DocumentKey key)
    {
        var timer = owner.Load<GameTimer>(key)!;
        EndTurn(timer);
        registry.TimerFailures.GetValueOrDefault(timer.Kind)?.Invoke(owner, timer);
    }

    private void Finish(GameTimer timer)
    {
        EndTurn(timer);
        registry.Timers[timer.Kind].Finished(owner, timer);
    }

    private void EndTurn(GameTimer timer)
    {
        if (timer.Period is { } period)
            timer.EndsAt = timer.LastTurnBy(owner.Now) + period;
        else
            Cancel(timer.Kind, timer.Id);
    }

    private DocumentKey KeyOf(string kind, long id) =>
        new(owner.Id, Prefix + kind, FormattableString.Invariant($"{id}"));
}
