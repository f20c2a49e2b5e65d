using SkiaSharp;

namespace Zund.Engine;

/// <summary>Lists the textured quads of a frame, sprites and glyphs alike, for the benchmark to draw again.</summary>
public static class DrawTrace
{
    /// <summary>While set, gets each quad's corners in pixels, from its top left anticlockwise.</summary>
    public static List<SKPoint[]>? Quads { get; set; }

    internal static void Note(SKCanvas canvas, SKRect box)
    {
        if (Quads != null && box.Width > 0 && box.Height > 0 && !canvas.QuickReject(box))
            Note(canvas.TotalMatrix, box);
    }

    internal static void Note(in SKMatrix matrix, SKRect box) =>
        Quads?.Add(
            matrix.MapPoints([
                new(box.Left, box.Top),
                new(box.Left, box.Bottom),
                new(box.Right, box.Bottom),
                new(box.Right, box.Top),
            ])
        );
}
