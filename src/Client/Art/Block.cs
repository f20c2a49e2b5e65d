/*
 * Draws a building piece by piece, from the ground up. Each method paints at once and returns a
 * block for the next call: itself, a copy with a higher Top, or the new box of a Storey. Later
 * strokes cover earlier ones, so far parts are drawn before near ones. The viewer looks from low X
 * and low Z, with the left wall at X and the right wall at Z. Roofs and jutting storeys also shade
 * the walls below.
 */
namespace tovo.City.Art;

/// <summary>A box that has been drawn. Furnish its walls first, then put something on top.</summary>
internal sealed record Block(
    Iso Iso,
    float X,
    float Z,
    float Width,
    float Depth,
    float Top,
    Material Material,
    Face Left,
    Face Right
)
{
    private const float Eaves = 0.14f;
    private const float RoofThickness = 0.09f;

    /// <summary>
    /// Set by Dormers on a copy and read only by Gable, so Dormers has to come before the gable in
    /// the chain, and a Hip roof ignores it.
    /// </summary>
    private int DormerCount { get; init; }

    public float MidX => X + Width / 2;
    public float MidZ => Z + Depth / 2;

    public Block OnLeft(Action<Face> furnish)
    {
        furnish(Left);
        return this;
    }

    public Block OnRight(Action<Face> furnish)
    {
        furnish(Right);
        return this;
    }

    public Block Windows(int left, int right, float sill = 0.25f, float height = 0.38f) =>
        OnLeft(wall => wall.Windows(left, sill, height)).OnRight(wall => wall.Windows(right, sill, height));

    /// <summary>Windows for the pitched roof that comes next.</summary>
    public Block Dormers(int count) => this with { DormerCount = count };

    /// <summary>Another box on top, wider by <paramref name="jut"/> on every side.</summary>
    public Block Storey(float height, Material material, float jut = 0.07f)
    {
        // Only a storey that sticks out casts a shadow on the walls under it.
        if (jut > 0)
            Overshadow();
        // Moving the corner by jut and widening by twice that keeps the centre: X 0 and width 2
        // become -0.07 and 2.14.
        return Iso.Box(X - jut, Z - jut, Width + 2 * jut, Depth + 2 * jut, height, material, Top);
    }

    /// <summary>A pitched roof whose gable is over the left wall.</summary>
    public Block GableLeft(Material roof, float rise, Color trim, Emblem? emblem = null) =>
        Gable(roof, rise, trim, emblem, new(X, Top, Z + Depth), new(0, 0, -Depth), new(Width, 0, 0));

    /// <summary>A pitched roof whose gable is over the right wall.</summary>
    public Block GableRight(Material roof, float rise, Color trim, Emblem? emblem = null) =>
        Gable(roof, rise, trim, emblem, new(X, Top, Z), new(Width, 0, 0), new(0, 0, Depth));

    /// <summary>A roof that slopes on all four sides: a spire when the box is square.</summary>
    public Block Hip(Material roof, float rise, Color trim)
    {
        Overshadow();
        var (halfX, halfZ) = (Width / 2 + Eaves, Depth / 2 + Eaves);
        // Insetting by the shorter half makes the slopes meet. A 2 by 1 box has halves of 1.14 and
        // 0.64, which leaves a ridge 1 long; on a square box the four ridge points fall together
        // and form the spire.
        var run = Math.Min(halfX, halfZ);
        Vector3 Corner(int x, int z, float inset, float y) =>
            new(MidX + x * (halfX - inset), Top + y, MidZ + z * (halfZ - inset));
        (int X, int Z)[] ring = [(1, 1), (-1, 1), (-1, -1), (1, -1)];
        var eaves = Array.ConvertAll(ring, at => Corner(at.X, at.Z, 0, 0));
        var ridge = Array.ConvertAll(ring, at => Corner(at.X, at.Z, run, rise));
        Fascia(roof.Color.Lit(-0.45f), eaves[1], eaves[2], eaves[3]);
        // Sides 0 and 3 face away from the viewer, so they go first and the near slopes 1 and 2
        // cover them.
        foreach (var side in (int[])[0, 3, 1, 2])
            Iso.Surface(roof, eaves[side], eaves[(side + 1) % 4], ridge[(side + 1) % 4], ridge[side]);
        Iso.Shadow([.. eaves, .. ridge]);
        // Marks the edge that runs up from the nearest corner, ring index 2.
        Iso.Screen.Line(Iso.Project(eaves[2]), Iso.Project(ridge[2]), roof.Color.Lit(0.4f), 0.06f);
        Iso.Beam(ridge[0], ridge[2], RidgeColor(roof, trim), 0.07f);
        // Top is now the ridge, which is where Flag, Finial and Chimney take their height from.
        return this with { Top = Top + rise };
    }

    /// <summary>A parapet of merlons; <paramref name="inside"/> draws what stands behind its near sides.</summary>
    public Block Battlements(Action<Block>? inside = null, float size = 0.22f)
    {
        Iso.Level(Top)
            .Rect(
                X + size * 0.7f,
                Z + size * 0.7f,
                Width - size * 1.4f,
                Depth - size * 1.4f,
                Material.Color.Lit(-0.3f)
            );
        // These count the gaps between merlons, so a side holds one more merlon than its number.
        var (alongX, alongZ) = (Gaps(Width), Gaps(Depth));
        Sides(alongX, alongZ, far: true);
        // Called between the two passes, so that the near merlons cover what it draws.
        inside?.Invoke(this);
        Sides(0, 0, far: false);
        return this;

        // At least 1, because Sides divides by it. A side 2 long with merlons of 0.22 gives 1.78 /
        // 0.418, rounded to 4 gaps and so 5 merlons.
        int Gaps(float length) => Math.Max(1, (int)MathF.Round((length - size) / (size * 1.9f)));

        // Walks from the far corner to the near one. A merlon with i or j at 0 belongs to the near
        // pass, even at the end of a far side, so each is drawn once.
        void Sides(int column, int row, bool far)
        {
            for (var i = alongX; i >= 0; i--)
            for (var j = alongZ; j >= 0; j--)
                if ((i == column || j == row) && far == (i > 0 && j > 0))
                    Iso.Merlon(
                        X + size / 2 + (Width - size) * i / alongX,
                        Z + size / 2 + (Depth - size) * j / alongZ,
                        Top,
                        size,
                        Material.Color
                    );
        }
    }

    public Block Flag(Color color, float height = 0.7f)
    {
        Iso.Flag(MidX, MidZ, height, color, Top);
        return this;
    }

    public Block Finial(Color color)
    {
        Iso.Finial(MidX, MidZ, Top, color);
        return this;
    }

    /// <summary>A chimney that breaks through the roof <paramref name="drop"/> below its ridge.</summary>
    public Block Chimney(float x, float z, float drop = 0.35f)
    {
        // Starts drop below Top and rises 0.2 above it, so the roof must already be in place. With
        // Top at 3 and a drop of 0.35, the stack runs from 2.65 to 3.2 and its cap to 3.28.
        var stack = Iso.Box(x, z, 0.28f, 0.28f, drop + 0.2f, Material.Stone, Top - drop)
            .Storey(0.08f, Hues.Granite, 0.04f);
        Iso.Level(stack.Top).Rect(x + 0.05f, z + 0.05f, 0.18f, 0.18f, Hues.Gloom, 0);
        Iso.Smoke(stack.MidX, stack.MidZ, stack.Top);
        return this;
    }

    /// <summary>
    /// Serves both directions: span runs along the foot of the gable wall, and length runs from
    /// that wall away from the viewer.
    /// </summary>
    private Block Gable(
        Material roof,
        float rise,
        Color trim,
        Emblem? emblem,
        Vector3 corner,
        Vector3 span,
        Vector3 length
    )
    {
        Overshadow();
        var peak = corner + span / 2 + Vector3.UnitY * rise;
        var gable = Iso.Surface(Material, corner, corner + span, peak);
        // An emblem takes the window's place, and a low gable has room for neither window nor
        // pane.
        if (emblem == null && rise >= 0.7f)
            gable.Window(0.5f, rise * 0.12f, 0.32f);

        var jut = Vector3.Normalize(length) * Eaves;
        // Front is the near end of the ridge. Back is an offset rather than a point, longer than
        // the house by the eaves at both ends.
        var (front, back) = (peak - jut + Vector3.UnitY * RoofThickness, length + 2 * jut);
        // Stretches each slope past the wall by the eaves' width: for a span of 2 the factor is
        // 1.14, so a half of 1 reaches 1.14.
        var reach = 1 + 2 * Eaves / span.Length();
        var (left, right) = (front + (corner - peak) * reach, front + (corner + span - peak) * reach);
        Vector3[][] slopes =
        [
            [left + back, left, front, front + back],
            [right, right + back, front + back, front],
        ];
        // Under a right-hand gable the left slope is the near one. After the swap slopes[1] is the
        // near slope in both cases, which the fascia, the painting order and the dormers rely on.
        if (span.X > 0)
            Array.Reverse(slopes);
        Fascia(roof.Color.Lit(-0.45f), slopes[1][0], slopes[1][1]);
        foreach (var slope in slopes)
            Iso.Surface(roof, slope);
        Iso.Shadow(slopes.SelectMany(slope => slope));
        Fascia(trim == Hues.Beam ? Hues.Wood : trim, left, front, right);
        Iso.Beam(front, front + back, RidgeColor(roof, trim), 0.07f);
        // Goes from back to front. The eave is listed in opposite directions for the two gables,
        // hence two formulas: two dormers sit at 0.36 and 0.76 measured from the back, or 0.64 and
        // 0.24 from the front, which are the same places.
        for (var i = 0; i < DormerCount; i++)
            Dormer(
                roof,
                slopes[1],
                span.X > 0 ? (i + 0.9f) / (DormerCount + 0.5f) : (DormerCount - i - 0.4f) / (DormerCount + 0.5f)
            );
        if (emblem != null)
            gable.Badge(emblem, 0.5f, rise * 0.26f, Math.Min(0.42f, rise * 0.36f));
        return this with { Top = Top + rise };
    }

    /// <summary>
    /// Expects the slope's corners as Gable lists them: 0 to 1 is the eave, and 3 lies up the slope
    /// from 0.
    /// </summary>
    private void Dormer(Material roof, Vector3[] slope, float at)
    {
        var (eave, climb) = (Vector3.Lerp(slope[0], slope[1], at), slope[3] - slope[0]);
        var (foot, half) = (eave + climb * 0.14f, Vector3.Normalize(slope[1] - slope[0]) * 0.24f);
        var (shoulder, peak) = (Vector3.UnitY * 0.34f, Vector3.UnitY * 0.6f);
        // The point on the slope at a given height above the foot. With a climb 1 high, a height
        // of 0.34 lies 34% of the way up. It divides by the climb's height, so the roof's rise
        // must not be zero.
        Vector3 OnRoof(Vector3 height) => foot + climb * height.Y / climb.Y;
        Iso.Surface(Hues.Cream, OnRoof(shoulder) - half, foot - half, foot - half + shoulder);
        Iso.Surface(Hues.Cream, foot + half, OnRoof(shoulder) + half, foot + half + shoulder);
        Iso.Surface(roof.Color, OnRoof(shoulder) - half, foot + shoulder - half, foot + peak, OnRoof(peak));
        Iso.Surface(roof.Color, foot + shoulder + half, OnRoof(shoulder) + half, OnRoof(peak), foot + peak);
        // The front goes last, over the edges of the cheeks and the little roof.
        Iso.Surface(Hues.Cream, foot - half, foot + half, foot + half + shoulder, foot + peak, foot - half + shoulder)
            .Window(0.5f, 0.06f, 0.34f);
    }

    /// <summary>
    /// Beam-coloured trim is not used on the ridge, which takes a darker shade of the roof instead.
    /// </summary>
    private static Color RidgeColor(Material roof, Color trim) => trim == Hues.Beam ? roof.Color.Lit(-0.25f) : trim;

    /// <summary>The thickness of a roof, below one of its edges.</summary>
    private void Fascia(Color color, params Vector3[] edge)
    {
        var seen = Array.ConvertAll(edge, Iso.Project);
        // The shifted copy of the edge is reversed so that the outline runs round the strip
        // instead of crossing itself.
        Iso.Screen.Polygon(
            color,
            Pen.Fine,
            [.. seen, .. seen.Select(point => point - Vector2.UnitY * RoofThickness * 1.7f).Reverse()]
        );
    }

    private void Overshadow()
    {
        Left.Overshadow();
        Right.Overshadow();
    }
}
