namespace tovo.UI;

/// <summary>
/// The rows of a list that follows the news. Until it is opened again none of them moves from under the pointer: a
/// changed one stays where it is, a new one comes last, and one that is over fades.
/// </summary>
public sealed class SteadyRows<TRow>(ScrollView list)
    where TRow : View, new()
{
    private const float OverAlpha = 0.3f;

    private readonly Dictionary<object, TRow> _rows = [];

    /// <summary>With those that are over.</summary>
    public int Count => _rows.Count;

    /// <summary>To begin anew from the top.</summary>
    public void Clear()
    {
        _rows.Clear();
        list.Content.DestroyChildren();
        list.ScrollToStart();
    }

    /// <param name="records">All that there are now.</param>
    /// <param name="keyOf">What stays the same when a record is replaced.</param>
    public void Show<T>(IEnumerable<T> records, Func<T, object> keyOf, Action<TRow, T> fill)
    {
        if (_rows.Count > 0)
            HoldHeights();
        var over = _rows.Keys.ToHashSet();
        foreach (var record in records)
        {
            var key = keyOf(record);
            over.Remove(key);
            if (!_rows.TryGetValue(key, out var row))
                _rows[key] = row = Node.With<TRow>().In(list.Content);
            SetOver(row, false);
            fill(row, record);
        }
        foreach (var key in over)
            SetOver(_rows[key], true);
        ClearIfAllAreOver();
    }

    /// <summary>What a row speaks of goes on as another record, whose row takes its place.</summary>
    public void Succeed(object formerKey, object key)
    {
        if (!_rows.Remove(formerKey, out var former))
            return;
        _rows[key] = Node.With<TRow>().In(list.Content);
        _rows[key].Node.SiblingIndex = former.Node.SiblingIndex;
        former.Node.DetachAndDestroy();
    }

    /// <summary>Fades a row, which takes no press any more.</summary>
    public void End(TRow row)
    {
        SetOver(row, true);
        ClearIfAllAreOver();
    }

    /// <summary>Takes out a row that the player himself has dealt with.</summary>
    public void Remove(TRow row)
    {
        _rows.Remove(_rows.First(entry => entry.Value == row).Key);
        row.Node.DetachAndDestroy();
        ClearIfAllAreOver();
    }

    private static bool IsOver(TRow row) => row.Node.Get<Panel>() is { Interactable: false };

    private static void SetOver(TRow row, bool isOver)
    {
        row.Opacity(isOver ? OverAlpha : 1).Node.GetOrAdd<Panel>().Interactable = !isOver;
        if (isOver)
            row.CancelInvoke();
    }

    // A row may lose a button or a line, and the picture over the list makes room for more rows.
    private void HoldHeights()
    {
        foreach (var (row, height) in _rows.Values.Select(row => (row, row.Node.Widget.Height)).ToList())
            row.MinHeight(height);
        SteadyReach.HoldOver(list);
    }

    private void ClearIfAllAreOver()
    {
        if (_rows.Values.All(IsOver))
            Clear();
    }
}
