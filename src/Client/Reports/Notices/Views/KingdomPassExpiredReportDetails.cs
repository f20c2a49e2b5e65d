/*
 * Shows the message about an expired kingdom pass with a place that can be tapped. Show converts
 * the position once with InWorld and uses it for both the text and the button, which Build must
 * have created.
 */
namespace tovo.Reports;

public sealed class KingdomPassExpiredReportDetails : ReportModule
{
    private readonly Label reasonLabel = Prose();
    private UIModalCoordonatesButton reasonCoordinatesButton = null!;

    public void Show(KingdomPassExpiredRaport report)
    {
        var position = InWorld(report.TilePosition);
        reasonLabel.Text = ReportTexts.WithPlace(
            Localization.Get("KingdomPassExpiredReportMessage"),
            ReportTexts.Place(position)
        );
        reasonCoordinatesButton.SetCoordinates(Displayed(position));
    }

    protected override Node Build() =>
        Sheet(
            Scene(Desk, Emblem("icon_castle"), height: 620),
            Theme.Slate(PlaceLink(reasonLabel.Grow(), out reasonCoordinatesButton))
        );
}
