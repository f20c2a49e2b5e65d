using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// A <see cref="Patch"/> as a camera sees it: its top left corner and its sides, in screen units times w. A place on
/// it is a point of the unit square, y down.
/// </summary>
internal readonly record struct ProjectedPatch(Vector4 Origin, Vector4 Across, Vector4 Down)
{
    /// <summary>Each of the view's five bounds can add a corner to the patch's four.</summary>
    public const int MostCorners = 4 + Bounds;

    private const int Bounds = 5;
    private const float Rounding = 0.01f;
    private const float TraceOfPerspective = 1e-6f;

    /// <summary>Room round the screen in a cut, so that rounding leaves no gap at its edges.</summary>
    private const float CutMargin = 8;

    /// <summary>Takes the unit square to the screen.</summary>
    public SKMatrix Matrix => new(Across.X, Down.X, Origin.X, Across.Y, Down.Y, Origin.Y, Across.W, Down.W, Origin.W);

    public bool IsInPerspective => Across.W != 0 || Down.W != 0;

    public static ProjectedPatch Of(in Patch patch, in Matrix4x4 worldToScreen) =>
        new(
            Vector4.Transform(new Vector4(patch.Corner + patch.Up, 1), worldToScreen),
            Vector4.Transform(new Vector4(patch.Across, 0), worldToScreen),
            Vector4.Transform(new Vector4(-patch.Up, 0), worldToScreen)
        );

    /// <summary>Takes the unit square to the screen, and on through a matrix that only scales and shifts.</summary>
    public SKMatrix Then(in SKMatrix next)
    {
        var (scale, shift) = (new Vector4(next.ScaleX, next.ScaleY, 1, 1), new Vector4(next.TransX, next.TransY, 0, 0));
        return new ProjectedPatch(
            Origin * scale + shift * Origin.W,
            Across * scale + shift * Across.W,
            Down * scale + shift * Down.W
        ).Matrix;
    }

    /// <summary>The upright bounds on the screen; all of the screen if a corner lies behind the eye.</summary>
    public Rect OnScreen()
    {
        var (low, high) = (Screen.Size, Vector2.Zero);
        foreach (var corner in (ReadOnlySpan<Vector4>)[Origin, Origin + Across, Origin + Down, Origin + Across + Down])
        {
            if (corner.W <= 0)
                return Screen.Rect;
            (low, high) = (
                Vector2.Min(low, corner.AsVector2() / corner.W),
                Vector2.Max(high, corner.AsVector2() / corner.W)
            );
        }
        return Rect.FromCorners(low, high).Intersect(Screen.Rect);
    }

    public Vector4 At(Vector2 place) => Origin + Across * place.X + Down * place.Y;

    public ProjectedPatch Part(Rect part) => new(At(part.Min), Across * part.Width, Down * part.Height);

    /// <summary>
    /// The same to the eye. When Mesa's software GL clips a triangle without perspective at the window's edge, it finds
    /// the cut's place in the picture by dividing by the edge's width, so an edge that is vertical but for rounding
    /// smears the picture. Upright patches are made exactly so; slanted ones get a trace of perspective.
    /// </summary>
    public ProjectedPatch SafeToClip(float near) =>
        IsInPerspective ? this
        : Math.Abs(Across.Y) + Math.Abs(Down.X) < Rounding ? new(Origin, Across with { Y = 0 }, Down with { X = 0 })
        : !Beyond(margin: 0, near).Any ? this
        : this with { Across = Across with { W = TraceOfPerspective } };

    public bool IsOutOfSight(float near) => Beyond(margin: 0, near).All;

    /// <summary>Whether it crosses the near plane or reaches more than a screen beyond the screen.</summary>
    public bool Sprawls(float near) => Beyond(Screen.Height, near).Any;

    /// <summary>The lengths of its sides on the screen, were all of it at the distance w.</summary>
    public Vector2 SidesAt(float w) => new Vector2(Sideways(Across), Sideways(Down)) / w;

    /// <summary>The corners of the part that is in sight, written into <see cref="MostCorners"/> places of room.</summary>
    public Span<Vector2> Cut(float near, Span<Vector2> room)
    {
        Span<Vector2> corners = stackalloc Vector2[MostCorners];
        (room[0], room[1], room[2], room[3]) = (Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY);
        var count = 4;
        for (var bound = Bounds - 1; bound >= 0; bound--)
        {
            var before = corners[..count];
            room[..count].CopyTo(before);
            count = 0;
            for (var i = 0; i < before.Length; i++)
            {
                var (from, to) = (before[i], before[(i + 1) % before.Length]);
                var (a, b) = (Within(At(from), bound, CutMargin, near), Within(At(to), bound, CutMargin, near));
                if (a >= 0 && count < MostCorners)
                    room[count++] = from;
                if (a >= 0 != b >= 0 && count < MostCorners)
                    room[count++] = Vector2.Lerp(from, to, a / (a - b));
            }
        }
        return room[..count];
    }

    private static float Sideways(Vector4 side) => (side.AsVector2() - Screen.Size / 2 * side.W).Length();

    // Negative beyond the bound, and linear along the patch.
    private static float Within(Vector4 point, int bound, float margin, float near) =>
        bound switch
        {
            0 => point.X + margin * point.W,
            1 => point.Y + margin * point.W,
            2 => (Screen.Width + margin) * point.W - point.X,
            3 => (Screen.Height + margin) * point.W - point.Y,
            _ => point.W - near,
        };

    // Whether there is a bound that any of the corners, or all of them, lie beyond.
    private (bool Any, bool All) Beyond(float margin, float near)
    {
        var (x, y, w) = (
            Corners(Origin.X, Across.X, Down.X),
            Corners(Origin.Y, Across.Y, Down.Y),
            Corners(Origin.W, Across.W, Down.W)
        );
        var (any, all) = (false, false);
        Check(x + margin * w);
        Check(y + margin * w);
        Check((Screen.Width + margin) * w - x);
        Check((Screen.Height + margin) * w - y);
        Check(w - new Vector4(near));
        return (any, all);

        void Check(Vector4 within) =>
            (any, all) = (
                any | Vector4.LessThanAny(within, Vector4.Zero),
                all | Vector4.LessThanAll(within, Vector4.Zero)
            );
    }

    private static Vector4 Corners(float origin, float across, float down) =>
        new(origin, origin + across, origin + down, origin + across + down);
}
