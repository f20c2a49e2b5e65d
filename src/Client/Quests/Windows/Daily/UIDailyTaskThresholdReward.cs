/*
 * Shows one reward of a chest as icon, name and amount. UIDailyTaskThresholdItem takes its hint
 * colour from InkFor too, so the whole tooltip turns from black to green once the chest is
 * collected.
 */
namespace tovo.Quests;

/// <summary>A line of a chest's tooltip.</summary>
public sealed class UIDailyTaskThresholdReward : View
{
    private Image tIcon = null!;
    private Label tName = null!;
    private Label tAmount = null!;

    public static Color InkFor(bool isCollected) => isCollected ? Color.Hex(0x3A6800) : Color.Black;

    public void Set(DailyTaskThresholdReward reward, bool isCollected)
    {
        tIcon.SpriteName = reward.GetRewardSprite();
        tName.Tint(InkFor(isCollected)).Text = reward.GetRewardName();
        tAmount.Tint(InkFor(isCollected)).Text = $"{reward.GetAmount()}";
    }

    protected override Node Build() =>
        Ui.Row(16, tIcon = Theme.Icon(size: 72), tName = Theme.Body().Grow(), tAmount = Theme.Strong());
}
