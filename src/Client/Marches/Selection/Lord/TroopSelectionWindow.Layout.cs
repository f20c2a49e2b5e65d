/*
 * Builds the page that the lord's and the arena's troop selections share, and keeps the controls
 * that the rest of the class fills. A subclass calls Page from its Build with its own title, bars
 * and buttons; until then the fields here are null, so nothing may refresh the display earlier.
 * ShowRows then puts rows into the scroll view, and UpdateDisplay writes the figures and the yard.
 */
namespace tovo.Marches;

public abstract partial class TroopSelectionWindow
{
    private Label marchLoadLabel = null!;
    private Label marchSizeLabel = null!;
    private Label marchTimer = null!;
    private ScrollView scrollView = null!;
    private UITroopSelectorOverlay troopSelectorOverlay = null!;
    private MusterYard _yard = null!;

    /// <summary>The lord counts only while this shows.</summary>
    protected UILordSelectorTroopsMenu lordSelector { get; private set; } = null!;
    protected Button startMarchButton { get; private set; } = null!;
    protected Button queueMaxButton { get; private set; } = null!;
    /// <summary>
    /// The whole figure with icon and caption, so that a subclass can hide it, as the preset editor
    /// does for want of a destination.
    /// </summary>
    protected Node TimeFigure { get; private set; } = null!;

    /// <param name="bars">Go between the lord and the list.</param>
    /// <param name="buttons">Join the footer's two.</param>
    protected Node Page(Label title, Node?[] bars, params Node?[] buttons)
    {
        // Both buttons are made before the overlay, whose constructor takes them, and are placed
        // in the footer only at the end.
        queueMaxButton = Theme.Button("AutoSelect", QueueMax, Tone.Blue);
        startMarchButton = Theme.Button("StartMarchAttack", BeginMarch).Deciding().Named("Start March");
        troopSelectorOverlay = new Node("Overlay").Add(new UITroopSelectorOverlay(startMarchButton, queueMaxButton));
        return Theme.Window(
            title,
            Ui.Column(
                Theme.SmallGap,
                [lordSelector = Node.With<UILordSelectorTroopsMenu>("Lord Toggle").Hidden(), .. bars]
            ),
            Ui.Column(Theme.SmallGap, _yard = Node.With<MusterYard>().Hidden(), scrollView = Theme.List())
                .With(troopSelectorOverlay.Cover())
                .Grow(),
            Ui.Row(
                Theme.SmallGap,
                Figure("icon_members", "MarchTroopsCaption", out marchSizeLabel).Grow(1.5f),
                Figure("icon_bag", "TroopLoadKey", out marchLoadLabel).Grow(),
                TimeFigure = Figure("icon_hourglass", "MarchTimeCaption", out marchTimer).Grow()
            ),
            Theme.Footer(Theme.Buttons([queueMaxButton, startMarchButton, .. buttons]))
        );
    }

    /// <summary>
    /// Returns the framed box for the layout and hands out just the value label, whose text
    /// UpdateDisplay replaces.
    /// </summary>
    private static Node Figure(string icon, string term, out Label value) =>
        Ui.Row(
                8,
                Theme.Icon(icon, 60),
                Ui.Column(0, Theme.Caption(term).OneLine(), value = Theme.Strong().OneLine()).Grow()
            )
            .Pad(16, 12, 14, 16)
            .Background("frame_well");
}
