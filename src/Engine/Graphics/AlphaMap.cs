/*
 * Holds the opacity of a painted sprite and uses it to thin out rows of bytes, as a mask seen in
 * perspective. Of paints the sprite into a square bitmap and keeps its alphas; At looks up a
 * single point. CutFrom walks a row through the picture, taking CutNearest where the steps are
 * nearly even and Blended, which interpolates, for the rest.
 */
using SkiaSharp;

namespace Zund.Engine;

/// <summary>How solid a picture is at each of its pixels, row by row from the top.</summary>
internal sealed record AlphaMap(int Width, int Height, byte[] Alphas)
{
    /// <summary>
    /// One opaque pixel, so At gives 255 for any point from 0 to 1.
    /// </summary>
    public static readonly AlphaMap Solid = new(1, 1, [byte.MaxValue]);

    private const int FractionBits = 16;

    public static AlphaMap Of(Sprite sprite, int side)
    {
        using var bitmap = new SKBitmap(side, side);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(side / sprite.Size.X, side / sprite.Size.Y);
        sprite.Paint(canvas);
        return new AlphaMap(side, side, Array.ConvertAll(bitmap.Pixels, pixel => pixel.Alpha));
    }

    /// <param name="uv">From 0 to 1, v up.</param>
    public byte At(Vector2 uv)
    {
        var size = new Vector2(Width, Height);
        // The upper bound keeps an edge inside: at width 4, u = 1 gives 4 and is held to column 3.
        var cell = Vector2.Clamp(new Vector2(uv.X, 1 - uv.Y) * size, Vector2.Zero, size - Vector2.One);
        return Alphas[(int)cell.Y * Width + (int)cell.X];
    }

    /// <summary>Thins out each byte of a row by what lies over it, on a line through the picture.</summary>
    /// <param name="place">Over the first byte, in pixels from the top left corner, times z.</param>
    public void CutFrom(Span<byte> row, Vector3 place, Vector3 step)
    {
        var (from, stride) = (Flat(place), Flat(place + step) - Flat(place));
        // If z changes by less than 1% along the row, the first stride can stand for all of them,
        // without a division per byte.
        var isEven = Math.Abs(step.Z * row.Length) < Math.Abs(place.Z) / 100;
        // Strides under one pixel would show blocks, so they are left to Blended. A start within
        // 10,000 pixels stays below 2^31 in fixed point.
        if (isEven && stride.LengthSquared() is >= 1 and < 10_000 && from.LengthSquared() < 1e8f)
        {
            CutNearest(row, from * (1 << FractionBits), stride * (1 << FractionBits));
            return;
        }
        for (var i = 0; i < row.Length; i++, place += step)
            if (Flat(place) is { X: >= 0, Y: >= 0 } at && at.X <= Width && at.Y <= Height)
                row[i] = Thinned(row[i], Blended(at));
    }

    private static Vector2 Flat(Vector3 place) => new Vector2(place.X, place.Y) / place.Z;

    /// <summary>
    /// Weighing by 256 - alpha allows a shift for the division: alpha 0 keeps the depth, 255 gives
    /// 0, and 128 turns 200 into 100.
    /// </summary>
    private static byte Thinned(byte depth, int alpha) => (byte)(depth * (256 - alpha) >> 8);

    private void CutNearest(Span<byte> row, Vector2 from, Vector2 stride)
    {
        var (x, y, strideX, strideY) = ((int)from.X, (int)from.Y, (int)stride.X, (int)stride.Y);
        var (alphas, width, height) = (Alphas, Width, Height);
        for (var i = 0; i < row.Length; i++, x += strideX, y += strideY)
        {
            var (column, line) = (x >> FractionBits, y >> FractionBits);
            // As unsigned numbers, negative positions become huge, so one comparison checks both
            // ends. Bytes outside the picture stay as they are.
            if ((uint)column < width && (uint)line < height)
                row[i] = Thinned(row[i], alphas[line * width + column]);
        }
    }

    private int Blended(Vector2 place)
    {
        // Alphas belong to pixel centres, hence the half.
        var (x, y) = (Math.Clamp(place.X - 0.5f, 0, Width - 1), Math.Clamp(place.Y - 0.5f, 0, Height - 1));
        var (column, line) = ((int)x, (int)y);
        // In the last column or line the neighbour is the pixel itself, which keeps the reads
        // inside the array.
        var (at, right, down) = (line * Width + column, column + 1 < Width ? 1 : 0, line + 1 < Height ? Width : 0);
        var upper = float.Lerp(Alphas[at], Alphas[at + right], x - column);
        var lower = float.Lerp(Alphas[at + down], Alphas[at + down + right], x - column);
        return (int)(float.Lerp(upper, lower, y - line) + 0.5f);
    }
}
