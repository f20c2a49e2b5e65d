namespace tovo.Events;

/// <summary>Kingdom against kingdom. Its ids are real ones; a player of neither kingdom sides with the second.</summary>
public sealed class KvKGameEvent(JsonNode? json) : TwoScopeGameEvent(json, EventType.KVKEvent)
{
    private readonly int _first = KingdomOf(json, 0);
    private readonly int _second = KingdomOf(json, 1);

    public int MyKingdom => LivesInFirst ? _first : _second;
    public int OtherKingdom => LivesInFirst ? _second : _first;

    /// <summary>He may settle in the other one while the event lasts.</summary>
    private bool LivesInFirst =>
        Game.Instance.User?.MyOrOriginalDisplayKingdom == KingdomsHandler.GetDisplayKingdomId(_first);
    private static KvKGameEvent? Current => Game.Instance.FindEvent<KvKGameEvent>();

    public static bool IsOutlander(int realKingdomId) => Current?.OtherKingdom == realKingdomId;

    public static bool IsInvolvedInKvK(int realKingdomId) =>
        IsOutlander(realKingdomId) || Current?.MyKingdom == realKingdomId;

    private static int KingdomOf(JsonNode? json, int index) =>
        json.GetValue("kingdoms").Elements().ElementAtOrDefault(index).AsInt();
}
