namespace tovo.Events;

/// <summary>Anything that runs between two dates. An unreadable date counts as long ago.</summary>
public abstract class BasicEvent(JsonNode? json)
{
    public DateTime StartDate { get; } = json.Date("startAt") ?? default;
    public DateTime FinishDate { get; protected set; } = json.Date("finishAt") ?? default;
    public SpecialEventType SpecialEventType { get; } = (SpecialEventType)json.Int("specialEvent");

    public bool IsRunningAt(DateTime serverTime) => StartDate < serverTime && serverTime < FinishDate;

    /// <summary>"StartsIn" and the time to the start, or else "EndsIn" and the time to the finish, which may have passed.</summary>
    public (string Term, TimeSpan Left) CountdownAt(DateTime serverTime) =>
        StartDate > serverTime ? ("StartsIn", StartDate - serverTime) : ("EndsIn", FinishDate - serverTime);

    public virtual void ResetPoints() { }
}
