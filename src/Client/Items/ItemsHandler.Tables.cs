/*
 * Turns the server's JSON item definitions into Item objects and holds the fixed name tables that
 * the item code looks things up in. The ItemDetails setter passes each definition to GetInitItem,
 * which lets MakeKind pick the class from the category and then fills in the fields that all kinds
 * share. The boosts table does double duty: its values decide which categories count as boosts,
 * and their positions give the boosts their order. The tables and the store pack dictionaries are
 * static, so they are shared across handlers, while making an item needs an instance because
 * resource packs are handed the handler itself.
 */
namespace tovo.Items;

public sealed partial class ItemsHandler
{
    private const string arenaItem = "arenaItem";
    /// <summary>
    /// Added to the position that ItemBoost takes from AvailableBoosts, so kingdomPassBooster at
    /// position 0 gets 180 and peaceShield at position 1 gets 181. Inserting an entry in that table
    /// therefore shifts the order index of the boosts after it.
    /// </summary>
    private const int BoostOrderOffset = 180;

    /// <summary>The server's boost keys and their booster names, in the order of the boosts menu.</summary>
    public static IReadOnlyDictionary<string, string> AvailableBoosts { get; } =
        new OrderedDictionary<string, string>
        {
            ["kingdomPass"] = "kingdomPassBooster",
            ["peaceShield"] = "peaceShield",
            ["troopAttack"] = "troopAttackBooster",
            ["troopAttackDebuff"] = "troopAttackDebuffBooster",
            ["troopDefense"] = "troopDefenseBooster",
            ["troopDefenseDebuff"] = "troopDefenseDebuffBooster",
            ["troopHealth"] = "troopHealthBooster",
            ["troopHealthDebuff"] = "troopHealthDebuffBooster",
            ["antiScout"] = "antiscoutBooster",
            ["marchSize"] = "marchSizeBooster",
            ["marchSpeed"] = "marchSpeedBooster",
            ["moreLordXp"] = "lordXpBooster",
            ["trainingSpeed"] = "trainingSpeedBooster",
            ["constructionSpeed"] = "constructionSpeedBooster",
            ["researchSpeed"] = "researchSpeedBooster",
            ["gatheringSpeed"] = "gatheringSpeedBooster",
            ["troopLoad"] = "troopLoadBooster",
            ["monsterMarchSpeed"] = "monsterMarchSpeedBooster",
            ["stoneProduction"] = "stoneProductionBooster",
            ["woodProduction"] = "woodProductionBooster",
            ["ironProduction"] = "ironProductionBooster",
            ["foodProduction"] = "foodProductionBooster",
            ["silverProduction"] = "silverProductionBooster",
            ["suppliesSlot1"] = "suppliesSlot1",
            ["suppliesSlot2"] = "suppliesSlot2",
            ["castleSkin"] = "castleSkin",
            ["builderSlot2"] = "builderSlot2",
        };

    /// <summary>The icon of each daily task's subject.</summary>
    public static IReadOnlyDictionary<string, string> AvailableDailyTasks { get; } =
        new OrderedDictionary<string, string>
        {
            ["monster"] = "rankings monsters killed",
            ["food"] = "food_l",
            ["wood"] = "wood_l",
            ["stone"] = "stone_l",
            ["iron"] = "iron_l",
            ["silver"] = "silver_l",
            ["heal"] = "heal_icon",
            ["help"] = "help_icon",
            ["upgrade"] = "construction_icon",
            ["research"] = "research_icon",
            ["secretGift"] = "chest_closed",
            ["resources"] = "resource_pack_l",
            ["foodProductionBooster"] = "foodProductionBooster",
            ["woodProductionBooster"] = "woodProductionBooster",
            ["stoneProductionBooster"] = "stoneProductionBooster",
            ["ironProductionBooster"] = "ironProductionBooster",
            ["silverProductionBooster"] = "silverProductionBooster",
            ["gatheringSpeedBooster"] = "gatheringSpeedBooster",
            ["troops"] = "train_icon",
            ["lordXp"] = "lordXpItem",
            ["blackMarket"] = "black_market_indicator",
            ["dailyQuest"] = "daily_quests",
            ["allianceQuest"] = "alliance_quests",
            ["vipQuest"] = "vip_quests",
            ["allianceGift"] = "alliance_gift",
        };

    /// <summary>The boosts that a store pack may grant for a limited time.</summary>
    public static IReadOnlyList<string> TemporaryBoosts { get; } =
    [
        "troopHealthBooster",
        "troopHealthDebuffBooster",
        "marchSpeedBooster",
        "trainingSpeedBooster",
        "constructionSpeedBooster",
        "researchSpeedBooster",
        "troopLoadBooster",
        "monsterMarchSpeedBooster",
        "marchSizeBooster",
        "lordXpBooster",
    ];

    /// <summary>Item id to booster name, for the boost items that a store pack on sale grants.</summary>
    public static Dictionary<string, string> BoostsInActiveStorePacks { get; set; } = [];

    /// <summary>Item id to the product id of the pack that grants it.</summary>
    public static Dictionary<string, string> PromoPacksWithTempBoosts { get; set; } = [];

    /// <summary>
    /// Builds one catalogue entry, or returns null when the category is unknown. The result has no
    /// Id yet: the ItemDetails setter assigns it from the JSON key, so code that runs in here or in
    /// an item's constructor can't rely on it.
    /// </summary>
    private Item? GetInitItem(JsonNode itemObject)
    {
        var category = itemObject.Text("category");
        // The pattern fails only when the item is null, and it binds both parts of the pair for
        // use below.
        if (MakeKind(category, itemObject) is not ({ } item, var orderOffset))
        {
            // An unknown category is logged and not thrown, because the ItemDetails setter skips a
            // null and goes on to load the remaining definitions.
            Log.Error("No kind of item has the category {Category}", category);
            return null;
        }

        // Adds to the index that the constructor chose within its own kind instead of overwriting
        // it. An upgrade speed-up sets 1 and gets 70 here, which makes 71, while a normal one
        // stays at 70.
        item.OrderIndex += orderOffset;
        item.Weight = itemObject.Int("weight");
        // Only 1 to 4 are cast to ItemRarity. Another number, such as 0 or 5, becomes None, so no
        // undefined enum value gets into the catalogue.
        item.Rarity = itemObject.Int("rarity") is >= 1 and <= 4 and var rarity ? (ItemRarity)rarity : ItemRarity.None;
        // Keeps the raw category because several categories can share one class: vipPoints and
        // vipTime both make an ItemVipItem, and the three chest categories all make an
        // ItemResourcePack.
        item.ServerCategory = category;
        // Set only after construction, so an item's constructor can't read it. ItemBoost looks at
        // it later, to choose between the arena's boosts and the ordinary ones.
        item.IsArenaItem = itemObject.Bool(arenaItem);
        return item;
    }

    /// <summary>
    /// Picks the class for a category together with the offset that places the kind among the
    /// others. The order of the arms matters at the end: castleSkin is also a value in
    /// AvailableBoosts, and it becomes an ItemCastleSkin only because its own arm comes before the
    /// boost test. That test compares with the table's values and not its keys, so
    /// "troopAttackBooster" makes a boost and "troopAttack" does not. A category that matches
    /// nothing gives a null item.
    /// </summary>
    private (Item? Item, int OrderOffset) MakeKind(string category, JsonNode json) =>
        category switch
        {
            "teleport" => (new ItemTeleport(json), 0),
            "gold" => (new ItemGold(json), 0),
            "resetHeroSkills" => (new ItemResetHeroSkills(), 10),
            "equipHeroPreset" => (new ItemEquipHeroPreset(), 15),
            "resetMarchPreset" => (new ItemResetMarchPreset(), 16),
            "resetHeroPreset" => (new ItemResetHeroPreset(), 17),
            "bookmarkSlots" => (new ItemBookmark(json), 20),
            "bookOfWar" => (new ItemBookOfWar(json), 25),
            "bookOfWarPack" => (new ItemBookOfWarPack(json), 30),
            "heroStamina" => (new ItemStamina(json), 35),
            "changeName" => (new ItemChangeName(), 36),
            "goldenScroll" => (new ItemGoldenScroll(json), 40),
            "upgradeScroll" => (new ItemUpgradeScroll(json), 50),
            "suppliesChest" => (new ItemResourcePack(json, this), 55),
            "resources" => (new ItemResource(json), 60),
            "speedUp" => (new ItemSpeedUp(json), 70),
            "marchSpeedUp" => (new ItemMarchSpeedUp(json), 80),
            "marchRecall" => (new ItemMarchRecall(), 90),
            "equipmentChest" => (new ItemResourcePack(json, this), 110),
            "chest" => (new ItemResourcePack(json, this), 120),
            "vipPoints" => (new ItemVipItem(json), 130),
            "vipTime" => (new ItemVipItem(json), 140),
            "lordXp" => (new ItemLordXp(json), 150),
            "refreshMissions" => (new ItemRefreshQuests(json), 160),
            "changeSide" => (new ItemChangePlayerSide(), 170),
            "arenaTicket" => (new ItemArenaTicket(), 200),
            "token" => (new ItemToken(json), 210),
            "castleSkin" => (new ItemCastleSkin(json), 220),
            "builder" => (new ItemBuilderSlot(json), 230),
            "zoneMap" => (new ItemClearFogOnMapZone(), 240),
            "commanderTalentParts" => (new ItemCommanderTalentPart(json), 250),
            "rankPoints" => (new ItemCommanderRankPoint(json), 260),
            "lootCrateKey" => (new ItemLootCrateKey(json), 270),
            "resetCommanderSkills" => (new ItemCommanderResetSkills(), 280),
            "commanderXp" => (new ItemCommanderXp(json), 290),
            "commanderUniversalTalentParts" => (new ItemCommanderUniversalTalentPart(json), 300),
            _ when AvailableBoosts.Values.Contains(category) => (new ItemBoost(json), BoostOrderOffset),
            _ => (null, 0),
        };
}
