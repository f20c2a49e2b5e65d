namespace tovo.Quests;

/// <summary>What city quests, timed quests and daily tasks share: an order and rewards.</summary>
public class BaseQuest
{
    private static readonly QuestReward[] Resources =
    [
        QuestReward.Food,
        QuestReward.Stone,
        QuestReward.Iron,
        QuestReward.Wood,
        QuestReward.Silver,
    ];

    private readonly List<QuestTooltipItem> _rewards = [];

    public BaseQuest(JsonNode? node = null)
    {
        var rewards = node.GetValue("rewards");
        var experience = Game.Instance.MultipleHeroesEnabled ? "commanderXpItem" : "lordXpItem";
        AddReward(QuestReward.Power, rewards.GetValue("power"), amount => Counted(amount, "Power"));
        AddReward(
            QuestReward.Experience,
            rewards.GetValue("xp"),
            amount => Localization.Get($"{experience}Title", ("POINTS", amount)),
            amount => Localization.Get($"{experience}Description", ("POINTS", amount))
        );
        AddReward(
            QuestReward.AlliancePoints,
            rewards.GetValue("alliancePoints"),
            amount => Counted(amount, "AlliancePointsText")
        );
        AddReward(
            QuestReward.Gold,
            rewards.GetValue("gold"),
            amount => Counted(amount, "Gold"),
            _ => Localization.Get("GoldPack")
        );
        foreach (var item in rewards.GetValue("items").Elements().OfType<JsonObject>())
            _rewards.Add(new(item.Int("amount"), item.Int("id")));
        foreach (var resource in Resources)
            AddResource(resource, rewards.GetValue("resources").GetValue($"{resource}".ToLowerInvariant()));
    }

    public int ID { get; protected init; }

    /// <summary>Without experience that nobody can use.</summary>
    public List<QuestTooltipItem> RewardItems =>
        _rewards.FindAll(reward => reward.RewardType != QuestReward.Experience || reward.Amount > 0);

    public bool IsRecommendedQuest { get; set; }

    /// <summary>Lists sort by it, smaller first.</summary>
    public int ClientOrder { get; set; }

    /// <summary>The position that the server gave it; for city quests only.</summary>
    public int OrderInJSON { get; protected init; }
    public virtual bool IsCompleted => false;

    public virtual void SetOrder() { }

    public int GetRewardValue(QuestReward reward) =>
        (int)(reward == QuestReward.Item ? 0 : _rewards.Find(item => item.RewardType == reward)?.Amount ?? 0);

    /// <summary>Amounts by icon, for the reward toast. Of two rewards with one icon, the first is shown.</summary>
    public Dictionary<string, string> GetRewardsDetails() =>
        RewardItems
            .DistinctBy(item => item.GetIconName())
            .ToDictionary(item => item.GetIconName(), item => item.GetFormatedValue());

    /// <summary>The title, or for want of one a text that names the quest.</summary>
    public static string TitleOr(string? title, int id) =>
        string.IsNullOrEmpty(title) ? $"{Localization.Get("Quest")} {id} not localised" : title;

    private static string Counted(string amount, string term) => $"{amount} {Localization.Get(term)}";

    private void AddResource(QuestReward resource, JsonNode? value)
    {
        var term = $"{resource}Resource";
        AddReward(
            resource,
            value,
            amount => Counted(amount, term),
            amount =>
                Localization.Get("ItemsResourceDescription", ("AMOUNT", amount), ("RESOURCE", Localization.Get(term)))
        );
    }

    private void AddReward(
        QuestReward kind,
        JsonNode? value,
        Func<string, string> title,
        Func<string, string>? description = null
    )
    {
        if (value != null)
            _rewards.Add(new(value.AsInt(), kind, title, description ?? title));
    }
}
