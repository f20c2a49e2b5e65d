namespace tovo.Quests;

/// <summary>One reward of a quest, ready to show.</summary>
public class QuestTooltipItem(
    string formatedValue,
    string? title,
    string? description,
    string storeTypedisplay,
    QuestReward questReward
) : ITooltipData
{
    private readonly int _itemId = -1;

    public QuestTooltipItem(int amount, int itemID)
        : this(Utils.FormatNumber(amount), null, null, Utils.FormatNumberKilo(amount), QuestReward.Item) =>
        _itemId = itemID;

    public QuestReward RewardType => questReward;
    public Item? RewardItem => questReward == QuestReward.Item ? Game.Instance.Items.GetItem(_itemId) : null;

    public string GetTooltipTitle() => RewardItem?.GetTooltipTitle() ?? title ?? "";

    public string GetTooltipDescription() => RewardItem?.GetTooltipDescription() ?? description ?? "";

    public string GetFormatedValue() => formatedValue;

    public string GetStoreTypeDisplay() => storeTypedisplay;

    public string GetFormatKiloValue() => storeTypedisplay;

    public string GetIconName() => questReward.IconName() ?? RewardItem?.GetIconSpriteName() ?? "icon-x";
}
