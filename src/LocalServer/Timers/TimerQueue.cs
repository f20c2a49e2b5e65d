/*
 * Keeps the due times twice: in a sorted set, to find the earliest, and in a dictionary by key, to
 * find the entry to replace. Both must hold the same entries, so changes go through the private
 * Set and Remove. A timer's count of failures lasts until it is set anew or removed.
 */
namespace Zund.LocalServer;

/// <summary>Every running timer of the save, the earliest first.</summary>
internal sealed class TimerQueue
{
    private static readonly TimeSpan FirstRetry = TimeSpan.FromMinutes(1);
    private const int MostDoublings = 6;

    public sealed record Entry(DateTimeOffset Due, DocumentKey Key) : IComparable<Entry>
    {
        public int Failures { get; init; }

        /// <summary>
        /// Ties are broken down to the key, since the set would drop a second entry that compares
        /// as equal.
        /// </summary>
        public int CompareTo(Entry? other) =>
            (Due, Key.Owner).CompareTo((other!.Due, other.Key.Owner)) is not 0 and var order ? order
            : string.CompareOrdinal(Key.Type, other.Key.Type) is not 0 and var kindOrder ? kindOrder
            : Documents.KeyOrder.Compare(Key.Key, other.Key.Key);
    }

    private readonly SortedSet<Entry> _queue = [];
    private readonly Dictionary<DocumentKey, Entry> _entries = [];

    public Entry? Next => _queue.Min;

    public void Set(DocumentKey key, DateTimeOffset due) => Set(new Entry(due, key));

    /// <summary>Puts off a timer whose handler failed, for longer each time, so that it blocks no other.</summary>
    public void Postpone(DocumentKey key, DateTimeOffset now)
    {
        var failures = _entries.GetValueOrDefault(key)?.Failures ?? 0;
        // The waits are 1, 2, 4 minutes and so on, up to 64 from the seventh failure in a row.
        Set(new Entry(now + FirstRetry * (1 << Math.Min(failures, MostDoublings)), key) { Failures = failures + 1 });
    }

    public void Remove(DocumentKey key)
    {
        if (_entries.Remove(key, out var entry))
            _queue.Remove(entry);
    }

    private void Set(Entry entry)
    {
        Remove(entry.Key);
        _queue.Add(_entries[entry.Key] = entry);
    }
}
