namespace Zund.Engine;

/// <summary>
/// A component that the pointer can hit. Presses go to the controls of the nearest node, from the one hit upwards;
/// drags and the wheel go on upwards until a control takes them.
/// </summary>
public abstract class Control : Component
{
    /// <summary>The control whose listeners are running.</summary>
    public static Control? Current { get; private set; }

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            OnInteractableChanged();
        }
    } = true;

    /// <summary>Enabled, showing, interactable, and under no panel that is not.</summary>
    public bool IsUsable
    {
        get
        {
            if (!this.IsAlive() || !Enabled || !Interactable || !Node.ActiveInHierarchy)
                return false;
            for (var node = Node; node != null; node = node.Parent)
            {
                if (node.ExistingWidget?.Panel is { Interactable: false })
                    return false;
            }
            return true;
        }
    }

    /// <summary>Whether the <see cref="Navigator"/>'s ring stops here.</summary>
    public virtual bool IsSelectable => false;

    /// <summary>Enter was pressed with the ring on it.</summary>
    public virtual void OnSubmit() { }

    /// <summary>Returns whether the arrow was used; if not, it moves the ring on.</summary>
    public virtual bool OnArrow(Vector2 direction) => false;

    public virtual void OnPointerEnter(PointerEvent pointer) { }

    public virtual void OnPointerExit(PointerEvent pointer) { }

    public virtual void OnPointerDown(PointerEvent pointer) { }

    public virtual void OnPointerUp(PointerEvent pointer) { }

    /// <summary>Pressed and released here, with no control having taken a drag in between.</summary>
    public virtual void OnTap(PointerEvent pointer) { }

    /// <summary>Asked when the pointer has moved past the drag threshold.</summary>
    public virtual bool TakesDrag(PointerEvent pointer) => false;

    public virtual void OnBeginDrag(PointerEvent pointer) { }

    public virtual void OnDrag(PointerEvent pointer) { }

    public virtual void OnEndDrag(PointerEvent pointer) { }

    /// <summary>Returns whether the wheel was used; positive notches are away from the player.</summary>
    public virtual bool OnWheel(float notches) => false;

    protected virtual void OnInteractableChanged() { }

    protected void Report(Action notify)
    {
        var outer = Current;
        Current = this;
        try
        {
            notify();
        }
        finally
        {
            Current = outer;
        }
    }

    protected void Report<T>(Listeners<T> listeners, T value) => Report(() => listeners.Invoke(value));
}
