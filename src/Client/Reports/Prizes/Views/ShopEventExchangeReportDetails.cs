/*
 * Lists the exchanges of a shop event report, one row for a pair of items, after clearing the rows
 * of the report shown before.
 */
namespace tovo.Reports;

public sealed class ShopEventExchangeReportDetails : ReportModule
{
    private readonly ReportTable grid = ReportTable.Create("ReportExchanged");

    public void Show(ShopEventExchangeReport report)
    {
        var items = Game.Instance.Items;
        grid.Clear();
        foreach (var (removedId, receivedId, amount) in report.ExchangeItems)
        {
            // An entry is skipped when either id finds no item, because the row's Init needs both.
            if (items.GetItem(removedId) is { } removed && items.GetItem(receivedId) is { } received)
                grid.Add(Node.With<ShopEventExchangeReportRow>()).Init(removed, received, Utils.FormatNumber(amount));
        }
    }

    protected override Node Build() => Sheet(Scene("store_bazaar"), grid);
}
