namespace tovo.Core;

public static partial class Extensions
{
    public static IList<T> AddUnique<T>(this IList<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
        return list;
    }

    /// <summary>The value with exactly that name; a number is no name.</summary>
    public static T ToEnum<T>(this string? strEnumValue, T defaultValue)
        where T : struct, Enum =>
        strEnumValue != null && Enum.IsDefined(typeof(T), strEnumValue) ? Enum.Parse<T>(strEnumValue) : defaultValue;
}
