/*
 * Shows one tooltip card for whichever trigger asked last, and replaces its text and lines on each
 * Show. The card hides on a press, a screen resize or Escape, or when its source is no longer
 * active.
 */
namespace tovo.Quests;

/// <summary>A card beside a reward or a chest, until the next press.</summary>
public sealed class RewardTooltip : View
{
    private const float Width = 600;
    private const float Clearance = 16;

    private Node _box = null!;
    private Label _body = null!;
    private Node _lines = null!;
    private TooltipTrigger? _source;

    public void Show(TooltipTrigger source)
    {
        _source = source;
        _body.Text = source.BodyText;
        _lines.DestroyChildren();
        _lines.With(
            source.Lines.Select(line => Ui.Row(16, Theme.Icon(line.Icon, 72), Theme.Body(text: line.Text).Grow()))
        );
        _lines.SetActive(source.Lines.Count > 0);
        SetActive(true);
        Node.MoveToFront();
        // Comes last because the position depends on the size of the card, which the new text and
        // lines change.
        PlaceBeside(source.Node.Widget.ScreenRect);
    }

    protected override Node Build() =>
        _box = Theme
            .Card(Tone.Gold, _body = Theme.Body(), _lines = Ui.Column(6))
            .Width(Width)
            .Anchor(Align.BottomLeft)
            .Pivot(Align.Center)
            .IgnoresInput()
            .Named("Tooltip");

    protected override void OnEnabled()
    {
        WhileEnabled(Input.Pressed.Subscribe(_ => Hide()));
        WhileEnabled(Screen.Resized.Subscribe(Hide));
    }

    protected override void OnUpdate()
    {
        // A missing source counts as inactive too, so the card cannot outlast what it explains.
        if (Input.EscapePressed || _source?.Node.ActiveInHierarchy != true)
            Hide();
    }

    private void Hide() => SetActive(false);

    /// <summary>
    /// Puts the card below a source in the upper half of the screen and above one in the lower
    /// half. The centre is kept half a card plus the clearance from the sides: with a width of 600
    /// that is 316, so on a screen 1080 wide it stays between 316 and 764.
    /// </summary>
    private void PlaceBeside(Rect source)
    {
        var half = _box.Widget.Size / 2 + new Vector2(Clearance);
        var y = source.Center.Y > Screen.Height / 2 ? source.Y - half.Y : source.Top + half.Y;
        _box.Widget.Offset = new Vector2(Math.Clamp(source.Center.X, half.X, Screen.Width - half.X), y);
    }
}
