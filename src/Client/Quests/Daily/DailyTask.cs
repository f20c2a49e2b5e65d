/*
 * Holds one daily task read from JSON: its points, progress and requirement. GameManager passes on
 * later progress and calls UpdateStatus once the requirement is met, which makes the task
 * collectable; nothing here turns it back.
 */
namespace tovo.Quests;

/// <summary>A small goal of the day. Its points open the threshold chests.</summary>
public class DailyTask : BaseQuest
{
    public enum Reward
    {
        Points,
        Food,
        Stone,
        Iron,
        Wood,
        Silver,
    }

    public DailyTask(JsonNode? node, int order)
        : base(node)
    {
        ClientOrder = order;
        ID = node.Int("id");
        Points = node.Int("points");
        Progress = node.Int("progress");
        Requirements = new(node.GetValue("requirement"));
        if (node.Text("status") == "completed")
            UpdateStatus();
    }

    public int Points { get; }
    public int Progress { get; private set; }
    public QuestRequirements Requirements { get; }

    /// <summary>None while open, Completed while waiting to be collected.</summary>
    public CityQuest.Category QuestCategory { get; private set; }
    public override bool IsCompleted => QuestCategory == CityQuest.Category.Completed;

    public bool IsAvailableForCollect() => IsCompleted;

    public void UpdateProgress(int newProgress) => Progress = newProgress;

    public void UpdateStatus() => QuestCategory = CityQuest.Category.Completed;

    public string GetTitle()
    {
        // The term is put together from the requirement: type "gather" and What "wood" give
        // DailyTasksGatherWood, which Counted then turns into the term to look up.
        var term = Requirements.Counted(
            $"DailyTasks{Utils.UppercaseFirst(Requirements.Type)}{Utils.UppercaseFirst(Requirements.What)}"
        );
        return Localization.GetOrEmpty(term).Replace("{AMOUNT}", Utils.FormatNumberKilo(Requirements.HowMany));
    }

    public string GetSpriteName() => ItemsHandler.AvailableDailyTasks.GetValueOrDefault(Requirements.What, "");

    /// <summary>
    /// Points are kept by the task itself. The other rewards are matched by name, so each of them
    /// needs a namesake in QuestReward, or the parse throws.
    /// </summary>
    public int GetRewardValue(Reward reward) =>
        reward == Reward.Points ? Points : GetRewardValue(Enum.Parse<QuestReward>($"{reward}"));
}
