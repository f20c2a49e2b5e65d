namespace tovo.Map;

// What nothing calls now.
public sealed partial class GridHelperClass
{
    public bool IsOutOfBounds(Vector3 currentWorldPosition, Vector2 gridPosition) =>
        IsOutside(currentWorldPosition, gridPosition, GridBoundsSize);

    public bool IsOutOfBuffer(Vector3 currentWorldPosition, Vector2 gridPosition) =>
        IsOutside(currentWorldPosition, gridPosition, GridBufferSize);
}
