/*
 * Shows the rewards of a first wonder occupation: the text comes from Headline, and the table is
 * emptied before it is filled, so the view can take one report after another.
 */
namespace tovo.Reports;

public sealed class MiniWonderFirstOccupationReportDetails : ReportModule
{
    private readonly Label _messageBody = Prose();
    private readonly ReportTable _rewardItemsGrid = ReportTable.Create("Rewards");

    public void Show(MiniWonderFirstOccupationRewardsReport report)
    {
        _messageBody.Text = Headline.Of(report).Body;
        _rewardItemsGrid.Clear();
        // A single item is passed with null instead of an amount, while 5 of an item passes 5.
        foreach (var (id, amount) in report._rewards)
            _rewardItemsGrid.AddLoot(id, amount > 1 ? amount : null);
    }

    protected override Node Build() =>
        Sheet(Scene(Treasury, Emblem("emblem_wonder")), Theme.Well(_messageBody), _rewardItemsGrid);
}
