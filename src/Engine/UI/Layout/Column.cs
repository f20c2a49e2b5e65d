/*
 * Stacks children downwards: each is measured at the width it will get, then the inherited Share
 * deals the remaining height to those with a weight. Measuring and arranging both start from
 * Heights, so they agree on widths. Arrange then passes surplus height to a reaching child before
 * it places the slots from the top down.
 */
namespace Zund.Engine;

/// <summary>Children from top to bottom, each as wide as the column unless it is sized or aligned.</summary>
public class Column : Line
{
    private bool Stretches => Widget.ChildAlignment == null;

    public override float NaturalWidth()
    {
        var width = 0f;
        foreach (var item in Items())
            width = Math.Max(width, item.NaturalWidth);
        return width;
    }

    public override float HeightFor(float width)
    {
        var items = Items();
        // Growing children keep their ratio here: natural heights of 100 at weights 1 and 2 need
        // 300, not 200.
        return NaturalLength(items, Heights(items, width));
    }

    public override void Arrange(Rect area)
    {
        var items = Items();
        var heights = Heights(items, area.Width);
        var align = Widget.ChildAlignment ?? Align.Top;
        // Copied before Share overwrites the growers' natural heights, which PassOn compares with
        // what they got.
        var needs = items.Exists(item => item.Reach > 0) ? heights.ToArray() : null;
        var y = area.Top - Share(items, heights, area.Height) * (1 - align.Fraction().Y);
        if (needs != null)
            PassOn(items, heights, needs);
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Place(new Rect(area.X, y - heights[i], area.Width, heights[i]), Stretches, true, align);
            y -= heights[i] + Gap;
        }
    }

    protected override float Weight(Widget item) =>
        item.FixedHeight != null ? 0
        : item.Grow > 0 ? item.Grow
        : item.FillsHeight ? 1
        : 0;

    protected override float Least(Widget item) => item.MinSize.Y + item.Margin.Vertical;

    /// <summary>Hands what the growing children have no use for to the one that reaches for it.</summary>
    private void PassOn(List<Widget> items, float[] heights, float[] needs)
    {
        var taker = items.FindIndex(item => item.Reach > 0);
        var (widget, own) = (items[taker], heights[taker]);
        for (var i = 0; i < items.Count; i++)
        {
            if (i == taker || Weight(items[i]) <= 0)
                continue;
            // With a reach of 500, no margins and 200 so far, the room is 300; a grower given 900
            // that needs 700 passes 200, which leaves the taker at 400.
            var room = widget.Reach + widget.Margin.Vertical - heights[taker];
            var passed = Math.Clamp(heights[i] - needs[i], 0, Math.Max(0, room));
            heights[i] -= passed;
            heights[taker] += passed;
        }
        widget.Bonus = heights[taker] - own;
    }

    private float[] Heights(List<Widget> items, float width)
    {
        var heights = new float[items.Count];
        for (var i = 0; i < heights.Length; i++)
            heights[i] = items[i].HeightFor(items[i].WidthIn(width, Stretches));
        return heights;
    }
}
