namespace tovo.Reports;

/// <summary>What a day's finished tasks and chests gave as the day ended, since the player had not collected it.</summary>
public sealed class DailyTasksReport(JsonNode? report) : Report(report)
{
    public JsonNode? Resources => Details.GetValue("resources");
    public JsonNode? Items => Details.GetValue("items");
}
