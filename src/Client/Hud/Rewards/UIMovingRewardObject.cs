/*
 * Shows one image, set by sprite name or by reward kind, with a closed chest for kinds that have
 * no icon.
 */
namespace tovo.UI;

/// <summary>A reward's icon in flight.</summary>
public sealed class UIMovingRewardObject : Component, IPooled
{
    private Image rewardImage = null!;

    public void Setup(QuestReward type) => Setup(RewardKind.Of(type).Icon ?? "chest_closed");

    public void Setup(string itemSprite) => rewardImage.SpriteName = itemSprite;

    /// <summary>
    /// A flight fades the icon out, so a reused one must be made visible again.
    /// </summary>
    public void OnSpawned() => this.Opacity(1);

    protected override void OnAttached() => this.Size(112).Anchor(Align.Center).With(rewardImage = Ui.Image());
}
