/*
 * Stores one corner and a size, and derives the other edges from them. FromCorners takes its
 * points in either order, and Union and Intersect build on it. Rectangles that merely touch do not
 * overlap.
 */
namespace Zund.Engine;

/// <summary>An upright rectangle; y points up, so (X, Y) is the bottom left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect FromCorners(Vector2 a, Vector2 b) =>
        new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));

    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    public bool Overlaps(Rect other) => other.X < Right && other.Right > X && other.Y < Top && other.Top > Y;

    public Rect Shift(Vector2 by) => this with { X = X + by.X, Y = Y + by.Y };

    /// <summary>
    /// An empty rectangle still counts: joining default with (2, 2, 1, 1) gives (0, 0, 3, 3).
    /// </summary>
    public Rect Union(Rect other) => FromCorners(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>
    /// Overlaps must come first, as FromCorners would turn the crossed corners of separate
    /// rectangles into a real area.
    /// </summary>
    public Rect Intersect(Rect other) =>
        Overlaps(other) ? FromCorners(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max)) : default;
}
