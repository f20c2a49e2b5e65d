namespace tovo.UI;

public static class RowExtensions
{
    /// <summary>
    /// Makes the area's children one row for each record. Those that are there are filled anew, so that no row vanishes
    /// under the pointer, or loses what it is doing, because the list is brought up to date.
    /// </summary>
    public static void FillRows<TRow, T>(this Node area, IEnumerable<T> records, Action<TRow, T> fill)
        where TRow : View, new()
    {
        var count = 0;
        foreach (var record in records)
        {
            var known = count < area.ChildCount ? area.Children[count].Require<TRow>() : null;
            var row = known ?? Node.With<TRow>();
            fill(row, record);
            if (known == null)
                row.In(area);
            count++;
        }
        while (area.ChildCount > count)
            area.Children[^1].DetachAndDestroy();
    }
}
