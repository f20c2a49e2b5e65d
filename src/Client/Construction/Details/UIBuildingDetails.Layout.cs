/*
 * Lays out the building window and divides its height between the picture and the panel. Build
 * fills the fields that the rest of the class writes to: the header's controls, the timer line,
 * the statistics and the footer. ShowDetails calls ShareRoomWith once it has chosen a panel.
 */
namespace tovo.Construction;

public sealed partial class UIBuildingDetails
{
    private Node _lead = null!;
    private Node detailsHolder = null!;
    private Node _footer = null!;

    protected override Node Build()
    {
        // The holder is made before the screen because contentType takes it as well, and both must
        // refer to the same node.
        detailsHolder = Ui.Stack().Grow().Named("Panels");
        contentType = new(detailsHolder);
        return Theme.Screen(
            windowTitle = Theme.Title(),
            () => UIWindow.Hide(Node),
            _lead = Lead(),
            timeDisplayHolder = TimerLine(),
            Ui.Row(Theme.Gap, Theme.Adviser(104), windowTip = Theme.Body().Grow()).Pad(22, 14).Background("frame_well"),
            _statistics = Theme.Card().Hidden().Named("Statistics"),
            detailsHolder,
            _footer = Theme.Footer(Theme.Button("MoreInformation", ShowMoreInformation, Tone.Blue))
        );
    }

    /// <summary>The picture takes the room that a panel of a fixed height leaves.</summary>
    private void ShareRoomWith(Node panel)
    {
        // One of the two gets the growth factor 1, the other 0. With a DefaultBuildingPanel the
        // picture grows and the holder does not; with a CastlePanel it is the other way round.
        var isFixed = panel.Get<View>() is DefaultBuildingPanel or UniversityPanel;
        _lead.Grow(isFixed ? 1 : 0);
        detailsHolder.Grow(isFixed ? 0 : 1);
    }

    private Node Lead() =>
        Theme
            .Banner("building_meadow", height: null)
            .MinHeight(440)
            .With(
                header.buildingIcon = Ui.Image().Cover(14),
                Theme
                    .Pill(header.buildingLevel = Theme.Strong().FontSize(34).OneLine())
                    .Pad(26, 12)
                    .Anchor(Align.BottomLeft, 28, 38),
                header.upgradeButton = Theme.Button("Upgrade", Upgrade).Anchor(Align.BottomRight, -26, 20),
                Bin()
            );

    /// <summary>
    /// The embedded timer has its own buttons off, and CheckBuildingState shows at most one of
    /// these three. It hides the speed-up button while buildingOnTile is null, which is what the
    /// null-forgiving mark in its handler relies on.
    /// </summary>
    private Node TimerLine() =>
        Ui.Row(
            Theme.SmallGap,
            (timerDisplay = UIQueueTimer.Embedded(withButtons: false)).Grow(),
            header.useSpeedUpButton = Theme
                .Button("SpeedUp", () => UIWindowSpeedup.Open(buildingOnTile!), Tone.Blue)
                .Deciding(),
            header.requestHelpButton = Theme.Button("Help", RequestHelp, Tone.Gold),
            header.freeSpeedUpButton = Theme.Button("Free", UseFreeSpeedUp)
        );
}
