/*
 * Keeps an item's id and amount and looks the item up on each call, with an empty name or sprite
 * for an unknown id.
 */
namespace tovo.Quests;

/// <summary>An item in a daily-task chest.</summary>
public class DailyTaskThresholdReward(JsonNode? node)
{
    private readonly int m_Id = node.Int("id");
    private readonly int m_Amount = node.Int("amount");

    public string GetRewardName() => Game.Instance.Items.GetItem(m_Id)?.GetTitle() ?? "";

    public string GetRewardSprite() => Game.Instance.Items.GetItem(m_Id)?.GetIconSpriteName() ?? "";

    public int GetAmount() => m_Amount;
}
