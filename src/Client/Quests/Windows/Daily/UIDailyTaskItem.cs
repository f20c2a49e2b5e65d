/*
 * Shows one daily task with its progress, its rewards and a collect button. UIDailyTasks creates a
 * row for each task and calls Set on it, which stores the task for the reward grid and the button
 * to read. Collecting goes through GameManager, and on success its reply shows a notification with
 * the rewards noted at the tap.
 */
namespace tovo.Quests;

public sealed class UIDailyTaskItem : View
{
    private const string PointsIcon = "dailytasks-activity-points";

    private static readonly Color CompletedColor = Color.Hex(0x87E10D);
    /// <summary>
    /// Kinds missing here appear neither in the row nor in the notification. RewardsOf uses the
    /// icon names as dictionary keys, so two kinds must not share one: the second would make it
    /// throw.
    /// </summary>
    private static readonly (DailyTask.Reward Kind, string Icon)[] RewardIcons =
    [
        (DailyTask.Reward.Stone, "stone_s"),
        (DailyTask.Reward.Wood, "wood_s"),
        (DailyTask.Reward.Food, "food_s"),
        (DailyTask.Reward.Iron, "iron_s"),
        (DailyTask.Reward.Silver, "silver_s"),
        (DailyTask.Reward.Points, PointsIcon),
    ];

    private Image taskIcon = null!;
    private Image taskIconGlow = null!;
    private Image background = null!;
    private Label taskName = null!;
    private Label progressLabel = null!;
    private Button collectTaskButton = null!;
    private Node rewardsGrid = null!;
    private DailyTask _dailyTask = null!;

    public void Set(DailyTask task)
    {
        _dailyTask = task;
        // One answer drives the button, the glow and the highlight, so they cannot disagree within
        // a call.
        var isAvailable = collectTaskButton.Interactable = task.IsAvailableForCollect();
        taskIconGlow.SetActive(isAvailable);
        // An empty sprite name falls back to the general quest icon.
        taskIcon.SpriteName = task.GetSpriteName() is not "" and var icon ? icon : "quest_icon";
        taskName.Text = task.GetTitle();
        // Has no counterpart that takes the colour and the pulse away again. That fits rows that
        // are filled once, as UIDailyTasks does by building new ones at every update.
        if (isAvailable)
        {
            background.Color = CompletedColor;
            // Grows to 1.12 in half a second and shrinks back, without end, because the loop count
            // is -1.
            taskIcon.Node.TweenScale(1.12f, 0.5f).SetLoops(-1, LoopType.Yoyo);
        }
        // A task with 3 of 10 steps done shows 3/10 as its value.
        progressLabel.Text = Localization.Fact(
            "DailyTasksProgress",
            $"{Utils.FormatNumber(task.Progress)}/{Utils.FormatNumber(task.Requirements.HowMany)}"
        );
        UpdateDailyTaskRewards();
    }

    public void UpdateDailyTaskRewards()
    {
        // Emptied first, so that a repeated call does not add the same rewards twice.
        rewardsGrid.DestroyChildren();
        rewardsGrid.With(
            RewardsOf(_dailyTask)
                .Select(reward =>
                    Theme.IconAmount(Theme.Icon(reward.Key, 48), Theme.Strong(text: reward.Value).FontSize(28))
                )
        );
    }

    // The server's push rebuilds the list before the reply comes, so the toast must not depend on the row.
    public void CollectDailyTask()
    {
        // Lets a tap on the button close the chests' tooltips, as a tap elsewhere on the row does.
        OnClick();
        var rewards = RewardsOf(_dailyTask);
        GameManager.Instance.CollectDailyTask(
            _dailyTask,
            collected =>
            {
                // A false reply shows nothing here.
                if (collected)
                    UINotification.Instance.ShowWithRewards(
                        Localization.Get("DailyTasksRewards"),
                        rewards,
                        "quests_icon"
                    );
            }
        );
    }

    public void OnClick() => GameManager.Instance.uiScripts.uiDailyTasksThreshold.HideTooltips();

    protected override Node Build() =>
        Theme
            .CardRow(
                Ui.Stack(
                        background = Ui.Box(Color.Clear, 18).Margin(9),
                        taskIconGlow = Theme.Icon("fx_glow", 136),
                        taskIcon = Theme.Icon(size: 104)
                    )
                    .Size(136)
                    .Background("slot_plain"),
                Ui.Column(
                        2,
                        taskName = Theme.Strong(),
                        progressLabel = Theme.Caption(),
                        rewardsGrid = Ui.Row(Theme.Gap)
                    )
                    .Grow(),
                collectTaskButton = Theme
                    .Button("QuestCollect", CollectDailyTask)
                    .Small()
                    .Width(190)
                    .Sound(ButtonSound.Type.Reward)
            )
            .OnTap(OnClick);

    /// <summary>
    /// Leaves out kinds whose amount is zero or less, so a task that gives only food and points
    /// yields two entries. Each call builds a new dictionary of finished texts, which is why the
    /// one held by CollectDailyTask stays as it was when the task changes.
    /// </summary>
    private static Dictionary<string, string> RewardsOf(DailyTask task) =>
        RewardIcons
            .Where(reward => task.GetRewardValue(reward.Kind) > 0)
            .ToDictionary(reward => reward.Icon, reward => Utils.FormatNumber(task.GetRewardValue(reward.Kind)));
}
