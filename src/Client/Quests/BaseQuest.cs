namespace tovo.Quests;

/// <summary>What city quests, timed quests and daily tasks share: an order and rewards.</summary>
public class BaseQuest
{
    private readonly List<QuestTooltipItem> _rewards = [];

    public BaseQuest(JsonNode? node = null)
    {
        var rewards = node.GetValue("rewards");
        AddRewards(rewards, areResources: false);
        foreach (var item in rewards.GetValue("items").Elements().OfType<JsonObject>())
            _rewards.Add(new(item.Int("amount"), item.Int("id")));
        AddRewards(rewards.GetValue("resources"), areResources: true);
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

    private void AddRewards(JsonNode? amounts, bool areResources) =>
        _rewards.AddRange(
            from kind in RewardKind.Given()
            let amount = amounts.GetValue(kind.Key!)
            where kind.IsResource == areResources && amount != null
            select new QuestTooltipItem(amount.AsInt(), kind.Type)
        );
}
