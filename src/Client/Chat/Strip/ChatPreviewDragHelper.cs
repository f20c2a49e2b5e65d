namespace tovo.UI;

/// <summary>The strip's scroll view, which leaves it to the strip where a drag ends.</summary>
public sealed class ChatPreviewDragHelper : ScrollView
{
    private ChatPreviewWindow Strip => Node.GetInParents<ChatPreviewWindow>()!;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        Strip.OnBeginDrag();
    }

    public override void OnDrag(PointerEvent pointer)
    {
        base.OnDrag(pointer);
        Strip.OnDrag();
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        Strip.OnEndDrag();
    }

    public override bool OnWheel(float notches)
    {
        Strip.Flick(notches < 0 ? 1 : -1);
        return true;
    }
}
