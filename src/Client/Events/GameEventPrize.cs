namespace tovo.Events;

/// <summary>What a scope wins on reaching a number of points.</summary>
public sealed class GameEventPrize(JsonNode? json)
{
    public enum EventPrizeType
    {
        Item,
        Gift,
    }

    public EventPrizeType PrizeType { get; } =
        !json.Has("items") && json.Has("gifts") ? EventPrizeType.Gift : EventPrizeType.Item;
    public long PointsNeeded { get; } = json.Long("pointsNeeded");
    public JsonArray? Items { get; } = (json.GetValue("items") ?? json.GetValue("gifts")) as JsonArray;
}
