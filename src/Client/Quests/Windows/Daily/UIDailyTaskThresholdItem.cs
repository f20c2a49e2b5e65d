/*
 * Shows one chest of the daily points track, together with its tooltip. Set turns the chest's
 * index into its threshold in points and loads the state that GameManager holds for it; a tap then
 * collects the chest or opens the tooltip, depending on that stored state. The tooltip is created
 * here but kept out of the chest's own node, and UIDailyTasksThreshold places it in a shared
 * layer.
 */
namespace tovo.Quests;

/// <summary>One chest, with the tooltip that lists what it holds.</summary>
public sealed class UIDailyTaskThresholdItem : View
{
    private const float FadeInTime = 0.1f;

    private Image glow = null!;
    private Image icon = null!;
    private Label tooltipDescription = null!;
    private Node grid = null!;
    private bool buttonIsCollectable;
    private bool currentThresholdIsCollected;
    private int threshold;

    public Node tooltip { get; private set; } = null!;

    private static GameManager Manager => GameManager.Instance;

    public void Set(int index)
    {
        threshold = DailyTaskThreshold.DailyTasksThresholdValues[index];
        // When the manager has no such chest, the look and the flags stay as they were, though the
        // threshold is already stored.
        if (Manager.FindDailyTaskThreshold(threshold) is not { } chest)
            return;
        (buttonIsCollectable, currentThresholdIsCollected) = (chest.CanBeCollected, chest.IsCollected);
        // Each refresh closes an open tooltip, as its contents are about to change.
        tooltip.SetActive(false);
        if (chest.Hint != "")
            tooltipDescription.Tint(UIDailyTaskThresholdReward.InkFor(chest.IsCollected)).Text = chest.Hint;
        glow.SetActive(buttonIsCollectable);
        icon.Opacity(buttonIsCollectable ? 1 : 0.7f).SpriteName = DailyTaskThreshold.SpriteOf(
            threshold,
            chest.IsCollected
        );
        // Without an entry for this threshold the old lines stay. With one, the grid is emptied
        // first so that repeated calls do not double them.
        if (!Manager.dailyTasksThresholdRewards.TryGetValue(threshold, out var rewards))
            return;
        grid.DestroyChildren();
        rewards.ForEach(SetRewards);
    }

    /// <summary>
    /// Reads the collected flag from the field, so Set has to assign it before it adds the lines.
    /// </summary>
    public void SetRewards(DailyTaskThresholdReward reward) =>
        Node.With<UIDailyTaskThresholdReward>().In(grid).Set(reward, currentThresholdIsCollected);

    public void CollectTaskReward()
    {
        Manager.uiScripts.uiDailyTasksThreshold.HideTooltips();
        if (buttonIsCollectable)
            Manager.CollectDailyTaskChest(threshold, null);
        else
        {
            tooltip.SetActive(true);
            // Starts from invisible, so the fade plays in full at every tap.
            tooltip.Opacity(0).Fade(1, FadeInTime);
        }
    }

    protected override Node Build()
    {
        tooltip = Theme
            .Card(Tone.Gold, tooltipDescription = Theme.Strong(), grid = Ui.Column(6))
            .Width(680)
            .Named("Tooltip")
            .Hidden();
        tooltip.OnTap(() => tooltip.SetActive(false));
        // The sound's condition is a function, evaluated later, because Build runs before Set has
        // stored the flag.
        return Theme
            .Pressable(ChestTrack.Chest(out icon, out glow), CollectTaskReward)
            .Sound(ButtonSound.Type.Reward, when: () => buttonIsCollectable);
    }
}
