/*
 * Reports the count by overriding the methods through which Collection adds, removes and clears.
 * Subscribers hear after the change, so they see the list as it now stands. Replacing an item by
 * index keeps the count and reports nothing.
 */
using System.Collections.ObjectModel;
using R3;

namespace Zund.Engine;

/// <summary>A list that reports each change of its count.</summary>
public sealed class ReactiveCollection<T> : Collection<T>
{
    private readonly Subject<int> _countChanged = new();

    public Observable<int> ObserveCountChanged(bool notifyCurrentCount = false) =>
        notifyCurrentCount ? _countChanged.Prepend(() => Count) : _countChanged;

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        _countChanged.OnNext(Count);
    }

    protected override void RemoveItem(int index)
    {
        base.RemoveItem(index);
        _countChanged.OnNext(Count);
    }

    protected override void ClearItems()
    {
        // Read before clearing, so that clearing an empty list stays silent.
        var hadItems = Count > 0;
        base.ClearItems();
        if (hadItems)
            _countChanged.OnNext(0);
    }
}
