namespace tovo.UI;

/// <summary>Children in cells of one fixed size, in lines from the top left.</summary>
public abstract class CellGrid : Layout
{
    /// <summary>0 or less means a single line.</summary>
    public int maxPerLine
    {
        get;
        set => ChangeLayout(ref field, value);
    }
    public float cellWidth
    {
        get;
        set => ChangeLayout(ref field, value);
    } = 200;
    public float cellHeight
    {
        get;
        set => ChangeLayout(ref field, value);
    } = 200;

    public override float NaturalWidth() => Math.Min(Items().Count, PerLine(Items().Count)) * cellWidth;

    public override float HeightFor(float width)
    {
        var items = Items();
        var cells = CellsFor(items, width);
        return (int)(Lines(items.Count, cells.PerLine) * cells.Size.Y);
    }

    public override void Arrange(Rect area)
    {
        var items = Items();
        var (perLine, size) = CellsFor(items, area.Width);
        for (var i = 0; i < items.Count; i++)
        {
            var corner = new Vector2(area.X + i % perLine * size.X, area.Top - (i / perLine + 1) * size.Y);
            items[i].Place(new Rect(corner.X, corner.Y, size.X, size.Y));
        }
    }

    protected virtual (int PerLine, Vector2 Size) CellsFor(List<Widget> items, float width) =>
        (PerLine(items.Count), new Vector2(cellWidth, cellHeight));

    protected virtual int Lines(int count, int perLine) => (count + perLine - 1) / perLine;

    /// <summary>How many of the first child, with a margin each, fit a width; at least one.</summary>
    protected static int Fitting(List<Widget> items, float width, int margin) =>
        items.Count == 0 ? 1 : Math.Max(1, (int)width / ((int)items[0].NaturalWidth + margin));

    protected int PerLine(int count) => maxPerLine > 0 ? maxPerLine : Math.Max(1, count);
}
