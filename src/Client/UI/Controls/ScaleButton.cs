namespace tovo.UI;

/// <summary>A button that shrinks while it is pressed.</summary>
public class ScaleButton : Button
{
    private const float PressedScale = 0.85f;

    /// <summary>What shrinks; the button's own node when not set.</summary>
    public Node? MoveTarget { get; set; }
    public Listeners<Component> onButtonClicked { get; } = new();

    public override bool HasHandler => base.HasHandler || onButtonClicked.Count > 0;

    public override void Click()
    {
        base.Click();
        Report(onButtonClicked, this);
    }

    protected override void OnStateChanged(ControlState state)
    {
        base.OnStateChanged(state);
        var pressed = state == ControlState.Pressed;
        UIManager.Instance?.ScaleButtonIsPressed = pressed;
        (MoveTarget ?? Node).TweenScale(pressed ? PressedScale : 1, 0.1f);
    }
}
