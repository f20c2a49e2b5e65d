/*
 * Adds the commanders to the world: it describes them to the client, recruits those who come with
 * the castle's level, and fills in their part of generated players. Their power and home bonuses
 * count only while commanders lead, the reverse of HeroArea. For the bonuses, the skills of each
 * commander are first added up by type, and then the highest sum of each type is taken over all
 * commanders. Levels, ranks and talents are changed through Commander's own methods, which keep
 * them consistent with each other.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;

namespace Zund.LocalServer.Heroes;

/// <summary>
/// The roster that leads in place of the lord while the commanders feature is on. Both are always described, so that a
/// save works in either mode.
/// </summary>
public sealed class CommandersArea : Area
{
    /// <summary>The skills that serve the city, and so need no march.</summary>
    private static readonly BonusType[] HomeBonuses =
    [
        .. SkillTree.Productions,
        BonusType.ResourceCapacity,
        BonusType.Construction,
        BonusType.Research,
        BonusType.TroopTraining,
        BonusType.TrapAttack,
        BonusType.TrapBuilding,
        BonusType.RallyMarchSpeedDebuff,
    ];

    private static CommanderTable Table => CommanderTable.Instance;

    public override void Register(Registry on)
    {
        // Each commander of the roster has a mirror of his own, recruited or not; one who isn't
        // yet recruited is described by his id alone.
        foreach (var id in Table.Roster.Keys)
            on.Mirror(
                "onRefreshCommander",
                player => player.Get<Commanders>().Find(id) ?? (object)new { id },
                atLogIn: false,
                onlyIfChanged: "skills"
            );
        on.Event<BuildingFinished>((player, _) => WelcomeVolunteers(player));
        // Promote does more than add a rank: it clears the rank points, opens the talent slots up
        // to the new rank and turns waiting experience into levels.
        on.Migration(
            "ranksFromOne",
            world =>
                world
                    .Players.SelectMany(player => player.Get<Commanders>().Recruited)
                    .ToList()
                    .ForEach(commander => commander.Promote())
        );
    }

    public override void LoggedIn(Player player) => WelcomeVolunteers(player);

    public override void Configure(JsonObject config) =>
        config.Merge(new { commanders = Table.Roster.ToDictionary(c => c.Key, c => Describe(c.Value)) });

    public override void Populate(Player player, Seed seed)
    {
        // Adds without looking for commanders already there, so the player must not have any of
        // these yet.
        foreach (var id in Table.Roster.Keys.Take(seed.Pick(1, 2, Table.Roster.Count)))
        {
            Commanders.Commander commander = new() { Id = id };
            // RiseTo also promotes as often as the level takes, so that nobody stands above the
            // cap of his rank.
            commander.RiseTo(seed.Pick(1, 12, HeroTable.Instance.MaxLevel));
            player.Get<Commanders>().Recruited.Add(commander);
        }
    }

    public override void Grow(Player lord, Standing standing)
    {
        // A first player is populated beforehand, as there would otherwise be nobody to raise. The
        // first commander then follows the lord's level, but is never lowered to it; with no
        // commanders nothing happens.
        if (standing.IsFirst)
            Populate(lord, Seed.New);
        lord.Get<Commanders>().Recruited.FirstOrDefault()?.RiseTo(lord.Get<Hero>().Level);
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { commanders = player.Get<Commanders>().Recruited });

    /// <summary>
    /// Each commander counts as much as a lord of his level would, and all of them are added up.
    /// </summary>
    public override long Power(Player player) =>
        player.World.CommandersLead()
            ? player.Get<Commanders>().Recruited.Sum(commander => HeroTable.Instance.TotalPower.At(commander.Level))
            : 0;

    // In each, only the best commander counts.
    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        player.World.CommandersLead()
            ? player
                .Get<Commanders>()
                .Recruited.SelectMany(commander =>
                    SkillTree
                        .Bonuses(commander.Skills)
                        .Where(bonus => HomeBonuses.Contains(bonus.Key))
                        .AggregateBy(bonus => bonus.Key, 0, (sum, bonus) => sum + (int)bonus.Value)
                )
                .AggregateBy(bonus => bonus.Key, 0, (best, bonus) => Math.Max(best, bonus.Value))
            : [];

    /// <summary>Recruits those whose castle level is reached.</summary>
    private static void WelcomeVolunteers(Player player)
    {
        // Runs at each log in and after each finished building. Looking for the id first makes
        // repeats harmless.
        var commanders = player.Get<Commanders>();
        foreach (var (id, definition) in Table.Roster)
        {
            // Without a castle level the comparison with null is false, so such commanders never
            // join by themselves and have to be recruited with talent parts.
            if (definition.CastleLevel <= player.Get<Town>().CastleLevel && commanders.Find(id) == null)
                commanders.Recruited.Add(new() { Id = id });
        }
    }

    /// <summary>
    /// Levels and skills are the same as the lord's for every commander. Talents are keyed by slot,
    /// in the order of the definition, and summon is null for those whom no castle level brings.
    /// </summary>
    private static object Describe(CommanderTable.Definition commander) =>
        new
        {
            commander.Rarity,
            commander.Spec,
            countryCode = commander.Country,
            HeroTable.Instance.MaxLevel,
            levels = HeroArea.DescribeLevels(),
            skills = SkillTree.Describe(),
            talents = FromOne(commander.Talents.Select(talent => DescribeTalent(commander, talent))),
            maxRank = Table.Ranks.Length,
            ranks = FromOne(Table.Ranks),
            summon = commander.CastleLevel is { } level
                ? new { building = new { buildingId = BuildingType.Castle, buildingLevel = level } }
                : null,
        };

    /// <summary>
    /// A bonus is rarity times level, as in CommanderRules.Bonuses, and the two must agree: rarity
    /// 3 at level 2 gives 6 percent. The talent's own number counts from 1, hence the index below
    /// it.
    /// </summary>
    private static object DescribeTalent(CommanderTable.Definition commander, int talent) =>
        new
        {
            item = commander.PartItem(talent),
            maxLevel = Table.TalentParts.Length,
            levels = FromOne(
                Table.TalentParts.Select(
                    (parts, index) =>
                        new
                        {
                            requirements = parts,
                            bonuses = new Dictionary<BonusType, int>
                            {
                                [Table.Talents[talent - 1]] = commander.Rarity * (index + 1),
                            },
                        }
                )
            ),
        };

    /// <summary>
    /// Keys follow the order of the entries, so that a, b, c becomes 1: a, 2: b, 3: c, and an empty
    /// sequence gives an empty map.
    /// </summary>
    private static Dictionary<int, T> FromOne<T>(IEnumerable<T> entries) =>
        entries.Index().ToDictionary(entry => entry.Index + 1, entry => entry.Item);
}
