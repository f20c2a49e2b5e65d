using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// What shows of the world beside a page: a soft picture of the moment at which the page came up. It costs less than
/// half of the live world, and does not draw the eye.
/// </summary>
internal sealed class WorldStill
{
    /// <summary>How often the picture is halved.</summary>
    private const int Halvings = 3;

    private SKImage? _picture;
    private SKSizeI _takenAt;

    /// <summary>The next page takes a new one.</summary>
    public void Forget()
    {
        _picture?.Dispose();
        _picture = null;
    }

    /// <param name="canvas">Takes pixels, origin top left.</param>
    /// <param name="drawWorld">Gets a canvas of the same kind and size.</param>
    public void Draw(SKCanvas canvas, SKSizeI size, Action<SKCanvas> drawWorld)
    {
        if (_picture == null || _takenAt != size)
            Take(canvas, size, drawWorld);
        canvas.DrawImage(_picture, SKRect.Create(size), new SKSamplingOptions(SKCubicResampler.Mitchell));
    }

    private static SKSurface SurfaceFor(SKCanvas canvas, SKSizeI size)
    {
        var info = new SKImageInfo(Math.Max(1, size.Width), Math.Max(1, size.Height));
        return canvas.Context == null ? SKSurface.Create(info) : SKSurface.Create(canvas.Context, budgeted: true, info);
    }

    private void Take(SKCanvas canvas, SKSizeI size, Action<SKCanvas> drawWorld)
    {
        Forget();
        _takenAt = size;
        using (var whole = SurfaceFor(canvas, size))
        {
            drawWorld(whole.Canvas);
            _picture = whole.Snapshot();
        }
        for (var i = 0; i < Halvings; i++)
        {
            size = new SKSizeI(size.Width / 2, size.Height / 2);
            using var half = SurfaceFor(canvas, size);
            using var before = _picture;
            half.Canvas.DrawImage(before, SKRect.Create(size), new SKSamplingOptions(SKFilterMode.Linear));
            _picture = half.Snapshot();
        }
    }
}
