using SkiaSharp;

namespace Zund.Engine;

/// <summary>The mark on the <see cref="Navigator"/>'s control: light with a dark edge, so that it shows on anything.</summary>
internal static class FocusRing
{
    private const float Radius = 26;

    private static readonly Color Light = Color.Hex(0x8FE8FF);
    private static readonly Color Dark = Color.Hex(0x10263C);
    private static readonly SKPaint Pen = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    public static void Draw(SKCanvas canvas, SKRect box, float alpha)
    {
        Stroke(canvas, box, Dark.WithAlpha(alpha), 13);
        Stroke(canvas, box, Light.WithAlpha(alpha), 7);
    }

    private static void Stroke(SKCanvas canvas, SKRect box, Color color, float width)
    {
        (Pen.Color, Pen.StrokeWidth) = (color, width);
        canvas.DrawRoundRect(box, Radius, Radius, Pen);
    }
}
