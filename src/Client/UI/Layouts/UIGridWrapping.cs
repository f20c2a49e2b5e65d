namespace tovo.UI;

/// <summary>As many cells to a line as fit its width.</summary>
public sealed class UIGridWrapping : CellGrid
{
    protected override (int PerLine, Vector2 Size) CellsFor(List<Widget> items, float width)
    {
        var perLine = Fitting(items, width, margin: 15);
        return (perLine, new Vector2((int)width / perLine - 5, cellHeight));
    }
}
