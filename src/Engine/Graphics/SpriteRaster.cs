using SkiaSharp;

namespace Zund.Engine;

/// <summary>One sprite's pixels at one scale: an image of its own at first, then a place on a shared sheet.</summary>
internal sealed class SpriteRaster(Sprite sprite, float scale)
{
    private readonly Lock _gate = new();
    private volatile bool _isReady;
    private long _shelved = RasterShelf.Nowhere;
    private SKShader? _pattern;

    public float Scale => scale;
    public bool IsPaintedAside => sprite.IsPaintedAside;
    public bool IsReady => _isReady;

    /// <summary>Set while a large one waits its turn to become a texture. A frame that draws it must do that itself.</summary>
    public bool AwaitsUpload { get; set; }
    public bool IsQueued { get; set; }
    public bool IsOpaque { get; private set; }
    public bool IsSolidWithin { get; private set; }
    public SpriteRegion Region { get; set; }

    /// <summary>The <see cref="RasterBudget.Frame"/> in which it was last asked for.</summary>
    public long LastUsed { get; private set; }

    /// <summary>The pixels, repeated without end.</summary>
    public SKShader Pattern => _pattern ??= Repeat();

    public SpriteRaster Use()
    {
        LastUsed = sprite.IsKept || scale <= sprite.DraftScale ? long.MaxValue : RasterBudget.Frame;
        return this;
    }

    /// <summary>Lets go of the pixels until they are next needed.</summary>
    public void Forget()
    {
        (_isReady, IsQueued) = (false, false);
        DropPattern();
    }

    /// <summary>Keeps an image of its own as a texture only.</summary>
    public void Upload()
    {
        Region = Region with { Image = SpriteSheets.Upload(Region.Image, sprite.IsMipmapped) };
        AwaitsUpload = false;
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
        var info = new SKImageInfo(
            Math.Max(1, (int)MathF.Ceiling(sprite.Size.X * scale)),
            Math.Max(1, (int)MathF.Ceiling(sprite.Size.Y * scale))
        );
        var surface = SKSurface.Create(info);
        var isShelved = RasterShelf.Read(_shelved, surface);
        if (!isShelved)
            Paint(surface);
        Region = new SpriteRegion(ImageOf(surface), SKRect.Create(info.Width, info.Height));
        IsOpaque = Region.Image.AlphaType == SKAlphaType.Opaque;
        using (var pixels = surface.PeekPixels())
            IsSolidWithin = pixels.GetPixelColor(info.Width / 2, info.Height / 2).Alpha == byte.MaxValue;
        SpriteSheets.Offer(this);
        _isReady = true;
        if (isShelved || LastUsed == long.MaxValue || !RasterShelf.IsOpen)
            surface.Dispose();
        else
            ThreadPool.QueueUserWorkItem(Shelve, surface, preferLocal: false);
    }

    private void Paint(SKSurface surface)
    {
        try
        {
            BandPainter.Paint(surface, sprite);
        }
        catch (Exception error)
        {
            Log.Error(error, "Sprite {Name} could not be painted", sprite.Name);
        }
    }

    private void Shelve(SKSurface surface)
    {
        using (surface)
            _shelved = RasterShelf.Write(surface);
    }
}
