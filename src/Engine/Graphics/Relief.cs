using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Raises outlined art from the page: a lit rim inside its upper left edges, a shaded one opposite, and a shadow.
/// It is built from shifted copies because the equivalent image filters take many times as long.
/// </summary>
public static class Relief
{
    /// <summary>Distances here are for art of this size, and scale with it.</summary>
    private const float DesignSide = 128;
    private const float OutlineWidth = 3.8f;
    private const float Softness = 1.4f;

    private static readonly Color Light = Color.Hex(0xFFFFE6, 0.5f);
    private static readonly Color Shade = Color.Hex(0x401400, 0.17f);
    private static readonly Color Shadow = Color.Hex(0x1A0A00, 0.38f);

    /// <summary>Draws what <paramref name="painter"/> paints over (0, 0) to <paramref name="size"/>, in relief.</summary>
    public static void Draw(SKCanvas canvas, Vector2 size, Action<SKCanvas> painter)
    {
        var matrix = canvas.TotalMatrix;
        var pixels = size * float.Hypot(matrix.ScaleX, matrix.SkewY);
        var info = new SKImageInfo(Math.Max(1, (int)MathF.Round(pixels.X)), Math.Max(1, (int)MathF.Round(pixels.Y)));
        var unit = Math.Min(info.Width, info.Height) / DesignSide;
        using var art = Layer(
            info,
            layer =>
            {
                layer.Scale(info.Width / size.X, info.Height / size.Y);
                painter(layer);
            }
        );
        using var inside = Layer(info, layer => Erode(layer, art, OutlineWidth * unit));
        using var softInside = Blurred(inside, Softness * unit);
        using var softArt = Blurred(art, Softness * unit);
        using var whole = Layer(
            info,
            layer =>
            {
                Stamp(layer, softArt, new Vector2(1, 2.5f) * unit, SKBlendMode.Src);
                layer.DrawColor(Shadow, SKBlendMode.SrcIn);
                Stamp(layer, art, Vector2.Zero, SKBlendMode.SrcOver);
                DrawRim(layer, inside, softInside, new Vector2(2, 3) * unit, Light);
                DrawRim(layer, inside, softInside, new Vector2(-3, -4) * unit, Shade);
            }
        );
        canvas.DrawImage(whole, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear));
    }

    private static void Erode(SKCanvas layer, SKImage art, float reach)
    {
        Stamp(layer, art, Vector2.Zero, SKBlendMode.Src);
        for (var step = 0; step < 8; step++)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / 4);
            Stamp(layer, art, new Vector2(cos, sin) * reach, SKBlendMode.DstIn);
        }
    }

    /// <summary>Colours the part of a shape that its shifted copy leaves uncovered.</summary>
    private static void DrawRim(SKCanvas target, SKImage shape, SKImage softShape, Vector2 shift, Color color)
    {
        using var rim = Layer(
            shape.Info,
            layer =>
            {
                layer.Clear(color);
                Stamp(layer, shape, Vector2.Zero, SKBlendMode.DstIn);
                Stamp(layer, softShape, shift, SKBlendMode.DstOut);
            }
        );
        Stamp(target, rim, Vector2.Zero, SKBlendMode.SrcOver);
    }

    private static SKImage Blurred(SKImage image, float sigma)
    {
        using var blur = SKImageFilter.CreateBlur(sigma, sigma);
        using var paint = new SKPaint { ImageFilter = blur };
        return Layer(image.Info, layer => layer.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint));
    }

    private static void Stamp(SKCanvas layer, SKImage image, Vector2 shift, SKBlendMode mode)
    {
        using var paint = new SKPaint { BlendMode = mode };
        layer.DrawImage(image, MathF.Round(shift.X), MathF.Round(shift.Y), SKSamplingOptions.Default, paint);
    }

    private static SKImage Layer(SKImageInfo info, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(info);
        draw(surface.Canvas);
        return surface.Snapshot();
    }
}
