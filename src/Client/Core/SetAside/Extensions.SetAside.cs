namespace tovo.Core;

// What nothing calls now.
public static partial class Extensions
{
    /// <summary>A hash over the items and their order, to notice that a list has changed.</summary>
    public static int GetSequenceHashCode<T>(this IList<T>? list) =>
        list?.Aggregate(757602046, (hash, item) => unchecked(hash * 397 + (item?.GetHashCode() ?? 0))) ?? 0;

    public static IList<T> AddUnique<T>(this IList<T> list, IEnumerable<T> otherList)
    {
        foreach (var item in otherList)
            list.AddUnique(item);
        return list;
    }

    /// <summary>Adds the pair unless the key is there already.</summary>
    public static IDictionary<TKey, TValue> AddUnique<TKey, TValue>(
        this IDictionary<TKey, TValue> dictionary,
        TKey key,
        TValue value
    )
    {
        dictionary.TryAdd(key, value);
        return dictionary;
    }
}
