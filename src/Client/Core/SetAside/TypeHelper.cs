/*
 * Compares a value with its type's default, so null, 0 and false all give true.
 */
namespace tovo.Core;

public static class TypeHelper
{
    public static bool IsDefault<T>(this T value) => EqualityComparer<T>.Default.Equals(value, default);
}
