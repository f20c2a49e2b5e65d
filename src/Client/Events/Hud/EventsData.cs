namespace tovo.Events;

/// <summary>Whether the player has opened an event. The times are whole seconds since 1970.</summary>
public sealed record EventsData(string EventName, long StartTime, long EndTime)
{
    public EventsData(string name, DateTime start, DateTime end)
        : this(name, SecondsOf(start), SecondsOf(end)) { }

    public bool Seen { get; set; }

    public static long SecondsOf(DateTime date) => (long)(date - DateTime.UnixEpoch).TotalSeconds;

    public bool IsOf(GameEvent found) =>
        (EventName, StartTime, EndTime) == (found.Key, SecondsOf(found.StartDate), SecondsOf(found.FinishDate));

    public bool IsSameEventAs(EventsData other) =>
        (EventName, StartTime, EndTime) == (other.EventName, other.StartTime, other.EndTime);
}
