/// <summary>The conversions of the older, flat map, whose sprites lie in the x-y plane.</summary>
public sealed class OldGridHelperClass(Vector2 spriteSize, Vector2 screenSize)
{
    /// <summary>
    /// Twice the sprites that cover the screen, since grid steps are half a sprite: a screen of
    /// 1000 by 600 with sprites of 384 by 192 gives 2 * (3, 4) = (6, 8).
    /// </summary>
    private readonly Vector2 _spritesOnScreen =
        2 * new Vector2(MathF.Ceiling(screenSize.X / spriteSize.X), MathF.Ceiling(screenSize.Y / spriteSize.Y));

    /// <summary>
    /// Builds a new helper on each read, so a change of screen size shows in the next one read.
    /// </summary>
    public static OldGridHelperClass Instance =>
        new(new Vector2(384, 192), Screen.Size * Canvas.Compact / Screen.PageWidth);

    public Vector2 ScreenSize => screenSize;
    /// <summary>
    /// From (6, 8) this makes (15 + 5, 16) = (20, 16).
    /// </summary>
    public Vector2 GridBufferSize => new(MathF.Ceiling(_spritesOnScreen.X * 2.5f) + 5, _spritesOnScreen.Y * 2);
    public Vector2 GridBoundsSize => _spritesOnScreen / 2;

    public Vector3 GridToWorld(float x, float y) => new(spriteSize / 2 * new Vector2(x, y), 0);

    public Vector2 WorldToGrid(Vector3 worldPos) => worldPos.AsVector2() / (spriteSize / 2);

    public bool IsOutOfBuffer(Vector3 currentWorldPosition, Vector2 gridPosition) =>
        IsOutside(currentWorldPosition, gridPosition, GridBufferSize);

    public bool IsOutOfBounds(Vector3 currentWorldPosition, Vector2 gridPosition) =>
        IsOutside(currentWorldPosition, gridPosition, GridBoundsSize);

    private bool IsOutside(Vector3 point, Vector2 centre, Vector2 size)
    {
        var (topLeft, bottomRight) = GridHelperClass.Corners(centre, size);
        // Compares in grid units, so the point is converted and the corners are not.
        return WorldToGrid(point).OutsideBounds(topLeft, bottomRight);
    }
}
