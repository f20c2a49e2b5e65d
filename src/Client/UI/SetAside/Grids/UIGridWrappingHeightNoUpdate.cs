namespace tovo.UI;

/// <summary>Keeps its cells as they are set, and is as tall as its complete lines.</summary>
public sealed class UIGridWrappingHeightNoUpdate : CellGrid
{
    protected override int Lines(int count, int perLine) => Math.Max(1, count / perLine);
}
