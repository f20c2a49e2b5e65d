namespace tovo.Events;

/// <summary>One scope of an event, the player's or the alliance's: its points and what they can win.</summary>
public sealed class GameEventComponent(JsonNode? componentjson)
{
    public long Points { get; set; } = componentjson.Long("points");

    /// <summary>The prizes of the top ranks, by the rank's text.</summary>
    public OrderedDictionary<string, JsonArray> TopPrizes { get; } = [];

    /// <summary>The point thresholds.</summary>
    public List<GameEventPrize> Rewards { get; } = [];

    public static GameEventComponent Solo(JsonNode? json) => Read(json, "prizesTop100");

    public static GameEventComponent Alliance(JsonNode? json) => Read(json, "prizesTop10");

    public void AddTopPrizes(string key)
    {
        foreach (var (rank, prizes) in componentjson.GetValue(key).Members())
            TopPrizes[rank] = prizes as JsonArray ?? [];
    }

    public void AddRewards(string key) =>
        Rewards.AddRange(componentjson.GetValue(key).Children().Select(entry => new GameEventPrize(entry)));

    private static GameEventComponent Read(JsonNode? json, string topPrizesKey)
    {
        var scope = new GameEventComponent(json);
        scope.AddTopPrizes(topPrizesKey);
        scope.AddRewards("prizes");
        return scope;
    }
}
