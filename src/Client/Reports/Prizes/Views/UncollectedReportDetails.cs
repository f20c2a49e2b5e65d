/*
 * Shows the gold, resources and items of an uncollected reward in two tables, under an emblem that
 * tells a subscription from other sources.
 */
namespace tovo.Reports;

public sealed class UncollectedReportDetails : ReportModule
{
    private readonly ReportTable _resources = ReportTable.Create("Resources");
    private readonly ReportTable _items = ReportTable.Create("Items");

    private readonly Image _emblem = Emblem();

    /// <summary>
    /// UIReportMessage uses this too, so the row in the list and the opened report carry the same
    /// picture.
    /// </summary>
    public static string IconOf(UncollectedReport report) => report.IsOfSubscription ? "monthly_chest" : "quests_icon";

    public void Show(UncollectedReport report)
    {
        _emblem.SpriteName = IconOf(report);
        _resources.Clear();
        // Gold is held apart from Resources, so it gets its own row ahead of them, and none at 0.
        if (report.Gold > 0)
            _resources.AddRow(Localization.Get("Gold"), Utils.FormatNumber(report.Gold), "gold_l");
        _resources.AddResources(report.Resources);
        _items.Clear();
        _items.AddItems(report.Items);
    }

    protected override Node Build() => Sheet(Scene(Treasury, _emblem), _resources, _items);
}
