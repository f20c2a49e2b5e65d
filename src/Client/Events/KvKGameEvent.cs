namespace tovo.Events;

/// <summary>Kingdom against kingdom. Its ids are real ones; a player of neither kingdom sides with the second.</summary>
public sealed class KvKGameEvent : TwoScopeGameEvent
{
    public KvKGameEvent(JsonNode? json)
        : base(json, EventType.KVKEvent)
    {
        var kingdoms = json.GetValue("kingdoms").Elements();
        var first = kingdoms.ElementAtOrDefault(0).AsInt();
        var second = kingdoms.ElementAtOrDefault(1).AsInt();
        var livesInFirst = Game.Instance.User?.MyOrOriginalDisplayKingdom == KingdomsHandler.GetDisplayKingdomId(first);
        (MyKingdom, OtherKingdom) = livesInFirst ? (first, second) : (second, first);
    }

    public int MyKingdom { get; }
    public int OtherKingdom { get; }

    private static KvKGameEvent? Current => Game.Instance.FindEvent<KvKGameEvent>();

    public static bool IsOutlander(int realKingdomId) => Current?.OtherKingdom == realKingdomId;

    public static bool IsInvolvedInKvK(int realKingdomId) =>
        IsOutlander(realKingdomId) || Current?.MyKingdom == realKingdomId;
}
