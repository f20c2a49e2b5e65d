namespace tovo.UI;

/// <summary>Lets drags along a scroll view's direction, and the wheel, move it from a widget that may lie outside it.</summary>
public sealed class UIDoubleDragScrollView : Control
{
    private bool _isDragging;

    /// <summary>The nearest one above when not set.</summary>
    public ScrollView? scrollView
    {
        get => field ?? Node.GetInParents<ScrollView>();
        set;
    }

    public override bool TakesDrag(PointerEvent pointer) => scrollView?.TakesDrag(pointer) == true;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        _isDragging = true;
        scrollView?.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer) => scrollView?.OnDrag(pointer);

    public override void OnEndDrag(PointerEvent pointer)
    {
        _isDragging = false;
        scrollView?.OnEndDrag(pointer);
    }

    public override bool OnWheel(float notches) => scrollView?.OnWheel(notches) == true;

    protected override void OnDisabled()
    {
        if (_isDragging)
            OnEndDrag(default);
    }
}
