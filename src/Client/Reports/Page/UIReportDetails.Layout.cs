/*
 * Lays out the page: a scrolling list with title, subtitle and date above the module holder, and a
 * footer of buttons. Build fills the fields that Open and OfferMap write to, so it has to run
 * before a report is shown. The holder starts empty and gains a child whenever a module is first
 * needed.
 */
namespace tovo.Reports;

public sealed partial class UIReportDetails
{
    /// <summary>Of a short report, whose picture grows to it.</summary>
    private const float LeastHeight = 900;

    protected override Node Build() =>
        Theme.Window(
            "ReportPageTitle",
            reportsScrollView = Theme.List(
                Ui.Column(
                        4,
                        reportTitle = Theme.Heading().Plain().Centered().Balanced(),
                        reportDetails = Theme.Body().Plain().Centered().Balanced(),
                        _date = Theme.Caption().Centered()
                    )
                    .Pad(20, 6),
                reportsDetailsHolder = Ui.Column(0).MinHeight(LeastHeight)
            ),
            Theme.Footer(
                goToMapButton = Theme.Button("ReportGoToMap", GoToMap, Tone.Blue),
                copyCoordonateButton = Theme.Button("ReportCopyPlace", CopyCoordinates, Tone.Plain),
                Theme.Button("Delete", Delete, Tone.Red)
            )
        );
}
