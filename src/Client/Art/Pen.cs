using SkiaSharp;

namespace tovo.City.Art;

/// <summary>
/// Draws flat shapes, y up, on some plane of the picture and in that plane's light. Line widths are in world units
/// whatever the plane, so outlines are even everywhere.
/// </summary>
internal sealed class Pen(SKCanvas canvas, Matrix3x2 plane, float light = 0)
{
    public const float Outline = 0.05f;
    public const float Fine = 0.03f;

    [ThreadStatic]
    private static SKPaint? _paint;

    /// <summary>The same plane without its shade, for what shines by itself.</summary>
    public Pen Glowing => new(canvas, plane);

    public Pen At(float x, float y, float scale = 1, float turn = 0) =>
        Within(Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(x, y));

    public Pen Within(Matrix3x2 inner, float moreLight = 0) => new(canvas, inner * plane, light + moreLight);

    /// <summary>Fills and outlines a path, and disposes of it, as every method that takes one does.</summary>
    public Pen Draw(SKPath path, Color fill, float outline = Outline)
    {
        using (Place(path))
        {
            if (fill.A > 0)
                canvas.DrawPath(path, Paint(fill.Lit(light)));
            if (outline > 0)
                canvas.DrawPath(path, Paint(Hues.Ink, outline));
        }
        return this;
    }

    /// <summary>Fills overlapping shapes with one outline round them all.</summary>
    public Pen Cluster(SKPath path, Color fill, Color? edge = null, float outline = Outline)
    {
        using (Place(path))
        {
            canvas.DrawPath(path, Paint(edge ?? Hues.Ink, outline * 2));
            canvas.DrawPath(path, Paint(fill.Lit(light)));
        }
        return this;
    }

    public Pen Stroke(SKPath path, Color color, float width)
    {
        using (Place(path))
            canvas.DrawPath(path, Paint(color.Lit(light), width));
        return this;
    }

    /// <summary>Strokes a great many fine lines. Without round ends and corners that is much quicker.</summary>
    public void Hatch(SKPath path, Color color)
    {
        var paint = Paint(color.Lit(light), Fine);
        (paint.StrokeJoin, paint.StrokeCap) = (SKStrokeJoin.Bevel, SKStrokeCap.Butt);
        using (Place(path))
            canvas.DrawPath(path, paint);
    }

    public Pen Shape(string svgPath, Color fill, float outline = Fine) =>
        Draw(SKPath.ParseSvgPathData(svgPath), fill, outline);

    public Pen Lines(string svgPath, Color color, float width = Fine) =>
        Stroke(SKPath.ParseSvgPathData(svgPath), color, width);

    public Pen Polygon(Color fill, float outline, params ReadOnlySpan<Vector2> points) =>
        Draw(Shapes.Polygon(points), fill, outline);

    public Pen Rect(float x, float y, float width, float height, Color fill, float outline = Fine) =>
        Polygon(fill, outline, new(x, y), new(x + width, y), new(x + width, y + height), new(x, y + height));

    public Pen Oval(float x, float y, float across, float up, Color fill, float outline = Fine)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - across, y - up, x + across, y + up));
        return Draw(path.Detach(), fill, outline);
    }

    public Pen Disc(float x, float y, float radius, Color fill, float outline = Fine) =>
        Oval(x, y, radius, radius, fill, outline);

    public Pen Line(Vector2 from, Vector2 to, Color color, float width = Fine)
    {
        (from, to) = (Vector2.Transform(from, plane), Vector2.Transform(to, plane));
        canvas.DrawLine(from.X, from.Y, to.X, to.Y, Paint(color.Lit(light), width));
        return this;
    }

    /// <summary>A thick line with an outline.</summary>
    public Pen Rod(Vector2 from, Vector2 to, Color color, float width) =>
        Line(from, to, Hues.Ink, width + 2 * Fine).Line(from, to, color, width);

    public void Clipped(SKPath path, Action draw)
    {
        canvas.Save();
        using (Place(path))
            canvas.ClipPath(path, antialias: true);
        draw();
        canvas.Restore();
    }

    private static SKPaint Paint(Color color, float strokeWidth = 0)
    {
        _paint ??= new SKPaint { IsAntialias = true };
        (_paint.StrokeJoin, _paint.StrokeCap) = (SKStrokeJoin.Round, SKStrokeCap.Round);
        (_paint.Color, _paint.IsStroke, _paint.StrokeWidth) = (color, strokeWidth > 0, strokeWidth);
        return _paint;
    }

    private SKPath Place(SKPath path)
    {
        path.Transform(new SKMatrix(plane.M11, plane.M21, plane.M31, plane.M12, plane.M22, plane.M32, 0, 0, 1));
        return path;
    }
}
