namespace tovo.UI;

/// <summary>The theme's button: it sounds and shrinks as it is pressed.</summary>
public class ScaleButton : Button
{
    private const float PressedScale = 0.85f;

    private Tween? _scaling;

    /// <summary>What shrinks; the button's own node when not set.</summary>
    public Node? MoveTarget { get; set; }
    public Listeners<Component> onButtonClicked { get; } = new();

    public override bool HasHandler => base.HasHandler || onButtonClicked.Count > 0;

    public override void Click()
    {
        base.Click();
        Report(onButtonClicked, this);
    }

    protected override void ShowPress(bool isPressed)
    {
        UIManager.Instance?.ScaleButtonIsPressed = isPressed;
        if (isPressed && !ButtonSound.Replaces(this))
            SoundManager.Instance.PlayTapSound();
        var target = (MoveTarget ?? Node).Widget;
        _scaling?.Kill();
        _scaling = Tween.To(
            () => target.DrawnScale,
            scale => target.DrawnScale = scale,
            isPressed ? PressedScale : 1,
            0.1f
        );
    }
}
