/*
 * Loads the store's part of the game state and keeps it current. LoadStoreConfig reads the
 * catalogue and settings, LoadStore the player's own data, and BindStorePushes registers the
 * handlers for later changes from the server. The results go mostly into Game.Instance. A pushed
 * pack list is kept as raw JSON and turned into products by RefreshStorePacks, which fires
 * UpdateStorePacks last.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static Signal UpdateStorePacks { get; } = new();

    /// <summary>The friends' gold that waits to be collected, in order of arrival.</summary>
    public List<FBGoldReceived> fbGoldReceived { get; private set; } = [];

    public static void FireUpdateStorePacks() => UpdateStorePacks.Fire();

    /// <summary>Rebuilds the player's packs from the list that the server last pushed.</summary>
    public void RefreshStorePacks()
    {
        var game = Game.Instance;
        // Both lists are emptied before the packs are built, so that nothing from the previous
        // offer remains and nothing added during the building is lost.
        ItemsHandler.BoostsInActiveStorePacks = [];
        ItemsHandler.PromoPacksWithTempBoosts = [];
        // Built into a list once, so that the sorted list and the tiers below share the same
        // objects; a lazy query would construct each pack twice. Entries that are not JSON objects
        // are dropped.
        List<IAPStoreProduct> packs =
        [
            .. game
                .StorePacks.OfType<JsonObject>()
                .Select(json =>
                    json.Has("downloadPath") ? new IAPStoreProductAssetBundle(json) : new IAPStoreProduct(json)
                ),
        ];
        // The sort is stable, so packs with the same position keep the server's order.
        game.InAppPurchaseStoreItems = [.. packs.OrderBy(pack => pack.Position)];
        // Packs without artwork all go under key 0, together with any bundle whose own tier is 0.
        // Within a tier the server's order holds, not Position. A tier without packs has no key at
        // all.
        game.InAppPurchaseStoreItemsTierTypes = packs
            .GroupBy(pack => pack is IAPStoreProductAssetBundle ? pack.TierType : 0)
            .ToDictionary(tier => tier.Key, tier => tier.ToList());
        IAPStoreManager.Instance.LoadProducts();
        // Fired last, so that listeners find the new lists in place.
        FireUpdateStorePacks();
    }

    /// <summary>The packs list items and alliance gifts, so those are loaded first.</summary>
    private static void LoadStoreConfig(JsonNode config)
    {
        var game = Game.Instance;
        if (config.GetValue("storePacksExternalIds") is { } products)
        {
            // Products without an "android" id are left out, and a missing internalId becomes -1.
            game.GameStorePacks =
            [
                .. products
                    .Elements()
                    .Where(json => json.Has("android"))
                    .Select(json => new GameStorePack(
                        json.Text("android"),
                        json.Int("internalId", -1),
                        json.Bool("isSubscription")
                    )),
            ];
            // Called once GameStorePacks holds the new ids.
            IAPStoreManager.Instance.GetGameProducts();
        }
        if (config.GetValue("storePacks") is { } packs)
            LoadPackCatalogue([.. packs.Members().Select(pack => pack.Value)]);
        // Like the other settings here, an absent value keeps the present one, so a partial config
        // does not reset the rest.
        game.AreCouponsHidden = config.GetValue("disableCoupons").Bool("android", game.AreCouponsHidden);
        if (config.GetValue("blackMarketStore") is { } market)
            (game.BlackMarketRefreshesStep, game.BlackMarketRefreshesMaxCost) = (
                market.UInt("step"),
                market.UInt("maxCost")
            );
        LoadVideoAdsConfig(config.GetValue("videoAds"));
    }

    /// <summary>
    /// Takes a list because the packs are read twice. StorePacksInfo gets an entry for each pack,
    /// whereas AllStorePacks skips those without a ProductBackEndId and keeps the first of any that
    /// share one.
    /// </summary>
    private static void LoadPackCatalogue(List<JsonNode> packs)
    {
        var game = Game.Instance;
        game.StorePacksInfo = [.. packs.Select(json => new StorePackInfo(json))];
        game.AllStorePacks = [];
        foreach (var pack in packs.Select(json => new IAPStoreProductAssetBundle(json)))
            if (pack.ProductBackEndId is { } id)
                game.AllStorePacks.TryAdd(id, pack);
    }

    private static void LoadVideoAdsConfig(JsonNode? ads)
    {
        var game = Game.Instance;
        // The interval is converted from seconds, so its presence is tested first; the other
        // values simply fall back on themselves.
        if (ads.Has("interval"))
            game.VideoAdsInterval = TimeSpan.FromSeconds(ads.Int("interval"));
        game.VideoAdsSpeedupPercent = ads.Float("speedUpPercent", game.VideoAdsSpeedupPercent);
        game.VideoAdsMinTimer = ads.Int("min", game.VideoAdsMinTimer);
        game.VideoAdsMaxTimer = ads.Int("max", game.VideoAdsMaxTimer);
    }

    /// <summary>A subscription can grant the second builder, so this precedes the construction timers.</summary>
    private void LoadStore(JsonNode player)
    {
        var game = Game.Instance;
        game.PromosDisplayMode = player.Int("promoPackDisplay", game.PromosDisplayMode);
        game.StoreGroup = player.GetValue("storeGroup")?.AsText() ?? game.StoreGroup;
        // Unlike the fields above, this does not keep its old value: without a date it becomes
        // DateTime's default, the earliest date there is.
        game.LastViewedVideoAd = player.GetValue("ads").Date("lastView") ?? default;
        if (player.GetValue("subscriptions") is { } subscriptions)
            LoadSubscriptions(subscriptions);
        LoadDailyBonus(player.GetValue("dailyBonus"));
        uiScripts.uiSecretGift.Set(player.GetValue("secretGift"));
        LoadFriendGold(player);
    }

    // A new day brings the same gifts again, and an open list knows those that it has.
    private void LoadFriendGold(JsonNode player)
    {
        // While the query runs, the field still holds the old list, so Find can return the gift
        // object already known. Gifts that the server no longer lists fall away with the old list.
        fbGoldReceived =
        [
            .. from json in player.GetValue("fbGoldReceived").Elements()
            let gift = new FBGoldReceived(json)
            select fbGoldReceived.Find(gift.IsSameAs) ?? gift,
        ];
        Game.Instance.FBGoldCollectedCount = player.Int("fbGoldCollected");
    }

    private static void LoadSubscriptions(JsonNode subscriptions)
    {
        var game = Game.Instance;
        // Perks are cleared together with the subscriptions and rebuilt from them, so that a perk
        // whose subscription is gone does not survive.
        game.PlayerSubscriptions.Clear();
        game.Perks.Clear();
        // If a pack id occurs twice, the first entry wins and only its perks are added.
        foreach (var subscription in subscriptions.Elements().Select(Subscription.FromInitialState))
            if (game.PlayerSubscriptions.TryAdd(subscription.PackId, subscription))
                game.Perks.Add(subscription.PerksJsonArray);
    }

    /// <summary>
    /// Serves both the log-in and the onRefreshDailyBonus push. Fields that are absent keep their
    /// values, so a push may carry only what changed.
    /// </summary>
    private static void LoadDailyBonus(JsonNode? bonus)
    {
        var game = Game.Instance;
        if (bonus.Has("daysInARow"))
            game.CurrentDayInARow = game.CurrentDayInARowForDailyReward = bonus.Int("daysInARow");
        game.isDailyBonusAvailable = bonus.Bool("available", game.isDailyBonusAvailable);
        game.DailyRewards = bonus.GetValue("rewards") as JsonArray ?? game.DailyRewards;
        game.CurrentRewardToBeCollectedForDailyReward = bonus.Int(
            "rewardId",
            game.CurrentRewardToBeCollectedForDailyReward
        );
    }

    private void BindStorePushes()
    {
        OnPush("onFbGoldReceived", ReceiveFriendGold);
        OnPush("onRefreshVip", RefreshVip);
        OnPush("onRefreshDailyBonus", LoadDailyBonus);
        OnPush("onSubscriptionUpdated", UpdateSubscription);
        OnPush("onRefreshStorePacks", ReceiveStorePacks);
    }

    private void ReceiveFriendGold(JsonNode? body)
    {
        var senderId = body.Text("fbSenderId");
        // A sender has at most one unexpired gift added by pushes: a second push while the first
        // still runs leaves the list alone, yet the notification appears again.
        if (!fbGoldReceived.Any(gift => gift.SenderId == senderId && !gift.IsExpired))
            fbGoldReceived.Add(new(senderId, body.Date("sentOn")));
        // The friend's name is escaped so that characters in it are not read as markup.
        UINotification.Instance.Show(
            Localization.Get("GoldGiftReceivedTitle"),
            Localization.Get("GoldGiftReceivedMessage", ("FRIEND_NAME", Markup.Escape(body.Text("fbName")))),
            "gold_l"
        );
        uiScripts.uiCollectGoldButton.UpdateCollectGoldTimer();
    }

    private static void UpdateSubscription(JsonNode? body)
    {
        var game = Game.Instance;
        var subscription = new Subscription(body);
        // Overwrites an earlier subscription to the same pack, so a renewal replaces its
        // predecessor. An expired one is stored as well.
        game.PlayerSubscriptions[subscription.PackId] = subscription;
        // A subscription that expires at this very moment still counts as running.
        if (subscription.ExpireDate >= game.CurrentUtcTime)
        {
            game.Perks.Add(subscription.PerksJsonArray);
            return;
        }
        // Removal takes the perks away outright, so they are given back from the active
        // subscriptions. If two packs grant the same perk and one expires, the loop restores it
        // from the other.
        game.Perks.Remove(subscription.PerksJsonArray);
        // Another subscription may still pay for the same perk.
        foreach (var running in game.PlayerSubscriptions.Values.Where(other => other.IsActive))
            game.Perks.Add(running.PerksJsonArray);
    }

    private void ReceiveStorePacks(JsonNode? body)
    {
        // An empty array is a valid offer and leads to a rebuild with no packs. A body that is not
        // an array empties only the raw list; the packs built earlier stay until the next
        // RefreshStorePacks.
        Game.Instance.StorePacks = body as JsonArray ?? [];
        if (body is JsonArray)
            RefreshStorePacks();
    }
}
