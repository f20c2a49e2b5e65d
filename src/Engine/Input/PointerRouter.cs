namespace Zund.Engine;

/// <summary>Turns the pointer's state into calls on the controls under it.</summary>
internal sealed class PointerRouter
{
    private const float DoubleClickTime = 0.5f;

    private Node? _hovered;
    private Node? _pressed;
    private Control? _dragging;
    private Canvas? _clicked;
    private float _clickTime = float.NegativeInfinity;
    private bool _isStray;

    public void Route()
    {
        var over = HitTest.At(Pointer.Position);
        if (Pointer.WentDown)
            _isStray = IsStray(over?.GetInParents<Canvas>());
        // The root has no controls, and yet keeps the press from the world.
        Pointer.Over = _isStray ? Stage.Root : over;
        var receiver = HitTest.Receiver(Pointer.Over);
        Hover(_dragging == null ? receiver : _dragging.Node);
        if (Pointer.WentDown)
            Press(receiver);
        else if ((Pointer.IsDown || Pointer.WentUp) && Pointer.Delta != Vector2.Zero)
            Drag();
        if (Pointer.WentUp)
            Release(receiver);
        if (Pointer.Wheel != 0)
            Find(Pointer.Over, control => control.OnWheel(Pointer.Wheel));
    }

    public void CancelTap()
    {
        Send(_pressed, static (control, pointer) => control.OnPointerUp(pointer), always: true);
        _pressed = null;
    }

    // The closing half of a pair (exit, up) is sent even to a control that has become unusable meanwhile.
    private static void Send(Node? node, Action<Control, PointerEvent> call, bool always = false)
    {
        if (!node.IsAlive())
            return;
        foreach (var control in node!.Widget.Controls)
        {
            if (always || control.IsUsable)
                call(control, Pointer.Event);
        }
    }

    private static Control? Find(Node? from, Func<Control, bool> takes)
    {
        for (var node = from; node.IsAlive(); node = node!.Parent)
        {
            if (
                node!.ExistingWidget?.Controls.FirstOrDefault(control => control.IsUsable && takes(control)) is
                { } taker
            )
                return taker;
        }
        return null;
    }

    /// <summary>
    /// Whether a press is the rest of a double click whose first half has closed or opened a screen. It would hit
    /// something that the player has not even seen.
    /// </summary>
    private bool IsStray(Canvas? canvas)
    {
        var isQuick =
            Clock.RealTime - _clickTime < DoubleClickTime
            && Vector2.Distance(Pointer.Position, Pointer.PressPosition) <= Pointer.DragThreshold;
        _clickTime = Clock.RealTime;
        if (isQuick && canvas != _clicked)
            return true;
        _clicked = canvas;
        return false;
    }

    private void Hover(Node? node)
    {
        if (node == _hovered)
            return;
        (var left, _hovered) = (_hovered, node);
        Send(left, static (control, pointer) => control.OnPointerExit(pointer), always: true);
        Send(node, static (control, pointer) => control.OnPointerEnter(pointer));
    }

    private void Press(Node? receiver)
    {
        (Pointer.PressPosition, Pointer.HasDragged, Pointer.PressedOn) = (Pointer.Position, false, Pointer.Over);
        _pressed = receiver;
        if (TextField.Focused is { } field && field.Node != receiver)
            field.Blur();
        Pointer.Over?.GetInParents<ScrollView>()?.Catch();
        Input.RaisePressed(Pointer.Over);
        Send(receiver, static (control, pointer) => control.OnPointerDown(pointer));
    }

    private void Drag()
    {
        if (!Pointer.HasDragged && Vector2.Distance(Pointer.Position, Pointer.PressPosition) > Pointer.DragThreshold)
        {
            Pointer.HasDragged = true;
            _dragging = Find(_pressed, static control => control.TakesDrag(Pointer.Event));
            _dragging?.OnBeginDrag(Pointer.Event);
        }
        if (_dragging is { IsUsable: true })
            _dragging.OnDrag(Pointer.Event);
    }

    private void Release(Node? receiver)
    {
        var (pressed, dragging) = (_pressed, _dragging);
        (_pressed, _dragging) = (null, null);
        Send(pressed, static (control, pointer) => control.OnPointerUp(pointer), always: true);
        if (dragging == null && pressed == receiver)
            Send(pressed, static (control, pointer) => control.OnTap(pointer));
        else if (dragging.IsAlive())
            dragging!.OnEndDrag(Pointer.Event);
    }
}
