/*
 * Shows four consecutive items on a line, refilling the same tiles each time SetData gives it a
 * new starting index.
 */
namespace tovo.Items;

/// <summary>One recycled line of the inventory's tiles.</summary>
public sealed class InventoryRowView(Func<ItemDisplay> newCell) : View
{
    public const int Cells = 4;
    public const float Height = 243;

    private readonly ItemDisplay[] _rowCellViews = [.. Enumerable.Range(0, Cells).Select(_ => newCell())];

    public void SetData(IReadOnlyList<Item> data, int startingIndex)
    {
        Node.Name = $"Cell {startingIndex} to {startingIndex + Cells - 1}";
        // With 10 items and a start of 8, two tiles show items 8 and 9; the other two get null and
        // hide themselves.
        for (var i = 0; i < Cells; i++)
            _rowCellViews[i].SetData(data.ElementAtOrDefault(startingIndex + i), true, true);
    }

    protected override Node Build() =>
        Ui.Grid(Cells, Theme.SmallGap).With(_rowCellViews.Select(tile => tile.Height(Height)));
}
