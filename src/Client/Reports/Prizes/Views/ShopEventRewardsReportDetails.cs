/*
 * Fills a table with one row for each token of a shop event report and shows the last token's icon
 * in the scene above it.
 */
namespace tovo.Reports;

public sealed class ShopEventRewardsReportDetails : ReportModule
{
    private readonly ReportTable grid = ReportTable.Create("Rewards");
    private readonly Image _token = Emblem();

    public void Show(ShopEventRewardReport report)
    {
        // With no tokens this sets the sprite name to null, so the icon of the previous report
        // does not stay.
        _token.SpriteName = report.Tokens.LastOrDefault()?.GetIconSpriteName();
        grid.Clear();
        foreach (var token in report.Tokens)
            grid.Add(Node.With<ShopEventRewardReportRow>())
                .Init(
                    TextureHandler.Instance.gameAtlas,
                    token.GetIconSpriteName(),
                    Utils.FormatNumber(token.Amount),
                    token.GetTitle(),
                    token
                );
    }

    protected override Node Build() => Sheet(Scene(Treasury, _token), grid);
}
