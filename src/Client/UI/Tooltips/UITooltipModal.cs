/*
 * Places a title and description beside a given screen point and fades them in. Both public show
 * methods lead to Open, which fills the labels, activates the node, measures the box and hands
 * point and size to Place. Place picks the corner, the pointer sprite and the box's offset, and
 * leaves the corner in Orientation. A press outside the box, a resize, Escape or a pause hides it
 * again.
 */
namespace tovo.UI;

/// <summary>Explains the icon that was tapped, from whichever corner keeps it on the screen, until the next press elsewhere.</summary>
public sealed class UITooltipModal : View
{
    private const float NarrowWidth = 500;
    private const float WideWidth = 540;
    private const float EdgeClearance = 96;

    // Towards: where the box extends from the point.
    private static readonly (TooltipOrientation Orientation, Vector2 Towards, string Sprite)[] Corners =
    [
        (TooltipOrientation.BottomLeft, new(1, 1), "bottom_left_pointer"),
        (TooltipOrientation.TopLeft, new(1, -1), "top_left_pointer"),
        (TooltipOrientation.BottomRight, new(-1, 1), "bottom_right_pointer"),
        (TooltipOrientation.TopRight, new(-1, -1), "top_right_pointer"),
    ];

    private Node _box = null!;
    private Label titleLabel = null!;
    private Label descriptionLabel = null!;

    public TooltipOrientation Orientation { get; private set; }

    /// <param name="position">In screen pixels: as a rule the tapped icon's <see cref="Node.Position"/>.</param>
    public void Show(Vector3 position, ITooltipData tooltipData) =>
        Open(position, tooltipData.GetTooltipTitle(), tooltipData.GetTooltipDescription(), NarrowWidth);

    public void ShowI2LocText(Vector3 position, string title, string description) =>
        Open(position, title, description, WideWidth);

    public void Hide() => SetActive(false);

    protected override Node Build() =>
        _box = Ui.Column(6, titleLabel = Theme.Heading().FontSize(34), descriptionLabel = Theme.Body().FontSize(30))
            .Pad(48, 38, 48, 44)
            .OnDark()
            .Anchor(Align.BottomLeft)
            .Pivot(Align.Center)
            .Named("Tooltip");

    protected override void OnEnabled()
    {
        WhileEnabled(Input.Pressed.Subscribe(OnPress));
        WhileEnabled(Screen.Resized.Subscribe(Hide));
    }

    // Escape closes what the tooltip belongs to.
    protected override void OnUpdate()
    {
        if (Input.EscapePressed)
            Hide();
    }

    /// <summary>
    /// Hides on resuming as well as on pausing, since the flag is not looked at.
    /// </summary>
    protected override void OnPaused(bool paused) => Hide();

    private void OnPress(Node? pressed)
    {
        if (pressed?.IsWithin(_box) != true)
            Hide();
    }

    private void Open(Vector3 position, string title, string description, float width)
    {
        (titleLabel.Text, descriptionLabel.Text) = (title, description);
        // Some rewards have no more to say than their name.
        descriptionLabel.SetActive(description != "" && description != title);
        SetActive(true);
        Node.MoveToFront();
        // The size is read only after the texts, the description's visibility and the width are
        // set, because the choice of corner rests on it.
        Place(position.AsVector2(), _box.Width(width).Widget.Size);
        _box.KillTweens();
        _box.Opacity(0).Fade(1, 0.2f);
    }

    /// <summary>
    /// Takes the first entry of Corners for which both the point and the box's opposite corner fit.
    /// For point (200, 300) and size (500, 200), BottomLeft tests (700, 500) and centres the box on
    /// (450, 400). When none fits, as when the point itself lies too near an edge, the box goes to
    /// the middle of the screen.
    /// </summary>
    private void Place(Vector2 point, Vector2 size)
    {
        (Orientation, var towards, var sprite) = Corners.FirstOrDefault(
            corner => Fits(point) && Fits(point + corner.Towards * size),
            (Orientation: TooltipOrientation.None, Towards: Vector2.Zero, Sprite: "no_pointer")
        );
        _box.Background(sprite);
        _box.Widget.Offset = Orientation == TooltipOrientation.None ? Screen.Size / 2 : point + towards * size / 2;
    }

    private static bool Fits(Vector2 point) => new Insets(0, EdgeClearance).Shrink(Screen.Rect).Contains(point);
}
