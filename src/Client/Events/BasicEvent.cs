namespace tovo.Events;

/// <summary>Anything that runs between two dates. An unreadable date counts as long ago.</summary>
public abstract class BasicEvent(JsonNode? json)
{
    public DateTime StartDate { get; } = json.Date("startAt") ?? default;
    public DateTime FinishDate { get; protected set; } = json.Date("finishAt") ?? default;
    public SpecialEventType SpecialEventType { get; } = (SpecialEventType)json.Int("specialEvent");

    public bool IsRunningAt(DateTime serverTime) => StartDate < serverTime && serverTime < FinishDate;

    public virtual void ResetPoints() { }
}
