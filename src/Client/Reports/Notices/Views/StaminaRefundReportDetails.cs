/*
 * Shows the stamina emblem and a message into which Show puts the formatted amount of the refund.
 */
namespace tovo.Reports;

public sealed class StaminaRefundReportDetails : ReportModule
{
    private readonly Label infoLabel = Prose();

    public void Show(StaminaRefundReport report) =>
        infoLabel.Text = Localization.Get(
            "FortStaminaRefundMessageText",
            ("AMOUNT_STAMINA", Utils.FormatNumber(report.Amount))
        );

    protected override Node Build() => Notice(Emblem("stamina"), infoLabel);
}
