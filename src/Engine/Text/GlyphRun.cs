using SkiaSharp;
using Topten.RichTextKit;

namespace Zund.Engine;

/// <summary>Glyphs of one font in their places, copied out of the shaper.</summary>
internal sealed class GlyphRun(FontRun shaped)
{
    private readonly SKTypeface _face = shaped.Typeface;
    private readonly float _size = shaped.Style.FontSize;
    private readonly ushort[] _glyphs = shaped.Glyphs.ToArray();
    private readonly SKPoint[] _places = shaped.GlyphPositions.ToArray();
    private SKTextBlob? _blob;
    private bool? _isPicture;

    public bool IsPicture => _isPicture ??= _face.FamilyName.Contains("Emoji");

    public void Draw(SKCanvas canvas, SKPoint at, SKPaint paint)
    {
        canvas.DrawText(_blob ??= Blob(), at.X, at.Y, paint);
        if (DrawTrace.Quads == null)
            return;
        using var font = new SKFont(_face, _size);
        font.GetGlyphWidths(_glyphs, out var boxes, paint);
        for (var i = 0; i < boxes.Length; i++)
        {
            boxes[i].Offset(_places[i] + at);
            DrawTrace.Note(canvas, boxes[i]);
        }
    }

    private SKTextBlob Blob()
    {
        using var font = new SKFont(_face, _size) { Subpixel = true, Hinting = SKFontHinting.None };
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(_glyphs, font, _places);
        return builder.Build()!;
    }
}
