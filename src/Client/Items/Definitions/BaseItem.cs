namespace tovo;

/// <summary>What the configuration says about an item. The catalogue entry and all its copies share one record.</summary>
public class BaseItem
{
    public int OrderIndex { get; set; }
    public string stringId { get; set; } = "";
    public int IntegerId { get; set; }
    public uint Quantity { get; set; }
    public int Weight { get; set; }
    public ItemsHandler.ItemCategory ItemCategory { get; set; } = ItemsHandler.ItemCategory.None;
    public ItemRarity Rarity { get; set; } = ItemRarity.Common;
    public bool blackMarketIsExclussive { get; set; }
    public int blackMarketPreviousGoldCost { get; set; }
    public BlackMarketPosition blackMarketPosition { get; set; }
    public bool IsArenaItem { get; set; }
    public string ServerCategory { get; set; } = "";
    public uint ConvertItemID { get; set; }
    public List<ItemOrigin> howToObtain { get; } = [];
}
