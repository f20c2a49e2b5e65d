namespace tovo.Reports;

public sealed partial class UIReportDetails
{
    /// <summary>What shows without scrolling. A short report sits a little above its middle.</summary>
    private const float SheetHeight = 1560;

    protected override Node Build() =>
        Theme.Window(
            "ReportPageTitle",
            reportsScrollView = Theme.List(
                Ui.Column(
                        Theme.SmallGap,
                        Ui.Spacer(),
                        Ui.Column(
                                4,
                                reportTitle = Theme.Heading().Plain().Centered().Balanced(),
                                reportDetails = Theme.Body().Plain().Centered().Balanced(),
                                _date = Theme.Caption().Centered()
                            )
                            .Pad(20, 6),
                        reportsDetailsHolder = Ui.Column(0),
                        Ui.Spacer().Grow(2)
                    )
                    .MinHeight(SheetHeight)
            ),
            Theme.Footer(
                goToMapButton = Theme.Button("ReportGoToMap", GoToMap, Tone.Blue),
                copyCoordonateButton = Theme.Button("ReportCopyPlace", CopyCoordinates, Tone.Plain),
                Theme.Button("Delete", Delete, Tone.Red)
            )
        );
}
