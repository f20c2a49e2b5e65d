using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zund.Engine;

/// <summary>Gathers small rasters on shared sheets, so that draws can be batched.</summary>
public static class SpriteSheets
{
    private const int SheetSide = 512;
    private const int LargestShared = 200;
    private const int Gutter = 2;
    private const int QuietFrames = 5;

    /// <summary>What a frame has time for.</summary>
    private const float MostPixelsAtOnce = 250_000;

    private static readonly Lock Gate = new();
    private static readonly List<SpriteRaster> Loose = [];

    /// <summary>Those that keep an image of their own.</summary>
    private static readonly Queue<SpriteRaster> Large = [];
    private static Sheet? _open;
    private static int _framesSinceRaster;

    /// <summary>When set, finished pictures are kept as its textures only, and no other canvas can draw them.</summary>
    public static GRContext? Graphics { get; set; }

    /// <summary>
    /// Called between frames. A changed sheet is uploaded whole, so new sprites join one only after a few frames in
    /// which no others appeared. After a busy time hundreds wait, which one frame has no time for.
    /// </summary>
    public static void Collect()
    {
        lock (Gate)
        {
            RasterBudget.NextFrame();
            UploadLarge();
            if (Loose.Count == 0 || ++_framesSinceRaster < QuietFrames)
                return;
            _open ??= new Sheet();
            Loose.Sort(static (one, other) => one.Region.Source.Height.CompareTo(other.Region.Source.Height));
            var (count, pixels) = (0, 0f);
            for (; count < Loose.Count && pixels < MostPixelsAtOnce; count++)
            {
                var raster = Loose[count];
                pixels += PixelsOf(raster);
                if (_open.TryAdd(raster))
                    continue;
                _open.Close();
                _open.TryAdd(raster);
            }
            _open.Publish();
            Loose.RemoveRange(0, count);
        }
    }

    // Ahead of the first frame that draws them, if possible, which would have to upload them for itself.
    private static void UploadLarge()
    {
        for (var pixels = 0f; pixels < MostPixelsAtOnce && Large.TryDequeue(out var raster); pixels += PixelsOf(raster))
        {
            raster.Upload();
            RasterBudget.Track(raster);
        }
    }

    private static float PixelsOf(SpriteRaster raster) => raster.Region.Source.Width * raster.Region.Source.Height;

    internal static void Offer(SpriteRaster raster)
    {
        lock (Gate)
        {
            if (Math.Max(raster.Region.Source.Width, raster.Region.Source.Height) > LargestShared)
            {
                raster.AwaitsUpload = true;
                Large.Enqueue(raster);
                return;
            }
            Loose.Add(raster);
            _framesSinceRaster = 0;
        }
    }

    internal static SKImage Upload(SKImage image, bool mipmapped = false)
    {
        if (Graphics == null || image.ToTextureImage(Graphics, mipmapped) is not { } texture)
            return image;
        image.Dispose();
        return texture;
    }

    /// <summary>Packs rasters in rows, left to right.</summary>
    private sealed class Sheet
    {
        private readonly SKBitmap _bitmap = new(SheetSide, SheetSide);
        private readonly List<(SpriteRaster Raster, SKRect Place)> _members = [];
        private float _x;
        private float _rowTop;
        private float _rowBottom;

        public Sheet() => Clear();

        /// <summary>Hands the full sheet over to the budget, and starts an empty one.</summary>
        public void Close()
        {
            Publish();
            RasterBudget.Track([.. _members.Select(member => member.Raster)]);
            Clear();
        }

        private void Clear()
        {
            _bitmap.Erase(SKColors.Empty);
            _members.Clear();
            _x = _rowTop = _rowBottom = 0;
        }

        public bool TryAdd(SpriteRaster raster)
        {
            var (image, source) = raster.Region;
            if (_x + source.Width + 2 * Gutter > SheetSide)
                (_x, _rowTop) = (0, _rowBottom);
            var place = SKRect.Create(_x + Gutter, _rowTop + Gutter, source.Width, source.Height);
            var padded = SKRect.Inflate(place, Gutter, Gutter);
            if (padded.Bottom > SheetSide)
                return false;

            Copy(image, (int)padded.Left, (int)padded.Top);
            _members.Add((raster, place));
            (_x, _rowBottom) = (padded.Right, Math.Max(_rowBottom, padded.Bottom));
            return true;
        }

        public void Publish()
        {
            if (_members.Count == 0)
                return;
            var image = Upload(SKImage.FromPixelCopy(_bitmap.Info, _bitmap.GetPixels()));
            foreach (var (raster, place) in _members)
            {
                // Left to the collector, the old images and their textures would pile up by the hundred megabytes.
                var old = raster.Region.Image;
                raster.Region = new SpriteRegion(image, place);
                old.Dispose();
            }
        }

        // The edge pixels are repeated into the gutter, so that stretched and tiled sprites show no seams.
        private void Copy(SKImage image, int left, int top)
        {
            using var pixmap = image.PeekPixels();
            var from = pixmap.GetPixelSpan<uint>();
            var to = MemoryMarshal.Cast<byte, uint>(_bitmap.GetPixelSpan());
            var (width, height) = (image.Width, image.Height);
            for (var y = 0; y < height + 2 * Gutter; y++)
            {
                var source = from.Slice(Math.Clamp(y - Gutter, 0, height - 1) * width, width);
                var row = to.Slice((top + y) * SheetSide + left, width + 2 * Gutter);
                row[..Gutter].Fill(source[0]);
                source.CopyTo(row[Gutter..]);
                row[^Gutter..].Fill(source[^1]);
            }
        }
    }
}
