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
        return NaturalLength(items, Heights(items, width));
    }

    public override void Arrange(Rect area)
    {
        var items = Items();
        var heights = Heights(items, area.Width);
        var align = Widget.ChildAlignment ?? Align.Top;
        var y = area.Top - Share(items, heights, area.Height) * (1 - align.Fraction().Y);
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

    private float[] Heights(List<Widget> items, float width)
    {
        var heights = new float[items.Count];
        for (var i = 0; i < heights.Length; i++)
            heights[i] = items[i].HeightFor(items[i].WidthIn(width, Stretches));
        return heights;
    }
}
