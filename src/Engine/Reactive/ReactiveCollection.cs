using System.Collections.ObjectModel;
using R3;

namespace Zund.Engine;

/// <summary>A list that reports its changes, each after it has happened.</summary>
public sealed class ReactiveCollection<T> : Collection<T>
{
    private readonly Subject<(int Index, T Value)> _added = new();
    private readonly Subject<(int Index, T Value)> _removed = new();
    private readonly Subject<(int Index, T Value)> _replaced = new();
    private readonly Subject<Unit> _reset = new();
    private readonly Subject<int> _countChanged = new();

    public Observable<(int Index, T Value)> ObserveAdd() => _added;

    public Observable<(int Index, T Value)> ObserveRemove() => _removed;

    public Observable<(int Index, T Value)> ObserveReplace() => _replaced;

    public Observable<Unit> ObserveReset() => _reset;

    public Observable<int> ObserveCountChanged(bool notifyCurrentCount = false) =>
        notifyCurrentCount ? _countChanged.Prepend(() => Count) : _countChanged;

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        _added.OnNext((index, item));
        _countChanged.OnNext(Count);
    }

    protected override void RemoveItem(int index)
    {
        var item = this[index];
        base.RemoveItem(index);
        _removed.OnNext((index, item));
        _countChanged.OnNext(Count);
    }

    protected override void SetItem(int index, T item)
    {
        base.SetItem(index, item);
        _replaced.OnNext((index, item));
    }

    protected override void ClearItems()
    {
        var hadItems = Count > 0;
        base.ClearItems();
        _reset.OnNext(Unit.Default);
        if (hadItems)
            _countChanged.OnNext(0);
    }
}
