namespace tovo.Core;

public partial class Game
{
    /// <summary>Troops per training batch.</summary>
    public uint TrainCapacity { get; set; }

    // Both timers stay, expired, after their batch has ended.
    public TrainTroopsTimer? TrainTimer { get; set; }
    public HealTroopsTimer? HealTimer { get; set; }

    /// <summary>The troops at home as the server sends them: {tier: {kind: count}}.</summary>
    public ReactiveProperty<JsonNode?> UserTroops { get; } = new();

    /// <summary>Follows <see cref="UserTroops"/>.</summary>
    public TroopsData UserTroopsData { get; } = new();
    public JsonNode? UserInjuredTroops { get; set; }
    public BuildingCapacities BuildingCapacities { get; set; } = new(null);

    // Troop names by troop kind.
    public Dictionary<int, string[]> TroopStrongAgainst { get; } = [];
    public Dictionary<int, string[]> TroopWeakAgainst { get; } = [];

    private void ResetTroops()
    {
        TrainCapacity = 0;
        TrainTimer = null;
        HealTimer = null;
        UserTroops.Value = null;
        UserInjuredTroops = null;
        BuildingCapacities = new(null);
        TroopStrongAgainst.Clear();
        TroopWeakAgainst.Clear();
    }
}
