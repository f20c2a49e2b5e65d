/*
 * Lays out the marches strip, the overlay behind it and the popup, and fits them to the HUD and to
 * the number of rows. Build makes the nodes and stores them in fields that the rest of the class
 * fills. OnLateUpdate then copies place, alpha and input blocking from the HUD, while FitToRows
 * runs after each update of the rows.
 */
namespace tovo.UI;

public sealed partial class MarchPanelWindowScript
{
    private const float RowSize = 104;

    /// <summary>Many rows shrink, to keep clear of the buttons on the right.</summary>
    private const float RoomForRows = 640;

    private Node itemsRoot = null!;
    private Node scoutItemsRoot = null!;
    private Node scoutItemsRootContainer = null!;
    private Node scoutItemsSeparator = null!;
    private Node marchesCountContainer = null!;
    private Node scoutsCountContainer = null!;
    private Label marchesCountText = null!;
    private Label scoutsCountText = null!;
    private Node arrowObject = null!;
    private MarchPanelPopup marchPopup = null!;
    private Panel _strip = null!;
    /// <summary>
    /// Null until the first OnLateUpdate, so that the strip is moved at least once.
    /// </summary>
    private Vector2? _corner;

    /// <summary>Catches the taps outside the rows during the create-march mode.</summary>
    private Node Overlay { get; set; } = null!;

    /// <summary>
    /// The overlay comes first, so the strip and popup stack over it and still get their taps.
    /// </summary>
    protected override Node Build() =>
        Ui.Stack(
            Overlay = Ui.Stack()
                .Background(Palette.Scrim with { A = 0.35f })
                .OnTap(OnTapOutside)
                .Named("March Overlay"),
            _strip = Strip().Anchor(Align.TopLeft).Named("March Panel").GetOrAdd<Panel>(),
            marchPopup = Node.With<MarchPanelPopup>().Hidden()
        );

    // It is a window of its own, but keeps to its place in the HUD, which moves with the timers above it.
    protected override void OnLateUpdate()
    {
        var hud = WindowGameOverlay.Instance;
        var place = hud.MarchPanelPlace.Widget.ScreenRect;
        var corner = new Vector2(place.Min.X, place.Max.Y);
        if (corner != _corner)
            _strip.Node.Widget.MoveToScreen((_corner = corner).Value);
        // Without a Panel on the HUD's left side the strip stays opaque.
        _strip.Alpha = hud.Left.Get<Panel>()?.Alpha ?? 1;
        _strip.BlocksInput = hud.Left.IsShown;
    }

    /// <summary>
    /// Returns the whole row for FitToRows to hide, and hands out the label for UpdateMarchesPanel
    /// to fill.
    /// </summary>
    private static Node Count(string icon, out Label text) =>
        Ui.Row(6, Theme.Icon(icon, 44), text = Theme.Body().FontSize(30).Tint(Palette.Cream).OneLine());

    /// <summary>
    /// Assigns the row containers, counters and arrow while it builds, so these fields may not be
    /// used before Build has run.
    /// </summary>
    private Node Strip() =>
        Ui.Row(
                10,
                Theme
                    .Pressable(
                        Ui.Column(
                                2,
                                marchesCountContainer = Count("emblem_army", out marchesCountText),
                                scoutsCountContainer = Count("scout_icon", out scoutsCountText)
                            )
                            .AlignChildren(Align.Left)
                            .MinHeight(RowSize),
                        OpenPlayerMarchesWindow
                    )
                    .Named("March Counters"),
                itemsRoot = Ui.Row(6),
                scoutItemsRootContainer = Ui.Row(
                    10,
                    scoutItemsSeparator = Ui.Box(Palette.Gold, 2).Size(3, 72).Opacity(0.6f),
                    scoutItemsRoot = Ui.Row(6)
                ),
                Theme
                    .Pressable(Ui.Stack(arrowObject = Theme.Icon("icon_next", 40)).Size(56, RowSize), ToggleMarchPanel)
                    .Named("Fold Marches")
            )
            .Pad(16, 8, 4, 12)
            .Background("hud_panel");

    /// <summary>
    /// Counts children, so removed rows must already be detached from their parents when this runs.
    /// The separator sits inside the scouts' container, so it shows when both groups have rows.
    /// </summary>
    private void FitToRows()
    {
        foreach (var part in (Node[])[itemsRoot, scoutItemsSeparator, marchesCountContainer])
            part.SetActive(itemsRoot.ChildCount > 0);
        foreach (var part in (Node[])[scoutItemsRootContainer, scoutsCountContainer])
            part.SetActive(scoutItemsRoot.ChildCount > 0);
        // Counts both groups together: 640 / 104 is about 6.15, so six rows keep 104, seven get
        // about 91 and eight get 80. With no rows the division doesn't run.
        marchesList.ForEach(row => row.Size(Math.Min(RowSize, RoomForRows / marchesList.Count)));
    }
}
