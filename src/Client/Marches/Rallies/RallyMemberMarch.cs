namespace tovo.Marches;

/// <summary>A member's march to the castle of the rally's owner.</summary>
public class RallyMemberMarch(JsonNode json)
{
    public uint ID { get; } = json.UInt("id");
    public uint RealTime { get; } = json.UInt("realTime");
    public DateTime FinishAt { get; } = json.Date("finishAt") ?? json.Date("finishAtDate") ?? default;
    public DateTime InitTime => FinishAt == default ? default : FinishAt.AddSeconds(-RealTime);
}
