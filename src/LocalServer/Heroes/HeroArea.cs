/*
 * Ties the lord's Hero record to the server: it registers the item effects and the route that
 * change him, and describes him to the client at log in and in refreshes. The rules for levels,
 * points and stamina live in Hero and HeroTable, and those for skills in SkillTree, so the
 * handlers here only pass on the right player, amount and budget. Power and bonuses depend on who
 * leads: they are withheld while commanders do, though the lord is still stored and described.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Heroes;

/// <summary>The lord's level, skills and stamina.</summary>
public sealed class HeroArea : Area
{
    private static HeroTable Table => HeroTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.useHeroSkillPoints", SpendPoints);
        on.ItemEffect(
            "lordXp",
            use => use.Player.Get<Hero>().AddXp(use.Total),
            several: true,
            useless: LordRules.BarToXp
        );
        // The total is a long. The checked cast throws on one beyond int, which would otherwise
        // wrap and could turn a gift into a spending.
        on.ItemEffect("heroStamina", use => use.Player.GiveStamina(checked((int)use.Total)), several: true);
        on.ItemEffect("resetHeroSkills", ResetSkills);
        on.Mirror("onRefreshHero", DescribeHero, atLogIn: false, onlyIfChanged: "skills");
        on.Mirror("onRefreshStamina", DescribeStamina, atLogIn: false);
    }

    public override void Configure(JsonObject config) =>
        config.Merge(new { hero = new { levels = DescribeLevels(), skills = SkillTree.Describe() } });

    public override void Populate(Player player, Seed seed)
    {
        // Percentages are multiplied before they are divided, because these are integers: 60
        // percent of 200 gives 120, while 60 / 100 alone would give 0. A pick of 0 skills makes
        // the range empty, so none are learned.
        var hero = player.Get<Hero>();
        (hero.Level, hero.Xp) = (seed.Pick(1, 18, Table.MaxLevel), seed.Pick(0, 5_200, 0));
        (hero.Stamina, hero.StaminaUpdatedAt) = (Table.StaminaCapacity * seed.Pick(100, 60, 100) / 100, player.Now);
        foreach (var skill in Enumerable.Range(1, seed.Pick(0, 5, 11)))
            hero.Skills[skill] = seed.Pick(0, 5, SkillTree.MaxLevel);
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { hero = DescribeHero(player), stamina = DescribeStamina(player) });

    /// <summary>
    /// CommandersArea.Power has the opposite condition, so a player's power counts either the lord
    /// or the commanders and never both.
    /// </summary>
    public override long Power(Player player) =>
        player.World.CommandersLead() ? 0 : Table.TotalPower.At(player.Get<Hero>().Level);

    public override bool BonusesNeedTheLord => true;

    /// <summary>
    /// Empty while the lord is captured or commanders lead. LordBonuses collects these through
    /// BonusesNeedTheLord.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, float>> ClientAddedBonuses(Player player) =>
        player.HasFreeLord() ? SkillTree.Bonuses(player.Get<Hero>().Skills) : [];

    internal static object DescribeLevels() =>
        Enumerable.Range(1, Table.MaxLevel).ToDictionary(level => level, DescribeLevel);

    private static void SpendPoints(Request request)
    {
        // The budget is the total that the level grants, not what is left of it, since the skills
        // already bought are passed along too.
        var hero = request.Player.Get<Hero>();
        SkillTree.Spend(hero.Skills, request, Table.SkillPointsAt(hero.Level));
    }

    private static void ResetSkills(ItemUse use)
    {
        // A reset meant for the arena's hero is refused here, so that it can't wipe the lord's own
        // skills.
        Require(!use.Request.Flag("isArenaHero"));
        SkillTree.Reset(use.Player.Get<Hero>().Skills, use);
    }

    /// <summary>
    /// Rewards are the difference from the level below. Level 1 therefore asks the power curve for
    /// level 0 as well, while its skill points come to 0 because SkillPointsAt never goes below
    /// that.
    /// </summary>
    private static object DescribeLevel(int level) =>
        new
        {
            requiredXp = Table.RequiredXp.At(level),
            totalSkillPoints = Table.SkillPointsAt(level),
            totalPower = Table.TotalPower.At(level),
            rewards = new
            {
                sp = Table.SkillPointsAt(level) - Table.SkillPointsAt(level - 1),
                power = Table.TotalPower.At(level) - Table.TotalPower.At(level - 1),
            },
        };

    private static object DescribeHero(Player player)
    {
        var hero = player.Get<Hero>();
        return new
        {
            hero.Level,
            hero.Xp,
            sp = hero.FreeSkillPoints,
            hero.Skills,
            hero.Status,
        };
    }

    /// <summary>
    /// The amount is the stored one, as of updatedAt, without what has been regained since; the
    /// rate and the capacity go with it so that the present value can be worked out.
    /// </summary>
    private static object DescribeStamina(Player player) =>
        new
        {
            amount = player.Get<Hero>().Stamina,
            updatedAt = player.Get<Hero>().StaminaUpdatedAt,
            production = Table.StaminaPerHour,
            capacity = Table.StaminaCapacity,
        };
}
