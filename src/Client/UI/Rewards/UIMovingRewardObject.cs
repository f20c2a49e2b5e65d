/*
 * Shows one reward picture on a pooled node, chosen by reward type or passed in as a sprite name.
 * OnAttached creates the image that both Setup overloads write to, so it has to run before either
 * of them.
 */
namespace tovo.UI;

/// <summary>A reward's icon in flight.</summary>
public sealed class UIMovingRewardObject : Component, IPooled
{
    private Image rewardImage = null!;

    /// <summary>
    /// A type without an arm of its own keeps the sprite that is already set.
    /// </summary>
    public void Setup(QuestReward type) =>
        rewardImage.SpriteName = type switch
        {
            QuestReward.Power => "power_l",
            QuestReward.Experience => "xp_l",
            QuestReward.Loyalty => "localty_s",
            QuestReward.Food => "food_l",
            QuestReward.Stone => "stone_l",
            QuestReward.Iron => "iron_l",
            QuestReward.Wood => "wood_l",
            QuestReward.Silver => "silver_l",
            QuestReward.Gold => "gold_l",
            QuestReward.Item => "chest_closed",
            _ => rewardImage.SpriteName,
        };

    public void Setup(string itemSprite) => rewardImage.SpriteName = itemSprite;

    /// <summary>
    /// Opacity is put back to full at each spawn, whatever an earlier use left.
    /// </summary>
    public void OnSpawned() => this.Opacity(1);

    protected override void OnAttached() => this.Size(112).Anchor(Align.Center).With(rewardImage = Ui.Image());
}
