using SkiaSharp;

namespace Zund.Engine;

/// <summary>One sprite's pixels at one scale: an image of its own at first, then a place on a shared sheet.</summary>
internal sealed class SpriteRaster(Sprite sprite, float scale)
{
    private readonly Lock _gate = new();
    private volatile bool _isReady;
    private SKShader? _pattern;

    public float Scale => scale;
    public bool IsPaintedAside => sprite.IsPaintedAside;
    public bool IsReady => _isReady;
    public bool IsQueued { get; set; }
    public bool IsOpaque { get; private set; }
    public bool IsSolidWithin { get; private set; }
    public SpriteRegion Region { get; set; }

    /// <summary>The <see cref="RasterBudget.Frame"/> in which it was last asked for.</summary>
    public long LastUsed { get; private set; }

    /// <summary>How long its pixels took to make.</summary>
    public TimeSpan PaintTime { get; private set; }

    /// <summary>The pixels, repeated without end.</summary>
    public SKShader Pattern => _pattern ??= Repeat();

    public SpriteRaster Use()
    {
        LastUsed = sprite.IsKept || scale <= sprite.DraftScale ? long.MaxValue : RasterBudget.Frame;
        return this;
    }

    /// <summary>Has the sprite make a new raster when it next needs this scale.</summary>
    public void Forget()
    {
        sprite.Forget(this);
        DropPattern();
    }

    /// <summary>Keeps an image of its own as a texture only.</summary>
    public void Upload()
    {
        Region = Region with { Image = SpriteSheets.Upload(Region.Image, sprite.IsMipmapped) };
        DropPattern();
    }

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

    // Drawing an image that is known to be opaque needs no blending.
    private static SKImage ImageOf(SKSurface surface)
    {
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan<uint>().ContainsAnyInRange(0u, 0xFEFFFFFF)
            ? surface.Snapshot()
            : SKImage.FromPixelCopy(pixels.Info.WithAlphaType(SKAlphaType.Opaque), pixels.GetPixels(), pixels.RowBytes);
    }

    private SKShader Repeat()
    {
        var (image, source) = Region;
        var isShared = source.Width < image.Width;
        using var readBack = isShared && image.IsTextureBacked ? image.ToRasterImage() : null;
        using var tile = isShared ? (readBack ?? image).Subset(SKRectI.Round(source)) : null;
        // Blending two mipmaps would take software GL twice the time.
        var sampling = new SKSamplingOptions(
            SKFilterMode.Linear,
            sprite.IsMipmapped ? SKMipmapMode.Nearest : SKMipmapMode.None
        );
        return (tile ?? image).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, sampling);
    }

    private void DropPattern()
    {
        _pattern?.Dispose();
        _pattern = null;
    }

    private void Rasterise()
    {
        var start = TimeProvider.System.GetTimestamp();
        var width = Math.Max(1, (int)MathF.Ceiling(sprite.Size.X * scale));
        var height = Math.Max(1, (int)MathF.Ceiling(sprite.Size.Y * scale));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        try
        {
            BandPainter.Paint(surface, sprite);
        }
        catch (Exception error)
        {
            Log.Error(error, "Sprite {Name} could not be painted", sprite.Name);
        }
        Region = new SpriteRegion(ImageOf(surface), SKRect.Create(width, height));
        IsOpaque = Region.Image.AlphaType == SKAlphaType.Opaque;
        using (var pixels = surface.PeekPixels())
            IsSolidWithin = pixels.GetPixelColor(width / 2, height / 2).Alpha == byte.MaxValue;
        PaintTime = TimeProvider.System.GetElapsedTime(start);
        _isReady = true;
        SpriteSheets.Offer(this);
    }
}
