/*
 * Places doors, windows and ornaments on one wall by drawing with its pen, whose origin is the
 * left end of the foot. Arched parts go through Opening, which stretches a unit shape to the
 * wanted size, while fixed-size ones move the pen with At. The fittings return the same face so
 * that calls can be chained, and a later one covers an earlier one. Overshadow returns nothing and
 * so ends a chain.
 */
namespace tovo.City.Art;

/// <summary>A wall to put things on. Places along it run from 0 at the left to 1; heights are from its foot.</summary>
internal sealed record Face(Pen Pen, float Width, float Height)
{
    /// <summary>
    /// One unit wide about 0 and standing on 0. The curve's handles at 1.12 bring its crown to
    /// (0.62 * 2 + 1.12 * 6) / 8 = 0.995, so the height given to Opening is in effect the real one.
    /// </summary>
    private const string Arch = "M-.5 0V.62C-.5 1.12 .5 1.12 .5 .62V0Z";

    public Face Door(float at = 0.5f, float width = 0.44f, float height = 0.7f, Color? color = null)
    {
        Opening(at, 0, width + 0.14f, height + 0.08f).Shape(Arch, Hues.Granite.Lit(0.3f));
        Opening(at, 0, width, height)
            .Shape(Arch, color ?? Hues.Beam)
            .Lines("M0 0V1M-.5 .22H.5M-.5 .62H.5", Hues.Ink.WithAlpha(0.6f));
        return this;
    }

    /// <summary>An open way in, dark or lit from within.</summary>
    public Face Archway(float at, float width, float height, Color? inside = null)
    {
        Opening(at, 0, width, height).Glowing.Shape(Arch, inside ?? Hues.Gloom, Pen.Outline);
        return this;
    }

    public Face Portcullis(float at, float width, float height, Color frame)
    {
        Opening(at, 0, width + 0.26f, height + 0.15f).Shape(Arch, frame, Pen.Outline);
        Opening(at, 0, width, height)
            .Shape(Arch, Hues.Gloom)
            .Lines("M-.3 .42V.9M-.1 .42V.98M.1 .42V.98M.3 .42V.9M-.48 .55H.48M-.45 .75H.45", Hues.Granite, 0.04f);
        return this;
    }

    public Face Window(float at, float sill, float height = 0.38f, Color? glass = null)
    {
        Opening(at, sill, 0.26f, height)
            .Glowing.Shape(Arch, glass ?? Hues.Lamp, 0.045f)
            .Lines("M0 0V1M-.5 .5H.5", Hues.Beam, 0.022f);
        return this;
    }

    public Face Windows(int count, float sill = 0.3f, float height = 0.38f, Color? glass = null)
    {
        // Leaves 0.6 of a step at each end, so a row stays centred: three windows stand at 0.1875,
        // 0.5 and 0.8125, and a single one at 0.5.
        for (var i = 0; i < count; i++)
            Window((i + 0.6f) / (count + 0.2f), sill, height, glass);
        return this;
    }

    public Face FlowerBox(float at, float sill)
    {
        Pen.At(at * Width, sill)
            .Oval(0, 0.02f, 0.2f, 0.08f, Hues.Leaf)
            .Rect(-0.19f, -0.1f, 0.38f, 0.09f, Hues.Beam)
            .Glowing.Disc(-0.11f, 0.05f, 0.045f, Hues.Red, 0)
            .Disc(0, 0.07f, 0.045f, Hues.Pink, 0)
            .Disc(0.11f, 0.05f, 0.045f, Hues.Red, 0);
        return this;
    }

    public Face Banner(float at, float top, Color color, float length = 0.8f)
    {
        Opening(at, top, length * 0.45f, length)
            .Glowing.Shape("M-.5 0H.5V-.8L0 -1L-.5 -.8Z", color)
            .Shape("M0 -.25L.26 -.44L0 -.63L-.26 -.44Z", Hues.Gold, 0)
            .Rod(new(-0.6f, 0), new(0.6f, 0), Hues.Gold, 0.03f);
        return this;
    }

    public Face Badge(Emblem emblem, float at, float height, float size = 0.3f)
    {
        emblem.Draw(Pen.At(at * Width, height, size).Glowing);
        return this;
    }

    public Face Columns(int count, Color color)
    {
        // The outer columns stand flush with the wall's ends. Count must be at least 2, as the
        // gaps number count - 1.
        for (var i = 0; i < count; i++)
            Pen.At(0.08f + (Width - 0.16f) * i / (count - 1), 0)
                .Glowing.Rect(-0.08f, 0, 0.16f, Height, color)
                .Rect(-0.12f, 0, 0.24f, 0.09f, color);
        return this;
    }

    /// <summary>Darkens the top of the wall, where something juts out over it.</summary>
    public void Overshadow() =>
        Pen.Rect(0, Math.Max(0, Height - 0.34f), Width, Math.Min(Height, 0.34f), Hues.Gloom.WithAlpha(0.2f), 0);

    /// <summary>
    /// A shape's x becomes x * width + at * Width: on a wall 2 long, a door 0.44 wide at 0.5 has
    /// its left side at -0.22 + 1 = 0.78.
    /// </summary>
    private Pen Opening(float at, float foot, float width, float height) =>
        Pen.Within(new Matrix3x2(width, 0, 0, height, at * Width, foot));
}
