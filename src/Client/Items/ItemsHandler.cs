using System.Globalization;

namespace tovo.Items;

/// <summary>The inventory: the catalogue of items, how many of each the player owns, and their prices.</summary>
public sealed partial class ItemsHandler
{
    public enum ItemCategory
    {
        Special,
        Resource,
        Speedup,
        War,
        Tresure,
        Token,
        MapZone,
        Commander,
        CommanderTalentPart,
        CommanderRankPoint,
        Other,
        None,
    }

    /// <summary>The value names are server categories.</summary>
    public enum ItemCategoryTypeNames
    {
        vipPoints,
        vipTime,
        lordXp,
        bookmarkSlots,
        changeSide,
        heroStamina,
    }

    private readonly Dictionary<int, Item> allItemsDict = [];
    private readonly Dictionary<int, int> allianceStoreItemsDict = [];
    private readonly Dictionary<int, int> playerOwnedItemsDict = [];
    private readonly Dictionary<int, int> storeItemsDict = [];
    private readonly Dictionary<int, int> playerBlackMarketItemsDict = [];
    private readonly Dictionary<int, Item?> TokenDefinition = [];
    private readonly Dictionary<int, Item?> PlayerTokens = [];
    private long? _ownerId;

    /// <summary>Rebuilds the catalogue in order, so a chest can only list items defined before it.</summary>
    public JsonNode? ItemDetails
    {
        set
        {
            allItemsDict.Clear();
            foreach (var (key, definition) in value.Members())
            {
                if (ParseId(key) is not { } id || GetInitItem(definition) is not { } item)
                    continue;
                item.Id = key;
                allItemsDict[id] = item;
            }
        }
    }

    public JsonNode? StoreItems
    {
        set => Refill(storeItemsDict, value);
    }

    public JsonNode? AllianceStoreItems
    {
        set => Refill(allianceStoreItemsDict, value);
    }

    public JsonNode? PlayerBlackMarketItems
    {
        set => Refill(playerBlackMarketItemsDict, value);
    }

    public JsonNode? PlayerItems
    {
        set => Refill(playerOwnedItemsDict, value);
    }

    public IReadOnlyDictionary<int, int> StoreItemsDict => storeItemsDict;

    /// <summary>The catalogue entries themselves, in the configuration's order.</summary>
    public IReadOnlyCollection<Item> Catalogue => allItemsDict.Values;

    public static string GetLocalizedTextForItemRarity(ItemRarity rarity) =>
        Localization.Get($"ItemRarityText{rarity}");

    /// <summary>The catalogue entry itself; every other look-up hands out a copy.</summary>
    public Item? GetItemConfig(int itemId) => allItemsDict.GetValueOrDefault(itemId);

    public Item? GetItem(int id) => GetItemConfig(id)?.Copy(amount: GetItemsNoOwned(id));

    public Item? GetItem(string? stringId)
    {
        if (string.IsNullOrEmpty(stringId))
            GameManager.LogException(new ArgumentException("Item ID is missing"));
        return ParseId(stringId) is { } id ? GetItem(id) : null;
    }

    public Item? GetPlayerItem(string _id) => GetItemsNoOwned(_id) == 0 ? null : GetItem(_id);

    public Item? GetStoreItem(string _id) =>
        Catalogue.FirstOrDefault(item => item.Id == _id) is { } found ? found.Copy(goldCost: StorePrice(found)) : null;

    public int GetItemsNoOwned(string stringId) => ParseId(stringId) is { } id ? GetItemsNoOwned(id) : 0;

    public int GetItemsNoOwned(int id) => playerOwnedItemsDict.GetValueOrDefault(id);

    public Item? GetTokenDefinition(int _id) => Cached(TokenDefinition, _id, GetItem);

    public Item? GetPlayerToken(int _id) => Cached(PlayerTokens, _id, id => GetPlayerItem($"{id}"));

    public void ResetPlayerTokens() => PlayerTokens.Clear();

    /// <summary>Takes the server's new total of an item, and marks a gain as new.</summary>
    public void RefreshOwnedItem(string id, int amount)
    {
        if (ParseId(id) is not { } itemId)
            return;
        if (amount < 1)
        {
            Drop(itemId);
            return;
        }

        var gain = amount - GetItemsNoOwned(itemId);
        playerOwnedItemsDict[itemId] = amount;
        if (gain > 0 && GetItemConfig(itemId) is { } item && IsAnnounced(item))
            GameManager.MarkItemAsRecent(itemId, gain);
    }

    /// <summary>Takes the server's totals after a time without news, in which items came and went.</summary>
    public void RefreshAll(JsonNode totals)
    {
        var left = totals.Members().Select(total => ParseId(total.Key)).ToHashSet();
        foreach (var gone in playerOwnedItemsDict.Keys.Where(id => !left.Contains(id)).ToList())
            Drop(gone);
        foreach (var (id, total) in totals.Members())
            RefreshOwnedItem(id, total.AsInt());
    }

    public void RemoveBeginnerTeleports()
    {
        if (Catalogue.FirstOrDefault(IsBeginnerTeleport) is { } teleport)
            Drop(teleport.IntegerId);
    }

    /// <summary>True, after dropping what the previous account owned, when this is another account.</summary>
    public bool ChangeOwner(long playerId)
    {
        if (playerId == _ownerId)
            return false;
        _ownerId = playerId;
        playerOwnedItemsDict.Clear();
        TokenDefinition.Clear();
        PlayerTokens.Clear();
        return true;
    }

    internal static int? ParseId(string? text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var id) ? id : null;

    // Resources are in plain sight, and the marker of an item without a tile could never be cleared.
    private static bool IsAnnounced(Item item) =>
        item is { ItemCategory: not (ItemCategory.Resource or ItemCategory.None) } and not ItemBookOfWarPack;

    private static void Refill(Dictionary<int, int> map, JsonNode? numbers)
    {
        map.Clear();
        foreach (var (key, number) in numbers.Members())
        {
            if (ParseId(key) is { } id && number.AsDouble() is >= int.MinValue and <= int.MaxValue)
                map[id] = number.AsInt();
        }
    }

    private static Item? Cached(Dictionary<int, Item?> cache, int id, Func<int, Item?> find) =>
        cache.TryGetValue(id, out var item) ? item : cache[id] = find(id);

    // Without a tile the item could never be seen, and its marker would stay.
    private void Drop(int itemId)
    {
        playerOwnedItemsDict.Remove(itemId);
        if (GameManager.RecentItems.ContainsKey(itemId))
            GameManager.MarkItemAsSeen(itemId);
    }
}
