namespace tovo.UI;

/// <summary>As many cells to a line as fit its width, each as tall as the first child.</summary>
public sealed class UIGridWrappingHeight : CellGrid
{
    protected override (int PerLine, Vector2 Size) CellsFor(List<Widget> items, float width)
    {
        var perLine = Fitting(items, width, margin: 20);
        var height = items is [var first, ..] ? first.HeightFor(first.NaturalWidth) : cellHeight;
        return (perLine, new Vector2((int)width / perLine, height));
    }
}
