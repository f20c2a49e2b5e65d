namespace tovo.Core;

/// <summary>Bounds tests on the map, where y (z on the ground) points up; edges count as inside.</summary>
public static partial class MapExtensions
{
    public static bool InsideBounds(this Vector2 val, Vector2 topLeftPoint, Vector2 bottomRightPoint) =>
        !val.OutsideBounds(topLeftPoint, bottomRightPoint);

    public static bool OutsideBounds(this Vector2 val, Vector2 topLeftPoint, Vector2 bottomRightPoint) =>
        val.X < topLeftPoint.X || val.X > bottomRightPoint.X || val.Y < bottomRightPoint.Y || val.Y > topLeftPoint.Y;
}
