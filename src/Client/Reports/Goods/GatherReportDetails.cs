/*
 * Tells what a gathering march brought home, in a sentence that can link to the tile and in two
 * tables. Show first settles whether anything was gathered and whether the place is known, and the
 * text, the link and the pin follow from that. Resources are listed in a kingdom only; items also
 * elsewhere, if something was gathered.
 */
namespace tovo.Reports;

public sealed class GatherReportDetails : ReportModule
{
    private readonly Label infoLabel = Prose();
    private readonly ReportTable resourcesWidget = ReportTable.Create("Resources");
    private readonly ReportTable itemsGainedWidget = ReportTable.Create("Items");
    private UIModalCoordonatesButton infoLabelCoordinatesButton = null!;
    private Panel infoLabelCollider = null!;
    private Image _pin = null!;

    public void Show(GatherReport report, bool inKingdom)
    {
        var hasGathered = report.TileLevel != GatherReport.NothingGathered;
        // A zero position counts as no place: the link then takes no input and the pin is hidden.
        var hasPlace = hasGathered && report.TilePosition != Vector3.Zero;
        infoLabel.Text = hasGathered ? Return(report, inKingdom) : Localization.Get("NoResourceGatheringReportText");
        infoLabelCollider.BlocksInput = hasPlace;
        _pin.SetActive(hasPlace);
        infoLabelCoordinatesButton.SetCoordinates(Displayed(InWorld(report.TilePosition)));
        // Both tables are emptied before the early return, or the resources of an earlier report
        // would stay on view outside a kingdom.
        itemsGainedWidget.Clear();
        resourcesWidget.Clear();
        if (inKingdom || hasGathered)
            itemsGainedWidget.AddItems(report.ItemsObject);
        if (!inKingdom)
            return;
        foreach (var (type, amount) in report.ResourcesGained)
            resourcesWidget.AddResource(type, amount);
    }

    protected override Node Build() =>
        Sheet(
            Scene("report_harvest", height: 520),
            Theme
                .Slate(PlaceLink(infoLabel.Grow(), out infoLabelCoordinatesButton, out _pin))
                .Do(panel => infoLabelCollider = panel.GetOrAdd<Panel>()),
            resourcesWidget,
            itemsGainedWidget
        );

    private static string Return(GatherReport report, bool inKingdom)
    {
        var place = ReportTexts.Place(InWorld(report.TilePosition), inKingdom);
        var message =
            report.TilePosition == Vector3.Zero
                ? Localization.Get("GatherReturnMessage")
                : Localization.Get("GatherReturnMessageCoordinate", ("COORDINATES", $"[-][00ffe4]{place}[-][FFFFFF]"));
        // The place closes the white and opens it again after itself, so this last [-] has a
        // colour to end in either message.
        return $"[FFFFFF]{message}[-]";
    }
}
