namespace tovo.Quests;

/// <summary>One reward of a quest, ready to show.</summary>
/// <param name="title">Takes the amount.</param>
/// <param name="description">Takes the amount.</param>
public class QuestTooltipItem(
    int amount,
    QuestReward questReward,
    Func<string, string>? title = null,
    Func<string, string>? description = null
) : ITooltipData
{
    private readonly int _itemId = -1;

    public QuestTooltipItem(int amount, int itemID)
        : this(amount, QuestReward.Item) => _itemId = itemID;

    public QuestReward RewardType => questReward;
    public Item? RewardItem => questReward == QuestReward.Item ? Game.Instance.Items.GetItem(_itemId) : null;

    /// <summary>What the player gets now.</summary>
    public long Amount => questReward == QuestReward.Experience ? Game.Instance.Bonuses.GetRealXp(amount) : amount;

    public string GetTooltipTitle() => RewardItem?.GetTooltipTitle() ?? title?.Invoke(GetFormatedValue()) ?? "";

    public string GetTooltipDescription() =>
        RewardItem?.GetTooltipDescription() ?? description?.Invoke(GetFormatedValue()) ?? "";

    public string GetFormatedValue() => Utils.FormatNumber(Amount);

    public string GetStoreTypeDisplay() => GetFormatKiloValue();

    public string GetFormatKiloValue() => Utils.FormatNumberKilo(Amount);

    public string GetIconName() => questReward.IconName() ?? RewardItem?.GetIconSpriteName() ?? "icon-x";
}
