using SkiaSharp;

namespace Zund.Engine;

/// <summary>Tinting and greying without allocating on every draw.</summary>
internal static class SpritePaints
{
    private const int MostPaints = 256;

    [ThreadStatic]
    private static Dictionary<(uint Rgb, bool Grey), SKPaint>? _paints;

    public static SKPaint For(Color? tint, bool grey)
    {
        SKColor color = tint ?? Color.White;
        var key = ((uint)color.WithAlpha(255), grey);
        _paints ??= [];
        if (!_paints.TryGetValue(key, out var paint))
        {
            if (_paints.Count == MostPaints)
                _paints.Clear();
            _paints[key] = paint = new SKPaint { ColorFilter = Filter(color.WithAlpha(255), grey) };
        }
        paint.Color = SKColors.White.WithAlpha(color.Alpha);
        return paint;
    }

    private static SKColorFilter? Filter(SKColor tint, bool grey)
    {
        if (grey)
            return SKColorFilter.CreateColorMatrix([
                .. Luma(tint.Red),
                .. Luma(tint.Green),
                .. Luma(tint.Blue),
                0,
                0,
                0,
                1,
                0,
            ]);
        return tint == SKColors.White ? null : SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);
    }

    private static float[] Luma(byte gain) => [0.3f * gain / 255, 0.59f * gain / 255, 0.11f * gain / 255, 0, 0];
}
