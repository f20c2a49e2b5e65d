/*
 * Ties each research number to its string id, its name and its details. The enum gives the
 * numbers, and Table holds one row for each, found by position. The id, name and details arrays
 * are derived from Table when the class is initialised, and the two refresh methods build the
 * texts anew. GetResearchType goes the other way, from a word in a quest's key to the number.
 */
namespace tovo.City;

/// <summary>The research type numbers, and the text tables indexed by them.</summary>
public static partial class ResearchTypes
{
    /// <summary>
    /// Numbered from 0 without gaps, in the order written. The numbers are also the keys of the
    /// research definitions: Combat_MarchPreset is 41 and is looked up as 41. Inserting or moving a
    /// member renumbers those after it, so a new one belongs at the end, together with a new last
    /// row in Table.
    /// </summary>
    public enum Type
    {
        None,
        Economy_Construction,
        Economy_StoneProduction,
        Economy_FoodProduction,
        Economy_IronProduction,
        Economy_TroopLoad,
        Economy_WoodProduction,
        Economy_MarchSpeed,
        Economy_Gathering,
        Economy_GoldGathering,
        Military_Scout,
        Military_TrainingSpeed,
        Military_InfantryAttack,
        Military_RangedAttack,
        Military_CavalryAttack,
        Military_InfantryDefense,
        Military_RangedDefense,
        Military_CavalryDefense,
        Military_Pikemen,
        Military_Longbowmen,
        Military_HeavyCavalry,
        Military_Ballista,
        Military_SiegeAttack,
        Military_SiegeDefense,
        Military_ArmoredSwordsmen,
        Military_Crossbowmen,
        Military_Templars,
        Military_Catapult,
        Military_TroopHealth,
        Military_TroopDefense,
        Military_RoyalGuard,
        Military_Musketeers,
        Military_WarElephants,
        Military_Trebuchet,
        Combat_AdvancedVault,
        Combat_GatheringMarchSpeed,
        Combat_MonsterMarchSpeed,
        Combat_TroopAttack,
        Combat_MarchSlot,
        Combat_EquipmentSlot,
        Combat_EquipmentSkillPreset,
        Combat_MarchPreset,
        Combat_TroopDefenseDebuff,
        Combat_TroopHealthDebuff,
        Combat_TroopAttackDebuff,
        Combat_WonderRallyCapacity,
        Combat_AttackRallyCapacity,
        Supply_UnlockSupplySlot,
        Supply_SuppliesActiveTime,
        Supply_TroopAttack2,
        Supply_TroopDefense2,
        Supply_TroopHealth2,
        Supply_EquipmentSlot2,
        Supply_GatheringMarchSpeed2,
        Supply_MonsterMarchSpeed2,
        Supply_RallyMarchSpeedDebuff2,
        Supply_TroopAttackDebuff2,
        Supply_TroopHealthDebuff2,
        Supply_TroopDefenseDebuff2,
        Supply_UnlockSupplySlot2,
        Supply_SuppliesActiveTime2,
    }

    /// <summary>
    /// The names equal the prefixes of the members of Type, but a type's number does not carry its
    /// category.
    /// </summary>
    public enum Category
    {
        None,
        Economy,
        Military,
        Combat,
        Supply,
    }

    /// <summary>
    /// The row's position is the type's number, and nothing checks that the two lists agree: a
    /// missing or swapped row would give types the wrong texts without an error. It must stay above
    /// the arrays below, because static initializers run in textual order. Some terms occur twice,
    /// as ResearchTroopAttack does for 37 and 49, so a displayed name does not identify a type.
    /// </summary>
    private static readonly (string Id, string Term)[] Table =
    [
        ("", ""),
        ("constructionSpeed", "ResearchConstruction"),
        ("stoneProduction", "ResearchStoneProduction"),
        ("foodProduction", "ResearchFoodProduction"),
        ("ironProduction", "ResearchIronProduction"),
        ("troopLoad", "ResearchTroopLoad"),
        ("woodProduction", "ResearchWoodProduction"),
        ("marchSpeed", "ResearchMarchSpeed"),
        ("gatheringSpeed", "ResearchGathering"),
        ("goldGathering", "ResearchGoldGathering"),
        ("scouting", "ResearchScouting"),
        ("trainingSpeed", "ResearchTrainingSpeed"),
        ("infantryAttack", "ResearchInfantryAttack"),
        ("rangedAttack", "ResearchRangedAttack"),
        ("cavalryAttack", "ResearchCavalryAttack"),
        ("infantryDefense", "ResearchInfantryDefense"),
        ("rangedDefense", "ResearchRangedDefense"),
        ("cavalryDefense", "ResearchCavalryDefense"),
        ("pikemen", "ResearchPikemen"),
        ("longbowmen", "ResearchLongbowmen"),
        ("heavyCavalry", "ResearchHeavyCavalry"),
        ("ballista", "ResearchBallista"),
        ("siegeAttack", "ResearchSiegeAttack"),
        ("siegeDefense", "ResearchSiegeDefense"),
        ("armoredSwordsmen", "ResearchArmoredSwordsmen"),
        ("crossbowmen", "ResearchCrossbowmen"),
        ("templars", "ResearchTemplars"),
        ("catapult", "ResearchCatapult"),
        ("troopHealth", "ResearchTroopHealth"),
        ("troopDefense", "ResearchTroopDefense"),
        ("royalGuard", "ResearchRoyalGuard"),
        ("musketeers", "ResearchMusketeers"),
        ("warElephants", "ResearchWarElephants"),
        ("trebuchet", "ResearchTrebuchet"),
        ("advancedVault", "ResearchAdvancedVault"),
        ("gatheringMarchSpeed", "ResearchGatheringMarchSpeed"),
        ("monsterMarchSpeed", "ResearchMonsterMarchSpeed"),
        ("troopAttack", "ResearchTroopAttack"),
        ("marchSlot", "ResearchMarchSlot"),
        ("equipmentSlot", "ResearchEquipmentSlot"),
        ("equipmentSkillPreset", "ResearchEquipmentSkillPreset"),
        ("marchPreset", "ResearchMarchPreset"),
        ("troopDefenseDebuff", "ResearchTroopDefenseDebuff"),
        ("troopHealthDebuff", "ResearchTroopHealthDebuff"),
        ("troopAttackDebuff", "ResearchTroopAttackDebuff"),
        ("wonderRallyCapacity", "ResearchWonderRallyCapacity"),
        ("attackRallyCapacity", "ResearchAttackRallyCapacity"),
        ("unlockSupplySlot", "ResearchSuppliesSlot1"),
        ("suppliesActiveTime", "ResearchSuppliesActiveTime"),
        ("troopAttack2", "ResearchTroopAttack"),
        ("troopDefense2", "ResearchTroopDefense"),
        ("troopHealth2", "ResearchTroopHealth"),
        ("equipmentSlot2", "ResearchEquipmentSlot2"),
        ("gatheringMarchSpeed2", "ResearchGatheringMarchSpeed"),
        ("monsterMarchSpeed2", "ResearchMonsterMarchSpeed"),
        ("rallyMarchSpeedDebuff2", "HeroSkillRallyMarchSpeedDebuff"),
        ("troopAttackDebuff2", "ResearchTroopAttackDebuff"),
        ("troopHealthDebuff2", "ResearchTroopHealthDebuff"),
        ("troopDefenseDebuff2", "ResearchTroopDefenseDebuff"),
        ("unlockSupplySlot2", "ResearchSuppliesSlot2"),
        ("suppliesActiveTime2", "ResearchSuppliesActiveTime2"),
    ];

    /// <summary>
    /// Keeps the order of the rows, so that an index found here is a type number.
    /// </summary>
    public static readonly string[] stringId = [.. Table.Select(row => row.Id)];

    /// <summary>
    /// RefreshNames assigns this anew, so read it through the property each time instead of keeping
    /// the array.
    /// </summary>
    public static string[] names { get; private set; } = TypeTable.Translate(Table.Length, NameTerm);
    public static string[] details { get; private set; } = TypeTable.Translate(Table.Length, DetailsTerm);

    /// <summary>
    /// Lists the exceptions only: 39 and 47 are unavailable, and any other number passes, even 0 or
    /// one that no type has.
    /// </summary>
    public static bool IsResearchAvailable(int type) =>
        (Type)type is not (Type.Combat_EquipmentSlot or Type.Supply_UnlockSupplySlot);

    /// <summary>The type that a quest's key names, by its own word first and then by string id; 0 for none.</summary>
    public static int GetResearchType(string researchKey)
    {
        // Ignores case, and a null key matches nothing, so it ends as 0.
        bool Matches(string word) => word.Equals(researchKey, StringComparison.OrdinalIgnoreCase);

        // Compares the part after the underscore, so None, which has no underscore, is skipped.
        // The position among the names equals the type's number only because the enum starts at 0
        // and has no gaps or aliases.
        var byWord = Array.FindIndex(Enum.GetNames<Type>(), name => name.Split('_') is [_, var word] && Matches(word));
        // "Construction" is found by its word and gives 1. "scouting" is no type's word, since
        // that member ends in Scout, but it is the string id in row 10. A key found in neither
        // list gives -1, which Max raises to 0.
        return byWord >= 0 ? byWord : Math.Max(0, Array.FindIndex(stringId, Matches));
    }

    /// <summary>
    /// Leaves the details as they are; when the texts change, RefreshDescription has to be called
    /// too.
    /// </summary>
    public static void RefreshNames() => names = TypeTable.Translate(Table.Length, NameTerm);

    public static void RefreshDescription() => details = TypeTable.Translate(Table.Length, DetailsTerm);

    private static string NameTerm(int type) => Table[type].Term;

    /// <summary>
    /// Derives the details' term from the name's term: type 1 gives ResearchConstructionDetails.
    /// The rally debuff borrows a hero skill's term, whose description ends in Tooltip instead. A
    /// number outside Table throws in NameTerm.
    /// </summary>
    private static string DetailsTerm(int type) =>
        (Type)type switch
        {
            Type.None => "",
            Type.Supply_RallyMarchSpeedDebuff2 => NameTerm(type) + "Tooltip",
            _ => NameTerm(type) + "Details",
        };
}
