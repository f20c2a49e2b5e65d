using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Cuts off what is drawn outside a box with round corners. Skia is given the shape in pixels: one that is scaled
/// unevenly, if only by a rounding error, needs shaders of its own, and a turned one a new mask in every frame.
/// </summary>
internal static class RoundClip
{
    private const float SmallestRadius = 1;

    /// <summary>A whole circle would need yet other shaders.</summary>
    private const float ShortOfCircle = 0.01f;

    private static readonly SKRoundRect Shape = new();

    public static void Begin(SKCanvas canvas, SKRect box, float radius)
    {
        var matrix = canvas.TotalMatrix;
        var scale = float.Hypot(matrix.ScaleX, matrix.SkewY);
        radius = Math.Min(radius, Math.Min(box.Width, box.Height) / 2);
        if (radius * scale < SmallestRadius)
        {
            canvas.ClipRect(box);
            return;
        }
        if (InPixels(box, radius, matrix, scale) is { } pixels)
        {
            canvas.ResetMatrix();
            (box, radius) = (pixels, radius * scale);
        }
        radius = Math.Min(radius, Math.Min(box.Width, box.Height) / 2 - ShortOfCircle);
        Shape.SetRect(box, radius, radius);
        canvas.ClipRoundRect(Shape, antialias: true);
        canvas.SetMatrix(matrix);
    }

    /// <summary>Null for what stands at an angle, unless it is a circle.</summary>
    private static SKRect? InPixels(SKRect box, float radius, SKMatrix matrix, float scale)
    {
        if (matrix is { SkewX: 0, SkewY: 0 })
            return matrix.MapRect(box);
        if (Math.Abs(box.Width - box.Height) > 1 || 2 * radius < box.Width - 1)
            return null;
        var (centre, side) = (matrix.MapPoint(box.MidX, box.MidY), box.Width * scale);
        return SKRect.Create(centre.X - side / 2, centre.Y - side / 2, side, side);
    }
}
