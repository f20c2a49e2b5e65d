/*
 * Puts one square of the overview together from the sketch and the painted land, with a soft,
 * frayed border between them. Where the square and its margin are wholly known or wholly unknown,
 * Paint draws just one style. Otherwise Spread turns the bytes of the tiles into two masks, the
 * wash and its dark rim, by way of Blurred and Smoothed. Cover then lays these over layers: the
 * wash cuts the painted land and both sets of names to shape, and the rim is drawn on top of the
 * land.
 */
using SkiaSharp;

namespace tovo.Map;

/// <summary>What one square of the overview shows: the sketch, and the painted land where it is known.</summary>
/// <param name="known">A byte to a tile, <see cref="Margin"/> more on each side than the sheet has.</param>
internal sealed class ChartSheet(SKRect region, byte[] known, ChartNames names)
{
    public const int TilesToUnit = 16;

    /// <summary>In tiles: how far the edge of the known land is softened.</summary>
    public const int Margin = 8;

    /// <summary>In units: how far it reaches under its neighbours, so that no gap shows between them.</summary>
    public const float Overlap = 1 / 32f;

    /// <summary>The dots of the colour's edge to a tile.</summary>
    private const int Fineness = 2;

    private static readonly Color Rim = Color.Hex(0x4A4214, 0.6f);

    private readonly SKRect _area = SKRect.Inflate(region, Overlap, Overlap);
    /// <summary>
    /// A row of known, margins included: a region 8 units wide gives 8 * 16 + 16 = 144, and known
    /// must hold 144 * 144 bytes. The half rounds to the nearest tile.
    /// </summary>
    private readonly int _side = (int)(region.Width * TilesToUnit + 0.5f) + 2 * Margin;

    public void Paint(SKCanvas canvas)
    {
        canvas.Translate(-_area.Left, -_area.Top);
        // The margin counts too, because a border just outside the square still bleeds into it.
        var (hasKnown, hasUnknown) = (
            known.AsSpan().ContainsAnyExcept((byte)0),
            known.AsSpan().ContainsAnyExcept(byte.MaxValue)
        );
        if (!hasKnown || !hasUnknown)
        {
            ChartPainter.Paint(canvas, _area, isPainted: hasKnown, names);
            ChartPainter.Write(canvas, _area, isPainted: hasKnown, names);
            return;
        }
        var (wash, rim) = Spread();
        ChartPainter.Paint(canvas, _area, isPainted: false, names);
        // The layer keeps DstIn from the sketch below: the mask thins only what was painted since
        // SaveLayer.
        canvas.SaveLayer();
        ChartPainter.Paint(canvas, _area, isPainted: true, names);
        Cover(canvas, wash, Color.White, SKBlendMode.DstIn);
        canvas.Restore();
        Cover(canvas, rim, Rim, SKBlendMode.SrcOver);
        // The names are masked in opposite ways, the sketched ones cut out where the wash lies and
        // the painted ones kept there. They come after the rim, which would otherwise darken them.
        foreach (var isPainted in (bool[])[false, true])
        {
            canvas.SaveLayer();
            ChartPainter.Write(canvas, _area, isPainted, names);
            Cover(canvas, wash, Color.White, isPainted ? SKBlendMode.DstIn : SKBlendMode.DstOut);
            canvas.Restore();
        }
    }

    /// <summary>Colour that runs into the paper, whose fibres fray its edge, and dries darkest there.</summary>
    private (byte[] Wash, byte[] Rim) Spread()
    {
        var (soft, side) = (Blurred(), _side * Fineness);
        var (wash, rim) = (new byte[side * side], new byte[side * side]);
        // Noise is read by position on the whole map, not within the sheet, so the fraying runs on
        // across the seams.
        var corner = new Vector2(region.Left, region.Top) * TilesToUnit - new Vector2(Margin);
        for (var y = 0; y < side; y++)
        for (var x = 0; x < side; x++)
        {
            var depth = soft[y / Fineness * _side + x / Fineness];
            // Away from the border there is nothing to fray. This skips the costly noise, and the
            // rim stays 0.
            if (depth is <= 0 or >= 1)
            {
                wash[y * side + x] = depth >= 1 ? byte.MaxValue : (byte)0;
                continue;
            }
            var at = corner + new Vector2(x, y) / Fineness;
            depth = Smoothed(soft, x, y);
            var fibres = Geography.Noise(at * 0.22f, 40) * 0.6f + Geography.Noise(at * 0.7f, 41) * 0.4f - 0.5f;
            // The last factor is 0 at both ends and 0.25 in the middle, so fibres shift only the
            // border: a depth of 0.5 with fibres of 0.2 becomes 0.65.
            var frayed = depth + fibres * 3 * depth * (1 - depth);
            wash[y * side + x] = (byte)(255 * Step(0.4f, 0.54f, frayed));
            // Rises up to 0.5 and falls after it, so the rim is darkest at 0.5, just inside the
            // wash's edge.
            rim[y * side + x] = (byte)(255 * Step(0.34f, 0.5f, frayed) * (1 - Step(0.5f, 0.82f, frayed)));
        }
        return (wash, rim);
    }

    private static float Step(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    private float Smoothed(float[] soft, int x, int y)
    {
        // From the middle of a dot to the middles of tiles: with two dots to a tile, dot 1 lies at
        // 0.25.
        var at = (new Vector2(x, y) + new Vector2(0.5f)) / Fineness - new Vector2(0.5f);
        // Stays below the last index, since the tile to the right and the one below are read as
        // well.
        at = Vector2.Clamp(at, Vector2.Zero, new Vector2(_side - 1.001f));
        var (column, row) = ((int)at.X, (int)at.Y);
        var from = row * _side + column;
        return float.Lerp(
            float.Lerp(soft[from], soft[from + 1], at.X - column),
            float.Lerp(soft[from + _side], soft[from + _side + 1], at.X - column),
            at.Y - row
        );
    }

    // Three plain means, across and down, come near enough to a true blur.
    private float[] Blurred()
    {
        // A mean over five tiles. Three passes each way carry a tile's value 6 tiles, within the
        // margin of 8, so the repeated tiles at the array's edge do not alter the sheet itself.
        const int reach = 2;
        var (from, to) = (Array.ConvertAll(known, tile => tile / 255f), new float[known.Length]);
        for (var pass = 0; pass < 6; pass++)
        {
            var (along, across) = pass % 2 == 0 ? (1, _side) : (_side, 1);
            for (var line = 0; line < _side; line++)
            {
                // A running sum: the edge tile stands in for those before the start, and each step
                // adds the tile ahead and drops the one behind.
                var sum = reach * from[line * across];
                for (var i = 0; i < reach; i++)
                    sum += from[line * across + i * along];
                for (var i = 0; i < _side; i++)
                {
                    sum += from[line * across + Math.Min(i + reach, _side - 1) * along];
                    to[line * across + i * along] = sum / (2 * reach + 1);
                    sum -= from[line * across + Math.Max(i - reach, 0) * along];
                }
            }
            (from, to) = (to, from);
        }
        // Rounding leaves crumbs near 0 and 1; snapping them lets Spread take its short way.
        return Array.ConvertAll(
            from,
            depth =>
                depth < 0.004f ? 0
                : depth > 0.996f ? 1
                : depth
        );
    }

    private void Cover(SKCanvas canvas, byte[] depths, Color color, SKBlendMode mode)
    {
        var side = _side * Fineness;
        using var picture = SKImage.FromPixelCopy(new SKImageInfo(side, side, SKColorType.Alpha8), depths);
        using var paint = new SKPaint { Color = color, BlendMode = mode };
        // The masks include the margin, so they are stretched over half a unit more on each side
        // than the region.
        var margin = (float)Margin / TilesToUnit;
        canvas.DrawImage(
            picture,
            SKRect.Inflate(region, margin, margin),
            new SKSamplingOptions(SKFilterMode.Linear),
            paint
        );
    }
}
