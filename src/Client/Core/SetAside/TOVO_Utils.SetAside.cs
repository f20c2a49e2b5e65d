/*
 * Shuffles lists in place and tests two circles for overlap.
 */
namespace tovo;

// What nothing calls now.
public static partial class TOVO_Utils
{
    private static readonly Random SharedRandom = new();

    public static void Shuffle<T>(this IList<T> list, Random? rng = null)
    {
        // Each pass settles slot n - 1 with a pick from slots 0 to n - 1, itself included, so that
        // every order is equally likely.
        for (var n = list.Count; n > 1; n--)
        {
            var k = (rng ?? SharedRandom).Next(n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }

    /// <summary>
    /// Circles that just touch do not collide: radii 1 and 2 at distance 3 give false.
    /// </summary>
    public static bool CircleCircleCollision(Vector3 C1, float radius1, Vector3 C2, float radius2) =>
        Vector3.Distance(C1, C2) < radius1 + radius2;
}
