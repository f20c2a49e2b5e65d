namespace tovo.Monsters;

/// <summary>What the configuration says of the monster forts of each level.</summary>
public class FortsHandler(JsonNode? forts)
{
    /// <summary>The ids of the items that a win may give.</summary>
    public List<int> GetRewardsForLevel(int level) =>
        [.. Fort(level).GetValue("rewards").Elements().Select(id => id.AsInt())];

    public FortDetails GetFortDetails(int level)
    {
        var troops = Fort(level).GetValue("recommendedTroops");
        return new(troops.Int("tier"), troops.Int("amount"), Fort(level).Int("allianceGift"));
    }

    public List<int> GetRallyMemberRewards(int rallyMember) => GetRewardsForLevel(rallyMember);

    /// <summary>A rule of thumb, the same for every level; the popups show <see cref="GetFortDetails"/>.</summary>
    public static int GetRecommendedTroops(int level) => 2000;

    private JsonNode? Fort(int level) => forts.GetValue($"{level}");
}
