/*
 * Maps a chest's type text to everything that its display needs, through the one switch in Of.
 * Small helpers fill in the order and terms that a family of chests shares. The arms are tried
 * from top to bottom, so exact names and narrow Contains tests must stay above the broader tests
 * that would also match them.
 */
using static tovo.Items.ItemResourcePack.Type;

namespace tovo.Items;

/// <summary>What follows from a chest's type text: its kind, its place in the lists, its icon and its terms.</summary>
internal sealed record ChestLook(
    ItemResourcePack.Type Type,
    int Order,
    string Icon,
    string TitleTerm,
    string DescriptionTerm
)
{
    /// <summary>Cancels the chests' offset, so that speed-up crates lead their section.</summary>
    private const int SpeedUpCrateOrder = -120;

    /// <summary>
    /// Used for unmatched text; resourcesPack copies it and changes only the type.
    /// </summary>
    private static readonly ChestLook Plain = new(
        None,
        0,
        "resource_pack_l",
        "ResourcesPackItem",
        "ResourcesPackItemDetails"
    );

    /// <summary>
    /// Every type without an arm of its own, None included, lands among the treasures.
    /// </summary>
    public ItemsHandler.ItemCategory Category =>
        Type switch
        {
            SpeedUpPack1 or SpeedUpPack2 or SpeedUpPack3 => ItemsHandler.ItemCategory.Speedup,
            CommanderPartsChest => ItemsHandler.ItemCategory.Commander,
            _ => ItemsHandler.ItemCategory.Tresure,
        };

    /// <summary>
    /// For example, equipmentChestSmall has its own arm and gets equipmentChest1, while
    /// equipmentChestLarge falls through to the equipment test and gets equipmentChest3. Contains
    /// respects case, and it needs a text that is not null.
    /// </summary>
    public static ChestLook Of(string chestType) =>
        chestType switch
        {
            "resourcesPack" => Plain with { Type = ResourcesChest },
            "holidayPack" => Named(HolidayChest, 1, "resource_pack_special", "HolidayPack"),
            "easterChest" => new(EasterChest, 2, "chest_easter", "EasterChestTitle", "EasterChestkDescription"),
            "resourcesPack1" => Named(ResourcesPack1, 3, "crate-small-resources", "ResourcePack1"),
            "resourcesPack2" => Named(ResourcesPack2, 4, "crates-large-resources", "ResourcePack2"),
            "resourcesPack3" => Named(ResourcesPack3, 5, "crates-giant-resources", "ResourcePack3"),
            "speedUpPack1" => Named(SpeedUpPack1, SpeedUpCrateOrder, "crate-small-speedups", "SpeedUpPack1"),
            "speedUpPack2" => Named(SpeedUpPack2, SpeedUpCrateOrder, "crates-large-speedups", "SpeedUpPack2"),
            "speedUpPack3" => Named(SpeedUpPack3, SpeedUpCrateOrder, "crates-giant-speedups", "SpeedUpPack3"),
            "equipmentChestSmall" => AnyEquipment(chestType, "equipmentChest1"),
            "equipmentChestMedium" => AnyEquipment(chestType, "equipmentChest2"),
            "equipmentChestConstruction" => Equipment(chestType, "item_construction_chest"),
            _ when chestType.Contains("xmasGear") => Equipment(chestType, "equipmentChestXmasEquipment"),
            _ when chestType.Contains("chinese") => Equipment(chestType, "shop_event_chest_chinese"),
            _ when chestType.Contains("equipment") => AnyEquipment(chestType, "equipmentChest3"),
            "suppliesChestSmall" => Supplies(chestType, "supplies_small_chest"),
            "suppliesChestMedium" => Supplies(chestType, "supplies_medium_chest"),
            "suppliesChestLarge" => Supplies(chestType, "supplies_large_chest"),
            _ when chestType.Contains("supplies") => Supplies(chestType, "equipmentChest1"),
            "commanderPartsChestMedium" => Parts(chestType, "equipmentChest2"),
            "commanderPartsChestLarge" => Parts(chestType, "equipmentChest3"),
            _ when chestType.Contains("commanderPartsChest") => Parts(chestType, "equipmentChest1"),
            _ => Plain,
        };

    /// <summary>
    /// Both terms grow from one stem: HolidayPack gives HolidayPackTitle and
    /// HolidayPackDescription.
    /// </summary>
    private static ChestLook Named(ItemResourcePack.Type type, int order, string icon, string stem) =>
        new(type, order, icon, stem + "Title", stem + "Description");

    /// <summary>
    /// The type text itself is the stem, so each such chest needs its own pair of terms in the
    /// localization.
    /// </summary>
    private static ChestLook Equipment(string chestType, string icon) => Named(HeroEquipment, 9, icon, chestType);

    /// <summary>
    /// Keeps the title of the chest's own type, but replaces the description with a shared one.
    /// </summary>
    private static ChestLook AnyEquipment(string chestType, string icon) =>
        Equipment(chestType, icon) with
        {
            DescriptionTerm = "EquipmentChestDescription",
        };

    /// <summary>
    /// Supplies chests differ in title and icon only.
    /// </summary>
    private static ChestLook Supplies(string chestType, string icon) =>
        new(HeroSupplies, 10, icon, chestType + "Title", "SuppliesChestDescription");

    private static ChestLook Parts(string chestType, string icon) => Named(CommanderPartsChest, 11, icon, chestType);
}
