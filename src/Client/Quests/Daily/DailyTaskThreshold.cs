namespace tovo.Quests;

/// <summary>A chest that opens once a day, at a number of daily-task points.</summary>
public class DailyTaskThreshold(JsonNode? node, int key)
{
    public static IReadOnlyList<int> DailyTasksThresholdValues { get; } = [20, 40, 60, 80, 100];

    /// <summary>The points it needs, and its identity.</summary>
    public int Key { get; } = key;
    public bool IsCollected { get; private set; } = node.Text("status") == "collected";
    public List<DailyTaskThresholdReward> Rewards { get; } =
    [.. node.GetValue("rewards").Elements().Select(reward => new DailyTaskThresholdReward(reward))];
    public bool CanBeCollected => !IsCollected && Game.Instance.DailyTasksPoints >= Key;

    /// <summary>What its tooltip says while it cannot be collected.</summary>
    public string Hint =>
        IsCollected
            ? Localization.GetOrEmpty("DailyTasksChestCollected")
            : Localization.GetOrEmpty("DailyTasksChestThresholds").Replace("{AMOUNT}", $"{Key}");

    public static string SpriteOf(int key, bool isOpen) => $"dailytask_threshold_{key}{(isOpen ? "_open" : "")}";

    public void UpdateStatus() => IsCollected = true;
}
