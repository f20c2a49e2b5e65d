namespace tovo.UI;

/// <summary>A reward's icon and amount; a tap explains it. Drags pass through to the lists around it.</summary>
public sealed class UIMiniRewardsDisplay : View
{
    private Image icon = null!;
    private Label amount = null!;
    private QuestTooltipItem? cachedTooltipItem;

    /// <param name="isRecommendedQuest">Dark text for the recommended quest's parchment, in place of light.</param>
    public void Set(QuestTooltipItem item, bool isRecommendedQuest = false)
    {
        cachedTooltipItem = item;
        icon.SpriteName = item.GetIconName();
        amount.Text = item.GetStoreTypeDisplay();
        amount
            .Tint(isRecommendedQuest ? Color.Black : Color.White)
            .Outline(isRecommendedQuest ? 0 : 3, Palette.Outline);
    }

    public void OnShowItemInformations()
    {
        if (cachedTooltipItem != null)
            GameManager.Instance.uiScripts.UiTooltipModal.Show(icon.Node.Position, cachedTooltipItem);
    }

    /// <summary>Flies the reward to the HUD, if the node has a <see cref="UIMovingRewardTrigger"/>.</summary>
    public void OnCollect()
    {
        if (cachedTooltipItem != null)
            Get<UIMovingRewardTrigger>()?.OnCollect(cachedTooltipItem.RewardType);
    }

    protected override Node Build() =>
        Ui.Column(0, icon = Theme.Icon(size: 84), amount = Theme.Outlined().FontSize(28).OneLine())
            .AlignChildren(Align.Center)
            .MinWidth(112)
            .OnTap(OnShowItemInformations);
}
