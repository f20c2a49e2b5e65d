namespace tovo.Core;

public partial class GameManager
{
    private static Dictionary<int, int> _recentItems = [];

    /// <summary>How many more item pushes the handlers of <see cref="UpdatePlayerItemsViews"/> live for.</summary>
    private int refreshCycles;

    /// <summary>Raised after the owned counts changed.</summary>
    public static Signal OnRefreshPlayerItems { get; } = new();

    /// <summary>One-shot redraws, dropped after the item push that answers a use.</summary>
    public static event Action? UpdatePlayerItemsViews;

    /// <summary>One-shot redraws for the next resources push.</summary>
    public static event Action? QueuedUpdates;

    /// <summary>Raised when the use of a speed-up starts.</summary>
    public static Signal<Item> OnUseItem { get; } = new();

    /// <summary>Notifies whenever <see cref="RecentItems"/> changes.</summary>
    public static ReactiveProperty<bool> UpdateRecentItems { get; } = new();

    /// <summary>By item id, the units received since the player last looked at the item.</summary>
    public static Dictionary<int, int> RecentItems
    {
        get => _recentItems;
        set
        {
            _recentItems = value;
            UpdateRecentItems.OnNext(true);
        }
    }

    public static void MarkItemAsRecent(int id, int gain)
    {
        RecentItems[id] = RecentItems.GetValueOrDefault(id) + gain;
        UpdateRecentItems.OnNext(true);
    }

    public static void MarkItemAsSeen(int id)
    {
        RecentItems.Remove(id);
        UpdateRecentItems.OnNext(true);
    }

    public void CallUpdatePlayerItems()
    {
        refreshCycles--;
        UpdatePlayerItemsViews?.Invoke();
        if (refreshCycles == 0)
            UpdatePlayerItemsViews = null;
    }

    public static void CallQueuedUpdates()
    {
        QueuedUpdates?.Invoke();
        QueuedUpdates = null;
    }

    private static void LoadItemConfig(JsonNode config)
    {
        var items = Game.Instance.Items;
        if (config.GetValue("gameItems") is { } definitions)
            items.ItemDetails = definitions;
        if (config.GetValue("storeItems") is { } prices)
            items.StoreItems = prices;
        if (config.GetValue("allianceStoreItems") is { } alliancePrices)
            items.AllianceStoreItems = alliancePrices;
        if (config.GetValue("blackMarketStoreItems") is { } blackMarketPrices)
            items.PlayerBlackMarketItems = blackMarketPrices;
    }

    internal static void LoadItems(JsonNode player)
    {
        var game = Game.Instance;

        // Counts and markers outlive a new log-in, but only of the same account.
        var isNewOwner = game.Items.ChangeOwner(game.User.Id);
        if (isNewOwner)
            RecentItems = [];
        if (player.GetValue("items") is not { } counts)
            return;
        if (isNewOwner)
            game.Items.PlayerItems = counts;
        else
            game.Items.RefreshAll(counts);
    }

    private void BindItemPushes() => OnPush("onRefreshItems", RefreshItems);

    internal void RefreshItems(JsonNode? body)
    {
        var items = Game.Instance.Items;
        foreach (var (id, count) in body.GetValue("items").Members())
            items.RefreshOwnedItem(id, count.AsInt());

        CallUpdatePlayerItems();
        OnRefreshPlayerItems.Fire();
        items.ResetPlayerTokens();
        RefreshShopEventWindow(body.GetValue("items"));
    }
}
