using System.Collections.Concurrent;
using SkiaSharp;
using Topten.RichTextKit;

namespace Zund.Engine;

/// <summary>Glyphs of one font in their places, copied out of the shaper.</summary>
internal sealed class GlyphRun(FontRun shaped)
{
    private static readonly ConcurrentDictionary<SKTypeface, ushort[]?> EvenDigits = [];

    [ThreadStatic]
    private static (SKFont Font, SKTextBlobBuilder Builder)? _tools;

    /// <summary>Where in the text the first glyph stands, if each glyph is one letter.</summary>
    private readonly int? _start =
        shaped.Direction == TextDirection.LTR && shaped.Length == shaped.Glyphs.Length ? shaped.Start : null;
    private readonly SKTypeface _face = shaped.Typeface;
    private readonly float _size = shaped.Style.FontSize;
    private readonly ushort[] _glyphs = shaped.Glyphs.ToArray();
    private readonly SKPoint[] _places = shaped.GlyphPositions.ToArray();
    private SKTextBlob? _blob;
    private bool? _isPicture;

    public bool IsPicture => _isPicture ??= _face.FamilyName.Contains("Emoji");

    /// <summary>Leaves the canvas with a matrix of its own.</summary>
    public void Draw(SKCanvas canvas, in SKMatrix matrix, SKPaint paint)
    {
        canvas.SetMatrix(Settled(matrix));
        canvas.DrawText(_blob ??= Blob(), 0, 0, paint);
        if (DrawTrace.Quads == null)
            return;
        using var font = new SKFont(_face, _size);
        font.GetGlyphWidths(_glyphs, out var boxes, paint);
        for (var i = 0; i < boxes.Length; i++)
        {
            boxes[i].Offset(_places[i]);
            DrawTrace.Note(canvas, boxes[i]);
        }
    }

    /// <summary>False unless both are digits, the old one stands at that index of the text, and nothing would move.</summary>
    public bool TrySwapDigit(int index, char old, char digit)
    {
        if (
            index - _start is not (>= 0 and var at)
            || at >= _glyphs.Length
            || !char.IsAsciiDigit(old)
            || !char.IsAsciiDigit(digit)
        )
            return false;
        if (EvenDigits.GetOrAdd(_face, DigitsOfOneWidth) is not { } digits || _glyphs[at] != digits[old - '0'])
            return false;
        _glyphs[at] = digits[digit - '0'];
        _blob?.Dispose();
        _blob = null;
        return true;
    }

    /// <summary>
    /// Skia prints glyphs on whole lines of pixels and to a quarter of one along them, but remembers what it has worked out
    /// for each exact place, so a text that moves would be worked out anew in every frame.
    /// </summary>
    private SKMatrix Settled(SKMatrix matrix)
    {
        if (matrix is not { SkewX: 0, SkewY: 0 } || _places.Length == 0)
            return matrix;
        // Of few binary digits, so that the sums below are exact.
        var baseline = MathF.Round(_places[0].Y * matrix.ScaleY * 64) / 64;
        matrix.TransX = MathF.Round(matrix.TransX * 4) / 4;
        matrix.TransY = MathF.Round(matrix.TransY + baseline) - baseline;
        return matrix;
    }

    private static ushort[]? DigitsOfOneWidth(SKTypeface face)
    {
        using var font = new SKFont(face, 100) { Subpixel = true, Hinting = SKFontHinting.None };
        var digits = font.GetGlyphs("0123456789");
        return font.GetGlyphWidths(digits).Distinct().Count() == 1 ? digits : null;
    }

    private SKTextBlob Blob()
    {
        var (font, builder) = _tools ??= (
            new SKFont { Subpixel = true, Hinting = SKFontHinting.None },
            new SKTextBlobBuilder()
        );
        (font.Typeface, font.Size) = (_face, _size);
        builder.AddPositionedRun(_glyphs, font, _places);
        return builder.Build()!;
    }
}
