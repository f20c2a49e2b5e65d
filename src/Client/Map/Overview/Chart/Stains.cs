/*
 * Covers a region of the chart with two layers of repeating cloud texture, one coarse and one
 * fine, in browns for the sketch or greens for the painted land. Cloud computes each picture from
 * Geography.Noise; a pair is made when its style is first drawn and then kept for reuse.
 */
using SkiaSharp;

namespace tovo.Map;

/// <summary>The sheet that the overview is drawn on, with its stains and fibres, and the meadows painted over it.</summary>
internal static class Stains
{
    private const int Side = 256;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    // Each repeats after so many units, which no window sees side by side.
    private static readonly Lazy<(SKImage Image, float Size)[]> Sketched = new(() =>
        [(Cloud(8, 8, 1.9f, Color.Hex(0xB98A4C, 0.5f)), 24), (Cloud(24, 64, 1.3f, Color.Hex(0x8A5A2A, 0.2f)), 5)]
    );
    private static readonly Lazy<(SKImage Image, float Size)[]> Painted = new(() =>
        [(Cloud(8, 8, 1.9f, Color.Hex(0x5B9230, 0.55f)), 21), (Cloud(40, 40, 1.3f, Color.Hex(0x5E7A2A, 0.2f)), 5)]
    );

    public static void Draw(SKCanvas canvas, SKRect region, bool isPainted)
    {
        foreach (var (image, size) in (isPainted ? Painted : Sketched).Value)
        {
            // Shrinks the 256 pixels to the layer's size, 24 units making 0.094 a pixel. The
            // pattern is tied to the canvas's coordinates and not to the region, so regions drawn
            // separately match at their edges.
            var scale = SKMatrix.CreateScale(size / Side, size / Side);
            using var shader = image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Smooth, scale);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(region, paint);
        }
    }

    /// <summary>A picture that repeats without a seam.</summary>
    private static SKImage Cloud(int across, int down, float contrast, Color color)
    {
        var pixels = new SKColor[Side * Side];
        for (var y = 0; y < Side; y++)
        for (var x = 0; x < Side; x++)
        {
            var (depth, at) = (0f, new Vector2(x, y) / Side);
            // Each octave doubles the frequency and halves the weight. The repeat doubles along
            // with it, or the picture's edges would not meet.
            for (var octave = 0; octave < 4; octave++)
                depth +=
                    Geography.Noise(
                        at * new Vector2(across, down) * (1 << octave),
                        octave,
                        across << octave,
                        down << octave
                    ) / (2 << octave);
            // With a contrast of 1.9, a depth of 0.5 gives 0.42 of the colour's alpha, below 0.28
            // nothing, and above 0.81 all of it.
            pixels[y * Side + x] = color.WithAlpha(color.A * Math.Clamp((depth - 0.5f) * contrast + 0.42f, 0, 1));
        }
        using var bitmap = new SKBitmap(Side, Side, SKColorType.Bgra8888, SKAlphaType.Premul) { Pixels = pixels };
        return SKImage.FromBitmap(bitmap);
    }
}
