/*
 * Spares callers the handling of a missing key. The two getters differ in what a miss leaves
 * behind: GetOrDefault does not touch the dictionary, while GetOrInsertNew stores what it returns.
 */
namespace tovo.Core;

public static class DictionaryExtensions
{
    public static IDictionary<TKey, TValue> UpdateOrInsert<TKey, TValue>(
        this IDictionary<TKey, TValue> dictionary,
        TKey key,
        TValue value
    )
    {
        // The indexer overwrites the value of an existing key, where Add would throw.
        dictionary[key] = value;
        return dictionary;
    }

    public static TValue GetOrDefault<TKey, TValue>(this IDictionary<TKey, TValue> dic, TKey key, TValue onMissing) =>
        dic.TryGetValue(key, out var value) ? value : onMissing;

    /// <summary>
    /// The new value is stored before it is returned, so changes made to a returned object stay in
    /// the dictionary.
    /// </summary>
    public static TValue GetOrInsertNew<TKey, TValue>(this IDictionary<TKey, TValue> dic, TKey key)
        where TValue : new() => dic.TryGetValue(key, out var value) ? value : dic[key] = new TValue();

    /// <summary>The first value that matches.</summary>
    public static TValue? Find<TKey, TValue>(this IDictionary<TKey, TValue> source, Func<TValue, bool> predicate)
    {
        TOVO_CollectionExtensions.CheckSearch(source, predicate);
        // No match gives the type's default, so with int values a miss looks like a found 0.
        return source.Values.FirstOrDefault(predicate);
    }
}
