/*
 * Ties each bonus type to its translated name, its icon and its group in the overview. Looks is
 * the main table: Names takes the terms from it and GetBonusImageDetails the icons. Building
 * levels use text keys instead, which go through TermsByKey and are translated at each call.
 * Categories is a separate list, so a row in Looks does not put a type in a group: TRAP_ATTACK and
 * ALLIANCE_HELP have a look but no group. TermStem builds terms from enum names, turning
 * MARCH_SIZE into "MarchSize", and needs at least one character between underscores.
 */
using static tovo.Boosts.BonusType;

namespace tovo.Boosts;

public sealed partial class Bonuses
{
    /// <summary>
    /// Every BonusType needs a row here. Names looks up each type but NONE with the indexer, so one
    /// missing row throws and no name at all can be read. Term is a key for Localization and Icon
    /// is the name of a sprite. Several icons, such as trapBuilding, goldSpeed and infantryAttack,
    /// are registered by BonusArt, so renaming one means changing both places. An icon does not
    /// identify its type: MARCH_SPEED and SCOUT_MARCH_SPEED share marchSpeedBooster.
    /// </summary>
    private static readonly Dictionary<BonusType, (string Term, string Icon)> Looks = new()
    {
        [NONE] = ("", ""),
        [TROOP_TRAINING] = ("ResearchTrainingSpeed", "trainingSpeedBooster"),
        [RESEARCH] = ("ResearchSpeedBonus", "researchSpeedBooster"),
        [CONSTRUCTION] = ("ResearchConstruction", "constructionSpeedBooster"),
        [FOOD_PRODUCTION] = ("FoodProduction", "foodProductionBooster"),
        [STONE_PRODUCTION] = ("StoneProduction", "stoneProductionBooster"),
        [IRON_PRODUCTION] = ("IronProduction", "ironProductionBooster"),
        [WOOD_PRODUCTION] = ("WoodProduction", "woodProductionBooster"),
        [TROOP_LOAD] = ("ResearchTroopLoad", "troopLoad"),
        [MARCH_SPEED] = ("ResearchMarchSpeed", "marchSpeedBooster"),
        [GATHERING] = ("ResearchGathering", "gatheringSpeedBooster"),
        [GOLD_GATHERING_SPEED] = ("ResearchGoldGathering", "goldSpeed"),
        [SILVER_PRODUCTION] = ("SilverProduction", "silverProductionBooster"),
        [TROOP_ATTACK] = ("HeroSkillTroopAttack", "troopAttackBooster"),
        [TROOP_HEALTH] = ("HeroSkillTroopHealth", "troopHealthBooster"),
        [TROOP_DEFENSE] = ("HeroSkillTroopDefense", "troopDefenseBooster_special"),
        [RANGED_ATTACK] = ("HeroSkillRangedAttack", "rangedAttack"),
        [SIEGE_ATTACK] = ("HeroSkillSiegeAttack", "siegeAttack"),
        [CAVALRY_ATTACK] = ("HeroSkillCavalryAttack", "cavalryAttack"),
        [INFANTRY_ATTACK] = ("HeroSkillInfantryAttack", "infantryAttack"),
        [TRAP_BUILDING] = ("HeroSkillTrapBuilding", "trapBuilding"),
        [TRAP_ATTACK] = ("HeroSkillTrapAttack", "trapAttack"),
        [RANGED_DEFENSE] = ("HeroSkillRangedDefense", "rangedDefense"),
        [SIEGE_DEFENSE] = ("ResearchSiegeDefense", "siegeDefense"),
        [CAVALRY_DEFENSE] = ("HeroSkillCavalryDefense", "cavalryDefense"),
        [INFANTRY_DEFENSE] = ("HeroSkillInfantryDefense", "infantryDefense"),
        [UPKEEP_REDUCTION] = ("HeroSkillUpkeepReduction", "upkeepReductionBooster"),
        [MARCH_SIZE] = ("HeroSkillMarchSize", "marchSizeBooster"),
        [TRADE_MARCH_SPEED] = ("HeroSkillTradeMarchSpeed", ""),
        [ANTISCOUT] = ("antiscoutBoosterTitle", "antiscoutBooster"),
        [GATHERING_MARCH_SPEED] = ("ResearchGatheringMarchSpeed", "gatheringMarchSpeed"),
        [MONSTER_MARCH_SPEED] = ("ResearchMonsterMarchSpeed", "monsterMarchSpeed"),
        [TROOP_DEFENSE_DEBUFF] = ("ResearchTroopDefenseDebuff", "troopDefenseDebuff"),
        [TROOP_HEALTH_DEBUFF] = ("ResearchTroopHealthDebuff", "troopHealthDebuff"),
        [TROOP_ATTACK_DEBUFF] = ("ResearchTroopAttackDebuff", "troopAttackDebuff"),
        [RESOURCE_PRODUCTION] = ("HeroSkillAllResources", "resourceProduction"),
        [RESOURCE_CAPACITY] = ("HeroSkillResourceCapacity", "resourceCapacity"),
        [INFANTRY_HEALTH] = ("HeroSkillInfantryHealth", "infantryHealth"),
        [CAVALRY_HEALTH] = ("HeroSkillCavalryHealth", "cavalryHealth"),
        [RANGED_HEALTH] = ("HeroSkillRangedHealth", "rangedHealth"),
        [RALLY_TROOP_ATTACK] = ("HeroSkillRallyTroopAttack", "rallyTroopAttack"),
        [RALLY_MARCH_SPEED_DEBUFF] = ("HeroSkillRallyMarchSpeedDebuff", "rallyMarchSpeedDebuff"),
        [COMMANDER_XP] = ("LordXpBonus", "lordXpBooster"),
        [SUPPLIES_ACTIVE_TIME] = ("ResearchSuppliesActiveTime", "suppliesActiveTime"),
        [CAVALRY_HEALTH_DEBUFF] = ("ResearchCavalryHealthDebuff", "cavalryHealthDebuff"),
        [INFANTRY_HEALTH_DEBUFF] = ("ResearchInfantryHealthDebuff", "infantryHealthDebuff"),
        [RANGED_HEALTH_DEBUFF] = ("ResearchRangedHealthDebuff", "rangedHealthDebuff"),
        [ALLIANCE_HELP] = ("AllianceHelpBonusName", "research_economy_alliance_help"),
        [GREATER_ALLIANCE] = ("GreaterAllianceBonusName", "research_economy_alliance_members"),
        [MONSTER_ATTACK] = ("MonsterAttackBonusName", "research_economy_monster_attack"),
        [FOOD_GATHERING] = ("FoodGatheringSpeedBonusName", "research_economy_food_gather_speed"),
        [WOOD_GATHERING] = ("WoodGatheringSpeedBonusName", "research_economy_oil_gather_speed"),
        [STONE_GATHERING] = ("StoneGatheringSpeedBonusName", "research_economy_cement_gather_speed"),
        [IRON_GATHERING] = ("IronGatheringSpeedBonusName", "research_economy_steel_gather_speed"),
        [SILVER_GATHERING] = ("SilverGatheringSpeedBonusName", "research_economy_cash_gather_speed"),
        [TROOP_HEALING] = ("TroopHealingSpeedBonusName", "research_economy_troops_healing_speed"),
        [SCOUT_MARCH_SPEED] = ("ScoutMarchSpeedBonusName", "marchSpeedBooster"),
    };

    /// <summary>The terms of the bonuses that building levels name by a key.</summary>
    private static readonly Dictionary<string, string> TermsByKey = new()
    {
        ["researchSpeed"] = "ResearchSpeedBonus",
        ["constructionSpeed"] = "ResearchConstruction",
        ["trainingSpeed"] = "ResearchTrainingSpeed",
        ["troopAttack"] = "ResearchTroopAttack",
        ["troopDefense"] = "ResearchTroopDefense",
        ["troopHealth"] = "ResearchTroopHealth",
        ["troopAttackDebuff"] = "ResearchTroopAttackDebuff",
        ["troopDefenseDebuff"] = "ResearchTroopDefenseDebuff",
        ["resourceProduction"] = "HeroSkillAllResources",
        ["gatheringSpeed"] = "ResearchGathering",
        ["tradeMarchSpeed"] = "TradeHouseRightColumnHeader",
    };

    /// <summary>
    /// Null until Names is first read, so loading the class asks nothing of Localization. The list
    /// then holds the texts of the language of that moment until RefreshBonusesNames drops it, and
    /// the next read builds a new one. A caller that has kept the old list still sees the old
    /// language, so read Names afresh each time. The list follows the sorted order of
    /// Enum.GetValues, so indexing it by type relies on values that run from 0 without gaps or
    /// duplicates: with 0, 1 and 3, the name of 3 would stand at position 2.
    /// </summary>
    private static string[]? _names;

    /// <summary>The translated names, indexed by <see cref="BonusType"/>.</summary>
    public static IReadOnlyList<string> Names =>
        _names ??= [
            .. Enum.GetValues<BonusType>().Select(type => type == NONE ? "" : Localization.Get(Looks[type].Term)),
        ];

    /// <summary>The groups of the bonus overview, in order.</summary>
    public static IReadOnlyDictionary<string, BonusType[]> Categories { get; } =
        new OrderedDictionary<string, BonusType[]>
        {
            ["EconomySpeed"] = [CONSTRUCTION, RESEARCH, TROOP_TRAINING],
            ["EconomyResources"] =
            [
                UPKEEP_REDUCTION,
                FOOD_PRODUCTION,
                SILVER_PRODUCTION,
                IRON_PRODUCTION,
                STONE_PRODUCTION,
                WOOD_PRODUCTION,
                RESOURCE_PRODUCTION,
                RESOURCE_CAPACITY,
            ],
            ["TroopsMilitary"] =
            [
                MARCH_SPEED,
                MARCH_SIZE,
                TROOP_ATTACK,
                TROOP_HEALTH,
                TROOP_DEFENSE,
                TROOP_DEFENSE_DEBUFF,
                TROOP_HEALTH_DEBUFF,
                TROOP_ATTACK_DEBUFF,
                CAVALRY_HEALTH_DEBUFF,
                INFANTRY_HEALTH_DEBUFF,
                RANGED_HEALTH_DEBUFF,
                INFANTRY_ATTACK,
                INFANTRY_DEFENSE,
                INFANTRY_HEALTH,
                CAVALRY_ATTACK,
                CAVALRY_DEFENSE,
                CAVALRY_HEALTH,
                RANGED_ATTACK,
                RANGED_DEFENSE,
                RANGED_HEALTH,
                SIEGE_ATTACK,
                SIEGE_DEFENSE,
                MONSTER_ATTACK,
                RALLY_TROOP_ATTACK,
                RALLY_MARCH_SPEED_DEBUFF,
            ],
            ["TroopsResources"] =
            [
                TROOP_LOAD,
                GATHERING,
                GOLD_GATHERING_SPEED,
                GATHERING_MARCH_SPEED,
                MONSTER_MARCH_SPEED,
                SCOUT_MARCH_SPEED,
                TRADE_MARCH_SPEED,
                FOOD_GATHERING,
                WOOD_GATHERING,
                STONE_GATHERING,
                IRON_GATHERING,
                SILVER_GATHERING,
            ],
            ["Lord"] = [COMMANDER_XP, SUPPLIES_ACTIVE_TIME],
        };

    /// <summary>
    /// The number is used directly as a position in Names, so a negative one or one past the end
    /// throws. GetBonusImageDetails answers null for an unknown number instead, so check an id from
    /// outside before asking for its name.
    /// </summary>
    public static string GetBonusLocalizedName(int _id) => Names[_id];

    /// <summary>
    /// Takes a building level's key, matched with its exact case; one that TermsByKey lacks is
    /// passed to Utils.NameOfKey rather than failing. The wording can differ from that of the
    /// overload by number: "troopAttack" uses the term ResearchTroopAttack, while TROOP_ATTACK uses
    /// HeroSkillTroopAttack. Nothing is cached here, so a change of language needs no refresh for
    /// these names.
    /// </summary>
    public static string GetBonusLocalizedName(string _bonus) =>
        TermsByKey.TryGetValue(_bonus, out var term) ? Localization.Get(term) : Utils.NameOfKey(_bonus);

    /// <summary>
    /// Casting a number to an enum does not check it, so an undefined one gets as far as the
    /// lookup, is not found there and gives null. A result only says that the type has a row:
    /// whether a sprite of that name exists is not checked here.
    /// </summary>
    public static BonusImageDetails? GetBonusImageDetails(int _id) =>
        Looks.TryGetValue((BonusType)_id, out var look) ? new(look.Icon) : null;

    /// <summary>The middle of an alliance research's terms: "MonsterAttack2" for MONSTER_ATTACK_2.</summary>
    public static string GetAllianceResearchTypeTranslationString(AllianceResearchType researchType) =>
        researchType == AllianceResearchType.NONE ? "Start" : TermStem(researchType);

    /// <summary>"TroopAttack" for TROOP_ATTACK.</summary>
    public static string TermStem(Enum value) =>
        string.Concat($"{value}".Split('_').Select(word => word[0] + word[1..].ToLowerInvariant()));

    /// <summary>To be called after a change of language.</summary>
    public static void RefreshBonusesNames() => _names = null;
}
