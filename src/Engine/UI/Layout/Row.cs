/*
 * Divides a width among the children, then measures or places each in its slot. Widths starts from
 * the natural widths, calls Squeeze only when they overflow, and lets the inherited Share hand
 * growing children what remains. HeightFor and Arrange both go through Widths, so a child is
 * measured at the width it is later given.
 */
namespace Zund.Engine;

/// <summary>Children from left to right, centred vertically. When room is short, the widest give way first.</summary>
public class Row : Line
{
    /// <summary>The part of a crowded row that a growing child is sure of.</summary>
    private const float GrowerReserve = 0.25f;

    /// <summary>Makes every child as tall as the row.</summary>
    public bool EqualHeights
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    public override float NaturalWidth()
    {
        var items = Items();
        return NaturalLength(items, NaturalWidths(items));
    }

    public override float HeightFor(float width)
    {
        var items = Items();
        var widths = Widths(items, width, out _);
        var height = 0f;
        for (var i = 0; i < items.Count; i++)
            height = Math.Max(height, items[i].HeightFor(items[i].WidthIn(widths[i], true)));
        return height;
    }

    public override void Arrange(Rect area)
    {
        var items = Items();
        var widths = Widths(items, area.Width, out var spare);
        var align = Widget.ChildAlignment ?? Align.Left;
        var x = area.X + spare * align.Fraction().X;
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Place(new Rect(x, area.Y, widths[i], area.Height), true, EqualHeights, align);
            x += widths[i] + Gap;
        }
    }

    /// <summary>
    /// A fixed width overrules Grow, and Grow overrules FillsWidth, which counts as a weight of 1.
    /// </summary>
    protected override float Weight(Widget item) =>
        item.FixedWidth != null ? 0
        : item.Grow > 0 ? item.Grow
        : item.FillsWidth ? 1
        : 0;

    protected override float Least(Widget item) => item.MinSize.X + item.Margin.Horizontal;

    private static float[] NaturalWidths(List<Widget> items) => [.. items.Select(item => item.NaturalWidth)];

    private float[] Widths(List<Widget> items, float width, out float spare)
    {
        var widths = NaturalWidths(items);
        // The 0.01 keeps rounding errors from squeezing a row that fits.
        if (widths.Sum() + Gaps(items.Count) > width + 0.01f)
            Squeeze(items, widths, width);
        spare = Share(items, widths, width);
        return widths;
    }

    private void Squeeze(List<Widget> items, float[] widths, float width)
    {
        var room = width - Gaps(items.Count);
        var yielding = new List<int>();
        for (var i = 0; i < items.Count; i++)
        {
            // This only sets room aside; the grower's actual width comes from Share afterwards.
            if (Weight(items[i]) > 0)
                room -= Math.Max(Least(items[i]), Math.Min(widths[i], width * GrowerReserve));
            else if (items[i].FixedWidth != null)
                room -= widths[i];
            else
                yielding.Add(i);
        }
        var left = yielding.Count;
        // Narrowest first, so what a child leaves of its even share goes to the wider ones: with a
        // room of 300, widths of 50, 200 and 200 become 50, 125 and 125. A child's Least still
        // holds, even if the total then exceeds the room.
        foreach (var i in yielding.OrderBy(i => widths[i]))
        {
            widths[i] = Math.Max(Least(items[i]), Math.Min(widths[i], room / left--));
            room -= widths[i];
        }
    }
}
