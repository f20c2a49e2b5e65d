namespace tovo.UI;

/// <summary>Rows of its own width and of one height, which grows where the text of one needs more lines.</summary>
public sealed class UIGridHeight : CellGrid
{
    public UIGridHeight() => (maxPerLine, cellHeight) = (1, 0);

    protected override (int PerLine, Vector2 Size) CellsFor(List<Widget> items, float width)
    {
        var height = cellHeight;
        foreach (var item in items)
            height = Math.Max(height, item.HeightFor(width));
        return (1, new Vector2(width, height));
    }
}
