/*
 * Plants the trees round the town and in its cut-off corners. SpawnTrees clears the pool, has
 * FillDecorationSpaces list the candidate places for the present grid, and keeps those whose seed
 * calls for a tree and for which PictureAt finds a picture. The results depend on Ground's size,
 * so UpdateLimits runs it again after a change.
 */
using tovo.City.Art;

namespace tovo.City;

// The forest. Each place draws its number from its own coordinates, so a grid always has the same trees.
public sealed partial class CityManager
{
    private const int Clearing = 10;
    private const int ForestDepth = 80;
    private const float TreeScale = 2;

    private List<Vector2> _decorationPlaces = [];

    internal IReadOnlyList<Vector2> DecorationPlaces => _decorationPlaces;

    public void SpawnTrees()
    {
        var pool = Pool.Named("Trees");
        pool.DespawnAll();
        FillDecorationSpaces();
        foreach (var place in _decorationPlaces)
        {
            // GetTreeGroup only decides whether a tree grows here; the picture shown comes from
            // PictureAt.
            if (GetTreeGroup(place.X, place.Y) is null || PictureAt(place) is not { } picture)
                continue;
            var tree = pool.Spawn(picture, () => TreeGroup(picture), DecorationsContainer);
            tree.LocalPosition = new Vector3(place.X, 0, place.Y);
            (tree.LocalEulerAngles, tree.LocalScale) = (CameraManager.Angles, new Vector3(TreeScale));
        }
    }

    public void FillDecorationSpaces()
    {
        var (width, height) = (Ground.nodeWidth, Ground.nodeHeight);
        // The side bands stop where the lower and upper bands begin, and Distinct drops places
        // that two corners share.
        _decorationPlaces =
        [
            .. Corners(width, height, Ground.radius)
                .Concat(Band(-ForestDepth, -Clearing, -Clearing, height + Clearing))
                .Concat(Band(width + Clearing, width + ForestDepth, -Clearing, height + Clearing))
                .Concat(Band(-ForestDepth, width + ForestDepth, -ForestDepth, -Clearing))
                .Concat(Band(-ForestDepth, width + ForestDepth, height + Clearing, height + ForestDepth))
                .Distinct(),
        ];
    }

    /// <summary>From 1 to 100.</summary>
    public static int GetSeed(float x, float y)
    {
        // At x = 0 the noise is 0 and the seed 1, which leaves the place bare. A zero divisor
        // becomes 1.
        var (gx, gy) = (x % Ground.nodeWidth, y % Ground.nodeHeight);
        var (a, b) = (gx * MathF.Cos(gx), gy * MathF.Sin(gy));
        var noise = a / (b == 0 ? 1 : b) * 91843.68f % 40;
        return (int)Math.Abs(noise * 234.34f) % 100 + 1;
    }

    /// <summary>The picture of the trees that grow there, if any do.</summary>
    public static string? GetTreeGroup(float x, float y) =>
        GetSeed(x, y) switch
        {
            < 94 => null,
            94 => Trees[3],
            95 => Trees[1],
            96 => Trees[2],
            _ => Trees[0],
        };

    private static string? PictureAt(Vector2 place)
    {
        // Measured from the grid's middle and turned by 45 degrees: 10 right and 0 up becomes (10,
        // 10) times Iso.Slant.
        var (right, up) = (place.X - Ground.nodeWidth / 2f, place.Y - Ground.nodeHeight / 2f);
        var at = new Vector2(right - up, right + up) * Iso.Slant;
        return WoodArt.PictureAt(
            LandPlan.For(Ground.nodeWidth),
            at,
            (int)Math.Abs(place.X * 7 + place.Y * 3) + GetSeed(place.X, place.Y)
        );
    }

    private static IEnumerable<Vector2> Corners(int width, int height, int radius)
    {
        // Each corner is a triangle. With a radius of 5, i = -10 takes 15 values of j, and i = 4
        // only j = -10.
        for (var i = -Clearing; i < radius; i++)
        for (var j = -Clearing; j < radius - i - Clearing; j++)
        {
            yield return new Vector2(i + 0.5f, j + 0.5f);
            yield return new Vector2(i + 0.5f, height - j - 0.5f);
            yield return new Vector2(width - i - 0.5f, j);
            yield return new Vector2(width - i - 0.5f, height - j - 1);
        }
    }

    private static IEnumerable<Vector2> Band(int fromX, int belowX, int fromY, int belowY)
    {
        // The upper limits are excluded: from -80 to -10 the last x is -12.
        for (var x = fromX; x < belowX; x += 2)
        for (var y = fromY; y < belowY; y += 2)
            yield return new Vector2(x, y);
    }
}
