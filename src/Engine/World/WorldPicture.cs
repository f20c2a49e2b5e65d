using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Keeps the last picture of the world, for windows that show some of it round whatever covers the page. A dialog then
/// opens over that, and a page shows it softly beside it, so that neither has to wait for the world as well.
/// </summary>
internal sealed class WorldPicture
{
    /// <summary>How often the picture is halved to soften it.</summary>
    private const int Halvings = 3;

    /// <summary>Longer than any dialog takes to appear.</summary>
    private const float RestSeconds = 0.7f;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions Softest = new(SKCubicResampler.Mitchell);

    private SKSurface? _surface;
    private bool _isSoft;
    private (SKSizeI Size, bool IsGl) _kind;
    private long _drawnIn = long.MinValue;
    private int _veils;
    private double _veiledAt;

    private bool IsFresh => Clock.FrameCount - _drawnIn is >= 0 and <= Renderer.MostFramesApart;

    /// <summary>The frame that opens a page has enough to do: it shows the world sharp, and the next softens it.</summary>
    private bool IsOfLastFrame => Clock.FrameCount - _drawnIn == 1;

    /// <param name="canvas">Takes pixels, origin top left.</param>
    public void Draw(SKCanvas canvas, SKSizeI size, WorldPainter painter)
    {
        var veils = Widget.CountVeils();
        if (veils > _veils)
            _veiledAt = Clock.RealTime;
        _veils = veils;
        Prepare(canvas, size);
        if (veils == 0 || _isSoft || !IsFresh || Clock.RealTime - _veiledAt > RestSeconds)
            Renderer.DrawWorld(_surface!.Canvas, painter);
        (_drawnIn, _isSoft) = (Clock.FrameCount, false);
        _surface!.Draw(canvas, 0, 0, null);
    }

    public void DrawSoftly(SKCanvas canvas, SKSizeI size, WorldPainter painter)
    {
        Prepare(canvas, size);
        if (!_isSoft && !IsOfLastFrame)
        {
            if (!IsFresh)
                Renderer.DrawWorld(_surface!.Canvas, painter);
            Soften(canvas, size);
        }
        _surface!.Draw(canvas, 0, 0, null);
    }

    public void Drop()
    {
        _surface?.Dispose();
        (_surface, _isSoft) = (null, false);
    }

    private static SKSurface SurfaceFor(SKCanvas canvas, SKSizeI size)
    {
        var info = new SKImageInfo(Math.Max(1, size.Width), Math.Max(1, size.Height));
        return canvas.Context == null ? SKSurface.Create(info) : SKSurface.Create(canvas.Context, budgeted: true, info);
    }

    private void Prepare(SKCanvas canvas, SKSizeI size)
    {
        if (_surface != null && _kind == (size, canvas.Context != null))
            return;
        Drop();
        (_surface, _kind, _drawnIn) = (SurfaceFor(canvas, size), (size, canvas.Context != null), long.MinValue);
    }

    private void Soften(SKCanvas canvas, SKSizeI size)
    {
        var (picture, whole) = (_surface!.Snapshot(), SKRect.Create(size));
        for (var i = 0; i < Halvings; i++)
        {
            size = new SKSizeI(size.Width / 2, size.Height / 2);
            using var half = SurfaceFor(canvas, size);
            half.Canvas.DrawImage(picture, SKRect.Create(size), Smooth);
            picture.Dispose();
            picture = half.Snapshot();
        }
        _surface.Canvas.ResetMatrix();
        _surface.Canvas.DrawImage(picture, whole, Softest);
        picture.Dispose();
        _isSoft = true;
    }
}
