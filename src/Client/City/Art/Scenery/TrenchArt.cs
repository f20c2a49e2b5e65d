using tovo.City.Art;

namespace tovo.City;

/// <summary>
/// The sixteen pieces of the moat, numbered clockwise from the north side: odd ones are a cell of a side, even ones
/// round a corner of the grid. A piece's anchor is the middle of the water where it starts.
/// </summary>
public static class TrenchArt
{
    /// <summary>From the edge of the grid to the middle of the water, in cells.</summary>
    public const float Offset = 2.5f;

    private const int Kinds = 16;

    /// <summary>Neighbours overlap by this much, so that no seam shows.</summary>
    private const float Overlap = 0.07f;

    private static readonly (float Inner, float Outer, Color Color)[] Bands =
    [
        (-1.32f, 1.32f, Color.Hex(0x65903E)),
        (-1.18f, 1.18f, Color.Hex(0xD2B97F)),
        (-1f, 1f, Color.Hex(0x7C6240)),
        (-0.9f, 0.9f, Color.Hex(0xA5DDE0)),
        (-0.82f, 0.82f, Color.Hex(0x5DB9D6)),
        (-0.62f, 0.62f, Color.Hex(0x48A5CE)),
        (-0.36f, 0.36f, Color.Hex(0x3F98C6)),
    ];

    /// <summary>A piece's sprite, and where it ends from its start as the camera sees it.</summary>
    public static (string Sprite, Vector2 End) Piece(int kind)
    {
        var end = OnGround(kind, 1, 0);
        return ($"trench_{kind}", Iso.Project(end.X, end.Y));
    }

    /// <summary>Where the first piece starts from the centre of the grid, as the camera sees it.</summary>
    public static Vector2 Start(int size, int cut)
    {
        var start = new Vector2(size / 2f - cut, size / 2f) + Outward(1) * Offset;
        return Iso.Project(start.X, start.Y);
    }

    internal static IEnumerable<(string, Action<Iso>)> Pictures() =>
        Enumerable.Range(1, Kinds).Select(kind => (Piece(kind).Sprite, (Action<Iso>)(iso => Draw(iso, kind))));

    private static Vector2 Outward(float kind) => Shapes.Polar(MathF.PI / 4 - (kind - 1) * MathF.PI / 8);

    /// <summary>A point of a piece: a fraction of the way along it, and some cells outwards of its middle.</summary>
    private static Vector2 OnGround(int kind, float along, float across)
    {
        if (kind % 2 == 0)
            return Outward(kind - 1 + 2 * along) * (Offset + across) - Outward(kind - 1) * Offset;
        var length = kind % 4 == 1 ? MathF.Sqrt(2) : 1;
        return Outward(kind + 4) * length * along + Outward(kind) * across;
    }

    private static void Draw(Iso iso, int kind)
    {
        // Inner bands reach further, so that no outer colour shows along the cut ends.
        var reach = Overlap / 2;
        foreach (var (inner, outer, color) in Bands)
        {
            reach += Overlap / Bands.Length * 2;
            var steps = Enumerable.Range(0, 9).Select(i => float.Lerp(-reach, 1 + reach, i / 8f)).ToList();
            iso.Floor.Polygon(
                color,
                0,
                [
                    .. steps.Select(along => OnGround(kind, along, inner)),
                    .. steps.Select(along => OnGround(kind, along, outer)).Reverse(),
                ]
            );
        }
        foreach (var (along, across) in ((float, float)[])[(0.35f, -0.3f), (0.65f, 0.35f)])
        {
            var (at, half) = (OnGround(kind, along, across), new Vector2(0.09f, -0.09f));
            iso.Floor.Line(at - half, at + half, Hues.Water.Lit(0.3f), 0.05f);
        }
    }
}
