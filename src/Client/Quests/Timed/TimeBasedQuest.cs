namespace tovo.Quests;

/// <summary>A daily, alliance or VIP quest: once started it runs for a while, and is then collected.</summary>
public class TimeBasedQuest(JsonNode? node = null) : BaseQuest(node)
{
    public enum Category
    {
        None,
        Basic,
        Common,
        Uncommon,
        Rare,
        Epic,
        Legendary,
    }

    public int Id { get; } = node.Int("id");

    /// <summary>In seconds.</summary>
    public int TimeNeeded { get; } = node.Int("timeNeeded");
    public Category QuestRarity { get; } = (Category)node.Int("typeId");
    public QuestStatus QuestStatus { get; set; } =
        node.Text("status") switch
        {
            "available" => QuestStatus.Available,
            "started" => QuestStatus.Started,
            "completed" => QuestStatus.Completed,
            _ => QuestStatus.None,
        };

    public string GetTitle() =>
        QuestRarity is >= Category.Basic and <= Category.Legendary ? Localization.Get($"{QuestRarity}DailyQuest") : "";
}
