/*
 * Answers what the player owns, can buy or can use, by joining dictionaries keyed by item id with
 * the catalogue of definitions. Listed resolves the ids, Owned and ForSale turn the results into
 * copies with count and price, and the public methods filter those. OwnedOrForSale goes the other
 * way, from the catalogue to the dictionaries, so that an item both owned and sold appears once.
 * The copies have their own Amount, GoldCost and ItemKind but still share the definition record.
 */
namespace tovo.Items;

// Lists and finders. Each hands out fresh copies, and leaves arena items out unless it is about them.
public sealed partial class ItemsHandler
{
    public List<Item> GetStoreItems(ItemCategory category) =>
        [.. ForSale().Where(item => item.ItemCategory == category)];

    public List<Item> GetStoreItems(string itemCategoryName) =>
        [.. ForSale().Where(item => item.ServerCategory == itemCategoryName)];

    /// <summary>
    /// GoldCost carries the price from the alliance store's own map here, and ItemKind stays
    /// NotSet, unlike in the other store lists.
    /// </summary>
    public List<Item> GetAllianceStoreItems() =>
        [.. Listed(allianceStoreItemsDict).Select(entry => entry.Item.Copy(goldCost: entry.Value))];

    public List<Item> GetBlackMarketItems()
    {
        // The copies are put into a list first, because a lazy query would make new ones on each
        // pass and the loop's offers would not be those returned.
        List<Item> offers =
        [
            .. Listed(playerBlackMarketItemsDict)
                .Select(entry => entry.Item.Copy(ItemKind.StoreItem, goldCost: entry.Value)),
        ];
        foreach (var offer in offers)
        {
            // An item offered at 80 that the store sells for 100 gets a previous price of 100; one
            // the store does not list gets 0 and so counts as exclusive. Both values go into the
            // shared record, so other copies of the item show them too.
            offer.blackMarketPreviousGoldCost = StorePrice(offer);
            offer.blackMarketIsExclussive = offer.blackMarketPreviousGoldCost == 0;
        }
        return offers;
    }

    public List<Item> GetMyItems(string itemCategoryName, bool includeEmpties)
    {
        // With empties the list starts from the main game's catalogue and fills in the counts, so
        // items without an owned entry appear as well.
        var items = includeEmpties
            ? CatalogueOf(GameType.MainGame).Select(item => item.Copy(ItemKind.MyItem, Count(item)))
            : Owned();
        return [.. items.Where(item => item.ServerCategory == itemCategoryName && item is not ItemBookOfWarPack)];
    }

    public List<Item> GetMyItems(ItemCategory category) =>
        [.. Owned().Where(item => item.Amount > 0 && item.ItemCategory == category && item is not ItemBookOfWarPack)];

    public List<Item> GetMyItems(ItemCategory category, ItemRarity rarity) =>
        GetMyItems(category).FindAll(item => item.Rarity == rarity);

    /// <summary>
    /// March speed-ups are left out here and have GetMyAndStoreItemsMarchSpeedUp instead.
    /// </summary>
    public List<Item> GetMyAndStoreItems(ItemCategory category) =>
        OwnedOrForSale(item => item.ItemCategory == category && item is not ItemMarchSpeedUp);

    public List<Item> GetMyAndStoreItems(string itemCategoryName) =>
        OwnedOrForSale(item => item.ServerCategory == itemCategoryName, withPromoted: true);

    public List<Item> GetMyAndStoreItemsSpeedUp(ItemSpeedUp.Type type) =>
        OwnedOrForSale(item => item is ItemSpeedUp speedUp && speedUp.SpeedUpType == type);

    public List<Item> GetMyAndStoreItemsMarchSpeedUp() => OwnedOrForSale(item => item is ItemMarchSpeedUp);

    public List<Item> GetAllPlayerArenaItems() => [.. Owned(GameType.BattleRoyale)];

    public List<Item> GetPlayerArenaItems(ItemCategory _category) =>
        GetAllPlayerArenaItems().FindAll(item => item.ItemCategory == _category);

    public List<Item> GetPlayerArenaItems(string itemCategoryName) =>
        GetAllPlayerArenaItems().FindAll(item => item.ServerCategory == itemCategoryName);

    /// <summary>
    /// Callers get null, not an empty list, when nothing matches.
    /// </summary>
    public List<ItemBoost>? GetArenaBoostersOfType(ItemCategory _category) =>
        NullIfNone<ItemBoost>(GetPlayerArenaItems(_category));

    public List<ItemToken>? GetItemTokens() => NullIfNone<ItemToken>(GetMyItems(ItemCategory.Token));

    /// <summary>
    /// A null timer gives an empty list.
    /// </summary>
    public List<Item> GetSpeedUpByTimerPressedItems(QueueTimer? timer) => [.. timer?.ListSpeedUps(this) ?? []];

    public bool HasTemporaryBooster(string boostName, GameType boostType) =>
        Owned(boostType).OfType<ItemBoost>().Any(boost => boost.BoostName == boostName);

    public bool AreBeginnerTeleportsAvailable() => Owned().Any(item => IsBeginnerTeleport(item) && item.Amount > 0);

    /// <summary>How much of the resource type <paramref name="id"/> the gold buys.</summary>
    public long GetResourceItemsForGold(int id, uint gold) =>
        QuantityForGold(ForSale().OfType<ItemResource>().Where(item => item.Type == id), gold);

    /// <summary>
    /// Matches offers by ServerCategory, while the overload with an int matches the type of the
    /// resource.
    /// </summary>
    public long GetResourceItemsForGold(string item, uint gold) => QuantityForGold(GetStoreItems(item), gold);

    public ItemArenaTicket? GetItemArenaTicket() => FirstOwned<ItemArenaTicket>();

    /// <summary>
    /// Searches the whole catalogue, arena items included, and does not require the store to list
    /// the ticket: the price is then 0. Null means that the catalogue has no ticket.
    /// </summary>
    public Item? GetStoreItemsArenaTicket() =>
        Catalogue.OfType<ItemArenaTicket>().FirstOrDefault() is { } ticket
            ? ticket.Copy(goldCost: StorePrice(ticket))
            : null;

    /// <summary>An owned teleport that takes a destination; in the main game the beginner's is spent first.</summary>
    public ItemTeleport? GetTeleportItem(GameType itemType)
    {
        // Keeps the catalogue's order, which decides between several teleports when no beginner's
        // one is preferred.
        var aimed = CatalogueOf(itemType)
            .OfType<ItemTeleport>()
            .Where(teleport => HasOwnedEntry(teleport) && teleport.TeleportType != ItemTeleport.Type.Random)
            .ToList();
        var preferred = itemType == GameType.MainGame ? aimed.Find(IsBeginnerTeleport) : null;
        // Copy is called without arguments, so Amount is 0 and ItemKind is NotSet on the result;
        // the count has to be asked for separately. The cast holds because the clone keeps its
        // runtime type.
        return (ItemTeleport?)(preferred ?? aimed.FirstOrDefault())?.Copy();
    }

    public ItemRefreshQuests? GetRefreshQuestsItem(ItemRefreshQuests.Type type) =>
        Owned().OfType<ItemRefreshQuests>().FirstOrDefault(item => item.QuestType == type && item.Amount > 0);

    public ItemRefreshQuests? GetRefreshQuestsStoreItem(ItemRefreshQuests.Type type) =>
        ForSale().OfType<ItemRefreshQuests>().FirstOrDefault(item => item.QuestType == type);

    public ItemMarchRecall? GetMarchRecallItem(GameType itemType) => FirstOwned<ItemMarchRecall>(itemType);

    public ItemMarchRecall? GetMarchRecallStoreItem() => ForSale().OfType<ItemMarchRecall>().FirstOrDefault();

    public ItemChangeName? GetChangeNameStoreItem() => ForSale().OfType<ItemChangeName>().FirstOrDefault();

    public ItemEquipHeroPreset? GetEquipHeroPresetItem(GameType itemType) => FirstOwned<ItemEquipHeroPreset>(itemType);

    public ItemResetHeroPreset? GetResetHeroPresetItem() => FirstOwned<ItemResetHeroPreset>();

    public ItemResetHeroSkills? GetResetHeroSkillsItem(GameType itemType) => FirstOwned<ItemResetHeroSkills>(itemType);

    public ItemResetMarchPreset? GetResetMarchPresetItem() => FirstOwned<ItemResetMarchPreset>();

    public ItemBookmark? GetItemBookmark() => FirstOwned<ItemBookmark>();

    public ItemCommanderResetSkills? GetCommanderResetSkillsItem() => FirstOwned<ItemCommanderResetSkills>();

    private static bool IsBeginnerTeleport(Item item) =>
        item is ItemTeleport { TeleportType: ItemTeleport.Type.Beginner };

    /// <summary>
    /// Game types other than MainGame are treated as one group: an arena item belongs to whichever
    /// of them is asked for, and a normal item to none.
    /// </summary>
    private static bool BelongsTo(Item item, GameType game) => item.IsArenaItem == (game != GameType.MainGame);

    private static List<T>? NullIfNone<T>(List<Item> items) =>
        items.OfType<T>().ToList() is { Count: > 0 } found ? found : null;

    private static long QuantityForGold(IEnumerable<Item> offers, long gold)
    {
        long total = 0;
        // Spends the gold on the dearest offer first and the remainder on cheaper ones. With 250
        // gold and offers of 1000 for 100 and 200 for 30, it takes two of the first and one of the
        // second, 2200 in total. Offers without a price are dropped, as they would divide by zero.
        foreach (var offer in offers.Where(offer => offer.GoldCost > 0).OrderByDescending(offer => offer.GoldCost))
        {
            // The division has to come before the multiplication, since it rounds down to whole
            // items, and before the next line reduces the gold.
            total += gold / offer.GoldCost * offer.Quantity;
            gold %= offer.GoldCost;
        }
        return total;
    }

    private int Count(Item item) => GetItemsNoOwned(item.IntegerId);

    /// <summary>
    /// An item the store does not list has a price of 0.
    /// </summary>
    private int StorePrice(Item item) => storeItemsDict.GetValueOrDefault(item.IntegerId);

    /// <summary>
    /// True for an entry with a count of 0 as well, which is where it differs from testing Count.
    /// </summary>
    private bool HasOwnedEntry(Item item) => playerOwnedItemsDict.ContainsKey(item.IntegerId);

    private IEnumerable<Item> CatalogueOf(GameType game) => Catalogue.Where(item => BelongsTo(item, game));

    private IEnumerable<(Item Item, int Value)> Listed(Dictionary<int, int> map, GameType game = GameType.MainGame)
    {
        // Runs lazily over the live dictionary, so adding an id before the caller has finished
        // would make the loop throw.
        foreach (var (id, value) in map)
        {
            // Ids without a definition are skipped silently, as are items of the other kind of
            // game.
            if (GetItemConfig(id) is { } item && BelongsTo(item, game))
                yield return (item, value);
        }
    }

    private IEnumerable<Item> Owned(GameType game = GameType.MainGame) =>
        Listed(playerOwnedItemsDict, game).Select(entry => entry.Item.Copy(ItemKind.MyItem, entry.Value));

    /// <summary>
    /// Amount is the number the player already owns, not a stock; GoldCost is the store's price.
    /// </summary>
    private IEnumerable<Item> ForSale() =>
        Listed(storeItemsDict).Select(entry => entry.Item.Copy(ItemKind.StoreItem, Count(entry.Item), entry.Value));

    /// <summary>
    /// Skips entries with a count of 0, so a result can be spent; null means none is left.
    /// </summary>
    private T? FirstOwned<T>(GameType game = GameType.MainGame)
        where T : Item => Owned(game).OfType<T>().FirstOrDefault(item => item.Amount > 0);

    private List<Item> OwnedOrForSale(Func<Item, bool> wanted, bool withPromoted = false)
    {
        List<Item> items = [];
        foreach (
            var item in CatalogueOf(GameType.MainGame).Where(item => item is not ItemBookOfWarPack && wanted(item))
        )
        {
            // An item with 3 owned and a store price of 50 becomes a single MyItem with Amount 3
            // and GoldCost 50. One that was never owned becomes a StoreItem with Amount 0. The
            // last branch is reached only by items neither held nor sold, and adds those whose id,
            // as text, is a key of the active store packs.
            if (Count(item) > 0 || storeItemsDict.ContainsKey(item.IntegerId))
                items.Add(
                    item.Copy(HasOwnedEntry(item) ? ItemKind.MyItem : ItemKind.StoreItem, Count(item), StorePrice(item))
                );
            else if (withPromoted && !HasOwnedEntry(item) && BoostsInActiveStorePacks.ContainsKey($"{item.IntegerId}"))
                items.Add(item.Copy(ItemKind.PromoPackItem));
        }
        return items;
    }
}
