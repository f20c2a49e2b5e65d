namespace tovo.Core;

public partial class Game
{
    public Perks Perks { get; private set; } = new();

    /// <summary>By pack id. An expired subscription stays until the next log-in.</summary>
    public Dictionary<int, Subscription> PlayerSubscriptions { get; } = [];

    /// <summary>Every pack of the configuration, by the server's id.</summary>
    public Dictionary<string, IAPStoreProductAssetBundle> AllStorePacks { get; set; } = [];
    public List<StorePackInfo> StorePacksInfo { get; set; } = [];
    public List<GameStorePack> GameStorePacks { get; set; } = [];

    /// <summary>The products as the platform store describes and prices them.</summary>
    public List<IAPProduct> GameProducts { get; set; } = [];

    /// <summary>The packs on offer to this player, as the server pushed them.</summary>
    public JsonArray StorePacks { get; set; } = [];
    public List<IAPStoreProduct> InAppPurchaseStoreItems { get; set; } = [];
    public Dictionary<int, List<IAPStoreProduct>> InAppPurchaseStoreItemsTierTypes { get; set; } = [];
    public string? StoreGroup { get; set; }
    public int PromosDisplayMode { get; set; }
    public bool AlreadyDisplayedBundle { get; set; }
    public bool IsStoreVisible { get; set; }
    public bool AreCouponsHidden { get; set; }

    public List<Item> BlackMarketItem { get; set; } = [];
    public uint BlackMarketRefreshesCount { get; set; }

    /// <summary>The day, in UTC, for which the black market made its offer.</summary>
    public DateTime BlackMarketDay { get; set; }
    public uint BlackMarketRefreshesStep { get; set; }
    public uint BlackMarketRefreshesMaxCost { get; set; }

    public JsonArray? DailyRewards { get; set; }
    public int CurrentDayInARow { get; set; }
    public int CurrentDayInARowForDailyReward { get; set; }
    public int CurrentRewardToBeCollectedForDailyReward { get; set; }
    public bool isDailyBonusAvailable { get; set; }
    public int FBGoldCollectedCount { get; set; }

    public DateTime LastViewedVideoAd { get; set; }
    public TimeSpan VideoAdsInterval { get; set; }
    public int VideoAdsMinTimer { get; set; }
    public int VideoAdsMaxTimer { get; set; }

    /// <summary>The fraction of a timer's time left that a video removes.</summary>
    public float VideoAdsSpeedupPercent { get; set; }

    internal void ResetStore()
    {
        Perks = new();
        PlayerSubscriptions.Clear();
        StorePacks = [];
        InAppPurchaseStoreItems = [];
        InAppPurchaseStoreItemsTierTypes = [];
        BlackMarketItem = [];
        AlreadyDisplayedBundle = false;
        isDailyBonusAvailable = false;
        StoreGroup = null;
        PromosDisplayMode = 0;
        BlackMarketRefreshesCount = 0;
        DailyRewards = null;
        CurrentDayInARow = CurrentDayInARowForDailyReward = CurrentRewardToBeCollectedForDailyReward = 0;
    }
}
