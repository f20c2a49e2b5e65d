namespace tovo.Monsters;

/// <summary>What the configuration says of the monster forts of each level.</summary>
public partial class FortsHandler(JsonNode? forts)
{
    /// <summary>The ids of the items that a win may give.</summary>
    public List<int> GetRewardsForLevel(int level) =>
        [.. Fort(level).GetValue("rewards").Elements().Select(id => id.AsInt())];

    public FortDetails GetFortDetails(int level)
    {
        var troops = Fort(level).GetValue("recommendedTroops");
        return new(troops.Int("tier"), troops.Int("amount"), Fort(level).Int("allianceGift"));
    }

    private JsonNode? Fort(int level) => forts.GetValue($"{level}");
}
