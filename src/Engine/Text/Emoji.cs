using SkiaSharp;
using Topten.RichTextKit;

namespace Zund.Engine;

/// <summary>Pictures from the system's colour font, for painters.</summary>
public static class Emoji
{
    private const string Family = "Noto Color Emoji";

    /// <summary>The font's pictures are drawn for this size.</summary>
    private const float NativeSize = 109;

    /// <summary>
    /// Paints the sequence's picture around the origin, 136 wide; null if the font has no single picture for it. Ask
    /// on the main thread; the painter runs on any.
    /// </summary>
    public static Action<SKCanvas>? Painter(string sequence)
    {
        var block = new TextBlock { FontMapper = Fonts.Mapping };
        block.AddText(sequence, new Style { FontFamily = Family, FontSize = NativeSize });
        if (block.FontRuns is not [{ Typeface: { FamilyName: Family } face } run] || run.Glyphs.Length != 1)
            return null;
        var glyph = run.Glyphs[0];
        return canvas =>
        {
            using var font = new SKFont(face, NativeSize);
            using var paint = new SKPaint { IsAntialias = true };
            using var builder = new SKTextBlobBuilder();
            font.MeasureText([glyph], out var bounds);
            builder.AddRun([glyph], font, new SKPoint(-bounds.MidX, -bounds.MidY));
            using var blob = builder.Build();
            canvas.DrawText(blob, 0, 0, paint);
        };
    }
}
