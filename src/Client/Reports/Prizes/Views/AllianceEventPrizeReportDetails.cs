/*
 * Shows an alliance's event prize: Show picks the message by whether the report has a rank and
 * lists the gifts under a heading.
 */
namespace tovo.Reports;

public sealed class AllianceEventPrizeReportDetails : ReportModule
{
    private readonly Label infoLabel = Prose();
    private readonly ReportTable _reward = ReportTable.Create();

    public void Show(AllianceEventPrizeReport report)
    {
        infoLabel.Term = report.IsTop10Prize ? "AllianceEventPrizeTop10Message" : "AllianceEventPrizeMessage";
        _reward.Clear();
        _reward.Heading.Text = Localization.Get("Rewards") + (report.IsTop10Prize ? $" #{report.Rank}" : "");
        foreach (var reward in report.Rewards ?? [])
        {
            // A gift type that the game does not know gets no row.
            if (!Game.AllianceGifts.TryGetValue(reward.Int("type"), out var gift))
                continue;
            var amount = Utils.FormatNumber(reward.UInt("amount"));
            // For event gold the value column stays blank, and the amount shows only through the
            // placeholder in the name.
            _reward.AddRow(
                gift.Name.Replace("{AMOUNT}", amount),
                gift.Type == AllianceGiftItem.EventGoldType ? "" : amount,
                gift.Icon
            );
        }
    }

    protected override Node Build() =>
        Sheet(
            Scene(Treasury, Emblem("icon_alliance")),
            Theme.Well(infoLabel),
            _reward,
            Theme.Well(Prose("AllianceEventPrizeWhere"))
        );
}
