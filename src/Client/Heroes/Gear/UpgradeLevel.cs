namespace tovo.Heroes;

/// <summary>One level of a piece of equipment or of a supply: what reaching it costs, and what it gives.</summary>
public abstract class UpgradeLevel(JsonNode json)
{
    public int UpgradeTime { get; } = json.Int("time");
    public int SilverCost { get; } = json.Int("silver");

    /// <summary>The copies that the upgrade to this level consumes.</summary>
    public int QuantityRequired { get; } = json.Int("requirements");

    public List<KeyValuePair<int, float>> BonusesList { get; } =
    [
        .. json.GetValue("bonuses")
            .Members()
            .Select(b => KeyValuePair.Create(ConvertJson.ToInt32(b.Key), b.Value.AsFloat())),
    ];

    public float GetBonus(int bonusType) => BonusesList.Where(b => b.Key == bonusType).Sum(b => b.Value);
}
