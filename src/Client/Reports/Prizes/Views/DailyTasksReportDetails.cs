/*
 * Shows a day's uncollected resources and items in two tables; both are cleared first because the
 * module may be filled again, and one that gets no row stays hidden.
 */
namespace tovo.Reports;

public sealed class DailyTasksReportDetails : ReportModule
{
    private readonly ReportTable _resources = ReportTable.Create("Resources");
    private readonly ReportTable _items = ReportTable.Create("Items");

    public void Show(DailyTasksReport report)
    {
        _resources.Clear();
        _resources.AddResources(report.Resources);
        _items.Clear();
        _items.AddItems(report.Items);
    }

    protected override Node Build() => Sheet(Scene(Treasury, Emblem("quests_icon")), _resources, _items);
}
