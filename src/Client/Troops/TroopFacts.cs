/*
 * Gathers facts about a troop from the current game state, as extension methods that store nothing
 * themselves. The total adds the count at home to the counts in each set that Elsewhere lists. The
 * bonus lists join what is common to all kinds with what the troop's own kind adds, then keep only
 * what the player has gained. The strengths and weaknesses are looked up by kind alone, so tier
 * makes no difference to them.
 */
using static tovo.City.ResearchTypes.Type;
using static tovo.Heroes.HeroSkillTypes.Type;

namespace tovo.Troops;

/// <summary>What the troop information screen and the statistics modal tell about a troop.</summary>
public static class TroopFacts
{
    /// <summary>
    /// Value is finished text with its plus sign, ready for display and not for arithmetic.
    /// </summary>
    public readonly record struct Bonus(string Name, string Value);

    private static readonly HeroSkillTypes.Type[] CommonSkills =
    [
        Troop_Attack_1,
        Troop_Training_1,
        Troop_Health_1,
        Troop_Defense_1,
        Troop_Training_2,
        Troop_Defense_2,
        Troop_Health_2,
    ];

    private static readonly ResearchTypes.Type[] CommonResearches =
    [
        Military_TrainingSpeed,
        Military_TroopDefense,
        Military_TroopHealth,
    ];

    /// <summary>
    /// Added after the common skills. A kind without an entry gets just the common ones, through
    /// the empty default in HeroBonuses.
    /// </summary>
    private static readonly Dictionary<uint, HeroSkillTypes.Type[]> SkillsByKind = new()
    {
        [TroopTypes.INFANTRY] = [Infantry_Attack_1, Infantry_Attack_2],
        [TroopTypes.RANGED] = [Ranged_Attack_1, Ranged_Attack_2],
        [TroopTypes.CAVALRY] = [Cavalry_Attack_1, Cavalry_Attack_2],
        [TroopTypes.SIEGE] = [Siege_Attack_1, Siege_Attack_2],
    };

    private static readonly Dictionary<uint, ResearchTypes.Type[]> ResearchesByKind = new()
    {
        [TroopTypes.INFANTRY] = [Military_InfantryAttack, Military_InfantryDefense],
        [TroopTypes.RANGED] = [Military_RangedAttack, Military_RangedDefense],
        [TroopTypes.CAVALRY] = [Military_CavalryAttack, Military_CavalryDefense],
        [TroopTypes.SIEGE] = [Military_SiegeAttack, Military_SiegeDefense],
    };

    public static string StrongAgainst(this Troop troop) => Joined(Game.Instance.TroopStrongAgainst, troop);

    public static string WeakAgainst(this Troop troop) => Joined(Game.Instance.TroopWeakAgainst, troop);

    /// <summary>At home, in the hospital and wherever the player has sent them.</summary>
    public static long CalculateTotalTroops(this Troop troop) =>
        troop.CountAtHome() + Elsewhere().Sum(troops => troop.CountIn(troops));

    /// <summary>What improves the troop, under the terms of the headings.</summary>
    public static (string Heading, List<Bonus> Bonuses)[] BonusLists(this Troop troop) =>
        [("TroopHeroBonuses", [.. troop.HeroBonuses()]), ("TroopResearchBonuses", [.. troop.ResearchBonuses()])];

    /// <summary>
    /// Lists the troop sets outside the home count. They must not overlap, or CalculateTotalTroops
    /// counts troops twice: 100 at home, 20 injured and 30 on a march should make 150. A new place
    /// for troops to be needs its own line here.
    /// </summary>
    private static IEnumerable<JsonNode?> Elsewhere()
    {
        var (game, manager) = (Game.Instance, GameManager.Instance);
        // An entry may be null, as the healing one is when no healing runs; the set then goes to
        // CountIn as null.
        return
        [
            game.UserInjuredTroops,
            GameManager.isHealingTroopsInProgress ? game.HealTimer?.Troops : null,
            .. manager.PlayerMarchesInfo.Select(march => march.Troops),
            .. manager.PlayerGatheringsInfo.Select(gathering => gathering.Troops),
            .. manager.PlayerArmiesInfo.Select(army => army.Troops),
            .. game.ActiveReinforcements.Values.Select(garrison => garrison.TroopsByKind),
            // Until they have arrived there, they are one of his marches.
            .. from rally in game.Rallies.Values
            where rally.IsInMarchList
            from member in rally.Members.Values
            where member.ID == game.User.Id && member.March == null
            select member.Troops,
        ];
    }

    /// <summary>
    /// The reward is looked up at the hero's current level of the skill, and a skill whose reward
    /// is zero is left out. The query is lazy; BonusLists runs it by spreading it into a list.
    /// </summary>
    private static IEnumerable<Bonus> HeroBonuses(this Troop troop) =>
        from skill in CommonSkills.Concat(SkillsByKind.GetValueOrDefault(troop.Type, []))
        let lord = Game.Instance.HeroHandler.Hero
        let reward = lord.GetSkillReward((int)skill, lord.GetSkillCurrentLevel((int)skill))
        where reward > 0
        select new Bonus(HeroSkillTypes.HeroSkillDetails[skill].Name, $"+{Utils.FormatPercent(reward)}");

    /// <summary>
    /// The range variable is an int because the research lookups, the levels and the names are all
    /// keyed by number, so the enum values are unboxed to it. Researches the player lacks are
    /// filtered out before their level is read.
    /// </summary>
    private static IEnumerable<Bonus> ResearchBonuses(this Troop troop) =>
        from int type in CommonResearches.Concat(ResearchesByKind.GetValueOrDefault(troop.Type, []))
        where Game.Instance.HasResearch(type)
        let level = Game.Instance.Researches[type].CurrentLevel
        let total = Game.Instance.Requirements.ResearchRequirements.GetTotalBonus(type, level)
        select new Bonus(ResearchTypes.names[type], "+" + Utils.WithPercent($"{total}"));

    /// <summary>
    /// Puts nothing between the entries, and gives an empty string for a kind that the table lacks.
    /// </summary>
    private static string Joined(Dictionary<int, string[]> table, Troop troop) =>
        string.Concat(table.GetValueOrDefault((int)troop.Type, []));
}
