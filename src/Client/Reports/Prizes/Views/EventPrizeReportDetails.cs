/*
 * Lists an event's prizes in one table, under a heading that names the place, such as #3, unless
 * the position is 0.
 */
namespace tovo.Reports;

public sealed class EventPrizeReportDetails : ReportModule
{
    private readonly ReportTable _prizes = ReportTable.Create();

    public void Show(EventPrizeReport report)
    {
        _prizes.Clear();
        _prizes.Heading.Text =
            report.Position != 0
                ? $"#{report.Position} {Localization.Get("PlaceRewards")}"
                : Localization.Get("Prizes");
        _prizes.AddItems(report.Prizes);
    }

    protected override Node Build() => Sheet(Scene(Treasury, Emblem("icon_trophy")), _prizes);
}
