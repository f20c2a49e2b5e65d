/*
 * Builds a portrait from SVG outlines on a Skia canvas, choosing them by the parts of an
 * AvatarLook. Later shapes cover earlier ones, so the order of the calls is what puts hair behind
 * the neck, braids over the clothes and a hat over the fringe. Paint does the whole picture, and
 * PaintHead only the head around a body of the caller's. Everything ends in Shape, which fills and
 * outlines, or Stroke, which draws lines, and Pair mirrors a shape to the other side of the face.
 */
using SkiaSharp;
using static tovo.UI.AvatarLook;

namespace tovo.UI;

/// <summary>Paints a portrait on a square of 128, from the back to the front. The face is centred on x = 64.</summary>
/// <param name="edges">How strong the outlines are, for a canvas that is scaled.</param>
internal sealed class AvatarPainter(SKCanvas canvas, AvatarLook look, float edges = 1)
{
    public const uint Ink = 0x3A2212;

    private const uint Gold = 0xF2BE3A,
        Steel = 0xB6C3D1,
        White = 0xF4EFE4,
        Ruby = 0xD0342C;

    public void Paint(bool isNorthern)
    {
        canvas.Save();
        // Some outlines run past the square, as the body does down to y = 132, and the clip cuts
        // them off. Restore lifts it again for whoever uses the canvas next.
        canvas.ClipRect(new SKRect(0, 0, 128, 128));
        Backdrop(isNorthern);
        BehindHead();
        Body();
        Head();
        Hat();
        canvas.Restore();
    }

    /// <summary>Paints the head alone, for a body that <paramref name="body"/> paints over the hair behind it.</summary>
    public void PaintHead(Action body)
    {
        // Body normally paints the neck and the braids, so with the caller's action in its place
        // they are called from here. No clip is set and no hat follows.
        BehindHead();
        body();
        Neck();
        Braids();
        Head();
    }

    /// <summary>
    /// Fills an outline with a gradient and, if the edge is above 0, draws its border in Ink. The
    /// outline must be valid SVG path data, as the parser gives null for anything else.
    /// </summary>
    public void Shape(string outline, uint colour, float edge = 2.4f, float alpha = 1)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // The gradient runs from a lighter top to a darker bottom, leaning by half the width: on
        // the backdrop, from x = 32 to x = 96.
        var box = path.TightBounds;
        using var light = SKShader.CreateLinearGradient(
            new SKPoint(box.MidX - box.Width / 4, box.Top),
            new SKPoint(box.MidX + box.Width / 4, box.Bottom),
            [Opaque(Shaded(colour, 1.14f)), Opaque(Shaded(colour, 0.86f))],
            SKShaderTileMode.Clamp
        );
        // With a shader set, Skia takes only the alpha from the paint's own colour, so the black
        // here does not show.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = light,
            ColorF = new SKColorF(0, 0, 0, alpha),
        };
        canvas.DrawPath(path, paint);
        // The border is opaque whatever the alpha, so the translucent shapes in this class pass an
        // edge of 0.
        if (edge > 0)
            Stroke(outline, Ink, edge);
    }

    /// <summary>
    /// The beard lies on the face, the mouth on the beard, and the fringe comes last to fall over
    /// the forehead.
    /// </summary>
    private void Head()
    {
        Face();
        Beard();
        Mouth();
        Fringe();
    }

    private void Backdrop(bool isNorthern)
    {
        Shape("M0 0h128v128H0Z", isNorthern ? 0x5B9BD8u : 0xEE9A48u, 0);
        Shape(Oval(64, 58, 50, 50), 0xFFFFFF, 0, 0.2f);
        if (isNorthern)
            Shape("M0 96l16-26 14 20 34-10 34 6 14-22 16 28v40H0Z", 0xDCECF8, 0, 0.7f);
        else
            Shape("M0 88q20-14 50 4t78-12v50H0Z", 0xB8582A, 0, 0.6f);
    }

    /// <summary>
    /// Has to run before the body and the face, which cover the middle of these shapes and leave
    /// only their rims in sight.
    /// </summary>
    private void BehindHead()
    {
        if (look.Hat == Headgear.Hood)
            Shape("M64 12C30 22 24 60 26 104h76C104 60 98 22 64 12Z", Shaded(look.Cloth, 0.7f));
        if (look.Hair == Hairstyle.Long)
            Shape("M37 52c0-38 54-38 54 0 0 18 8 30 5 52H32c-3-22 5-34 5-52Z", look.HairColor);
        else if (look.Hair == Hairstyle.Curls)
            Shape("M40 70q-10-6-5-15-6-11 3-17 0-12 13-12 13-10 26 0 13 0 13 12 9 6 3 17 5 9-5 15Z", look.HairColor);
    }

    private void Body()
    {
        Shape("M12 132q2-34 40-38h24q38 4 40 38Z", look.Dress == Garment.Plate ? Steel : look.Cloth);
        // The neck goes between the torso and the collar, so that each garment's collar overlaps
        // it.
        Neck();
        switch (look.Dress)
        {
            case Garment.Furs:
                Pair("M53 91q-30 0-36 24l9-2 3 8 9-4 6 7 7-5 12 3q-10-14-10-31Z", White);
                Pair("M34 103l2 6-4 0ZM46 106l2 6-4 0Z", Ink, 0);
                Shape(Oval(64, 116, 7, 7), Gold);
                break;
            case Garment.Plate:
                Shape("M44 106h40v26H44Z", look.Cloth);
                Pair("M8 126q2-28 34-29 4 16-8 29Z", Steel);
                Shape("M50 91q14 12 28 0l5 10q-19 16-38 0Z", Gold);
                break;
            // Stands for Robe, and a garment added to the enum without a case would be dressed as
            // one too.
            default:
                Pair("M53 92l11 14v10L44 95Z", Gold);
                Shape("M64 110l6 8-6 8-6-8Z", Ruby, 1.8f);
                break;
        }
        Braids();
    }

    private void Neck() => Shape("M54 78h20v18l-10 10-10-10Z", Shaded(look.Skin, 0.86f));

    private void Braids()
    {
        if (look.Hair != Hairstyle.Braids)
            return;
        // Goes from the lowest link up, so that each overlaps the one below. Link 4 is centred on
        // (35, 106) with a radius of 4.9 across, link 0 on (39, 70) with 6.5.
        for (var link = 4; link >= 0; link--)
            Pair(Oval(39 - link, 70 + link * 9, 6.5f - link * 0.4f, 7), look.HairColor, 2);
    }

    private void Face()
    {
        // The ears come first, so that the face covers their inner halves.
        Pair(Oval(40, 61, 5, 7), look.Skin);
        Shape(
            look.IsLady
                ? "M41 54c0-34 46-34 46 0 0 20-12 33-23 33S41 74 41 54Z"
                : "M41 54c0-34 46-34 46 0 0 26-10 35-23 35S41 80 41 54Z",
            look.Skin
        );
        Pair(Oval(50, 69, 5, 3.5f), 0xE8604A, 0, 0.3f);
        Pair(Oval(54, 60, 5, 4), 0xFFFFFF, 1.2f);
        Pair(Oval(54.5f, 60, 3, 3.2f), Ink, 0);
        // Not a Pair, as a mirrored gleam would sit on the other side of its pupil. Here both lie
        // 1 to the left: 53.5 beside 54.5, and 72.5 beside 73.5.
        Shape(Oval(53.5f, 59, 1, 1) + Oval(72.5f, 59, 1, 1), 0xFFFFFF, 0);
        if (look.IsLady)
            Stroke("M47 58q6-4 12 0M69 58q6-4 12 0", Ink, 2);
        Stroke("M48 53q5-3 11 0M69 53q6-3 11 0", Shaded(look.HairColor, 0.65f), look.IsLady ? 1.8f : 3.2f);
        Stroke("M64 62q4 8-1 8", Shaded(look.Skin, 0.68f), 2);
    }

    private void Beard()
    {
        if (look.Beard == Whiskers.Full)
            Shape("M41 63q6 12 23 9 17 3 23-9 5 28-23 42-28-14-23-42Z", look.HairColor);
        else if (look.Beard == Whiskers.Goatee)
            Shape("M54 76q10-6 20 0 2 14-10 21-12-7-10-21Z", look.HairColor, 2);
    }

    private void Mouth()
    {
        if (look.IsLady)
            Shape("M57 76q4-2 7-.5 3-1.5 7 .5-7 9-14 0Z", 0xC4403C, 1);
        else
            Shape("M56 77q8 3 16 0-8 10-16 0Z", 0xFFFFFF, 1.6f);
        // Every beard includes a moustache, which is why Beard has no branch for Moustache alone.
        if (look.Beard != Whiskers.None)
            Pair("M64 71q-11-3-15 9 10 0 15-5Z", look.HairColor, 1.8f);
    }

    /// <summary>
    /// Bald matches no branch and leaves the forehead bare.
    /// </summary>
    private void Fringe()
    {
        if (look.Hair is Hairstyle.Long or Hairstyle.Braids)
            Pair("M64 25C42 24 35 42 39 64 44 50 58 46 64 36Z", look.HairColor);
        else if (look.Hair == Hairstyle.Short)
            Shape("M40 60C30 14 98 12 88 60l-4-14q-8-1-12-7-12 9-28 7Z", look.HairColor);
        else if (look.Hair == Hairstyle.Curls)
            Shape("M40 52c-4-36 52-36 48 0q-7 0-8-7-7 4-11-2-5 5-10 0-4 6-11 2-1 7-8 7Z", look.HairColor);
    }

    private void Hat()
    {
        switch (look.Hat)
        {
            case Headgear.Crown:
                Shape("M41 40l-4-22 15 10 12-17 12 17 15-10-4 22q-23-7-46 0Z", Gold);
                Shape(Oval(64, 29, 3.5f, 4.5f), Ruby, 1.5f);
                Shape(Oval(37, 17, 3, 3) + Oval(64, 11, 3, 3) + Oval(91, 17, 3, 3), White, 1.8f);
                break;
            case Headgear.Circlet:
                Shape("M39 42q25-9 50 0v6q-25-9-50 0Z", Gold, 2);
                Shape("M64 32l6 8-6 8-6-8Z", look.Cloth, 2);
                break;
            case Headgear.Helm:
                Shape("M62 22C58 4 84 2 96 18q-14-4-22 8Z", look.Cloth);
                Pair("M37 46h8v24l-9-5Z", Steel);
                Shape("M37 46c0-36 54-36 54 0Z", Steel);
                Shape("M35 41h58v8H35ZM60 19h8v33l-4 5-4-5Z", Gold, 2);
                break;
            // Only the front of the hood: BehindHead has already painted its darker inside behind
            // the hair.
            case Headgear.Hood:
                Pair("M64 12C30 22 24 60 26 100l38 10C40 96 28 52 64 32Z", look.Cloth);
                Shape(Oval(64, 108, 6, 6), Gold);
                break;
            case Headgear.Cap:
                Shape("M34 40C20 14 92 6 98 34l-8 8Z", look.Cloth);
                Shape("M38 38q26-8 52 0v7q-26-8-52 0Z", Gold, 2);
                Shape("M80 40q0-24 24-28 0 22-24 28Z", White, 2);
                break;
            case Headgear.Turban:
                Shape("M38 54C18 4 110 4 90 54L64 42Z", White);
                Stroke("M36 40q14-14 42-20M92 40q-8-8-22-12", 0xB8A88A, 2);
                Shape(Oval(64, 38, 7, 8), Gold, 2);
                Shape(Oval(64, 38, 3.5f, 4.5f), look.Cloth, 1.2f);
                break;
        }
    }

    /// <summary>A shape on the left of the face and its mirror image.</summary>
    private void Pair(string outline, uint colour, float edge = 2.4f, float alpha = 1)
    {
        Shape(outline, colour, edge, alpha);
        canvas.Save();
        // Mirrors about x = 64, so x becomes 128 - x and the ear at 40 appears again at 88. The
        // gradient is mirrored with it.
        canvas.Scale(-1, 1, 64, 0);
        Shape(outline, colour, edge, alpha);
        canvas.Restore();
    }

    /// <summary>
    /// Multiplying by edges makes up for a scaled canvas: at half size, an edges of 2 keeps a line
    /// of 2.4 at 2.4.
    /// </summary>
    public void Stroke(string line, uint colour, float width)
    {
        using var path = SKPath.ParseSvgPathData(line);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Opaque(colour),
            IsStroke = true,
            StrokeWidth = width * edges,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Uses two half arcs, as an SVG arc that ends where it starts draws nothing. The invariant
    /// format keeps a decimal comma out of the path, and the closing Z lets several ovals be joined
    /// into one outline.
    /// </summary>
    private static string Oval(float x, float y, float rx, float ry) =>
        FormattableString.Invariant($"M{x - rx} {y}a{rx} {ry} 0 0 1 {2 * rx} 0a{rx} {ry} 0 0 1 {-2 * rx} 0Z");

    private static SKColor Opaque(uint colour) => new(0xFF000000 | colour);

    /// <summary>
    /// Below 1 a channel is multiplied, above 1 it moves towards 255 by the excess: 200 becomes 100
    /// at 0.5 and 207 at 1.14. Up to 2 no channel can therefore spill into its neighbour.
    /// </summary>
    private static uint Shaded(uint colour, float brightness)
    {
        float Lit(uint value) => brightness < 1 ? value * brightness : float.Lerp(value, 255, brightness - 1);
        uint Channel(int shift) => (uint)Lit(colour >> shift & 0xFF) << shift;
        return Channel(16) | Channel(8) | Channel(0);
    }
}
