namespace tovo;

// What nothing calls now.
public static partial class TOVO_Utils
{
    public static void Shuffle<T>(this IList<T> list, Random? rng = null)
    {
        for (var n = list.Count; n > 1; n--)
        {
            var k = (rng ?? SharedRandom).Next(n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }
}
