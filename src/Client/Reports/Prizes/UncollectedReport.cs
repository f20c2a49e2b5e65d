namespace tovo.Reports;

/// <summary>What a day's tasks, its reward or a subscription's chests gave as the day ended uncollected.</summary>
public sealed class UncollectedReport(JsonNode? report) : Report(report)
{
    public bool IsOfSubscription => Type == "dailyChests";

    /// <summary>A term.</summary>
    public string Title => Details.Text("title", IsOfSubscription ? "HudSubscription" : "DailyTasksRewards");
    public int Gold => Details.Int("gold");
    public JsonNode? Resources => Details.GetValue("resources");
    public JsonNode? Items => Details.GetValue("items");
}
