namespace tovo.Quests;

/// <summary>One reward in a quest's strip; a tap explains it.</summary>
public sealed class QuestRewardItem : View
{
    private Image icon = null!;
    private Label amount = null!;
    private TooltipTrigger tooltipTrigger = null!;
    private QuestTooltipItem? item;

    public void Setup(QuestTooltipItem reward, Color amountColor)
    {
        Setup(reward);
        amount.Tint(amountColor).Text = reward.GetFormatKiloValue();
    }

    public void Setup(QuestTooltipItem reward)
    {
        item = reward;
        icon.SpriteName = reward.GetIconName();
        amount.Text = reward.GetFormatedValue();
        tooltipTrigger.BodyText =
            $"{TooltipTrigger.AsTitle(reward.GetTooltipTitle())}\n\n{TooltipTrigger.AsDescription(reward.GetTooltipDescription())}";
    }

    public void TriggerCollectAnimation(Node start)
    {
        if (item != null)
            Node.GetOrAdd<UIMovingRewardTrigger>().OnCollect(item.RewardType, icon.SpriteName, start);
    }

    protected override Node Build()
    {
        tooltipTrigger = Node.Add<TooltipTrigger>();
        return Ui.Column(-4, icon = Theme.Icon(size: 68), amount = Theme.Strong().FontSize(28).OneLine())
            .AlignChildren(Align.Center)
            .MinWidth(88)
            .OnTap(tooltipTrigger.Show);
    }
}
