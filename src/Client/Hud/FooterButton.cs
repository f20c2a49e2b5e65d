/*
 * Puts a picture, a counter badge and an optional caption into one clickable column. Build creates
 * the button and the badge that Init and UpdateNotificationCount work on, so both need it to have
 * run.
 */
namespace tovo.UI;

/// <summary>A button of the HUD with a counter on its corner.</summary>
public sealed class FooterButton(Node face, string? term, bool isBacked = false) : View
{
    private CounterBadge _notificationBubbleRef = null!;
    private Label? _caption;
    private Button _buttonRef = null!;
    private Tween? _animation;

    /// <summary>The picture above the caption.</summary>
    public Node Face => face;
    /// <summary>
    /// Without a term Build makes no caption, and setting this then does nothing.
    /// </summary>
    public string CaptionTerm
    {
        set => _caption?.Term = value;
    }
    public int NotificationCount => _notificationBubbleRef.Count;

    public void Init(Action buttonAction, bool isAvailable = true)
    {
        _buttonRef.Interactable = isAvailable;
        _buttonRef.Clicked.Add(buttonAction);
        _notificationBubbleRef.Count = 0;
    }

    public void UpdateNotificationCount(int count)
    {
        // Ends the running punch at its final state, so that the next one does not start from a
        // half-scaled badge.
        _animation?.Kill(complete: true);
        _animation = _notificationBubbleRef.Node.PunchScale(new Vector3(0.3f), 0.4f);
        // A negative count is kept as 0.
        _notificationBubbleRef.Count = Math.Max(count, 0);
    }

    protected override Node Build()
    {
        _buttonRef = Node.Add<ScaleButton>();
        Node.Add<MetricsButton>();
        return Ui.Column(
                -12,
                Ui.Stack(face, _notificationBubbleRef = Theme.Badge().Offset(12, 4)),
                term == null ? null : Caption(term)
            )
            .AlignChildren(Align.Center);
    }

    /// <summary>
    /// Keeps the label in _caption even when a pill wraps it, so CaptionTerm reaches the text
    /// either way.
    /// </summary>
    private Node Caption(string words)
    {
        _caption = Theme.Outlined(words).FontSize(28).OneLine();
        return isBacked ? Theme.Pill(_caption).Pad(8, 0).MinHeight(40).MaxWidth(170) : _caption;
    }
}
