/*
 * Turns a table of rows into grid places for the researches of each category. Of does the work: it
 * drops what the loaded requirements lack, numbers the rows that remain and computes the columns,
 * and AllResearches builds on it. The places are worked out afresh whenever the result is
 * enumerated, so they follow the requirements held by Game.Instance at that moment.
 */
using static tovo.City.ResearchTypes;
using static tovo.City.ResearchTypes.Type;
using ResearchType = tovo.City.ResearchTypes.Type;

namespace tovo.Construction;

/// <summary>A research's place in its tree. Columns run from -1.5 to 1.5, with the trunk at 0.</summary>
public readonly record struct ResearchSpot(ResearchType Type, int Row, float Column);

/// <summary>Where each research stands. The lines between them follow from the configured prerequisites.</summary>
public static class ResearchTreeLayout
{
    // Each row is spread evenly about the trunk; None keeps a place empty. A row that this kingdom lacks gives way.
    private static readonly Dictionary<Category, ResearchType[][]> Rows = new()
    {
        [Category.Economy] =
        [
            [Economy_Construction],
            [Economy_StoneProduction, Economy_FoodProduction],
            [Economy_IronProduction, Economy_WoodProduction],
            [Economy_TroopLoad],
            [Economy_MarchSpeed, Economy_Gathering],
            [Economy_GoldGathering],
        ],
        [Category.Military] =
        [
            [Military_Scout],
            [Military_TrainingSpeed],
            [Military_InfantryAttack, Military_RangedAttack, Military_CavalryAttack, Military_Ballista],
            [Military_InfantryDefense, Military_RangedDefense, Military_CavalryDefense, Military_SiegeAttack],
            [Military_Pikemen, Military_Longbowmen, Military_HeavyCavalry, Military_SiegeDefense],
            [Military_ArmoredSwordsmen, Military_Crossbowmen, Military_Templars, Military_Catapult],
            [Military_TroopHealth, Military_TroopDefense],
            [Military_RoyalGuard, Military_Musketeers, Military_WarElephants, Military_Trebuchet],
        ],
        [Category.Combat] =
        [
            [Combat_AdvancedVault],
            [Combat_GatheringMarchSpeed, Combat_MonsterMarchSpeed],
            [Combat_TroopAttack],
            [None, Combat_MarchSlot, Combat_EquipmentSlot],
            [Combat_EquipmentSkillPreset, Combat_MarchPreset],
            [Combat_TroopDefenseDebuff, Combat_TroopHealthDebuff],
            [Combat_TroopAttackDebuff],
            [Combat_WonderRallyCapacity, Combat_AttackRallyCapacity],
        ],
        [Category.Supply] =
        [
            [Supply_UnlockSupplySlot, Supply_SuppliesActiveTime, None],
            [Supply_TroopAttack2, Supply_TroopDefense2, Supply_TroopHealth2],
            [Supply_EquipmentSlot2],
            [Supply_GatheringMarchSpeed2, Supply_MonsterMarchSpeed2],
            [Supply_RallyMarchSpeedDebuff2],
            [Supply_TroopAttackDebuff2, Supply_TroopHealthDebuff2, Supply_TroopDefenseDebuff2],
            [Supply_UnlockSupplySlot2],
            [Supply_SuppliesActiveTime2],
        ],
    };

    /// <summary>
    /// Has to stay below Rows, because static initialisers run in textual order and Rows would
    /// still be null above it. The order of the table becomes the order of the tabs and of the
    /// university's doors.
    /// </summary>
    public static IReadOnlyList<Category> Categories { get; } = [.. Rows.Keys];

    public static IEnumerable<ResearchType> AllResearches => Categories.SelectMany(Of).Select(spot => spot.Type);

    /// <summary>
    /// Supply alone has a term that differs from its enum name. Renaming another member would
    /// change the term that titles, tabs and door captions use.
    /// </summary>
    public static string TermOf(Category category) => category == Category.Supply ? "Supplies" : $"{category}";

    /// <summary>
    /// Rows without a known research are dropped before they are numbered, so later rows move up.
    /// Cells are numbered before the filter, so an unknown one leaves a gap and its neighbours stay
    /// put. Columns are the middles of equal shares of a width of 4: one cell gives 0, two give -1
    /// and 1, four give -1.5, -0.5, 0.5 and 1.5. A category that is not in Rows throws.
    /// </summary>
    public static IEnumerable<ResearchSpot> Of(Category category) =>
        from row in Rows[category].Where(row => row.Any(IsKnown)).Index()
        from cell in row.Item.Index()
        where IsKnown(cell.Item)
        select new ResearchSpot(cell.Item, row.Index, (cell.Index + 0.5f) * 4 / row.Item.Length - 2);

    /// <summary>The kingdom leaves out what is of no use to those who lead.</summary>
    private static bool IsKnown(ResearchType type) =>
        Game.Instance.Requirements.ResearchRequirements.Researches.ContainsKey((int)type);
}
