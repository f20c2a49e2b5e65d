/*
 * Gives Sprites the icons that are put together from other sprites, and the second names of some
 * icons. Register is the single way in: it walks the two tables, then builds the families for five
 * resources and four kinds of troops, whose names follow a pattern. Collage.Badged does the
 * composing and looks the layers up by name while it paints, so a misspelt layer raises no error
 * there and is just left out of the picture.
 */
namespace tovo.Boosts;

/// <summary>The icons of boosts and bonuses that are made of others. A boost is its subject with an arrow.</summary>
internal sealed class BonusArt : ISpriteSource
{
    /// <summary>
    /// The subject is drawn 114 wide from the top left of a 128 square and the badge 64 wide from
    /// (64, 62), so the badge covers the subject's lower right. Any sprite can serve as a badge:
    /// gatheringMarchSpeed puts the gatheringSpeed icon on a wheel.
    /// </summary>
    private static readonly (string Name, string Subject, string Badge)[] Badged =
    [
        ("troopAttackBooster", "troopAttack", "badge_raise"),
        ("troopAttackBooster_special", "troopAttack", "badge_raise_more"),
        ("troopDefenseBooster", "troopDefense", "badge_raise"),
        ("troopDefenseBooster_special", "troopDefense", "badge_raise_more"),
        ("troopHealthBooster", "troopHealth", "badge_raise"),
        ("troopAttackDebuffBooster", "troopAttackDebuff", "badge_lower"),
        ("troopDefenseDebuffBooster", "troopDefenseDebuff", "badge_lower"),
        ("troopHealthDebuffBooster", "troopHealthDebuff", "badge_lower"),
        ("marchSizeBooster", "emblem_army", "badge_raise"),
        ("marchSpeedBooster", "marchSpeed", "badge_raise"),
        ("lordXpBooster", "xp_l", "badge_raise"),
        ("trainingSpeedBooster", "trainingSpeed", "badge_raise"),
        ("constructionSpeedBooster", "constructionSpeed", "badge_raise"),
        ("researchSpeedBooster", "emblem_learning", "badge_raise"),
        ("gatheringSpeedBooster", "gatheringSpeed", "badge_raise"),
        ("troopLoadBooster", "troopLoad", "badge_raise"),
        ("monsterMarchSpeedBooster", "emblem_tracks", "badge_raise"),
        ("upkeepReductionBooster", "emblem_rations", "badge_save"),
        ("suppliesSlot1", "emblem_supplies", "badge_one"),
        ("suppliesSlot2", "emblem_supplies", "badge_two"),
        ("suppliesActiveTime", "emblem_supplies", "icon_clock"),
        ("castleSkin", "icon_castle", "badge_swap"),
        ("trapBuilding", "emblem_trap", "icon_hammer"),
        ("trapAttack", "emblem_trap", "badge_attack"),
        ("gatheringMarchSpeed", "emblem_wheel", "gatheringSpeed"),
        ("monsterMarchSpeed", "emblem_tracks", "badge_fast"),
        ("rallyTroopAttack", "rally_icon", "badge_attack"),
        ("rallyMarchSpeedDebuff", "emblem_snail", "rally_icon"),
        ("research_economy_alliance_help", "help_icon", "icon_alliance"),
        ("research_economy_alliance_members", "icon_members", "badge_more"),
        ("research_economy_monster_attack", "emblem_monster", "badge_attack"),
        ("research_economy_troops_healing_speed", "heal_icon", "badge_fast"),
    ];

    /// <summary>
    /// The originals lordXpBooster, monsterMarchSpeed and gatheringMarchSpeed are themselves
    /// composed from the table above, and Register handles that table first.
    /// </summary>
    private static readonly (string Name, string Original)[] Aliases =
    [
        ("goldSpeed", "goldGathering"),
        ("research_economy_construction_speed", "constructionSpeed"),
        ("research_economy_research", "emblem_learning"),
        ("research_economy_commander_xp", "lordXpBooster"),
        ("research_economy_monster_march_speed", "monsterMarchSpeed"),
        ("research_economy_troop_load", "troopLoad"),
        ("research_economy_gathering_march_speed", "gatheringMarchSpeed"),
    ];

    public void Register()
    {
        foreach (var (name, subject, badge) in Badged)
            Collage.Badged(name, subject, badge);
        foreach (var (name, original) in Aliases)
            Sprites.Alias(name, original);
        // "food" gives foodProductionBooster, drawn from food_l. Bonuses.Looks asks for these
        // names, so the pattern has to stay in step with it.
        foreach (var resource in (string[])["food", "wood", "stone", "iron", "silver"])
            Collage.Badged($"{resource}ProductionBooster", $"{resource}_l", "badge_raise");
        foreach (var troops in (string[])["infantry", "ranged", "cavalry", "siege"])
            RegisterStats(troops);
    }

    /// <summary>
    /// For "cavalry" this makes cavalryAttack, cavalryDefense, cavalryHealth and
    /// cavalryHealthDebuff over emblem_cavalry. Both health icons use a whole troop icon as their
    /// badge.
    /// </summary>
    private static void RegisterStats(string troops)
    {
        var emblem = $"emblem_{troops}";
        Collage.Badged($"{troops}Attack", emblem, "badge_attack");
        Collage.Badged($"{troops}Defense", emblem, "icon_shield");
        Collage.Badged($"{troops}Health", emblem, "troopHealth");
        Collage.Badged($"{troops}HealthDebuff", emblem, "troopHealthDebuff");
    }
}
