/*
 * Cuts the children into chunks of one column count and gives every cell the same width. Cells
 * decides both numbers for measuring and arranging alike, so the height reported for a width fits
 * the lines placed in it. Lines run from the top of the area downwards.
 */
namespace Zund.Engine;

/// <summary>Children in lines of equal columns; each line is as tall as its tallest child.</summary>
public class Grid : Layout
{
    /// <summary>The columns share the grid's width. With 0, as many as fit, each as wide as the widest child.</summary>
    public int Columns
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    public override float NaturalWidth()
    {
        var items = Items();
        // Without a set count, the natural width is that of all children in one line.
        var columns = Columns > 0 ? Columns : items.Count;
        return Widest(items) * columns + Gaps(columns);
    }

    public override float HeightFor(float width)
    {
        var items = Items();
        var (columns, cell) = Cells(items, width);
        var lines = items.Chunk(columns).ToList();
        return lines.Sum(line => LineHeight(line, cell)) + Gaps(lines.Count);
    }

    public override void Arrange(Rect area)
    {
        var items = Items();
        var (columns, cell) = Cells(items, area.Width);
        var packing = (Widget.ChildAlignment ?? Align.TopLeft).Fraction().X;
        var y = area.Top;
        foreach (var line in items.Chunk(columns))
        {
            var height = LineHeight(line, cell);
            // A short last line is packed by its own length, so when centred its cells may stand
            // between the columns above.
            var x = area.X + (area.Width - cell * line.Length - Gaps(line.Length)) * packing;
            for (var i = 0; i < line.Length; i++)
                line[i].Place(new Rect(x + i * (cell + Gap), y - height, cell, height));
            y -= height + Gap;
        }
    }

    private static float Widest(List<Widget> items) => items.Count == 0 ? 0 : items.Max(item => item.NaturalWidth);

    private static float LineHeight(Widget[] line, float cell) =>
        line.Max(item => item.HeightFor(item.WidthIn(cell, true)));

    private (int Columns, float Width) Cells(List<Widget> items, float width)
    {
        if (Columns > 0)
            return (Columns, Math.Max(0, width - Gaps(Columns)) / Columns);
        var cell = Math.Max(1, Math.Min(Widest(items), width));
        // Cells of 100 with gaps of 10 in a width of 320 give 330.01 / 110, so 3 columns; the 0.01
        // absorbs rounding, and the minimum of 1 keeps Chunk from throwing.
        return (Math.Max(1, (int)((width + Gap + 0.01f) / (cell + Gap))), cell);
    }
}
