/*
 * Shows why a peace shield ended: a description, and below it the reason with its icon.
 * ReportTexts words both texts, and Show picks the icon.
 */
namespace tovo.Reports;

public sealed class ShieldDeactivateReportDetails : ReportModule
{
    private readonly Label infoLabel = Prose();
    private readonly Image icon = Theme.Icon(size: 128);
    private readonly Label reasonLabel = Theme.Strong().Plain();

    public void Show(ShieldExpirationReport report)
    {
        (infoLabel.Text, reasonLabel.Text) = (ReportTexts.DescriptionOf(report), ReportTexts.ReasonOf(report));
        // The first three reasons are part of their sprite's name, so "scout" gives "scout_icon";
        // a reason not listed gets the last sprite.
        icon.SpriteName = report.ReasonType switch
        {
            "attack" or "scout" or "rally" => $"{report.ReasonType}_icon",
            "joinRally" => "rally_icon",
            "reinforcements" => "reinforce_icon",
            "replaced" => "peaceShield",
            _ => "2_advisor_circle",
        };
    }

    protected override Node Build() =>
        Notice(Emblem("peaceShield"), infoLabel, Theme.Divider(), Ui.Row(28, icon, reasonLabel.Grow()));
}
