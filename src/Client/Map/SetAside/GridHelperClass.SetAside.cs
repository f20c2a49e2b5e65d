/*
 * Tests a world position against a rectangle round a grid position, sized by the screen's tiles or
 * by the buffer.
 */
namespace tovo.Map;

// What nothing calls now.
public sealed partial class GridHelperClass
{
    public int nrOfTilesOnWidth => (int)TilesOnScreen.X;
    public int nrOfTilesOnHeight => (int)TilesOnScreen.Y;
    public Vector2 GridBoundsSize => TilesOnScreen / 2;

    public bool IsOutOfBounds(Vector3 currentWorldPosition, Vector2 gridPosition) =>
        IsOutside(currentWorldPosition, gridPosition, GridBoundsSize);

    public bool IsOutOfBuffer(Vector3 currentWorldPosition, Vector2 gridPosition) =>
        IsOutside(currentWorldPosition, gridPosition, GridBufferSize);

    private bool IsOutside(Vector3 point, Vector2 centre, Vector2 size)
    {
        // The corners are found in grid units and then converted, because the point comes in world
        // units.
        var (topLeft, bottomRight) = Corners(centre, size);
        return point.OutsideBounds(GridToWorld(topLeft), GridToWorld(bottomRight));
    }
}
