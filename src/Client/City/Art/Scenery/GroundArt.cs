/*
 * Paints the ground tiles, the marks for placing and the particles, and lends its outlines and
 * helpers to other art. Register names each picture and hands it to Flat, which wraps the drawing
 * with FlatPainter, so that it can work in its own units with y up, and passes it to
 * Sprites.Paint. Meadow strews its things through Copies, so that a tile joins on to itself
 * without a seam.
 */
using SkiaSharp;

namespace tovo.City.Art;

/// <summary>Flat pictures, seen from straight above, and the particles.</summary>
internal sealed class GroundArt : ISpriteSource
{
    private const float Tile = CityArt.GroundTile;
    /// <summary>
    /// Reaches about one unit from its middle, so the scale it is drawn at is nearly its radius.
    /// </summary>
    public const string Blot =
        "M-1 0C-1 .5 -.6 .4 -.4 .7S.3 1 .5 .6S1.1 .3 1 -.1S.5 -.4 .3 -.7S-.3 -.8 -.5 -.5S-1 -.4 -1 0Z";
    /// <summary>
    /// Grows upwards from y = 0, and so needs a pen whose y points up.
    /// </summary>
    public const string Tuft = "M-.4 0L-.7 1L-.2 .4L0 1.4L.2 .4L.7 1.1L.4 0Z";

    public void Register()
    {
        Flat("ground_grass", 512, Tile, pen => Meadow(pen, Hues.Grass, Color.Hex(0x9ABB52), tufts: 150, flowers: 14));
        Flat(
            "ground_trodden",
            512,
            Tile,
            pen => Meadow(pen, Color.Hex(0x95BC52), Color.Hex(0xBDC366), tufts: 70, flowers: 6)
        );
        Flat("grid_cell", 64, 1, pen => pen.Lines("M0 0H1V1H0Z", Color.White.WithAlpha(0.45f), 0.06f));
        Flat(
            "placement_cell",
            64,
            1,
            pen =>
                pen.Rect(0, 0, 1, 1, Color.White.WithAlpha(0.6f), 0)
                    .Rect(0.08f, 0.08f, 0.84f, 0.84f, Color.White.WithAlpha(0.7f), 0)
        );
        Flat(
            "placement_arrow",
            64,
            1,
            pen =>
                pen.Shape("M.5 .94L.92 .46H.68V.08H.32V.46H.08Z", Color.Hex(0x8BE04E), 0.06f)
                    .Shape("M.5 .85L.22 .52H.39V.15H.5Z", Color.Hex(0xC4F58E), 0)
        );
        Flat("fx_dust", 64, 1, pen => Puff(pen, Color.Hex(0xE6D2A4)));
        Flat("fx_smoke", 64, 1, pen => Puff(pen, Color.Hex(0xEDEDF0)));
        Flat("fx_snow", 32, 1, Flake);
    }

    public static void Flat(string name, float side, float units, Action<Pen> draw) =>
        Sprites.Paint(name, side, FlatPainter(side, units, draw));

    /// <summary>
    /// The side is in pixels, and units tells how many of the drawing's own fit along it. With 64
    /// and 1, the point (0.5, 0.9) lands 32 from the left and 6.4 from the top. The clip comes
    /// before the scaling and so counts in pixels.
    /// </summary>
    public static Action<SKCanvas> FlatPainter(float side, float units, Action<Pen> draw) =>
        canvas =>
        {
            canvas.Save();
            canvas.ClipRect(SKRect.Create(side, side));
            canvas.Translate(0, side);
            canvas.Scale(side / units, -side / units);
            draw(new Pen(canvas, Matrix3x2.Identity));
            canvas.Restore();
        };

    private static void Puff(Pen pen, Color color)
    {
        // The darker puff goes first; the lighter one is smaller and moved up and to the left,
        // which leaves a shaded rim at the lower right. Both stay within about 0.46 of the middle,
        // so the edge cuts nothing off.
        foreach (var (shift, radius, light) in ((float, float, float)[])[(0, 0.21f, -0.15f), (0.03f, 0.17f, 0)])
        {
            pen.Disc(0.5f, 0.5f, 0.25f, color.Lit(light), 0);
            for (var i = 0; i < 6; i++)
            {
                var at = new Vector2(0.5f - shift, 0.5f + shift) + Shapes.Polar(i * 1.07f, 0.25f - i % 2 * 0.04f);
                pen.Disc(at.X, at.Y, radius, color.Lit(light), 0);
            }
        }
    }

    /// <summary>Soft to its rim, and never quite white.</summary>
    private static void Flake(Pen pen)
    {
        // The discs lie on each other: 14 % white at the rim grows to about 70 % in the middle,
        // which is 1 - 0.86 to the power of 8.
        for (var radius = 0.48f; radius > 0; radius -= 0.06f)
            pen.Disc(0.5f, 0.5f, radius, Color.White.WithAlpha(0.14f), 0);
    }

    private static void Meadow(Pen pen, Color grass, Color worn, int tufts, int flowers)
    {
        // One seeded die serves all the scatters in turn, so a changed count or order moves
        // everything strewn later.
        var dice = new Random(3);
        pen.Rect(-1, -1, Tile + 2, Tile + 2, grass, 0);
        Scatter(
            26,
            2.6f,
            (spot, i) => spot.Shape(Blot, (i % 2 == 0 ? worn : Hues.Leaf).WithAlpha(i % 2 == 0 ? 0.2f : 0.09f), 0),
            turn: true
        );
        Scatter(
            70,
            0.6f,
            (spot, i) => spot.Shape(Blot, (i % 2 == 0 ? worn : Hues.Leaf).WithAlpha(0.2f), 0),
            turn: true
        );
        Scatter(
            tufts,
            0.3f,
            (spot, i) => spot.Shape(Tuft, i % 3 == 0 ? grass.Lit(0.22f) : Hues.Leaf.WithAlpha(0.65f), 0)
        );
        Scatter(
            flowers,
            0.4f,
            (spot, i) =>
            {
                var petal = i % 3 == 0 ? Hues.Lamp : Hues.Cream;
                spot.Disc(-0.5f, 0, 0.15f, petal, 0)
                    .Disc(0.3f, 0.5f, 0.13f, petal, 0)
                    .Disc(0.5f, -0.4f, 0.16f, petal, 0);
            }
        );

        // What crosses an edge of the tile comes back in at the opposite one. Unturned things stand up on the screen.
        void Scatter(int count, float size, Action<Pen, int> draw, bool turn = false)
        {
            for (var i = 0; i < count; i++)
            {
                var (x, y, scale) = (dice.Range(0, Tile), dice.Range(0, Tile), size * dice.Range(0.6f, 1));
                var angle = turn ? dice.Range(0, MathF.Tau) : -MathF.PI / 4;
                // The reach is 1.4 times the full size, as a tuft is 1.4 high, and so is enough at
                // any turn. Near a corner this makes four copies.
                foreach (var wrappedX in Copies(x, size * 1.4f))
                foreach (var wrappedY in Copies(y, size * 1.4f))
                    draw(pen.At(wrappedX, wrappedY, scale, angle), i);
            }
        }
    }

    /// <summary>
    /// With a side of 8 and a reach of 0.5, 0.2 gives 0.2 and 8.2, 7.9 gives 7.9 and -0.1, and 4
    /// stays alone. The reach must not exceed half the side, or a place near both edges would lack
    /// a copy.
    /// </summary>
    public static float[] Copies(float at, float reach, float side = Tile) =>
        at < reach ? [at, at + side]
        : at > side - reach ? [at, at - side]
        : [at];
}
