namespace Zund.LocalServer;

/// <summary>The running timers of one player, or of the world.</summary>
public sealed class TimerList(StateOwner owner, Registry registry)
{
    internal sealed class Saved
    {
        public List<GameTimer> Running { get; init; } = [];
    }

    private List<GameTimer> Running => owner.Get<Saved>().Running;

    internal GameTimer? Next => owner.Find<Saved>()?.Running.MinBy(timer => timer.EndsAt);

    public GameTimer? Find(string kind, long id = 0) => Running.Find(timer => timer.Kind == kind && timer.Id == id);

    public List<GameTimer> All(string kind) => Running.FindAll(timer => timer.Kind == kind);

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
        Running.Add(timer);
        return timer;
    }

    /// <summary>Starts a timer in place of the one that may be running.</summary>
    public GameTimer Restart(string kind, TimeSpan duration, object? details = null, long id = 0)
    {
        Cancel(kind, id);
        return Start(kind, duration, details, id);
    }

    public void Cancel(string kind, long id = 0) => Running.RemoveAll(timer => timer.Kind == kind && timer.Id == id);

    /// <summary>Shortens a timer, and finishes it at once when nothing is left. Refuses when it is not running.</summary>
    public void SpeedUp(string kind, TimeSpan by, long id = 0)
    {
        var timer = Find(kind, id) ?? throw Refuse("ServerNothingToSpeedUp");
        timer.EndsAt = by < timer.EndsAt - owner.Now ? timer.EndsAt - by : owner.Now;
        registry.Timers[kind].Changed(owner, timer);
        if (timer.EndsAt <= owner.Now)
            Finish(timer);
    }

    internal void FinishNext() => Finish(Next!);

    internal void DropNext() => Running.Remove(Next!);

    private void Finish(GameTimer timer)
    {
        Running.Remove(timer);
        registry.Timers[timer.Kind].Finished(owner, timer);
    }
}
