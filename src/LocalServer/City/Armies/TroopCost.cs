using System.Text.Json.Serialization;

namespace Zund.LocalServer.City;

/// <summary>What one unit costs; the time is in seconds.</summary>
public sealed record TroopCost([property: JsonIgnore] Dictionary<ResourceType, long> Resources, double Time)
{
    /// <summary>For troops alone, the client reads the resources by word and not by number.</summary>
    [JsonPropertyName("resources")]
    public Dictionary<string, long> ByWord =>
        Resources.ToDictionary(cost => cost.Key.ToString().ToLowerInvariant(), cost => cost.Value);
}
