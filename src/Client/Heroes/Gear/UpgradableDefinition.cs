namespace tovo.Heroes;

/// <summary>The definition of something the lord upgrades by spending copies of it.</summary>
public abstract class UpgradableDefinition<TLevel>
    where TLevel : UpgradeLevel
{
    public string Name { get; private set; } = "";
    public int MaxLevel { get; private set; }
    public TLevel[] Levels { get; private set; } = [];

    /// <summary>The copies that the upgrade from this level to the next consumes; 0 at the top.</summary>
    public int GetRequiredQuantity(int currentLevel) =>
        currentLevel >= MaxLevel ? 0 : Levels.ElementAtOrDefault(currentLevel)?.QuantityRequired ?? 0;

    /// <summary>One copy must be left over, as it is the one that rises.</summary>
    public bool CanUpgrade(int currentLevel, int itemsOwned) =>
        GetRequiredQuantity(currentLevel) is > 0 and var required && itemsOwned > required;

    public UpgradeOffer OfferFor(int currentLevel, int itemsOwned) =>
        new(
            currentLevel,
            itemsOwned,
            GetRequiredQuantity(currentLevel),
            Levels[Math.Clamp(currentLevel - 1, 0, Levels.Length - 1)],
            currentLevel < MaxLevel ? Levels.ElementAtOrDefault(currentLevel) : null
        );

    public float GetBonus(int level, int bonusType) => Levels.ElementAtOrDefault(level - 1)?.GetBonus(bonusType) ?? 0;

    protected void Read(JsonNode? json, Func<JsonNode, TLevel> readLevel)
    {
        Name = json.Text("name");
        MaxLevel = json.Int("maxLevel");
        var levels = json.GetValue("levels");
        Levels =
        [
            .. Enumerable.Range(1, MaxLevel).Select(n => levels.GetValue($"{n}")).OfType<JsonNode>().Select(readLevel),
        ];
    }
}
