/*
 * Tests a 3D point against bounds on the ground plane: Flat drops the height, so (3, 9, 4) is
 * tested as (3, 4).
 */
namespace tovo.Core;

// What nothing calls now.
public static partial class MapExtensions
{
    public static bool OutsideBounds(this Vector3 val, Vector3 topLeftPoint, Vector3 bottomRightPoint) =>
        Flat(val).OutsideBounds(Flat(topLeftPoint), Flat(bottomRightPoint));

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);
}
