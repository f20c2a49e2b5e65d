namespace tovo.City;

/// <summary>One of the player's five resources: the stock, and the production piling up in the buildings.</summary>
public sealed class Resource
{
    private sealed record Kind(string Name, string Sprite, QuestReward Reward, BonusType? Bonus);

    private static readonly Kind[] Kinds =
    [
        new("", "", QuestReward.Food, null),
        new("Stone", "Icon_Concrete", QuestReward.Stone, BonusType.STONE_PRODUCTION),
        new("Wood", "Icon_Fuel", QuestReward.Wood, BonusType.WOOD_PRODUCTION),
        new("Iron", "Icon_Steel", QuestReward.Iron, BonusType.IRON_PRODUCTION),
        new("Food", "Icon_Food", QuestReward.Food, BonusType.FOOD_PRODUCTION),
        new("Silver", "Icon_Cash", QuestReward.Silver, BonusType.SILVER_PRODUCTION),
    ];

    private ulong _waiting;
    private DateTime _updatedAt;
    private ulong _lowerLimit;

    /// <summary>The share of the capacity above which the city offers a collection.</summary>
    public static float m_CollectLowerLimitPercentage { get; set; } = 0.05f;

    public ReactiveProperty<ulong> AmountProperty { get; } = new();
    public ReactiveProperty<Common.ResourceCollectStatus> ResourceCollectStatusProperty { get; } = new();

    /// <summary>The server has sent the amount since the last log-in began.</summary>
    public bool IsKnown { get; private set; }

    public int Type { get; private set; }
    public string Name => OwnKind.Name;

    /// <summary>The stock that the player can spend.</summary>
    public ulong Amount => AmountProperty.Value;
    public string LabelText => Utils.FormatNumberKilo(Amount);

    /// <summary>The most production that can wait in the buildings.</summary>
    public ulong Capacity { get; set; }
    public uint OverallHourlyIncome { get; set; }

    /// <summary>Consumption per hour, of which the server sends none.</summary>
    public uint Upkeep => 0;

    /// <summary>The production waiting now. A store above its capacity is not cut.</summary>
    public ulong GetCollectAmount
    {
        get
        {
            if (_waiting >= Capacity)
                return _waiting;
            // The server counts whole seconds.
            var elapsed = Math.Floor((Game.Instance.CurrentUtcTime - _updatedAt).TotalSeconds);
            return Math.Min(_waiting + uint.CreateSaturating(elapsed * OverallHourlyIncome / 3600), Capacity);
        }
    }

    private Kind OwnKind => KindOf(Type);

    public string GetSpriteName() => OwnKind.Sprite;

    public QuestReward GetRewardType() => OwnKind.Reward;

    /// <summary>As what an amount of that type of resource flies to the HUD.</summary>
    public static QuestReward RewardOf(int type) => KindOf(type).Reward;

    public void SetResourceData(JsonNode? json)
    {
        Type = json.Int("type", Type);
        _waiting = (ulong)json.Long("amount", (long)_waiting);
        if (json.Has("updated_at"))
            _updatedAt = Utils.FromUnixTime(json.Long("updated_at"));

        var bonus =
            json.Double("productionBonus")
            + AllianceBonus(BonusType.RESOURCE_PRODUCTION)
            + AllianceBonus(OwnKind.Bonus);
        double factor = (float)(Math.Max(bonus, 0) + 100) / 100f;
        OverallHourlyIncome = Convert.ToUInt32(Math.Max(json.Double("production"), 0) * factor);
        Capacity = Convert.ToUInt64(Math.Max(json.Double("capacity"), 0) * factor);
        _lowerLimit = (ulong)(m_CollectLowerLimitPercentage * Capacity);

        // Last, so that observers of the stock see the whole record.
        SetAmount((ulong)json.Long("realAmount", (long)Amount));
    }

    /// <summary>Another player may follow.</summary>
    public void Reset()
    {
        ResourceCollectStatusProperty.Value = Common.ResourceCollectStatus.NONE;
        IsKnown = false;
        (_waiting, AmountProperty.Value) = (0, 0);
    }

    public void SetResourceData(Resource other)
    {
        Type = other.Type;
        _waiting = other._waiting;
        _updatedAt = other._updatedAt;
        OverallHourlyIncome = other.OverallHourlyIncome;
        Capacity = other.Capacity;
        SetAmount(other.Amount);
    }

    /// <summary>Decides, once a second, whether the city offers a collection.</summary>
    public void UpdateResourceData()
    {
        var waiting = GetCollectAmount;
        ResourceCollectStatusProperty.Value =
            waiting <= _lowerLimit ? Common.ResourceCollectStatus.NONE
            : waiting < Capacity ? Common.ResourceCollectStatus.COLLECT_AVAILABLE
            : Common.ResourceCollectStatus.COLLECT_READY;
    }

    private void SetAmount(ulong amount)
    {
        var isNews = !IsKnown;
        IsKnown = true;
        // The first amount after a log-in is told even if it is 0, as it was until then.
        if (isNews)
            AmountProperty.OnNext(amount);
        else
            AmountProperty.Value = amount;
    }

    private static Kind KindOf(int type) => Kinds.ElementAtOrDefault(type) ?? Kinds[0];

    private static double AllianceBonus(BonusType? type) =>
        Game.Instance.Bonuses.AllianceBonusesValues.GetValueOrDefault(type ?? BonusType.NONE);
}
