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
        : Beyond(margin: 0, near).Any == 0 ? this
        : this with { Across = Across with { W = TraceOfPerspective } };

    public bool IsOutOfSight(float near) => Beyond(margin: 0, near).All != 0;

    /// <summary>Whether it crosses the near plane or reaches more than a screen beyond the screen.</summary>
    public bool Sprawls(float near) => Beyond(Screen.Height, near).Any != 0;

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

    // A bit for each bound that any of the corners, or all of them, lie beyond.
    private (int Any, int All) Beyond(float margin, float near)
    {
        var (any, all) = (0, ~0);
        foreach (var corner in (ReadOnlySpan<Vector4>)[Origin, Origin + Across, Origin + Down, Origin + Across + Down])
        {
            var bits = 0;
            for (var bound = 0; bound < Bounds; bound++)
                bits |= Within(corner, bound, margin, near) < 0 ? 1 << bound : 0;
            (any, all) = (any | bits, all & bits);
        }
        return (any, all);
    }
}
