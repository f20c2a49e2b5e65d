/*
 * Holds item definitions as plain mutable records: BaseItem has the common fields, and the sealed
 * subclasses add what a single kind needs. Item wraps such a record and forwards its properties to
 * it, while count, price and role stay in Item itself. Because Item.Copy clones the wrapper but
 * not the record, a write through one copy is seen by the others. Item<TRecord> casts the record
 * back to its subclass.
 */
namespace tovo;

/// <summary>What the configuration says about an item. The catalogue entry and all its copies share one record.</summary>
public class BaseItem
{
    public int OrderIndex { get; set; }
    /// <summary>
    /// Item.Id writes this together with IntegerId, which becomes 0 if the text does not parse; a
    /// write made here leaves IntegerId as it was.
    /// </summary>
    public string stringId { get; set; } = "";
    public int IntegerId { get; set; }
    public uint Quantity { get; set; }
    public int Weight { get; set; }
    public ItemsHandler.ItemCategory ItemCategory { get; set; } = ItemsHandler.ItemCategory.None;
    /// <summary>
    /// Set outright because ItemRarity starts at 1, so the language default of 0 would match no
    /// rarity.
    /// </summary>
    public ItemRarity Rarity { get; set; } = ItemRarity.Common;
    public bool blackMarketIsExclussive { get; set; }
    public int blackMarketPreviousGoldCost { get; set; }
    public BlackMarketPosition blackMarketPosition { get; set; }
    public bool IsArenaItem { get; set; }
    public string ServerCategory { get; set; } = "";
    public uint ConvertItemID { get; set; }
    /// <summary>
    /// Item.ReadHowToObtainData appends and never clears, so a second read into the same record
    /// would list its origins twice.
    /// </summary>
    public List<ItemOrigin> howToObtain { get; } = [];
}

public sealed class BaseItemBoost : BaseItem
{
    public string BoostName { get; set; } = "";
    public uint BonusValue { get; set; }
}

public sealed class BaseItemBuilderSlot : BaseItem
{
    public bool IsPermanent { get; set; }
    public int Slot { get; set; }
}

public sealed class BaseItemCastleSkin : BaseItem
{
    public string SkinType { get; set; } = "";
    public uint BonusValue { get; set; }
    public int BonusType { get; set; }
    public int CounterBonusType { get; set; }
    public bool IsDefaultSkin { get; set; }
    public bool IsPermanent { get; set; }
}

public sealed class BaseItemCommanderRankPoint : BaseItem
{
    public uint TalentID { get; set; }
}

public sealed class BaseItemCommanderTalentPart : BaseItem
{
    public uint TalentIconID { get; set; }
}

public sealed class BaseItemLootCrateKey : BaseItem
{
    public ItemLootCrateKey.Type KeyType { get; set; }
}

public sealed class BaseItemRefreshQuests : BaseItem
{
    public ItemRefreshQuests.Type QuestType { get; set; }
}

public sealed class BaseItemResource : BaseItem
{
    public byte Type { get; set; }
}

public sealed class BaseItemResourcePack : BaseItem
{
    /// <summary>
    /// Starts empty and has no setter, so contents are added in place.
    /// </summary>
    public Dictionary<Item, int> m_Items { get; } = [];
    public Dictionary<Item, int> m_EquipmentItems { get; } = [];
    public string chestType { get; set; } = "";
    public ItemResourcePack.Type ChestType { get; set; }
    public int chestItemsAmount { get; set; }
}

public sealed class BaseItemSpeedUp : BaseItem
{
    public ItemSpeedUp.Type SpeedUpType { get; set; }
}

public sealed class BaseItemTeleport : BaseItem
{
    public ItemTeleport.Type TeleportType { get; set; }
}

public sealed class BaseItemToken : BaseItem
{
    public string TokenName { get; set; } = "";
    public TokenType TokenType { get; set; }
    public SpecialEventType SpecialEventType { get; set; }
}
