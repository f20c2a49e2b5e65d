/*
 * Keeps the daily tasks, the chests and the day's points in step with the server. LoadDailyTasks
 * fills them from the player's data, and BindDailyTaskPushes wires the pushes that change them
 * later and fire the signals for the screens. The collect methods do not touch the lists
 * themselves: they send a request and report the outcome.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static Signal UpdateDailyTasks { get; } = new();
    public static Signal UpdateDailyTaskPoints { get; } = new();
    public static Signal UpdateDailyTaskThresholds { get; } = new();

    /// <summary>
    /// Refilled in place, so whoever holds the list sees the new tasks, but a loop over it must not
    /// span a refill.
    /// </summary>
    public List<DailyTask> dailyTasks { get; } = [];
    public List<DailyTaskThreshold> dailyTaskThresholds { get; } = [];

    /// <summary>What each chest holds, by its points.</summary>
    public Dictionary<int, List<DailyTaskThresholdReward>> dailyTasksThresholdRewards { get; } = [];

    /// <summary>The midnight, in UTC, at which the current day of daily tasks began.</summary>
    public DateTime dailyTasksStartTime { get; private set; }

    /// <summary>The tasks and the chests that wait to be collected.</summary>
    public int DailyCollectables =>
        dailyTasks.Count(task => task.IsAvailableForCollect())
        + dailyTaskThresholds.Count(chest => chest.CanBeCollected);

    /// <summary>
    /// Date drops the time of day: at 17:45 the start becomes that day's 00:00, and
    /// DailyResetCountdown counts to the next one.
    /// </summary>
    public void SetDailyTasksStartTime() => dailyTasksStartTime = Game.Instance.CurrentUtcTime.Date;

    public DailyTaskThreshold? FindDailyTaskThreshold(int key) => dailyTaskThresholds.Find(chest => chest.Key == key);

    /// <param name="callback">Hears whether it was collected.</param>
    public void CollectDailyTask(DailyTask task, Action<bool>? callback) =>
        Server.Ask(
            this,
            response => m_RequestManager.CollectDailyTask(task.ID, response),
            refused: Server.Explain,
            answered: collected =>
            {
                // The callback runs before the signal, so the caller knows of the failure by the
                // time the lists are redrawn.
                callback?.Invoke(collected);
                // The newer screen has dropped the row already.
                if (!collected)
                    UpdateDailyTasks.Fire();
            },
            once: $"task {task.ID}"
        );

    /// <summary>
    /// Nothing here reads the reply; the list is replaced by the handler of onRefreshDailyTasks.
    /// </summary>
    public void ResetDailyTasks() => Server.Ask(this, m_RequestManager.ResetDailyTasks);

    /// <summary>
    /// Explain is passed outright because Server.Ask keeps silent about refusals once an answered
    /// handler is given.
    /// </summary>
    public void CollectDailyTaskChest(int key, Action? callback) =>
        Server.Ask(
            this,
            response => m_RequestManager.CollectThresholdChest(key, response),
            refused: Server.Explain,
            answered: collected =>
            {
                if (!collected)
                    return;
                callback?.Invoke();
                UINotification.Instance.ShowWithRewards(
                    Localization.Get("DailyTasksRewards"),
                    ChestLines(key),
                    "quests_icon"
                );
            },
            once: $"chest {key}"
        );

    /// <summary>
    /// The sprite is the key, so rewards that share one must be grouped or ToDictionary would
    /// throw; their names and amounts are joined with commas on one line. A chest without an entry
    /// gives an empty dictionary.
    /// </summary>
    private Dictionary<string, string> ChestLines(int key) =>
        dailyTasksThresholdRewards
            .GetValueOrDefault(key, [])
            .GroupBy(reward => reward.GetRewardSprite())
            .ToDictionary(
                alike => alike.Key,
                alike =>
                    string.Join(
                        ", ",
                        alike.Select(reward => Utils.NameCount(reward.GetRewardName(), reward.GetAmount()))
                    )
            );

    private void LoadDailyTasks(JsonNode player)
    {
        SetDailyTasksStartTime();
        // Without this member the present tasks stay as they are.
        if (player.GetValue("dailyTasks") is { } tasks)
            SetDailyTasks(tasks);
        SetDailyTaskPoints(player);
        SetDailyTaskThresholds(player.GetValue("thresholds"));
    }

    /// <summary>
    /// The position in the server's list, from 0, becomes the task's ClientOrder.
    /// </summary>
    private void SetDailyTasks(JsonNode? tasks) =>
        Refill(dailyTasks, tasks.Elements().Select((json, position) => new DailyTask(json, position)));

    private static void SetDailyTaskPoints(JsonNode? body)
    {
        if (body == null)
            return;
        // A body without points keeps the current number, and the signal fires all the same.
        Game.Instance.DailyTasksPoints = body.UInt("points", Game.Instance.DailyTasksPoints);
        UpdateDailyTaskPoints.Fire();
    }

    /// <summary>
    /// The member's number is the chest's key, so "40" becomes the chest for 40 points. Null leaves
    /// the chests alone but still fires the signal, and a chest without rewards gets no entry in
    /// dailyTasksThresholdRewards.
    /// </summary>
    private void SetDailyTaskThresholds(JsonNode? chests)
    {
        if (chests != null)
        {
            dailyTasksThresholdRewards.Clear();
            Refill(
                dailyTaskThresholds,
                chests.NumberedMembers().Select(chest => new DailyTaskThreshold(chest.Value, chest.Key))
            );
            foreach (var chest in dailyTaskThresholds.Where(chest => chest.Rewards.Count > 0))
                dailyTasksThresholdRewards[chest.Key] = chest.Rewards;
        }
        UpdateDailyTaskThresholds.Fire();
    }

    private void BindDailyTaskPushes()
    {
        OnPush("onUpdatedDailyTask", UpdateDailyTaskProgress);
        OnPush(
            "onRefreshDailyTasks",
            tasks =>
            {
                SetDailyTasks(tasks);
                UpdateDailyTasks.Fire();
                UpdateAllAvailableQuests();
            }
        );
        OnPush("onRefreshPoints", SetDailyTaskPoints);
        OnPush("onRefreshThreshold", SetDailyTaskThresholds);
        OnPush(
            "onCollectThresholdChest",
            body =>
            {
                // A push that names no known chest is dropped without a signal.
                if (!body.Has("threshold") || FindDailyTaskThreshold(body.Int("threshold")) is not { } chest)
                    return;
                chest.UpdateStatus();
                UpdateDailyTaskThresholds.Fire();
            }
        );
    }

    private void UpdateDailyTaskProgress(JsonNode? changes)
    {
        foreach (var (id, change) in changes.NumberedMembers())
        {
            if (dailyTasks.Find(task => task.ID == id) is not { } task)
                continue;
            // Progress goes first: a status counts only where progress is missing, and then its
            // mere presence removes the task, whatever it says.
            if (change.Has("progress"))
                AdvanceDailyTask(task, change.Int("progress"));
            else if (change.Has("status"))
                dailyTasks.Remove(task);
        }
        // True sorts before false when descending, and the sort is stable, so collectable tasks
        // move to the front while the others keep their order. ToList is needed because Refill
        // clears the list before it reads the contents.
        Refill(dailyTasks, dailyTasks.OrderByDescending(task => task.IsAvailableForCollect()).ToList());
        UpdateDailyTasks.Fire();
    }

    private static void AdvanceDailyTask(DailyTask task, int progress)
    {
        task.UpdateProgress(progress);
        // With 10 required, a progress of 9 ends here, while 10 or more shows the toast and makes
        // the task collectable.
        if (progress < task.Requirements.HowMany)
            return;
        UINotification.Instance.Show(
            Localization.Get("DailyTasksFinishedNotificationTitle"),
            task.GetTitle(),
            task.GetSpriteName()
        );
        task.UpdateStatus();
    }
}
