/*
 * Joins an amount with a kind of reward and answers for its texts and icon. Items speak for
 * themselves, and other rewards take their wording from RewardKind.
 */
namespace tovo.Quests;

/// <summary>One reward of a quest, ready to show.</summary>
public class QuestTooltipItem(int amount, QuestReward questReward) : ITooltipData
{
    /// <summary>
    /// Set by the item constructor, and read just when the reward is an item.
    /// </summary>
    private readonly int _itemId = -1;

    public QuestTooltipItem(int amount, int itemID)
        : this(amount, QuestReward.Item) => _itemId = itemID;

    public QuestReward RewardType => questReward;
    public Item? RewardItem => questReward == QuestReward.Item ? Game.Instance.Items.GetItem(_itemId) : null;

    /// <summary>What the player gets now.</summary>
    public long Amount => Kind.Received(amount);

    private RewardKind Kind => RewardKind.Of(questReward);

    /// <summary>
    /// The item's own title wins. Otherwise the kind words the amount after bonuses, not the raw
    /// one.
    /// </summary>
    public string GetTooltipTitle() => RewardItem?.GetTooltipTitle() ?? Kind.Title(GetFormatedValue());

    public string GetTooltipDescription() =>
        RewardItem?.GetTooltipDescription() ?? Kind.Description(GetFormatedValue());

    public string GetFormatedValue() => Utils.FormatNumber(Amount);

    public string GetStoreTypeDisplay() => GetFormatKiloValue();

    public string GetFormatKiloValue() => Utils.FormatNumberKilo(Amount);

    /// <summary>
    /// The item kind has no icon, so the item's sprite is used, then "icon-x".
    /// </summary>
    public string GetIconName() => Kind.Icon ?? RewardItem?.GetIconSpriteName() ?? "icon-x";
}
