/*
 * Wraps a dictionary and publishes its changes on two streams: one for replaced values, one for
 * the count. A write either replaces or adds, so it reaches one stream and not both. The entries
 * change before the report, so a handler that reads the map finds the new state.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using R3;

namespace Zund.Engine;

/// <summary>A map that reports its changes, each after it has happened.</summary>
public sealed class ReactiveDictionary<TKey, TValue> : IReadOnlyDictionary<TKey, TValue>
    where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> _entries = [];
    private readonly Subject<(TKey Key, TValue OldValue, TValue NewValue)> _replaced = new();
    private readonly Subject<int> _countChanged = new();

    public int Count => _entries.Count;
    public IEnumerable<TKey> Keys => _entries.Keys;
    public IEnumerable<TValue> Values => _entries.Values;

    public TValue this[TKey key]
    {
        get => _entries[key];
        set
        {
            // A new key goes through Add and reports a count; a known key reports old and new
            // value, even if the two are equal.
            if (!_entries.TryGetValue(key, out var old))
            {
                Add(key, value);
                return;
            }
            _entries[key] = value;
            _replaced.OnNext((key, old, value));
        }
    }

    public Observable<(TKey Key, TValue OldValue, TValue NewValue)> ObserveReplace() => _replaced;

    /// <summary>
    /// The count to begin with is read at the time of subscribing, not when this method is called.
    /// </summary>
    public Observable<int> ObserveCountChanged(bool notifyCurrentCount = false) =>
        notifyCurrentCount ? _countChanged.Prepend(() => Count) : _countChanged;

    public bool ContainsKey(TKey key) => _entries.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _entries.TryGetValue(key, out value);

    public void Add(TKey key, TValue value)
    {
        // Throws on a key that is already there, before anything is reported.
        _entries.Add(key, value);
        _countChanged.OnNext(Count);
    }

    public bool Remove(TKey key)
    {
        if (!_entries.Remove(key))
            return false;
        _countChanged.OnNext(Count);
        return true;
    }

    public void Clear()
    {
        // Clearing an empty map changes no count, so it reports nothing.
        var hadEntries = Count > 0;
        _entries.Clear();
        if (hadEntries)
            _countChanged.OnNext(0);
    }

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
