namespace tovo.UI;

/// <summary>Scales its widget, in proportion, until it covers its parent; it settles over the first frames.</summary>
public sealed class CropWidgetToFit : Component
{
    private const int Frames = 10;

    private int i;

    protected override void OnUpdate()
    {
        Enabled = ++i < Frames;
        var size = Node.Widget.Size;
        if (Node.Parent == null || size.X <= 0 || size.Y <= 0)
            return;
        var ratio = Node.Parent.Widget.Size / size;
        Node.Widget.Size = Vector2.Truncate(size * Math.Max(ratio.X, ratio.Y));
    }
}
