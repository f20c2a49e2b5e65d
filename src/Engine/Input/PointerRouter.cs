/*
 * Compares the node under the pointer with the hovered, pressed and dragged ones kept from earlier
 * frames, and calls their controls accordingly. Route reads the Pointer's state for the frame,
 * then hovers, presses or drags, releases and turns the wheel, in that order. Send reaches the
 * controls of one node, while Find climbs the parents to the first control that takes the event.
 */
namespace Zund.Engine;

/// <summary>Turns the pointer's state into calls on the controls under it.</summary>
internal sealed class PointerRouter
{
    private readonly ClickGuard _guard = new();
    private Node? _hovered;
    private Node? _pressed;
    private Control? _dragging;
    /// <summary>
    /// Judged once, when the press begins, and kept until it ends, so that a refused press stays
    /// behind the controls throughout.
    /// </summary>
    private bool _isStray;

    public void Route()
    {
        var over = HitTest.At(Pointer.Position);
        _guard.Watch();
        if (Pointer.WentDown)
            _isStray = !_guard.Admits(over);
        Pointer.Over = _isStray ? BehindControls(over) : over;
        var receiver = HitTest.Receiver(Pointer.Over);
        // A dragged control keeps the hover even when the pointer leaves it.
        Hover(_dragging == null ? receiver : _dragging.Node);
        if (Pointer.WentDown)
            Press(receiver);
        else if ((Pointer.IsDown || Pointer.WentUp) && Pointer.Delta != Vector2.Zero)
            Drag();
        if (Pointer.WentUp)
            Release(receiver);
        if (Pointer.Wheel != 0)
            Find(Pointer.Over, control => control.OnWheel(Pointer.Wheel));
        // Cleared last, so that the frame of the release still looks for its receiver behind the
        // controls.
        _isStray &= Pointer.IsDown;
    }

    /// <summary>
    /// With nothing pressed, the coming release sends no second up and no tap, and no new drag
    /// finds a taker; one under way goes on.
    /// </summary>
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

    /// <summary>
    /// The predicate may itself act, as OnWheel does, so the climb stops at the first true.
    /// </summary>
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

    /// <summary>Where a stray press goes. It can still drag a list, and the root, which has no controls, keeps it from the world.</summary>
    private static Node BehindControls(Node? over) => over?.GetInParents<ScrollView>()?.Node ?? Stage.Root;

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
        // HasDragged lets this run once per press: 18 pixels are not enough, 19 start the search
        // from the pressed node. If no control takes the drag, a tap is still possible.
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
        // Cleared before the calls, so that a control that calls CancelTap from them finds nothing
        // pressed.
        var (pressed, dragging) = (_pressed, _dragging);
        (_pressed, _dragging) = (null, null);
        Send(pressed, static (control, pointer) => control.OnPointerUp(pointer), always: true);
        if (dragging == null && pressed == receiver && _guard.Keeps)
            Send(pressed, static (control, pointer) => control.OnTap(pointer));
        else if (dragging.IsAlive())
            dragging!.OnEndDrag(Pointer.Event);
    }
}
