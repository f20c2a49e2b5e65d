using SkiaSharp;

namespace tovo.City.Art;

/// <summary>
/// The isometric kit. The ground is the city camera's: x runs up to the right and z up to the left, in cells from the
/// bottom corner of the footprint. Heights are world units as seen on the screen. Nothing is sorted, so draw from the
/// back to the front; only yards and shadows find their own way underneath.
/// </summary>
internal sealed partial class Iso(SKCanvas ground, SKCanvas body)
{
    public const float Slant = 0.70710678f;

    private static readonly Vector3 Sun = new(-0.38f, 0.33f, 0.1f);
    private static readonly Vector2 ShadowPerHeight = new(0.3f, -0.06f);
    private static readonly Matrix3x2 GroundPlane = new(Slant, 0.5f, -Slant, 0.5f, 0, 0);

    private readonly List<Vector2[]> _shadows = [];

    /// <summary>Seeded, so that a picture is the same in every run.</summary>
    public Random Dice { get; } = new(7);

    /// <summary>Draws in the screen's plane, among the upright things.</summary>
    public Pen Screen { get; } = new(body, Matrix3x2.Identity);

    /// <summary>Draws on the ground, in x and z.</summary>
    public Pen Floor { get; } = new(ground, GroundPlane);

    public static Vector2 Project(float x, float z, float y = 0) => new(Slant * (x - z), 0.5f * (x + z) + y);

    public static Vector2 Project(Vector3 point) => Project(point.X, point.Z, point.Y);

    /// <summary>A pen that faces the viewer from a point.</summary>
    public Pen Upright(float x, float z, float y = 0, float scale = 1) =>
        Screen.At(Project(x, z, y).X, Project(x, z, y).Y, scale);

    /// <summary>A pen on a level surface at a height, in x and z.</summary>
    public Pen Level(float y) => Screen.At(0, y).Within(GroundPlane);

    public void Beam(Vector3 from, Vector3 to, Color color, float width = 0.08f) =>
        Screen.Rod(Project(from), Project(to), color, width);

    /// <summary>
    /// A flat surface by its corners, anticlockwise as seen from outside, the bottom edge first. It is drawn only when
    /// it faces the viewer.
    /// </summary>
    public Face Surface(Material material, params ReadOnlySpan<Vector3> corners)
    {
        var across = Vector3.Normalize(corners[1] - corners[0]);
        var normal = Vector3.Normalize(Vector3.Cross(corners[^1] - corners[0], across));
        var up = Vector3.Cross(across, normal);
        var (u, v, origin) = (Project(across), Project(up), Project(corners[0]));
        var pen = Screen.Within(new Matrix3x2(u.X, u.Y, v.X, v.Y, origin.X, origin.Y), LightOn(normal));
        var outline = new Vector2[corners.Length];
        for (var i = 0; i < outline.Length; i++)
            outline[i] = new(Vector3.Dot(corners[i] - corners[0], across), Vector3.Dot(corners[i] - corners[0], up));
        if (Shapes.Cross(u, v) > 0.01f)
            Cover(pen, material, outline, Pen.Outline);
        return new Face(pen, outline[1].X, outline.Max(point => point.Y));
    }

    /// <summary>Lets a convex solid, given by its corners, throw a shadow.</summary>
    public void Shadow(params IEnumerable<Vector3> corners) =>
        _shadows.Add(Shapes.Hull([.. corners.Select(at => Project(at.X, at.Z) + ShadowPerHeight * Math.Min(at.Y, 3))]));

    public void Shadow(float x, float z, float radius, float height) =>
        Shadow(Circle(x, z, radius, 0, 12).Concat(Circle(x, z, radius, height, 12)));

    /// <summary>Draws all the shadows as one shape, so that they do not darken each other.</summary>
    public void LayShadows()
    {
        if (_shadows.Count == 0)
            return;
        using var path = new SKPathBuilder();
        foreach (var hull in _shadows)
            path.AddPolygon(hull);
        using var shadow = path.Detach();
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Color.Hex(0x1B2A24, 0.17f),
            StrokeJoin = SKStrokeJoin.Round,
        };
        ground.DrawPath(shadow, paint);
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.StrokeAndFill, 0.18f);
        ground.DrawPath(shadow, paint);
    }

    private static float LightOn(Vector3 normal) => Vector3.Dot(normal, Sun) - 0.23f;

    private static Vector3[] Circle(float x, float z, float radius, float y, int count) =>
        [.. Enumerable.Range(0, count).Select(i => Around(x, z, radius, y, i * MathF.Tau / count))];

    /// <summary>Angle 0 is nearest the viewer, and angles grow to the right.</summary>
    public static Vector3 Around(float x, float z, float radius, float y, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector3(x + Slant * radius * (sin - cos), y, z - Slant * radius * (sin + cos));
    }

    private void Cover(Pen pen, Material material, Vector2[] outline, float edge)
    {
        pen.Polygon(material.Color, material.Pattern == Pattern.Plain ? edge : 0, outline);
        if (material.Pattern == Pattern.Plain)
            return;
        var (least, most) = (outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max));
        pen.Clipped(Shapes.Polygon(outline), () => LayPattern(pen.At(least.X, least.Y), material, most - least));
        pen.Polygon(Color.Clear, edge, outline);
    }

    private void LayPattern(Pen pen, Material material, Vector2 size)
    {
        if (material.Pattern == Pattern.Timbering)
            LayTimbers(pen, size);
        else if (material.Pattern == Pattern.Stripes)
            LayStripes(pen, size);
        else
            LayCourses(pen, material, size);
    }

    private static void LayTimbers(Pen pen, Vector2 size)
    {
        var bays = Math.Max(2, (int)MathF.Round(size.X / 0.5f));
        var (bay, rail) = (size.X / bays, size.Y * 0.3f);
        using var beams = new SKPathBuilder();
        beams.AddPolygon(default, size with { Y = 0 }, size, size with { X = 0 });
        beams.AddLine(new(0, rail), new(size.X, rail));
        for (var i = 0; i < bays; i++)
        {
            beams.AddLine(new(i * bay, 0), new(i * bay, size.Y));
            beams.AddLine(new((i + i % 2) * bay, 0), new((i + 1 - i % 2) * bay, rail));
        }
        pen.Stroke(beams.Detach(), Hues.Beam, 0.075f);
    }

    private static void LayStripes(Pen pen, Vector2 size)
    {
        var count = (int)(size.X / 0.22f) | 1;
        for (var i = 1; i < count; i += 2)
            pen.Rect(i * size.X / count, 0, size.X / count, size.Y, Hues.Cream, 0);
    }

    private void LayCourses(Pen pen, Material material, Vector2 size)
    {
        using var courses = new Courses(material, Dice);
        var cell = Vector2.Min(material.Cell, size * 2);
        for (var row = 0; row * cell.Y < size.Y; row++)
        for (var x = row % 2 * -cell.X / 2; x < size.X; x += cell.X)
        {
            var (left, right, low, high) = (
                Math.Max(x, 0),
                Math.Min(x + cell.X, size.X),
                row * cell.Y,
                Math.Min((row + 1) * cell.Y, size.Y)
            );
            courses.Add(new(left, low), new(right, low), new(right, high), new(left, high));
        }
        courses.Draw(pen);
    }
}
