/*
 * Paints one region of the geography, either as coloured land or as a brown sketch. Paint builds a
 * painter for a single call and works from the ground up, so that waters, roads, things and
 * landmarks each cover what was laid before them. Write adds the names in a separate call, which
 * lets a caller mask them apart from the land. The steps share one fill and one pen, so a step
 * that sets a shader or a dash on them has to take it off again. Chance details come from a
 * generator seeded by the thing, so a thing looks the same whenever it is painted again in the
 * same style.
 */
using SkiaSharp;
using tovo.City.Art;

namespace tovo.Map;

/// <summary>
/// Draws the geography twice: painted, where the land is known, and as a brown sketch. Both have the same lines, so that
/// one goes over into the other.
/// </summary>
internal sealed class ChartPainter : IDisposable
{
    public static readonly Color Paper = Color.Hex(0xEBD8AC);

    /// <summary>
    /// The usual pen width in the geography's units; outlines are given as multiples of it.
    /// </summary>
    private const float Line = 0.03f;

    private static readonly Color Meadow = Color.Hex(0xB7CB74);
    private static readonly Color Ink = Color.Hex(0x5A3A1E);
    private static readonly Color Halo = Color.Hex(0xEBD8AC);
    private static readonly Color PaintedHalo = Color.Hex(0xC3D183);

    private readonly SKCanvas _canvas;
    private readonly SKRect _region;
    private readonly bool _isPainted;
    private readonly ChartNames _names;
    private readonly Color _ink;
    private readonly SKPaint _fill = new() { IsAntialias = true };
    private readonly SKPaint _pen = new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    private ChartPainter(SKCanvas canvas, SKRect region, bool isPainted, ChartNames names)
    {
        (_canvas, _region, _isPainted, _names) = (canvas, region, isPainted, names);
        _ink = isPainted ? Color.Hex(0x3E3416) : Ink;
    }

    /// <param name="canvas">Takes the geography's units.</param>
    public static void Paint(SKCanvas canvas, SKRect region, bool isPainted, ChartNames names)
    {
        using var painter = new ChartPainter(canvas, region, isPainted, names);

        painter.PaintGround();
        painter.PaintWaters();
        painter.PaintRoads();
        painter.PaintThings();
        painter.PaintLandmarks();
    }

    /// <summary>Apart from the land, because the names lie over the edge of the colour too.</summary>
    public static void Write(SKCanvas canvas, SKRect region, bool isPainted, ChartNames names) =>
        names.Draw(
            canvas,
            region,
            isPainted ? Color.Hex(0x33260F) : Color.Hex(0x5B3517),
            isPainted ? PaintedHalo.WithAlpha(0.8f) : Halo.WithAlpha(0.85f)
        );

    /// <summary>Lays out the land ahead of the overview's first opening.</summary>
    public static void WarmUp()
    {
        // The tiny picture is thrown away. Passing the whole kingdom as the region keeps the
        // culling from skipping its rivers, roads and things, so their shapes are gone through in
        // both styles.
        using var surface = SKSurface.Create(new SKImageInfo(16, 16));
        foreach (var isPainted in (bool[])[false, true])
            Paint(surface.Canvas, Geography.Kingdom, isPainted, new ChartNames("", "", [], []));
        foreach (var marker in (string[])["world-player-base", "world-mini-wonder", "misc-world-map-village"])
            _ = (Sprites.Get(marker), Sprites.Get($"{marker}_colours"));
    }

    public void Dispose()
    {
        _fill.Dispose();
        _pen.Dispose();
    }

    private Color Tone(uint sketched, uint painted) => Color.Hex(_isPainted ? painted : sketched);

    private void Fill(SKPath path, Color color)
    {
        _fill.Color = color;
        _canvas.DrawPath(path, _fill);
    }

    /// <summary>Of what goes over into the ground at its foot.</summary>
    private void FillFading(SKPath path, Color color)
    {
        // In the thing's own units, where y runs from -1 at a mountain's top to 0 at its foot:
        // full colour down to -0.3, nothing left at 0.02.
        using var fading = SKShader.CreateLinearGradient(
            new SKPoint(0, -0.3f),
            new SKPoint(0, 0.02f),
            [color, color.WithAlpha(0)],
            SKShaderTileMode.Clamp
        );
        (_fill.Color, _fill.Shader) = (Color.White, fading);
        _canvas.DrawPath(path, _fill);
        // The fill is shared, and the shader is disposed on return; left in place it would tint
        // the next shape.
        _fill.Shader = null;
    }

    private void Stroke(SKPath path, Color color, float width)
    {
        (_pen.Color, _pen.StrokeWidth) = (color, width);
        _canvas.DrawPath(path, _pen);
    }

    private void PaintGround()
    {
        // Covers the canvas up to its clip, not just the region, so it has to come first.
        _canvas.DrawColor(_isPainted ? Meadow : Paper);
        Stains.Draw(_canvas, _region, _isPainted);
        Coast.Draw(_canvas, _region, Ink, _names.Realms);
    }

    private void PaintWaters()
    {
        var (water, edge) = (Tone(0xBFC5A8, 0x5FAFD0), _ink);
        var rivers = Geography.Instance.Rivers;
        _canvas.Save();
        // Only a region that reaches beyond the kingdom can show sea, so only there is the water
        // cut off at the shore. The clip lasts until the Restore at the end.
        if (!Geography.Kingdom.Contains(_region))
            _canvas.ClipPath(Coast.Land(_names.Realms), antialias: true);
        // The edges of the rivers go down before any water. The water laid later then covers them
        // where rivers meet or enter a lake, and no line crosses the stream. The extra width of
        // two lines leaves one line on each bank.
        foreach (var river in rivers)
            Flow(river, edge, 2 * Line);
        foreach (var (centre, radii) in Geography.Lakes)
            using (var lake = Shore(centre, radii))
            {
                // The stroke straddles the shore and the fill then hides its inner half, so 0.036
                // of the 0.072 stays visible.
                Stroke(lake, edge, 2.4f * Line);
                Fill(lake, water);
            }
        foreach (var river in rivers)
            Flow(river, water, 0);
        // Two ripples, 0.16 and 0.32 inside the shore, the inner one half as strong. They come
        // after the rivers' water, which would otherwise cover them at the mouths.
        foreach (var (centre, radii) in Geography.Lakes)
            for (var ring = 1; ring < 3; ring++)
                using (var ripple = Shore(centre, radii - new Vector2(0.16f * ring)))
                    Stroke(
                        ripple,
                        (_isPainted ? Color.White : Ink).WithAlpha(_isPainted ? 0.4f / ring : 0.3f / ring),
                        Line * 0.7f
                    );
        // A light streak down the middle. Taking 0.62 of the mouth off the width leaves nothing
        // near the source; the streak begins about a quarter of the way down and is 0.38 of the
        // mouth wide at the end.
        if (_isPainted)
            foreach (var river in rivers)
                Flow(river, Color.Hex(0x9AD3E6), -0.62f * river.Mouth);
        _canvas.Restore();
    }

    /// <summary>
    /// A wobbly ellipse of 40 corners. The noise is read by centre and direction, not by the radii,
    /// so a ripple with smaller radii keeps the bends of its shore. The caller disposes the path.
    /// </summary>
    private static SKPath Shore(Vector2 centre, Vector2 radii)
    {
        using var path = new SKPathBuilder();
        const int points = 40;
        var shore = Enumerable
            .Range(0, points)
            .Select(i => Shapes.Polar(i * MathF.Tau / points))
            .Select(way => centre + way * radii * (0.93f + 0.16f * Geography.Noise(centre + way * 1.7f, 6)));
        path.AddPolygon([.. shore]);
        return path.Detach();
    }

    /// <summary>
    /// Draws a river as one polygon that widens from source to mouth, with wider added to the full
    /// width. Needs at least two points, because the share of the way divides by the last index.
    /// </summary>
    private void Flow(Geography.River river, Color color, float wider)
    {
        using var path = new SKPathBuilder();
        var (points, last) = (river.Points, river.Points.Length - 1);
        // One bank is filled from the front and the other from the back, so the outline runs down
        // one side and returns up the other without crossing itself at the ends.
        var banks = new Vector2[2 * points.Length];
        for (var i = 0; i <= last; i++)
        {
            // The direction is taken between the neighbours on both sides, which softens bends; at
            // the ends the point itself stands in for the missing neighbour.
            var along = Vector2.Normalize(points[Math.Min(i + 1, last)] - points[Math.Max(i - 1, 0)]);
            // A quarter of the mouth at the source, all of it at the end. The root widens it
            // early: a quarter of the way down it is already 0.25 + 0.75 * 0.5 = 0.625 of the
            // mouth.
            var half = (river.Mouth * (0.25f + 0.75f * MathF.Sqrt(i / (float)last)) + wider) / 2;
            // A negative half would swap the banks and show water where none should be, so it ends
            // at zero.
            var side = new Vector2(-along.Y, along.X) * Math.Max(0, half);
            (banks[i], banks[^(i + 1)]) = (points[i] + side, points[i] - side);
        }
        path.AddPolygon(banks);
        using var stream = path.Detach();
        if (stream.Bounds.IntersectsWith(_region))
            Fill(stream, color);
    }

    private void PaintRoads()
    {
        // The pen's round caps add 0.025 to each end of a dash at width 0.05, so about 0.22 of
        // line and 0.08 of gap are seen.
        using var dashes = SKPathEffect.CreateDash([0.17f, 0.13f], 0);
        foreach (var road in Geography.Instance.Roads)
        {
            using var builder = new SKPathBuilder();
            builder.AddLine(road);
            using var path = builder.Detach();
            if (!path.Bounds.IntersectsWith(_region))
                continue;
            // A pale, undashed bed under the dashes, for the painted land alone.
            if (_isPainted)
                Stroke(path, Color.Hex(0xE7D9A2, 0.75f), 0.13f);
            _pen.PathEffect = dashes;
            Stroke(path, Tone(0x8A6038, 0x8A6A3A), 0.05f);
            // The pen also draws outlines, which must not come out dashed, and the effect is
            // disposed at the end of this method.
            _pen.PathEffect = null;
        }
    }

    private void PaintThings()
    {
        // Things reach beyond their foot, mostly upwards. One whose foot lies outside may still
        // show here, so feet count up to 1.6 to the sides, 0.6 above and 2.6 below. Without this,
        // things would be cut off at the seams between regions.
        var near = SKRect.Inflate(_region, 1.6f, 0.6f);
        foreach (var thing in Geography.Instance.Things)
        {
            if (
                thing.Foot.X < near.Left
                || thing.Foot.X > near.Right
                || thing.Foot.Y < near.Top
                || thing.Foot.Y > near.Bottom + 2
            )
                continue;
            // The drawing of a thing may scale or skew the canvas further; going back to this
            // count undoes that too.
            var state = _canvas.Save();
            // From here on the foot is the origin and one unit is the thing's size, with up being
            // negative y.
            _canvas.Translate(thing.Foot.X, thing.Foot.Y);
            _canvas.Scale(thing.Size);
            DrawShadow(thing.Kind);
            Draw(thing);
            _canvas.RestoreToCount(state);
        }
    }

    // The sun stands in the upper left.
    private void DrawShadow(Geography.Kind kind)
    {
        var (width, height) = kind switch
        {
            Geography.Kind.Mountain => (0.72f, 0.1f),
            Geography.Kind.Oak or Geography.Kind.Pine or Geography.Kind.Mill => (0.5f, 0.16f),
            Geography.Kind.Rocks or Geography.Kind.Ruin => (0.55f, 0.1f),
            _ => default,
        };
        // Kinds that are not listed get a width of zero and cast no shadow.
        if (width == 0)
            return;
        _fill.Color = _isPainted ? Color.Hex(0x2F4A12, 0.3f) : Ink.WithAlpha(0.16f);
        // Moved to the right of the foot, away from the sun.
        _canvas.DrawOval(0.14f, 0, width, height, _fill);
    }

    private void Draw(Geography.Thing thing)
    {
        // The canvas is scaled by the size, so the width is divided by it to keep lines equally
        // thick: at size 2 a pen of 0.015 comes out as 0.03.
        var (dice, line) = (new Random(thing.Seed), Line / thing.Size);
        switch (thing.Kind)
        {
            case Geography.Kind.Mountain:
                DrawMountain(dice, line);
                break;
            case Geography.Kind.Hill:
                Fill(Glyphs.Hill, Tone(0xE3CB98, 0xA6BF63));
                Stroke(Glyphs.HillLine, _ink.WithAlpha(0.75f), line);
                break;
            case Geography.Kind.Oak:
                DrawOak(dice, line);
                break;
            case Geography.Kind.Pine:
                DrawPine(dice, line);
                break;
            case Geography.Kind.Field:
                DrawField(dice, line);
                break;
            case Geography.Kind.Flowers:
                Color[] petals = [Color.Hex(0xF4E27A), Color.Hex(0xF5F0DC), Color.Hex(0xE58A8A)];
                Stroke(Glyphs.Flowers, _isPainted ? petals[dice.Next(petals.Length)] : Ink.WithAlpha(0.3f), 0.1f);
                break;
            case Geography.Kind.Rocks:
                Fill(Glyphs.Rocks, Tone(0xE3CC9C, 0xB9B6A4));
                Stroke(Glyphs.Rocks, _ink, line);
                break;
            case Geography.Kind.Ruin:
                Fill(Glyphs.Ruin, Tone(0xEAD6AA, 0xD8D2BC));
                Stroke(Glyphs.Ruin, _ink, line);
                break;
            case Geography.Kind.Mill:
                Fill(Glyphs.MillTower, Tone(0xEEDDB4, 0xF3E8CC));
                Stroke(Glyphs.MillTower, _ink, line);
                Fill(Glyphs.MillCap, Tone(0xD0AE76, 0xB8523A));
                Stroke(Glyphs.MillCap, _ink, line);
                Stroke(Glyphs.MillSails, _ink, line);
                break;
            case Geography.Kind.Tuft:
                Stroke(Glyphs.Tuft, _isPainted ? Color.Hex(0x6E9440, 0.8f) : Ink.WithAlpha(0.35f), line * 0.8f);
                break;
        }
    }

    private void DrawOak(Random dice, float line)
    {
        // Rolled before the colour, whose roll depends on the style, so the oak faces the same way
        // in sketch and paint.
        var isMirrored = dice.Next(2) > 0;
        if (isMirrored)
            _canvas.Scale(-1, 1);
        Color[] greens = [Color.Hex(0x5E9A3C), Color.Hex(0x6FA83F), Color.Hex(0x4F8B3A), Color.Hex(0x84AE45)];
        var leaves = _isPainted
            ? greens[dice.Next(greens.Length)]
            : Color.Lerp(Color.Hex(0xDDC38C), Color.Hex(0xD2B478), dice.NextSingle());
        Stroke(Glyphs.Trunk, _ink, line * 1.8f);
        Fill(Glyphs.Crown, leaves);
        // The flip would carry the light over to the right side, so a flipped oak takes the
        // mirrored patch and stays lit from the sun's side.
        Fill(
            isMirrored ? Glyphs.CrownLightMirrored : Glyphs.CrownLight,
            Color.White.WithAlpha(_isPainted ? 0.24f : 0.3f)
        );
        Stroke(Glyphs.Crown, _ink, line);
    }

    private void DrawPine(Random dice, float line)
    {
        // The height is rolled first, in both styles, so that sketch and paint share one outline.
        _canvas.Scale(0.9f, dice.Range(0.95f, 1.2f));
        var needles = _isPainted
            ? Color.Lerp(Color.Hex(0x3B7A4A), Color.Hex(0x2F6848), dice.NextSingle())
            : Color.Hex(0xD6BA80);
        Fill(Glyphs.Pine, needles);
        Fill(Glyphs.PineShade, _ink.WithAlpha(_isPainted ? 0.26f : 0.2f));
        Stroke(Glyphs.Pine, _ink, line);
    }

    private void DrawField(Random dice, float line)
    {
        Color[] crops = [Color.Hex(0xE2C55A), Color.Hex(0xA9794A), Color.Hex(0x8DBB4C), Color.Hex(0xD6B45A)];
        // Leans the field to the right: a point one unit above the foot moves 0.35 sideways. Set
        // before the first fill, so that ground, furrows and border lean together.
        _canvas.Skew(-0.35f, 0);
        Fill(Glyphs.Field, _isPainted ? crops[dice.Next(crops.Length)] : Color.Hex(0xE0C68F));
        Stroke(dice.Next(2) > 0 ? Glyphs.Furrows : Glyphs.Rows, _ink.WithAlpha(0.4f), line * 0.7f);
        Stroke(Glyphs.Field, _ink.WithAlpha(0.8f), line);
    }

    // Lit from the upper left: the right flank, beyond a ridge that zigzags down from the top, lies in the shade.
    private void DrawMountain(Random dice, float line)
    {
        const int joints = 6;
        // The rolls for the shape do not depend on the style, so the painted mountain covers the
        // sketched one exactly.
        var (half, top) = (dice.Range(0.5f, 0.62f), new Vector2(dice.Range(-0.06f, 0.06f), -1));
        var (left, right, ridge) = (new Vector2[joints], new Vector2[joints], new Vector2[joints]);
        for (var i = 0; i < joints; i++)
        {
            // Runs from 1/6 to 1, as the top is a point of its own; the last joint lies at the
            // foot, where y is 0.
            var t = (i + 1f) / joints;
            // The flanks are steep above and flare out below: half way down the width is 0.5 *
            // 0.91 = 0.455 of the full one, not 0.5.
            var (bulge, jag) = (t * (0.82f + 0.18f * t), dice.Range(-0.035f, 0.035f));
            left[i] = new(top.X - half * bulge + jag, -1 + t);
            right[i] = new(top.X + half * bulge + dice.Range(-0.035f, 0.035f), -1 + t);
            // Alternates between right and left of the middle for the zigzag, and stops at -0.06,
            // just short of the foot.
            ridge[i] = new(top.X + (i % 2 == 0 ? 0.09f : -0.03f) + t * 0.1f + jag, -1 + t * 0.94f);
        }
        // Down the right flank and back up the left. The shade shares the top and right flank with
        // the body, so that their outer edges meet.
        using var body = Shapes.Polygon([top, .. right, .. left.Reverse()]);
        using var shade = Shapes.Polygon([top, .. right, .. ridge.Reverse()]);
        // Left open at the bottom, where the colour fades out and a line would cut the mountain
        // off from the ground.
        using var rim = Lines([.. left.Reverse(), top, .. right]);
        FillFading(body, Tone(0xF1E1BC, 0xCFC3A2));
        FillFading(shade, Tone(0xCDAE78, 0x927E66));
        // Over the shade but under the hatching and crest, so that these still show on the snow.
        if (_isPainted)
            DrawSnow(body, top, half);
        using (var hatching = Hatching(ridge, right, dice))
            Stroke(hatching, _ink.WithAlpha(0.5f), line * 0.7f);
        // Takes the top and four joints, and so ends about 0.37 above the foot.
        using (var crest = Lines([top, .. ridge[..4]]))
            Stroke(crest, _ink.WithAlpha(0.85f), line * 0.9f);
        using (
            var gully = Lines([
                left[1] + new Vector2(0.1f, 0.02f),
                left[2] + new Vector2(0.16f, 0),
                left[3] + new Vector2(0.13f, 0.03f),
            ])
        )
            Stroke(gully, _ink.WithAlpha(0.6f), line * 0.8f);
        Stroke(rim, _ink, line * 1.35f);
    }

    private void DrawSnow(SKPath body, Vector2 top, float half)
    {
        // Wider and higher than the peak on purpose: the clip to the body trims it to the flanks,
        // and only the jagged lower edge is the cap's own.
        using var cap = Shapes.Polygon([
            top + new Vector2(-half, -0.1f),
            top + new Vector2(half, -0.1f),
            top + new Vector2(half, 0.34f),
            top + new Vector2(0.16f, 0.26f),
            top + new Vector2(0.08f, 0.38f),
            top + new Vector2(0, 0.27f),
            top + new Vector2(-0.09f, 0.4f),
            top + new Vector2(-0.16f, 0.28f),
            top + new Vector2(-half, 0.36f),
        ]);
        _canvas.Save();
        _canvas.ClipPath(body, antialias: true);
        Fill(cap, Color.White.WithAlpha(0.82f));
        _canvas.Restore();
    }

    private static SKPath Hatching(Vector2[] ridge, Vector2[] right, Random dice)
    {
        using var path = new SKPathBuilder();
        // Two strokes at each inner joint, the first and last being left out. They start between
        // 0.17 and 0.69 of the way from ridge to flank, so none begins on either line.
        for (var i = 1; i < ridge.Length - 1; i++)
        for (var j = 0; j < 2; j++)
        {
            var from = Vector2.Lerp(ridge[i], right[i], 0.25f + 0.36f * j + dice.Range(-0.08f, 0.08f));
            path.AddLine(from, from + new Vector2(0.05f, 0.13f));
        }
        return path.Detach();
    }

    private static SKPath Lines(params ReadOnlySpan<Vector2> points)
    {
        using var path = new SKPathBuilder();
        path.AddLine(points);
        return path.Detach();
    }

    private void PaintLandmarks()
    {
        // Null for the painted land, which leaves the layer's paint without a filter and the
        // sprite in its own colours.
        using var sepia = _isPainted ? null : SKColorFilter.CreateColorMatrix(Glyphs.Sepia);
        using var layer = new SKPaint { ColorFilter = sepia };
        foreach (var (_, picture, at) in _names.Landmarks)
        {
            // Two units square, with the place 1.3 below its upper edge, so most of the picture
            // stands above it.
            var box = SKRect.Create(at.X - 1, at.Y - 1.3f, 2, 2);
            if (!box.IntersectsWith(_region) || Sprites.Get(picture) is not { } sprite)
                continue;
            // The sprite is painted without a paint of ours, so the filter sits on a layer and
            // takes effect on the whole picture at Restore.
            _canvas.SaveLayer(box, layer);
            sprite.Paint(_canvas, box);
            _canvas.Restore();
        }
    }
}
