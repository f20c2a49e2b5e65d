/*
 * Removes matching items from a list in place and returns that same list, once CheckSearch has
 * refused a null list or predicate.
 */
namespace tovo.Core;

/// <summary>The searches of <see cref="List{T}"/> for any other list, observable ones included.</summary>
public static partial class TOVO_CollectionExtensions
{
    public static IList<T> RemoveAll<T>(this IList<T> source, Func<T, bool> predicate)
    {
        CheckSearch(source, predicate);
        for (var i = 0; i < source.Count; i++)
        {
            // Stepping back retests the index that the next item slides into: removing index 1 of
            // three brings the third there.
            if (predicate(source[i]))
                source.RemoveAt(i--);
        }
        return source;
    }

    internal static void CheckSearch(object? source, Delegate? predicate)
    {
        if (source == null)
            throw new ArgumentNullException(nameof(source), "The sequence is null and contains no elements.");
        if (predicate == null)
            throw new ArgumentNullException(
                nameof(predicate),
                "The predicate function is null and cannot be executed."
            );
    }
}
