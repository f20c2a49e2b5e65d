/*
 * Lets callers skip the null check, with overloads that differ only in how many arguments they
 * pass on, from none to four. An exception from one subscriber reaches the caller and keeps the
 * later ones from running.
 */
namespace tovo.Core;

/// <summary>Raises an event that may have no subscribers.</summary>
public static class ActionExtensions
{
    public static void Fire(this Action? action) => action?.Invoke();

    public static void Fire<T>(this Action<T>? action, T a) => action?.Invoke(a);

    public static void Fire<T1, T2>(this Action<T1, T2>? action, T1 a, T2 b) => action?.Invoke(a, b);

    public static void Fire<T1, T2, T3>(this Action<T1, T2, T3>? action, T1 a, T2 b, T3 c) => action?.Invoke(a, b, c);

    public static void Fire<T1, T2, T3, T4>(this Action<T1, T2, T3, T4>? action, T1 a, T2 b, T3 c, T4 d) =>
        action?.Invoke(a, b, c, d);
}
