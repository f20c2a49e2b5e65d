/*
 * Draws the sea, its shore and what floats on it around a rectangle of realms. Land traces a
 * ragged outline around that rectangle and keeps it for later calls; Draw clips the sea to what
 * lies outside it, and IsInland tests points against the kingdom's own outline. The outline
 * follows from the rectangle and position noise alone, so separately painted regions meet at their
 * seams.
 */
using System.Collections.Concurrent;
using SkiaSharp;
using tovo.City.Art;

namespace tovo.Map;

/// <summary>The sea round the kingdom and its neighbours.</summary>
internal static class Coast
{
    private const float Step = 0.2f;

    /// <summary>
    /// Each place is the middle of a square picture and the size is its side.
    /// </summary>
    private static readonly (string Art, Vector2 At, float Size)[] Sights =
    [
        ("chart_compass", Geography.At(-7.4f, 27.4f), 5),
        ("chart_ship", Geography.At(-6.6f, 34.6f), 2.2f),
        ("chart_serpent", Geography.At(-5.6f, 20.6f), 2.4f),
        ("chart_ship", Geography.At(38.6f, 30), 2.2f),
        ("chart_compass", Geography.At(8, -6.8f), 5),
        ("chart_serpent", Geography.At(22, 70.4f), 2.4f),
    ];

    private static readonly Color Sea = Color.Hex(0xBFC7AC);

    /// <summary>
    /// Safe to share between threads as a lookup, but the paths in it are handed out to callers,
    /// who must neither change nor dispose them.
    /// </summary>
    private static readonly ConcurrentDictionary<SKRect, SKPath> Lands = [];

    /// <summary>All that is no sea, where that much is land in the rough.</summary>
    public static SKPath Land(SKRect realms) => Lands.GetOrAdd(realms, Trace);

    public static void Draw(SKCanvas canvas, SKRect region, Color ink, SKRect realms)
    {
        // The shore lies outside the realms, so a region within them has no sea to draw.
        if (realms.Contains(region))
            return;
        var land = Land(realms);
        using var fill = new SKPaint { IsAntialias = true };
        using var pen = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        // Keeps the sea off the land; the rings below are strokes centred on the shore, and this
        // hides their inner half.
        canvas.ClipPath(land, SKClipOperation.Difference, antialias: true);
        fill.Color = Sea.WithAlpha(0.85f);
        canvas.DrawRect(region, fill);
        // From the widest to the narrowest, or the wide ones would cover the rest. Ring 4 reaches
        // 1.24 out to sea. Each is first drawn in ink 0.03 wider, of which 0.015 remains as a line
        // at its outer edge.
        for (var ring = 4; ring > 0; ring--)
        {
            (pen.StrokeWidth, pen.Color) = (ring * 0.62f + 0.03f, ink.WithAlpha(0.42f - 0.08f * ring));
            canvas.DrawPath(land, pen);
            (pen.StrokeWidth, pen.Color) = (ring * 0.62f, Color.Lerp(Color.Hex(0xD6D3B0), Sea, ring / 4f));
            canvas.DrawPath(land, pen);
        }
        Sail(canvas, region, ink);
        canvas.Restore();
        (pen.StrokeWidth, pen.Color) = (0.075f, ink);
        // After the Restore, so that the shoreline shows its full width on both sides.
        canvas.DrawPath(land, pen);
    }

    // Waves, ships and what else may be met there.
    private static void Sail(SKCanvas canvas, SKRect region, Color ink)
    {
        using var pen = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeCap = SKStrokeCap.Round,
        };
        // Starts on whole rows and even columns, whatever the region, so neighbours place the same
        // waves. The extra cells around it catch waves that the noise shifts into view.
        for (var y = MathF.Floor(region.Top) - 1; y < region.Bottom + 1; y++)
        for (var x = MathF.Floor(region.Left / 2) * 2 - 2; x < region.Right + 2; x += 2)
        {
            var at = new Vector2(
                x + 2 * Geography.Noise(new(x * 7.3f, y * 3.1f), 30),
                y + Geography.Noise(new(x * 5.7f, y * 9.1f), 31)
            );
            // Slow noise leaves out whole patches, so that waves gather in groups.
            if (Geography.Noise(at * 0.35f, 32) < 0.5f)
                continue;
            canvas.Save();
            canvas.Translate(at.X, at.Y);
            (pen.StrokeWidth, pen.Color) = (0.03f, ink.WithAlpha(0.32f));
            canvas.DrawPath(Glyphs.Wave, pen);
            canvas.Restore();
        }
        foreach (var (art, at, size) in Sights)
        {
            var box = SKRect.Create(at.X - size / 2, at.Y - size / 2, size, size);
            if (box.IntersectsWith(region) && Sprites.Get(art) is { } sprite)
                sprite.Paint(canvas, box);
        }
    }

    public static bool IsInland(Vector2 at, float margin)
    {
        if (Geography.Kingdom.Contains(at.X, at.Y))
            return true;
        // Points away from the nearest spot of the kingdom. The point is then pushed outwards by
        // the margin: (-2, 5) with a margin of 1 is tested at (-3, 5), and so must lie that far
        // from the water.
        var seaward = at - Vector2.Clamp(at, Vector2.Zero, new Vector2(Geography.Width, Geography.Height));
        seaward = at + Vector2.Normalize(seaward) * margin;
        return Land(Geography.Kingdom).Contains(seaward.X, seaward.Y);
    }

    private static SKPath Trace(SKRect realms)
    {
        List<Vector2> shore = [];
        Vector2 nw = new(realms.Left, realms.Top),
            ne = new(realms.Right, realms.Top);
        Vector2 se = new(realms.Right, realms.Bottom),
            sw = new(realms.Left, realms.Bottom);
        // Clockwise round the realms. A side leaves out its end, which the next side adds as its
        // start.
        Follow(nw, ne, -Vector2.UnitY);
        Follow(ne, se, Vector2.UnitX);
        Follow(se, sw, Vector2.UnitY);
        Follow(sw, nw, -Vector2.UnitX);
        return Shapes.Polygon([.. shore]);

        void Follow(Vector2 from, Vector2 to, Vector2 outward)
        {
            var length = Vector2.Distance(from, to);
            for (var along = 0f; along < length; along += Step)
            {
                var at = Vector2.Lerp(from, to, along / length);
                var reach =
                    0.4f
                    + 3.4f * Geography.Noise(at * 0.27f, 20)
                    + 1.1f * Geography.Noise(at * 0.8f, 21)
                    + 0.3f * Geography.Noise(at * 2.6f, 22);
                // The outward direction turns sharply at a corner, so the reach shrinks to 0.3
                // there and is full again from about 2.3 units on.
                var corner = Math.Min(along, length - along);
                shore.Add(at + outward * reach * Math.Min(1, 0.3f + corner * 0.3f));
            }
        }
    }
}
