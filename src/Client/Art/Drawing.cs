using SkiaSharp;

namespace tovo.City.Art;

/// <summary>An isometric picture, measured at its first use. Its recording is large, and kept only while it is in use.</summary>
/// <param name="scale">World units to a unit of the drawing.</param>
internal sealed class Drawing(Action<Iso> draw, float scale = 1)
{
    /// <summary>Recorded bounds are generous by a pixel or so, which must be small beside a cell.</summary>
    private const float PixelsPerUnit = 100;

    private static readonly SKRect Room = new(-5000, -5000, 5000, 5000);

    private readonly Lock _gate = new();
    private readonly WeakReference<Layers?> _layers = new(null);
    private Bounds? _bounds;

    public Framing Frame(Layer layer)
    {
        var square = Square(layer);
        var unit = scale / PixelsPerUnit;
        return new Framing(new Vector2(square.MidX, -square.MidY) * unit, square.Width * unit);
    }

    public void Paint(SKCanvas canvas, Layer layer, float side)
    {
        var (layers, square) = (Recorded(), Square(layer));
        canvas.Save();
        canvas.Scale(side / square.Width);
        canvas.Translate(-square.Left, -square.Top);
        if (layer != Layer.Body)
            canvas.DrawPicture(layers.Ground);
        if (layer != Layer.Ground)
            canvas.DrawPicture(layers.Body);
        canvas.Restore();
    }

    private static Layers Record(Action<Iso> draw)
    {
        using SKPictureRecorder ground = new(),
            body = new();
        var iso = new Iso(Begin(ground), Begin(body));
        draw(iso);
        iso.LayShadows();
        return new(ground.EndRecording(), body.EndRecording());

        static SKCanvas Begin(SKPictureRecorder recorder)
        {
            // With a tree of its own a picture learns its true bounds.
            var canvas = recorder.BeginRecording(Room, useRTree: true);
            canvas.Scale(PixelsPerUnit, -PixelsPerUnit);
            return canvas;
        }
    }

    private Layers Recorded()
    {
        lock (_gate)
        {
            if (!_layers.TryGetTarget(out var layers))
                _layers.SetTarget(layers = Record(draw));
            return layers;
        }
    }

    private SKRect Square(Layer layer)
    {
        var (ground, body) = _bounds ??= Recorded().Measure();
        var bounds =
            layer == Layer.Ground || body.IsEmpty ? ground
            : layer == Layer.Body || ground.IsEmpty ? body
            : SKRect.Union(ground, body);
        var half = Math.Max(bounds.Width, bounds.Height) / 2 + 4;
        return new SKRect(bounds.MidX - half, bounds.MidY - half, bounds.MidX + half, bounds.MidY + half);
    }

    private sealed record Bounds(SKRect Ground, SKRect Body);

    private sealed record Layers(SKPicture Ground, SKPicture Body)
    {
        public Bounds Measure() => new(Ground.CullRect, Body.CullRect);
    }
}
