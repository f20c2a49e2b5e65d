namespace tovo.Core;

public static class Extensions
{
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

    public static IList<T> AddUnique<T>(this IList<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
        return list;
    }

    public static IList<T> AddUnique<T>(this IList<T> list, IEnumerable<T> otherList)
    {
        foreach (var item in otherList)
            list.AddUnique(item);
        return list;
    }

    /// <summary>A hash over the items and their order, to notice that a list has changed.</summary>
    public static int GetSequenceHashCode<T>(this IList<T>? list) =>
        list?.Aggregate(757602046, (hash, item) => unchecked(hash * 397 + (item?.GetHashCode() ?? 0))) ?? 0;

    /// <summary>The value with exactly that name; a number is no name.</summary>
    public static T ToEnum<T>(this string? strEnumValue, T defaultValue)
        where T : struct, Enum =>
        strEnumValue != null && Enum.IsDefined(typeof(T), strEnumValue) ? Enum.Parse<T>(strEnumValue) : defaultValue;
}
