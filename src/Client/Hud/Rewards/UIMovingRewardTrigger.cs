namespace tovo.UI;

/// <summary>Starts a reward's flight from its own widget, or from another.</summary>
public sealed class UIMovingRewardTrigger : Component
{
    public void OnCollect(QuestReward targetType, string? itemSprite = null, Node? animationOriginObject = null)
    {
        if (Node.ActiveInHierarchy)
            UICollectRewardManager.Instance?.OnReward(targetType, animationOriginObject ?? Node, itemSprite);
    }
}
