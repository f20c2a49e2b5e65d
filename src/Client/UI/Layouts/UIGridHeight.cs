namespace tovo.UI;

/// <summary>One cell under another, as tall as all of them.</summary>
public sealed class UIGridHeight : CellGrid
{
    public UIGridHeight() => maxPerLine = 1;
}
