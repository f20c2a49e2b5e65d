namespace tovo.Store;

/// <summary>A store pack that the player holds month by month, with a reward to collect every day.</summary>
public class Subscription
{
    /// <summary>Reads the record that the server pushes.</summary>
    public Subscription(JsonNode? json)
        : this(json, "storePackId", "expirationDate", "isCollected") { }

    private Subscription(JsonNode? json, string idKey, string expiryKey, string collectedKey)
    {
        PackId = json.Int(idKey);
        ExpireDate = json.Date(expiryKey) ?? default;
        IsCollected = json.Bool(collectedKey);
        SpecialTitle = json.Text("specialTitle");
        Streak = json.Int("streak");

        var rewards = json.GetValue("rewards");
        GoldAmount = rewards.Int("gold");
        GoldIncrease = rewards.Int("increase", -1);
        GoldCap = rewards.Int("cap", -1);
        ItemsJsonArray = rewards.GetValue("items") as JsonArray;
        BonusesNode = rewards.GetValue("bonuses");
        PerksJsonArray = rewards.GetValue("perks") as JsonArray;
        PopulateStoreProducts();
    }

    /// <summary>The initial state sends the same record under other key names.</summary>
    public static Subscription FromInitialState(JsonNode? json) => new(json, "packId", "finishAt", "collected");

    public int PackId { get; }

    /// <summary>Today's reward has been collected.</summary>
    public bool IsCollected { get; set; }
    public int GoldAmount { get; }

    /// <summary>Added to the day's gold for each month of the streak; negative when it does not grow.</summary>
    public int GoldIncrease { get; }
    public int GoldCap { get; }
    public DateTime ExpireDate { get; }
    public string SpecialTitle { get; }

    /// <summary>Months subscribed in a row, before the current one.</summary>
    public int Streak { get; }
    public JsonArray? ItemsJsonArray { get; }
    public JsonNode? BonusesNode { get; }
    public JsonArray? PerksJsonArray { get; }
    public List<StoreProductDisplay> ProductOffering { get; } = [];
    public List<StoreProductDisplay> PerksOffering { get; } = [];
    public List<StoreProductDisplay> PermanentOffering { get; } = [];

    /// <summary>The rows that grow month by month.</summary>
    public List<StoreProductDisplay> MontlyDynamic { get; } = [];

    public AutoRenewableSubscriptionShowType ShowType => AutoRenewableSubscriptionShowType.Subscribed;
    public bool IsAutoRenewableSubscription => PerksJsonArray != null || BonusesNode != null;
    public bool IsActive => Game.Instance.CurrentUtcTime < ExpireDate;

    /// <summary>What the chests of so many days hold together.</summary>
    public List<StoreProductDisplay> RewardsOver(int days) =>
        [
            .. ProductOffering
                .Where(row => row.typeException == StoreProductDisplay.TypeException.Gold)
                .Select(row => row with { displayAmount = $"{days}" }),
            .. IAPStoreProductFormatter.ParseItems(ItemsJsonArray, days),
        ];

    public override string ToString() =>
        $"[Subscription]: packId: {PackId}, isCollected: {IsCollected}, specialTitle: {SpecialTitle}, expireDate: {ExpireDate}";

    private void PopulateStoreProducts()
    {
        if (GoldIncrease >= 0)
            ProductOffering.Add(
                IAPStoreProductFormatter.GrowingGoldRow(GoldAmount, GoldIncrease, GoldCap, Streak, amount: "")
            );
        else if (GoldAmount > 0)
            ProductOffering.Add(IAPStoreProductFormatter.GoldRow(GoldAmount, amount: "") with { defaultValue = -1 });
        if (GoldIncrease >= 0)
            MontlyDynamic.Add(ProductOffering[0]);

        ProductOffering.AddRange(IAPStoreProductFormatter.ParseItems(ItemsJsonArray));
        PerksOffering.AddRange(IAPStoreProductFormatter.ParsePerks(PerksJsonArray));
        PermanentOffering.AddRange(IAPStoreProductFormatter.ParseBonuses(BonusesNode));
        MontlyDynamic.AddRange(PermanentOffering.Where(row => row.HasDynamicValue()));
    }
}
