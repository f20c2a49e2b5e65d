/*
 * Scales a sprite to fill a surface, recording its drawing once and replaying it on several
 * threads if the surface is large enough for two bands or more.
 */
using SkiaSharp;

namespace Zund.Engine;

/// <summary>Paints a sprite over the whole of a surface in memory; a large one in bands, side by side.</summary>
internal static class BandPainter
{
    private const int PixelsPerBand = 30_000;

    public static void Paint(SKSurface surface, Sprite sprite)
    {
        using var pixels = surface.PeekPixels();
        // With four cores or more, 400 by 300 pixels make four bands.
        var bands = sprite.IsPaintedAside
            ? 1
            : Math.Min(pixels.Width * pixels.Height / PixelsPerBand, Environment.ProcessorCount);
        if (bands < 2)
        {
            Paint(surface.Canvas, sprite, pixels.Size);
            return;
        }
        using var recorder = new SKPictureRecorder();
        Paint(recorder.BeginRecording(pixels.Rect), sprite, pixels.Size);
        using var picture = recorder.EndRecording();
        // Each band ends where the next begins, whatever the rounding: 100 lines in three bands
        // split at 33 and 66.
        Parallel.For(
            0,
            bands,
            band => Replay(picture, pixels, pixels.Height * band / bands, pixels.Height * (band + 1) / bands)
        );
    }

    private static void Paint(SKCanvas canvas, Sprite sprite, SKSizeI size)
    {
        canvas.Scale(size.Width / sprite.Size.X, size.Height / sprite.Size.Y);
        sprite.Paint(canvas);
    }

    private static void Replay(SKPicture picture, SKPixmap pixels, int top, int bottom)
    {
        // Each thread needs a canvas of its own, but all of them write to the same pixels; the
        // clip keeps them on separate lines.
        using var band = SKSurface.Create(pixels);
        band.Canvas.ClipRect(new SKRect(0, top, pixels.Width, bottom));
        band.Canvas.DrawPicture(picture);
    }
}
