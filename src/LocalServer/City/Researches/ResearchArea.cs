/*
 * Publishes the research tables and turns a player's research levels into bonuses and power.
 * Configure describes each level of each research for the client, and Populate gives a seeded city
 * the researches its university could have reached. The levels live in the town, and Bonuses and
 * Power are derived from them on each call. Populate reads the university's level, so the city
 * must be built before it runs.
 */
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.City;

/// <summary>The research tables, and what a player's levels add up to.</summary>
public sealed class ResearchArea : Area
{
    private static Dictionary<ResearchType, ResearchRules> Types => ResearchTable.Instance.Types;

    public override void Register(Registry on) =>
        on.Mirror("onRefreshResearches", player => Types.Keys.ToDictionary(type => type, player.Get<Town>().LevelOf));

    public override void Configure(JsonObject config)
    {
        // The table is chosen by what the configuration says about leaders, so that part must be
        // in the configuration by now.
        var table = ResearchTable.Of(LordRules.LeadersOf(config));
        config["researches"] = Wire.ToJson(
            table.Types.Keys.ToDictionary(type => type, type => DescribeLevels(table, type))
        );
        config["researchesMaxLevel"] = Wire.ToJson(
            table.Types.ToDictionary(type => type.Key, type => type.Value.Levels)
        );
    }

    public override void Populate(Player player, Seed seed)
    {
        var town = player.Get<Town>();

        // The middle game stays a few university levels behind, so that there is something left to research.
        var reach = seed.Pick(0, town.LevelOf(BuildingType.University) - 3, BuildingTable.Instance.MaxLevel);
        // Researches that start at a lower university level come first, because Meets judges the
        // town as it stands, with the levels given so far.
        foreach (
            var (type, rules) in Types
                .Where(type => ResearchTable.IsOffered(type.Key))
                .OrderBy(type => type.Value.University)
        )
        {
            // UniversityFor spreads the levels from the research's first university level to the
            // highest. With a first level of 5, 6 research levels and a maximum of 30, they need
            // 5, 10, 15, 20, 25 and 30, so a reach of 12 stops after level 2.
            for (var level = 1; level <= rules.Levels && rules.UniversityFor(level) <= reach; level++)
            {
                if (town.Meets(ResearchTable.Step(type, level)))
                    town.Researches[type] = level;
            }
        }
    }

    /// <summary>
    /// Researches that give a benefit instead of a bonus are left out. Otherwise each level adds
    /// the same: 5 percent at level 3 makes 15.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        from research in player.Get<Town>().Researches
        let rules = Types[research.Key]
        where rules.Bonus is not null
        select KeyValuePair.Create(rules.Bonus!.Value, rules.PerLevel * research.Value);

    /// <summary>
    /// PowerAt sums all levels up to the one reached, so the current level is enough.
    /// </summary>
    public override long Power(Player player) =>
        player.Get<Town>().Researches.Sum(research => Types[research.Key].PowerAt(research.Value));

    private static Dictionary<int, object> DescribeLevels(ResearchTable table, ResearchType type) =>
        Enumerable
            .Range(1, table.Types[type].Levels)
            .ToDictionary(level => level, level => DescribeLevel(table.Types[type], table.StepTo(type, level), level));

    private static object DescribeLevel(ResearchRules rules, UpgradeStep step, int level)
    {
        // PerLevel means one of two things, so the other is sent as 0, and its total comes out as
        // 0 too.
        var (bonus, benefits) = rules.Bonus is null ? (0, rules.PerLevel) : (rules.PerLevel, 0);
        // The power among the rewards is what this level adds, while totalPower includes the
        // levels below it.
        return new
        {
            timeToComplete = step.Seconds,
            bonus,
            totalBonus = bonus * level,
            benefits,
            totalBenefits = benefits * level,
            totalPower = rules.PowerAt(level),
            rewards = new { step.Power, step.Xp },
            requirements = new
            {
                step.Buildings,
                resources = step.Cost,
                step.Researches,
            },
        };
    }
}
