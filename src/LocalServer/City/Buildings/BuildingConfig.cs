/*
 * Turns the rules of a building type into the object that the client's configuration holds for it.
 * Describe gives the size and the copy limit, then has DescribeLevel write each level from its
 * upgrade step, its bonuses and its stats. AddStat fills two dictionaries of a level at once: the
 * level's own totals, and the rewards, which hold what this level adds over the one before.
 */
using System.Text.Json;

namespace Zund.LocalServer.City;

/// <summary>Spells the building table out level by level, as the client wants it.</summary>
internal static class BuildingConfig
{
    /// <summary>
    /// A stat without an entry here still shows its total, but no reward. Protection needs none, as
    /// AddStat writes its reward itself.
    /// </summary>
    private static readonly Dictionary<BuildingStat, string> RewardKeys = new()
    {
        [BuildingStat.MarchCapacity] = "extraMarchCapacity",
        [BuildingStat.ActiveMarchesCapacity] = "marchesCapacity",
        [BuildingStat.MaxAllianceHelp] = "allianceHelp",
        [BuildingStat.TotalTax] = "taxReduction",
        [BuildingStat.KingTax] = "kingTaxReduction",
        [BuildingStat.TotalResourceHelpCapacity] = "resourceHelpCapacity",
        [BuildingStat.TotalCollectionLimit] = "collectionLimit",
        [BuildingStat.TotalReinforceCapacity] = "reinforceCapacity",
        [BuildingStat.TotalRallyCapacity] = "rallyCapacity",
        [BuildingStat.Production] = "hourlyProduction",
    };

    /// <summary>
    /// The count is the limit at the highest castle level, when every unlock that can be reached
    /// has been.
    /// </summary>
    public static object Describe(BuildingType type, BuildingRules rules) =>
        new
        {
            size = new { x = rules.Size, y = rules.Size },
            rules.Group,
            buildingsCount = rules.LimitAt(BuildingTable.Instance.MaxLevel),
            levels = BuildingTable.Levels.ToDictionary(level => level, level => DescribeLevel(type, rules, level)),
        };

    private static Dictionary<string, object> DescribeLevel(BuildingType type, BuildingRules rules, int level)
    {
        var step = BuildingTable.Step(type, level);
        // A bonus shows up from its first level on; one without a key is left out altogether.
        var bonuses = rules.Bonuses.Where(bonus => bonus.Key != "" && level >= bonus.From).ToList();
        Dictionary<string, object> rewards = rules.IsDecoration
            ? []
            : new() { ["power"] = step.Power, ["xp"] = step.Xp };
        // The rewards go in by reference and are still being filled by the loop over the stats, so
        // they must not be copied here. The zero production has to be set before that loop, which
        // overwrites it for a building that produces.
        Dictionary<string, object> json = new()
        {
            ["time"] = step.Seconds,
            ["resources"] = step.Cost,
            ["buildings"] = step.Buildings,
            ["totalPower"] = rules.PowerAt(level),
            ["rewards"] = rewards,
            ["bonuses"] = bonuses.ToDictionary(bonus => bonus.Key, bonus => bonus.PerLevel),
            ["totalBonuses"] = bonuses.ToDictionary(bonus => bonus.Key, bonus => bonus.TotalAt(level)),
            // The client reads an absent production as -1 and adds it to the city's total.
            ["production"] = 0,
        };
        if (step.Items.Count > 0)
            json["requirements"] = new
            {
                items = step.Items.Select(item => new { id = item.Key, amount = item.Value }),
            };
        foreach (var stat in Enum.GetValues<BuildingStat>())
            AddStat(json, rewards, stat, rules.StatAt(stat, level), rules.StatAt(stat, level - 1));
        return json;
    }

    private static void AddStat(
        Dictionary<string, object> json,
        Dictionary<string, object> rewards,
        BuildingStat stat,
        long value,
        long before
    )
    {
        if (value == 0)
            return;
        // Protection is spelled out per resource under "capacity", the key that the Capacity stat
        // takes too. A type with both would keep this one, as Protection comes later in the enum.
        if (stat == BuildingStat.Protection)
        {
            json["capacity"] = ForProtectedResources(value);
            rewards["resources"] = ForProtectedResources(value - before);
            return;
        }
        json[JsonNamingPolicy.CamelCase.ConvertName($"{stat}")] = value;
        // Taxes improve by falling: from 30 to 28 is a gain of 2. A step from 0 to 30 makes -30,
        // and so writes no reward.
        var gain = stat is BuildingStat.TotalTax or BuildingStat.KingTax ? before - value : value - before;
        if (gain > 0 && RewardKeys.TryGetValue(stat, out var key))
            rewards[key] = gain;
    }

    // The client lists them as they come.
    private static Dictionary<ResourceType, long> ForProtectedResources(long amount) =>
        new()
        {
            [ResourceType.Food] = amount,
            [ResourceType.Wood] = amount,
            [ResourceType.Stone] = amount,
            [ResourceType.Iron] = amount,
        };
}
