/*
 * Passes the pointer overrides of Control on as plain events. They are invoked directly rather
 * than through Report, so Control.Current isn't set to this area while handlers run. Subscribing
 * also decides what the area claims, since TakesDrag and OnWheel look at the events' listeners.
 */
namespace Zund.Engine;

/// <summary>Raw pointer events on a node. It takes drags and the wheel only if something listens for them.</summary>
public sealed class PointerArea : Control
{
    public event Action<PointerEvent>? Exited;
    public event Action<PointerEvent>? Down;
    public event Action<PointerEvent>? Up;
    public event Action<PointerEvent>? DragBegan;
    public event Action<PointerEvent>? Dragged;
    public event Action<PointerEvent>? DragEnded;
    public event Action<float>? Wheel;

    public override void OnPointerExit(PointerEvent pointer) => Exited?.Invoke(pointer);

    public override void OnPointerDown(PointerEvent pointer) => Down?.Invoke(pointer);

    public override void OnPointerUp(PointerEvent pointer) => Up?.Invoke(pointer);

    /// <summary>
    /// One listener of the three is enough, so listening only for DragEnded still claims the drag
    /// from enclosing controls.
    /// </summary>
    public override bool TakesDrag(PointerEvent pointer) => DragBegan != null || Dragged != null || DragEnded != null;

    public override void OnBeginDrag(PointerEvent pointer) => DragBegan?.Invoke(pointer);

    public override void OnDrag(PointerEvent pointer) => Dragged?.Invoke(pointer);

    public override void OnEndDrag(PointerEvent pointer) => DragEnded?.Invoke(pointer);

    public override bool OnWheel(float notches)
    {
        Wheel?.Invoke(notches);
        return Wheel != null;
    }
}
