/*
 * Shows a reward as an icon over an amount and opens a tooltip when tapped. Setup stores the
 * reward and calls ShowAmount, which writes both the amount and the tooltip text, and which is
 * also registered for updates while the view is enabled.
 */
namespace tovo.Quests;

/// <summary>One reward in a quest's strip; a tap explains it.</summary>
public sealed class QuestRewardItem : View
{
    private Image icon = null!;
    private Label amount = null!;
    private TooltipTrigger tooltipTrigger = null!;
    private QuestTooltipItem? item;
    private bool _isShort;

    public void Setup(QuestTooltipItem reward, Color amountColor)
    {
        // Set before the other Setup runs, since ShowAmount picks the format by it. It stays set,
        // so later updates keep the short form.
        _isShort = true;
        Setup(reward);
        amount.Tint(amountColor);
    }

    public void Setup(QuestTooltipItem reward)
    {
        item = reward;
        icon.SpriteName = reward.GetIconName();
        ShowAmount();
    }

    public void TriggerCollectAnimation(Node start)
    {
        if (item != null)
            Node.GetOrAdd<UIMovingRewardTrigger>().OnCollect(item.RewardType, icon.SpriteName, start);
    }

    protected override void OnEnabled() => KeepUpToDate(ShowAmount);

    protected override Node Build()
    {
        tooltipTrigger = Node.Add<TooltipTrigger>();
        return Ui.Column(-4, icon = Theme.Icon(size: 68), amount = Theme.Strong().FontSize(28).OneLine())
            .AlignChildren(Align.Center)
            .MinWidth(88)
            .OnTap(tooltipTrigger.Show);
    }

    // A bonus that comes or goes changes what the player will get.
    private void ShowAmount()
    {
        // The view can be enabled before Setup has given it a reward, and then there is nothing to
        // write.
        if (item == null)
            return;
        amount.Text = _isShort ? item.GetFormatKiloValue() : item.GetFormatedValue();
        tooltipTrigger.BodyText =
            $"{TooltipTrigger.AsTitle(item.GetTooltipTitle())}\n\n{TooltipTrigger.AsDescription(item.GetTooltipDescription())}";
    }
}
