namespace tovo.UI;

/// <summary>Keeps the cells of a table, its own node's by default, in the middle of its parent, on the axes asked for.</summary>
public sealed class CenterUITable : LayoutFollower
{
    public bool centerOnX { get; init; } = true;
    public bool centerOnY { get; init; }
    public Node? uiTableGameObject { get; init; }

    private Node Table => uiTableGameObject ?? Node;

    public override void Follow() => Reposition();

    public void Reposition()
    {
        if (Table.Parent is not { } parent)
            return;
        Rect? cells = null;
        for (var i = 0; i < Table.ChildCount; i++)
        {
            if (Table.Children[i] is { Active: true } cell && cell.Widget.RectIn(parent) is var box)
                cells = cells?.Union(box) ?? box;
        }
        var shift = (parent.Widget.Rect.Center - cells?.Center) * new Vector2(centerOnX ? 1 : 0, centerOnY ? 1 : 0);
        if (shift?.Length() > 0.01f)
            Table.Widget.Offset += shift.Value;
    }

    protected override void OnStarted()
    {
        if (Table.Get<Layout>() == null)
            Remove();
    }
}
