using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Vector art that is rasterised when first drawn, at the size it is seen at. Canvases and rectangles here are
/// Skia's: y points down.
/// </summary>
public sealed class Sprite(string name, Vector2 size, Action<SKCanvas> painter, SpriteBorder border = default)
{
    private const float SmallestSide = 24;
    private const float LargestSide = 2048;

    /// <summary>How many sizes of raster there are to an octave: few for what zooms, many for what stands still.</summary>
    private const int ZoomSteps = 2;
    private const int RestingSteps = 8;

    /// <summary>A raster serves sizes down to this fraction of its own before it starts to shimmer.</summary>
    private const float DeepestReduction = 0.6f;

    /// <summary>A widget that pops or pulses up to this size keeps the rasters that it has at rest.</summary>
    private const float LargestPop = 1.45f;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly Lock _gate = new();
    private SpriteRaster[] _rasters = [];

    public string Name { get; } = name;

    /// <summary>The size the art was designed at.</summary>
    public Vector2 Size { get; } = size;
    public SpriteBorder Border { get; } = border;

    /// <summary>For soft art, which gains nothing from more pixels to a unit than this.</summary>
    public float FinestScale { get; init; } = float.MaxValue;

    /// <summary>For fine ground that repeats into the distance, where it would shimmer otherwise.</summary>
    public bool IsMipmapped { get; init; }

    /// <summary>For art that is too slow to paint twice: the budget never drops its rasters.</summary>
    public bool IsKept { get; init; }

    /// <summary>Rasters up to this scale are kept too. One made ahead stands in while a better one is painted.</summary>
    public float DraftScale { get; init; }

    /// <summary>For large art that has a stand-in: it is painted a piece at a time, behind all that a frame waits for.</summary>
    public bool IsPaintedAside { get; init; }

    /// <summary>The heading it is listed under on contact sheets, such as "ui/icons".</summary>
    public string Group { get; internal set; } = "";

    /// <summary>Set for a sheet that quads draw piece by piece.</summary>
    internal SpritePieces? Pieces { get; init; }

    /// <summary>Whether it hides all that lies behind it; false until it has been rasterised.</summary>
    internal bool IsOpaque => Array.Find(_rasters, static raster => raster.IsReady) is { IsOpaque: true };

    /// <summary>Whether its middle hides what lies behind; false until it has been rasterised.</summary>
    internal bool IsSolidWithin => Array.Find(_rasters, static raster => raster.IsReady) is { IsSolidWithin: true };

    /// <summary>The pixels to a unit of the canvas that this thread is drawing, or 0.</summary>
    [field: ThreadStatic]
    internal static float RestingScale { get; set; }

    /// <summary>A sprite from the bytes of an SVG, PNG, JPEG or WebP file; null when they are none of these.</summary>
    public static Sprite? Decode(string name, byte[] bytes)
    {
        if (bytes is [(byte)'<', ..])
            return Sprites.FromSvg(name, bytes);
        return bytes.Length > 0 && SKImage.FromEncodedData(bytes) is { } image
            ? new Sprite(name, new Vector2(image.Width, image.Height), canvas => canvas.DrawImage(image, 0, 0, Smooth))
            : null;
    }

    /// <summary>Replays the vector art over (0, 0) to <see cref="Size"/>. Slow: for building other sprites.</summary>
    public void Paint(SKCanvas canvas) => painter(canvas);

    /// <summary>Replays the vector art, fitted and centred in a box. Slow: for building other sprites.</summary>
    public void Paint(SKCanvas canvas, SKRect box)
    {
        var target = Fit(box);
        var state = canvas.Save();
        canvas.Translate(target.Left, target.Top);
        canvas.Scale(target.Width / Size.X);
        painter(canvas);
        canvas.RestoreToCount(state);
    }

    /// <summary>The largest rectangle of this sprite's proportions in the middle of a box.</summary>
    public SKRect Fit(SKRect box) => box.AspectFit(new SKSize(Size.X, Size.Y));

    /// <summary>The pixels to texture a quad with, when one design unit covers <paramref name="scale"/> pixels.</summary>
    public SpriteRegion Region(float scale = 1) => RasterFor(scale).Finish();

    /// <summary>Makes the pixels on another thread, for art that is slow to paint and about to be seen.</summary>
    public void WarmUp(float scale = 1)
    {
        // Without a window, hardly anything is ever drawn.
        if (SpriteSheets.Graphics != null)
            RasterQueue.StartAside(RasterFor(scale));
    }

    /// <summary>Stretches the whole sprite over a rectangle.</summary>
    public void Draw(SKCanvas canvas, SKRect target, Color? tint = null, bool grey = false)
    {
        if (RegionOn(canvas, Math.Max(target.Width / Size.X, target.Height / Size.Y)) is var (image, source))
            Stamp(canvas, image, source, target, SpritePaints.For(tint, grey));
    }

    /// <summary>Stretches the middle only. Borders that do not fit shrink together, so corners stay round.</summary>
    /// <param name="part">The part of the target to draw, in place of all of it.</param>
    public void DrawSliced(
        SKCanvas canvas,
        SKRect target,
        Color? tint = null,
        bool grey = false,
        float borderScale = 1,
        SKRect? part = null
    )
    {
        if (Border.IsEmpty)
        {
            Draw(canvas, target, tint, grey);
            return;
        }
        if (target.Width <= 0 || target.Height <= 0)
            return;

        var room = Math.Min(target.Width / (Border.Left + Border.Right), target.Height / (Border.Top + Border.Bottom));
        var scale = Math.Min(borderScale, room);
        if (RegionOn(canvas, scale) is not var (image, source))
            return;
        var paint = SpritePaints.For(tint, grey);
        var (unitX, unitY) = (source.Width / Size.X, source.Height / Size.Y);
        ReadOnlySpan<float> u =
        [
            source.Left,
            source.Left + Border.Left * unitX,
            source.Right - Border.Right * unitX,
            source.Right,
        ];
        ReadOnlySpan<float> v =
        [
            source.Top,
            source.Top + Border.Top * unitY,
            source.Bottom - Border.Bottom * unitY,
            source.Bottom,
        ];
        ReadOnlySpan<float> x =
        [
            target.Left,
            target.Left + Border.Left * scale,
            target.Right - Border.Right * scale,
            target.Right,
        ];
        ReadOnlySpan<float> y =
        [
            target.Top,
            target.Top + Border.Top * scale,
            target.Bottom - Border.Bottom * scale,
            target.Bottom,
        ];
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
        {
            var piece = new SKRect(x[column], y[row], x[column + 1], y[row + 1]);
            if (piece.Width <= 0 || piece.Height <= 0)
                continue;
            var pixels = new SKRect(u[column], v[row], u[column + 1], v[row + 1]);
            if (part is { } wanted)
            {
                if (!piece.IntersectsWith(wanted))
                    continue;
                var whole = piece;
                piece.Intersect(wanted);
                pixels = Matching(piece, whole, pixels);
            }
            Stamp(canvas, image, pixels, piece, paint);
        }
    }

    public override string ToString() => Name;

    /// <summary>While the right raster is being made, as during a zoom, the nearest one that is ready stands in.</summary>
    /// <param name="canWait">Whether to give null if there is none, instead of finishing it now.</param>
    internal SpriteRaster? NearestRaster(float scale, bool canWait = false)
    {
        var wanted = RasterFor(scale);
        if (wanted.IsReady && !(canWait && wanted.AwaitsUpload))
            return wanted;
        SpriteRaster? nearest = null;
        foreach (var raster in _rasters)
            if (raster.IsReady && raster != wanted && (nearest == null || nearest.Scale < scale))
                nearest = raster;
        if (RasterQueue.WaitsForAll || (nearest == null && !canWait))
            return RasterQueue.Demand(wanted);
        RasterQueue.Start(wanted);
        return nearest?.Use();
    }

    internal static void Stamp(SKCanvas canvas, SKImage image, SKRect source, SKRect target, SKPaint paint)
    {
        DrawTrace.Note(canvas, target);
        canvas.DrawImage(image, source, target, Smooth, paint);
    }

    /// <summary>The pixels under a part of what an image covers.</summary>
    private static SKRect Matching(SKRect part, SKRect whole, SKRect pixels)
    {
        var (x, y) = (pixels.Width / whole.Width, pixels.Height / whole.Height);
        return SKRect.Create(
            pixels.Left + (part.Left - whole.Left) * x,
            pixels.Top + (part.Top - whole.Top) * y,
            part.Width * x,
            part.Height * y
        );
    }

    private SpriteRegion? RegionOn(SKCanvas canvas, float scale)
    {
        var matrix = canvas.TotalMatrix;
        var pixels = Math.Max(float.Hypot(matrix.ScaleX, matrix.SkewY), float.Hypot(matrix.SkewX, matrix.ScaleY));
        var rests = pixels < RestingScale * LargestPop;
        return RasterQueue
            .Demand(rests ? RasterFor(scale * RestingScale, RestingSteps) : RasterFor(scale * pixels))
            ?.Region;
    }

    private SpriteRaster RasterFor(float scale, int stepsPerOctave = ZoomSteps)
    {
        var side = Math.Max(Size.X, Size.Y);
        scale = Math.Clamp(
            float.IsNaN(scale) ? 1 : Math.Min(scale, FinestScale),
            SmallestSide / side,
            LargestSide / side
        );
        foreach (var raster in _rasters)
            if (scale <= raster.Scale * 1.02f && scale >= raster.Scale * DeepestReduction)
                return raster.Use();

        // Steps keep a zoom from rasterising on every frame.
        var step = MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) * stepsPerOctave - 0.02f) / stepsPerOctave);
        var made = new SpriteRaster(this, Math.Min(step, LargestSide / side));
        lock (_gate)
            _rasters = [.. _rasters.Append(made).OrderBy(raster => raster.Scale)];
        return made.Use();
    }
}
