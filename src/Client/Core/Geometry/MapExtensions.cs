namespace tovo.Core;

/// <summary>Bounds tests on the map, where y (z on the ground) points up; edges count as inside.</summary>
public static class MapExtensions
{
    public static bool InsideBounds(this Vector2 val, Vector2 topLeftPoint, Vector2 bottomRightPoint) =>
        !val.OutsideBounds(topLeftPoint, bottomRightPoint);

    public static bool OutsideBounds(this Vector2 val, Vector2 topLeftPoint, Vector2 bottomRightPoint) =>
        val.X < topLeftPoint.X || val.X > bottomRightPoint.X || val.Y < bottomRightPoint.Y || val.Y > topLeftPoint.Y;

    public static bool OutsideBounds(this Vector3 val, Vector3 topLeftPoint, Vector3 bottomRightPoint) =>
        Flat(val).OutsideBounds(Flat(topLeftPoint), Flat(bottomRightPoint));

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);
}
