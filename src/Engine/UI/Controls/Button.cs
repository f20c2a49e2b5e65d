namespace Zund.Engine;

/// <summary>Makes its node tappable. All under the node brightens, sinks or greys with the button's state.</summary>
public class Button : Control
{
    private const float PressedScale = 0.96f;

    private bool _hovered;
    private bool _held;

    /// <summary>Any button was tapped: the place for a click sound.</summary>
    public static Signal<Button> AnyClicked { get; } = new();

    /// <summary>Raised ahead of <see cref="Clicked"/>, for what goes with a click and is not its action.</summary>
    public event Action? Clicking;

    public Listeners Clicked { get; } = new();
    public ControlState State { get; private set; }

    /// <summary>False for a tap area that should not change its look, such as a backdrop.</summary>
    public bool ShowsState
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>Whether a tap would do anything.</summary>
    public virtual bool HasHandler => Clicked.Count > 0;

    /// <summary>What a tap costs the player: one that was meant for something else must not count.</summary>
    public Stake Stake { get; set; }

    public override bool IsSelectable => ShowsState;

    /// <summary>Does what a tap does.</summary>
    public virtual void Click()
    {
        Clicking?.Invoke();
        Report(Clicked.Invoke);
    }

    public override void OnPointerEnter(PointerEvent pointer) => Refresh(hovered: true);

    public override void OnPointerExit(PointerEvent pointer) => Refresh(hovered: false);

    public override void OnPointerDown(PointerEvent pointer) => Refresh(held: true);

    public override void OnPointerUp(PointerEvent pointer) => Refresh(held: false);

    public override void OnTap(PointerEvent pointer)
    {
        AnyClicked.Fire(this);
        Click();
    }

    public override void OnSubmit()
    {
        ShowPress(true);
        ShowPress(false);
        OnTap(Pointer.Event);
    }

    protected virtual void ShowPress(bool isPressed) => Widget.DrawnScale = isPressed ? PressedScale : 1;

    protected override void OnAttached() => Refresh();

    protected override void OnInteractableChanged() => Refresh();

    protected override void OnDisabled() => Refresh(hovered: false, held: false);

    private void Refresh(bool? hovered = null, bool? held = null)
    {
        (_hovered, _held) = (hovered ?? _hovered, held ?? _held);
        var state =
            !Interactable ? ControlState.Disabled
            : !_hovered ? ControlState.Normal
            : _held ? ControlState.Pressed
            : ControlState.Hovered;
        Node?.Widget.Look = ShowsState ? state : ControlState.Normal;
        if (state == State)
            return;
        var wasPressed = State == ControlState.Pressed;
        State = state;
        if (ShowsState && (wasPressed || state == ControlState.Pressed))
            ShowPress(!wasPressed);
    }
}
