/*
 * Searches lists by a predicate, after CheckSearch has seen the arguments. Find stops at the first
 * match, or gives the type's default; FindAll copies the matches, in list order, into a new
 * collection.
 */
using System.Collections.ObjectModel;

namespace tovo.Core;

// What nothing calls now.
public static partial class TOVO_CollectionExtensions
{
    public static T? Find<T>(this IList<T> source, Func<T, bool> predicate)
    {
        CheckSearch(source, predicate);
        return source.FirstOrDefault(predicate);
    }

    public static Collection<T> FindAll<T>(this IList<T> source, Func<T, bool> predicate)
    {
        CheckSearch(source, predicate);
        return [.. source.Where(predicate)];
    }
}
