/*
 * Describes one kind of supply: its levels and durations, read from JSON by Init, and a name and
 * icon derived from its id. SuppliesItemState reaches it through Find and asks it how long a level
 * lasts.
 */
namespace tovo.Heroes;

public sealed class SuppliesItemDefinition : UpgradableDefinition<SuppliesLevel>
{
    public int SuppliesId { get; private set; }
    public int Duration { get; private set; }

    public string LocalizedName => Localization.Get($"SupplyItem{SuppliesId}");
    public string IconName => UIHeroSupplies.GetIconSupplySprite(SuppliesId);

    /// <summary>
    /// Gives null for an id that the game's list does not hold.
    /// </summary>
    public static SuppliesItemDefinition? Find(int suppliesId) =>
        Game.Instance.AvailableSuppliesItems.FirstOrDefault(definition => definition.SuppliesId == suppliesId);

    public SuppliesItemDefinition Init(JsonNode? suppliesItem)
    {
        SuppliesId = suppliesItem.Int("id");
        Duration = suppliesItem.Int("duration");
        Read(suppliesItem, level => new SuppliesLevel(level));
        return this;
    }

    /// <summary>
    /// The index counts from 0, so callers pass the level minus 1.
    /// </summary>
    public float GetOriginalTimeForLevel(int levelIndex) => Levels[levelIndex].Duration;

    public float GetRealTimeForLevel(int levelIndex)
    {
        var duration = GetOriginalTimeForLevel(levelIndex);
        // The bonus is a fraction: 3600 seconds with a bonus of 0.25 become 4500.
        return duration + duration * Game.Instance.Bonuses.GetSuppliesActiveTimeBonus();
    }

    public override string ToString() =>
        $"[SuppliesItemDefinition: SuppliesId={SuppliesId}, Name={Name}, MaxLevel={MaxLevel}, Duration={Duration}, Levels={Levels}]";
}
