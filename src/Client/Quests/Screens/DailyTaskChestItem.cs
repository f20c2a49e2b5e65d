/*
 * Draws a daily chest and handles its tap. Setup looks up the threshold for the chest's points and
 * sets picture, glow and tooltip from it. It runs on enabling and after each update of points or
 * thresholds, and OnTap relies on the state it left.
 */
namespace tovo.Quests;

/// <summary>One of the day's chests: a tap collects it, or else tells what it holds.</summary>
public sealed class DailyTaskChestItem(int neededPoints) : View
{
    /// <summary>
    /// A chest with 14 rewards lists the first 10 in its tooltip.
    /// </summary>
    private const int toolTipMaxRewardItems = 10;

    private TooltipTrigger tooltipTrigger = null!;
    private Image _picture = null!;
    private Image _glow = null!;
    private DailyTaskThreshold? TaskThreshold;

    public void Setup()
    {
        TaskThreshold = GameManager.Instance.FindDailyTaskThreshold(neededPoints);
        if (TaskThreshold == null)
        {
            // The chest keeps its former look, but a tap collects nothing while the threshold is
            // null.
            Log.Error("TaskThreshold is NULLL ");
            return;
        }
        _picture.SpriteName = DailyTaskThreshold.SpriteOf(neededPoints, TaskThreshold.IsCollected);
        _glow.SetActive(TaskThreshold.CanBeCollected);
        // The tooltip is for chests that can't be collected yet or any more, and needs a hint to
        // show.
        tooltipTrigger.Enabled = !TaskThreshold.CanBeCollected && TaskThreshold.Hint != "";
        SetupToolTip(TaskThreshold);
    }

    public void OnTap()
    {
        tooltipTrigger.Show();
        if (TaskThreshold is not { CanBeCollected: true })
            return;
        // Each reward flies as an item with its own sprite, whatever its kind.
        foreach (var reward in TaskThreshold.Rewards)
            Node.GetOrAdd<UIMovingRewardTrigger>().OnCollect(QuestReward.Item, reward.GetRewardSprite());
        // Finishes a punch that is still running, so that quick taps start from the full size
        // instead of a scale caught midway.
        _picture.Node.KillTweens(complete: true);
        _picture.Node.PunchScale(new Vector3(0.3f), 0.4f);
        GameManager.Instance.CollectDailyTaskChest(neededPoints, null);
    }

    protected override Node Build()
    {
        tooltipTrigger = Node.Add<TooltipTrigger>();
        // The reward sound asks for the state at the time of the tap, as it changes after Build.
        return Theme
            .Pressable(ChestTrack.Chest(out _picture, out _glow), OnTap)
            .Sound(ButtonSound.Type.Reward, when: () => TaskThreshold is { CanBeCollected: true });
    }

    protected override void OnEnabled()
    {
        // New points can make a chest ready just as new thresholds can, so both rerun Setup. The
        // direct call catches up on changes missed while disabled.
        WhileEnabled(GameManager.UpdateDailyTaskThresholds.Subscribe(Setup));
        WhileEnabled(GameManager.UpdateDailyTaskPoints.Subscribe(Setup));
        Setup();
    }

    private void SetupToolTip(DailyTaskThreshold chest)
    {
        tooltipTrigger.BodyText = TooltipTrigger.AsTitle(chest.Hint);
        tooltipTrigger.Lines =
        [
            .. chest
                .Rewards.Take(toolTipMaxRewardItems)
                .Select(reward =>
                    (
                        reward.GetRewardSprite(),
                        TooltipTrigger.AsDescription(Utils.NameCount(reward.GetRewardName(), reward.GetAmount()))
                    )
                ),
        ];
    }
}
