namespace tovo.Heroes;

public sealed class SuppliesLevel(JsonNode json) : UpgradeLevel(json)
{
    /// <summary>The seconds a placed copy stays active, before bonuses.</summary>
    public int Duration { get; } = json.Int("duration");
}
