namespace tovo.UI;

/// <summary>A reward's icon and amount; a tap explains it. Drags pass through to the lists around it.</summary>
public sealed class UIMiniRewardsDisplay : View
{
    private Image icon = null!;
    private Label amount = null!;
    private Node _plate = null!;
    private QuestTooltipItem? cachedTooltipItem;

    /// <param name="isRecommendedQuest">Dark text on the quest's own card, in place of light text on a plate.</param>
    public void Set(QuestTooltipItem item, bool isRecommendedQuest = false)
    {
        cachedTooltipItem = item;
        icon.SpriteName = item.GetIconName();
        amount.Tint(isRecommendedQuest ? Color.Black : Color.White);
        ShowAmount();
        _plate.Background(Palette.Ink.WithAlpha(isRecommendedQuest ? 0 : 0.85f), radius: 18);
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

    protected override void OnEnabled() => KeepUpToDate(ShowAmount);

    protected override Node Build() =>
        Ui.Column(
                0,
                icon = Theme.Icon(size: 84),
                _plate = Ui.Stack(amount = Theme.Strong().FontSize(28).OneLine()).Pad(14, 0)
            )
            .AlignChildren(Align.Center)
            .MinWidth(112)
            .OnTap(OnShowItemInformations);

    // A bonus that comes or goes changes what the player will get.
    private void ShowAmount() => amount.Text = cachedTooltipItem?.GetStoreTypeDisplay() ?? "";
}
