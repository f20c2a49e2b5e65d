/*
 * Shows which supply has run out. Show looks up the icon by the supply's id and fills its name,
 * level and the report's time into one message.
 */
namespace tovo.Reports;

public sealed class SupplyExpirationReportDetails : ReportModule
{
    private readonly Label infoLabel = Prose();
    private readonly Image icon = Emblem();

    public void Show(SupplyExpirationReport report)
    {
        icon.SpriteName = UIHeroSupplies.GetIconSupplySprite(report.SupplyId);
        infoLabel.Text = Localization.Get(
            "SupplyExpiredMessage",
            ("ITEM_NAME", ReportTexts.NameOf(report)),
            ("LEVEL", Utils.FormatNumber(report.Level)),
            ("TIMESTAMP", ReportTexts.TimeOf(report))
        );
    }

    protected override Node Build() => Notice(icon, infoLabel);
}
