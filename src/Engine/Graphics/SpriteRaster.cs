using SkiaSharp;

namespace Zund.Engine;

/// <summary>One sprite's pixels at one scale: an image of its own at first, then a place on a shared sheet.</summary>
internal sealed class SpriteRaster(Sprite sprite, float scale)
{
    private readonly Lock _gate = new();
    private volatile bool _isReady;

    public float Scale => scale;
    public bool IsReady => _isReady;
    public bool IsQueued { get; set; }
    public bool IsOpaque { get; private set; }
    public SpriteRegion Region { get; set; }

    /// <summary>The <see cref="RasterBudget.Frame"/> in which it was last asked for.</summary>
    public long LastUsed { get; private set; }

    public SpriteRaster Use()
    {
        LastUsed = RasterBudget.Frame;
        return this;
    }

    /// <summary>Has the sprite make a new raster when it next needs this scale.</summary>
    public void Forget() => sprite.Forget(this);

    /// <summary>Makes the pixels now, or waits for the thread that is making them.</summary>
    public SpriteRegion Finish()
    {
        if (_isReady)
            return Region;
        lock (_gate)
        {
            if (!_isReady)
                Rasterise();
            return Region;
        }
    }

    private static bool IsAllOpaque(SKImage image)
    {
        using var pixmap = image.PeekPixels();
        return !pixmap.GetPixelSpan<uint>().ContainsAnyInRange(0u, 0xFEFFFFFF);
    }

    private void Rasterise()
    {
        var width = Math.Max(1, (int)MathF.Ceiling(sprite.Size.X * scale));
        var height = Math.Max(1, (int)MathF.Ceiling(sprite.Size.Y * scale));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Scale(width / sprite.Size.X, height / sprite.Size.Y);
        try
        {
            sprite.Paint(surface.Canvas);
        }
        catch (Exception error)
        {
            Log.Error(error, "Sprite {Name} could not be painted", sprite.Name);
        }
        Region = new SpriteRegion(surface.Snapshot(), SKRect.Create(width, height));
        IsOpaque = IsAllOpaque(Region.Image);
        _isReady = true;
        SpriteSheets.Offer(this);
    }
}
