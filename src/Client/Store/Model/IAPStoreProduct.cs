/*
 * Turns the server's JSON, or a running subscription, into a pack that the store can show and
 * sell. The JSON constructor reads the ids and the streak, then contents, presentation and limits;
 * later steps use what earlier ones set. The other constructor takes the subscription's own
 * numbers and borrows the rows of its catalogue pack. Packs are equal when their identity is, so
 * CurrentOffer can find the renewed pack from an old object. Dates are reckoned from the game's
 * clock, and IsAvailable tells listeners when it is assigned.
 */
using static tovo.Store.IAPStoreProductFormatter;

namespace tovo.Store;

/// <summary>One store pack: what it gives, where the store shows it and how the offer is limited.</summary>
public partial class IAPStoreProduct
{
    /// <summary>
    /// Keeps SecondsUntil within an int, which ends at about 2.1 billion.
    /// </summary>
    private const double MaxSeconds = 1_000_000_000;

    public IAPStoreProduct(JsonNode? json)
    {
        // The ids and the streak come before ReadContents, which hands ProductId to the item rows
        // and Streak to the growing gold row.
        ProductBackEndId = json.GetValue("internalId")?.AsText();
        ProductId = json.GetValue("externalId").GetValue("android")?.AsText();
        Streak = json.Int("streak");
        StreakExtension = json.Int("streakExtension");
        LastSubscriptionDate = json.Date("lastSubscriptionDate") ?? default;
        ReadContents(json);
        // Must follow ReadContents, whose subscription text is the fallback for
        // SpecialDescription.
        ReadPresentation(json);
        ReadLimits(json);
    }

    /// <summary>A running subscription, shown with the rows of its pack in the catalogue.</summary>
    public IAPStoreProduct(Subscription subscription)
    {
        StoreSection = StoreSection.Subscriptions;
        PackType = PackTypeEnum.Subscription;
        // ProductId stays null here, so the identity becomes "#" and this id, and it doesn't equal
        // the catalogue pack that has a product id.
        ProductBackEndId = $"{subscription.PackId}";
        Streak = subscription.Streak;
        SpecialTitle = subscription.SpecialTitle;
        GoldAmount = subscription.GoldAmount;
        GoldIncrease = subscription.GoldIncrease;
        GoldCap = subscription.GoldCap;
        ExpireTime = subscription.ExpireDate;
        // Rounded up, so 36 hours left count as 2 days.
        DaysValidSubscription = (int)Math.Ceiling(Utils.GetTimeLeft(ExpireTime) / (double)TimeSpan.SecondsPerDay);
        // A pack missing from the catalogue leaves the lists empty and the remaining values at
        // their defaults.
        if (!Game.Instance.AllStorePacks.TryGetValue(ProductBackEndId, out var pack))
            return;
        // These are the catalogue pack's own lists, not copies, so a row added to one shows up in
        // both.
        ProductOffering = pack.ProductOffering;
        PerksOffering = pack.PerksOffering;
        MontlyDynamic = pack.MontlyDynamic;
        PermanentBuffsOffering = pack.PermanentBuffsOffering;
        GoldWorth = pack.GoldWorth;
        Rarity = pack.Rarity;
        Position = pack.Position;
        DaysSubscription = pack.DaysSubscription;
    }

    /// <summary>Raised with the product id whenever <see cref="IsAvailable"/> is assigned.</summary>
    public static Signal<string?> offerStatusChanged { get; } = new();

    /// <summary>The platform store's id, and the pack's identity.</summary>
    public string? ProductId { get; }

    /// <summary>The game server's id.</summary>
    public string? ProductBackEndId { get; }
    public string? SpecialTitle { get; private set; }
    public string? SpecialDescription { get; private set; }
    public string? PackName { get; private set; }
    public PackTypeEnum PackType { get; protected set; } = PackTypeEnum.Normal;
    public StoreSection StoreSection { get; private set; } = StoreSection.GoldPacks;
    public bool IsFeatured { get; private set; }
    public List<StoreProductDisplay> ProductOffering { get; } = [];
    public List<StoreProductDisplay> PerksOffering { get; } = [];
    public List<StoreProductDisplay> PermanentBuffsOffering { get; } = [];

    /// <summary>The rows that grow month by month.</summary>
    public List<StoreProductDisplay> MontlyDynamic { get; } = [];
    public bool HasTimer { get; private set; }

    /// <summary>The offer disappears once it is bought.</summary>
    public bool IsUniqueOffer { get; private set; }
    public DateTime StartDate { get; private set; }
    /// <summary>
    /// Comes from "timeLeft" and feeds TimeLeft, while ExpireTime comes from "endAt" and decides
    /// TimerHasExpired.
    /// </summary>
    public DateTime EndDate { get; private set; }
    public DateTime ExpireTime { get; private set; }

    /// <summary>The gold of one purchase, or a subscription's daily gold.</summary>
    public int GoldAmount { get; private set; }
    public int GoldBonus { get; private set; }
    public int GoldIncrease { get; private set; }
    public int GoldCap { get; private set; }
    /// <summary>
    /// Set only from the "gold" field, so it stays 0 for a subscription with daily gold alone,
    /// where GoldAmount isn't.
    /// </summary>
    public int OneTimeGoldAmount { get; private set; }

    /// <summary>What the contents besides the gold are worth.</summary>
    public int GoldWorth { get; private set; }
    public int DaysSubscription { get; private set; }
    /// <summary>
    /// The days still to run in a held subscription; in a pack read from JSON it equals
    /// DaysSubscription.
    /// </summary>
    public int DaysValidSubscription { get; private set; }
    public int Position { get; set; }
    public int Streak { get; }
    public DateTime LastSubscriptionDate { get; }

    /// <summary>Seconds after the last purchase during which the streak still counts.</summary>
    public int StreakExtension { get; }
    public bool NotifyUser { get; private set; }
    public int IconTypeIndex { get; private set; }
    public int Limit { get; private set; }
    public int PurchasedCount { get; private set; }

    /// <summary>The purchases left are shown once there are at most this many.</summary>
    public int ShowThreshold { get; private set; }
    public int TierType { get; private set; }
    public ItemRarity Rarity { get; private set; } = ItemRarity.Common;
    public bool GetShowBonusAndAmountFromJson { get; private set; }
    public bool ShowBonus { get; private set; }
    public bool ShowPlayerName { get; private set; }

    /// <summary>The pack to scroll to after a purchase; -1 for none.</summary>
    public int NextPack { get; private set; } = -1;
    public int PackToReplace { get; private set; } = -1;
    public float PrimeTimeMultiplier { get; set; }
    public bool ReadyToCollect { get; set; }
    public bool IsCollected { get; set; }

    /// <summary>As the platform store words it; none until its products are known.</summary>
    public string? Price { get; set; }

    /// <summary>
    /// Starts as true without a signal, since the initializer fills the backing field and skips the
    /// setter. Assigning the same value again still fires.
    /// </summary>
    public bool IsAvailable
    {
        get;
        set
        {
            field = value;
            offerStatusChanged.Fire(ProductId);
        }
    } = true;

    /// <summary>Names the pack's card, and so sorts it.</summary>
    public string StoreName => $"{(TierType < 1 ? "n" : TierType)}.{Position}.{PackName}";

    /// <summary>What comes on top of the gold, as a percentage of it; empty where nothing does.</summary>
    public string BonusAmount
    {
        get
        {
            // A subscription of 100 gold for 30 days has 3000 gold, so a worth of 4500 gives
            // "150". The division drops fractions: 250 on 600 gold gives "41". Zero gold is caught
            // before it could divide.
            var gold = (long)GoldAmount * (PackType == PackTypeEnum.Subscription ? DaysSubscription : 1) + GoldBonus;
            return gold == 0 || GoldWorth == 0 ? "" : $"{GoldWorth * 100L / gold}";
        }
    }

    public bool WasSubscribedBefore => Streak > 0;
    /// <summary>
    /// False where no store pack carries this product id.
    /// </summary>
    public bool IsAutoRenewableSubscription =>
        Game.Instance.GameStorePacks.Find(pack => pack.ExternalId == ProductId)
            is { IsAutoRenewableSubscription: true };
    /// <summary>
    /// Never negative: 0 once EndDate has passed, and also for a pack without a timer, whose
    /// EndDate is the default date.
    /// </summary>
    public int TimeLeft => SecondsUntil(EndDate);

    /// <summary>It goes off sale as soon as its purchase starts.</summary>
    public bool IsBoughtOnce => IsUniqueOffer || PackType == PackTypeEnum.Subscription;

    /// <summary>This pack as the server offers it now, since each purchase renews the offers; null once it is off sale.</summary>
    public IAPStoreProduct? CurrentOffer => Game.Instance.InAppPurchaseStoreItems.Find(Equals);

    /// <summary>The player has bought all that he may, while the sale goes on for others.</summary>
    public bool IsSoldOut => CurrentOffer == null && PackType != PackTypeEnum.Subscription && !TimerHasExpired();

    /// <param name="packId">The server's id.</param>
    public static IAPStoreProduct? OnSale(int packId) =>
        Game.Instance.InAppPurchaseStoreItems.Find(pack =>
            pack.ProductBackEndId == $"{packId}" && pack.IsAvailable && !(pack.HasTimer && pack.TimerHasExpired())
        );

    // A held subscription has no product id.
    private string Identity => ProductId ?? $"#{ProductBackEndId}";

    /// <summary>
    /// A pack without "endAt" keeps the default date and counts as expired. OnSale therefore asks
    /// only where HasTimer is set, and IsSoldOut is false for such a pack.
    /// </summary>
    public bool TimerHasExpired() => ExpireTime < Game.Instance.CurrentUtcTime;

    /// <summary>
    /// Compares identities only, so two readings of the same pack are equal even if their price or
    /// limits differ.
    /// </summary>
    public override bool Equals(object? other) => other is IAPStoreProduct pack && pack.Identity == Identity;

    /// <summary>The same in every run, because the store keeps hashes of its lists.</summary>
    public override int GetHashCode() => Identity.Aggregate(0, (hash, letter) => unchecked(hash * 31 + letter));

    private static int SecondsUntil(DateTime date) =>
        (int)Math.Clamp((date - Game.Instance.CurrentUtcTime).TotalSeconds, 0, MaxSeconds);

    private void ReadContents(JsonNode? json)
    {
        // Daily rewards make the pack a subscription; otherwise an "items" field makes it special,
        // and without either it stays normal.
        var daily = json.GetValue("dailyRewards");
        if (daily != null)
            ReadDailyGold(daily);
        else if (json.Has("items"))
            PackType = PackTypeEnum.Special;

        // Read after ReadDailyGold, which sets DaysSubscription. A pack without daily rewards
        // counts once.
        var times = daily != null ? DaysSubscription : 1;
        ReadOneTimeGold(json, times);
        ProductOffering.AddRange(ParseItems((daily ?? json).GetValue("items"), times, ProductId ?? ""));
        PermanentBuffsOffering.AddRange(ParseBonuses(json.GetValue("bonuses")));
        // Adds to the growing gold row that ReadDailyGold may already have put there.
        MontlyDynamic.AddRange(PermanentBuffsOffering.Where(row => row.HasDynamicValue()));
        PerksOffering.AddRange(ParsePerks(json.GetValue("perks")));
        // A type that the gift table doesn't hold adds no row; -1 stands in for a missing field.
        ReadAllianceGift(json.Int("giftType", -1));
        GoldWorth = json.Int("goldWorth");
    }

    private void ReadDailyGold(JsonNode daily)
    {
        PackType = PackTypeEnum.Subscription;
        GoldAmount = daily.Int("gold");
        // -1 marks a field that is absent, and so a daily amount that doesn't grow.
        GoldIncrease = daily.Int("increase", -1);
        GoldCap = daily.Int("cap", -1);
        DaysSubscription = DaysValidSubscription = daily.Int("days");
        // The starting amount times the days, without any increase: 100 gold for 30 days is named
        // after 3000. The cast keeps a large product from overflowing an int.
        PackName = Utils.FormatGold((long)GoldAmount * DaysSubscription);
        var days = $"{DaysSubscription}";
        SpecialDescription = Localization.Get(
            "SubscriptionPackInfo",
            ("TOTAL_GOLD_AMOUNT", PackName),
            ("NUMBER", days)
        );

        // A growing amount gets one row that goes into both lists; a fixed one gets a plain row,
        // and only if it is above 0.
        if (GoldIncrease != -1)
        {
            var row = GrowingGoldRow(GoldAmount, GoldIncrease, GoldCap, Streak, days);
            ProductOffering.Add(row);
            MontlyDynamic.Add(row);
        }
        else if (GoldAmount > 0)
            ProductOffering.Add(GoldRow(GoldAmount, days));
    }

    private void ReadOneTimeGold(JsonNode? json, int bonusTimes)
    {
        if (json.Has("gold"))
        {
            OneTimeGoldAmount = GoldAmount = json.Int("gold");
            PackName = Utils.FormatGold(GoldAmount);
            // Goes in at the front, ahead of a daily gold row that is already there.
            ProductOffering.Insert(0, GoldRow(GoldAmount, "1"));
        }
        if (json.Has("goldBonus"))
        {
            GoldBonus = json.Int("goldBonus");
            // The row takes the number of days or 1 as its count, and its usual text is replaced
            // by the bonus wording.
            ProductOffering.Add(
                GoldRow(GoldBonus, $"{bonusTimes}") with
                {
                    displayText = Localization.Get("GoldBonus", ("GOLD", Utils.FormatGold(GoldBonus))),
                }
            );
        }
    }

    private void ReadAllianceGift(int giftType)
    {
        if (Game.AllianceGifts.TryGetValue(giftType, out var gift))
            ProductOffering.Add(
                new(gift.Name, StoreProductDisplay.TypeException.AllianceGift)
                {
                    displayAmount = "1",
                    displayIcon = gift.Icon,
                    id = giftType,
                }
            );
    }

    private void ReadPresentation(JsonNode? json)
    {
        if (json.Has("storeSection"))
            StoreSection = ParseSection(json.Text("storeSection"));
        // A value outside 1 to 4 leaves the pack Common, so no undefined rarity is cast.
        if (json.Int("rarity") is >= 1 and <= 4 and var rarity)
            Rarity = (ItemRarity)rarity;
        SpecialTitle = json.GetValue("specialTitle")?.AsText();
        // Keeps the text that ReadDailyGold wrote unless the server sends its own.
        SpecialDescription = json.GetValue("specialTitleDescription")?.AsText() ?? SpecialDescription;
        Position = json.Int("position");
        NotifyUser = json.Text("notify") == "1";
        IconTypeIndex = json.Int("icon");
        TierType = json.Int("tierType");
        IsFeatured = json.Bool("isFeatured");
        ShowBonus = json.Bool("showBonus");
        // Tells a "showBonus" sent as false from one that wasn't sent, which ShowBonus alone
        // can't.
        GetShowBonusAndAmountFromJson = json.Has("showBonus");
        NextPack = json.Int("nextPack", -1);
        PackToReplace = json.Int("packToReplace", -1);
        ShowPlayerName = json.Bool("showPlayerName");
    }

    private void ReadLimits(JsonNode? json)
    {
        var now = Game.Instance.CurrentUtcTime;
        HasTimer = json.Has("timeLeft");
        // A timer with a "limit" field may be bought repeatedly; a timer without one makes the
        // offer unique.
        IsUniqueOffer = HasTimer && !json.Has("limit");
        // The server sends seconds, not a date: a "timeLeft" of 3600 ends one hour after this
        // reading.
        if (HasTimer)
            EndDate = now.AddSeconds(json.Int("timeLeft"));
        // "duration" counts backwards from now, so 86400 puts the start one day ago.
        if (json.Has("duration"))
            StartDate = now.AddSeconds(-json.Int("duration"));
        ExpireTime = json.Date("endAt") ?? default;
        Limit = json.Int("limit");
        PurchasedCount = json.Int("timesPurchased");
        ShowThreshold = json.Int("showLeft");
    }

    private static StoreSection ParseSection(string name)
    {
        switch (name)
        {
            case "promos":
                return StoreSection.Promos;
            case "goldPacks":
                return StoreSection.GoldPacks;
            case "subscriptions":
                return StoreSection.Subscriptions;
            case "resources":
                return StoreSection.Resources;
            case "dailyDeals":
                return StoreSection.DailyDeals;
            default:
                // An unknown name is logged and the pack lands among the gold packs, so it still
                // has a place in the store.
                Log.Error("No store section defined");
                return StoreSection.GoldPacks;
        }
    }
}
