namespace tovo.Construction;

public sealed partial class UIBuildingDetails
{
    protected override Node Build()
    {
        var detailsHolder = Ui.Stack().Grow().Named("Panels");
        contentType = new(detailsHolder);
        return Theme.Screen(
            windowTitle = Theme.Title(),
            () => UIWindow.Hide(Node),
            Lead(),
            timeDisplayHolder = TimerLine(),
            Ui.Row(Theme.Gap, Theme.Icon("0_advisor_circle", 104), windowTip = Theme.Body().Grow())
                .Pad(22, 14)
                .Background("frame_well"),
            _statistics = Theme.Card().Hidden().Named("Statistics"),
            detailsHolder,
            defaultMoreInfoButton = Theme.Button("MoreInformation", ShowMoreInformation, Tone.Blue)
        );
    }

    private Node Lead() =>
        Theme
            .Banner("building_meadow", height: 440)
            .With(
                header.buildingIcon = Theme.Icon(size: 420).Anchor(Align.Left, 50, 4),
                Ui.Column(
                        28,
                        Theme.Pill(header.buildingLevel = Theme.Heading().OneLine()).Pad(36, 12),
                        header.upgradeButton = Theme.Button("Upgrade", Upgrade).FillWidth()
                    )
                    .Width(380)
                    .Anchor(Align.Right, -80, -10),
                header.demolishButton = Theme
                    .IconButton("icon_trash", DemolishButton, Tone.Red, 76)
                    .Anchor(Align.TopRight, -20, -20)
                    .Named("Demolish")
            );

    private Node TimerLine() =>
        Ui.Row(
            Theme.SmallGap,
            (timerDisplay = UIQueueTimer.Embedded(withButtons: false)).Grow(),
            header.useSpeedUpButton = Theme.Button("SpeedUp", () => UIWindowSpeedup.Open(buildingOnTile!), Tone.Blue),
            header.requestHelpButton = Theme.Button("Help", RequestHelp, Tone.Gold),
            header.freeSpeedUpButton = Theme.Button("Free", UseFreeSpeedUp)
        );
}
