namespace tovo.UI;

/// <summary>Keeps a table, its own node's by default, in the middle of its parent.</summary>
public sealed class CenterUITable : Component
{
    public bool centerOnX { get; init; } = true;
    public bool centerOnY { get; init; }
    public Node? uiTableGameObject { get; init; }

    protected override void OnStarted()
    {
        var table = uiTableGameObject ?? Node;
        if (table.Get<Layout>() == null)
            Remove();
        else if (centerOnX || centerOnY)
            table.Align(
                !centerOnY ? Align.Top
                : centerOnX ? Align.Center
                : Align.Left
            );
    }
}
