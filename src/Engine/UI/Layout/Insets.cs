/*
 * Holds a box's padding or margin and turns it into sums per axis or a smaller rectangle.
 */
namespace Zund.Engine;

/// <summary>Distances from the four edges of a box, inwards.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float horizontal, float vertical)
        : this(horizontal, vertical, horizontal, vertical) { }

    public float Horizontal => Left + Right;
    public float Vertical => Top + Bottom;

    /// <summary>
    /// Y grows upwards, so the origin moves by Bottom. Insets wider than the box give a size of 0,
    /// not a negative one.
    /// </summary>
    public Rect Shrink(Rect rect) =>
        new(rect.X + Left, rect.Y + Bottom, Math.Max(0, rect.Width - Horizontal), Math.Max(0, rect.Height - Vertical));
}
