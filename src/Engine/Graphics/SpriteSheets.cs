using SkiaSharp;

namespace Zund.Engine;

/// <summary>Rasterises sprites and gathers them on shared sheets, so that draws can be batched.</summary>
public static class SpriteSheets
{
    private const int SheetSide = 1024;
    private const int LargestShared = 400;
    private const int Gutter = 2;
    private const int QuietFrames = 5;

    private static readonly Lock Gate = new();
    private static readonly List<SpriteRaster> Loose = [];
    private static Sheet? _open;
    private static int _framesSinceRaster;

    /// <summary>
    /// Called between frames. A changed sheet is uploaded whole, so new sprites join one only after a few frames in
    /// which no others appeared.
    /// </summary>
    public static void Collect()
    {
        lock (Gate)
        {
            if (Loose.Count == 0 || ++_framesSinceRaster < QuietFrames)
                return;
            _open ??= new Sheet();
            foreach (var raster in Loose.OrderBy(raster => raster.Region.Source.Height))
            {
                if (_open.TryAdd(raster))
                    continue;
                _open.Publish();
                _open.Dispose();
                _open = new Sheet();
                _open.TryAdd(raster);
            }
            _open.Publish();
            Loose.Clear();
        }
    }

    internal static SpriteRaster Rasterise(Sprite sprite, float scale)
    {
        var width = Math.Max(1, (int)MathF.Ceiling(sprite.Size.X * scale));
        var height = Math.Max(1, (int)MathF.Ceiling(sprite.Size.Y * scale));
        using var surface = CreateSurface(width, height);
        surface.Canvas.Scale(width / sprite.Size.X, height / sprite.Size.Y);
        lock (Gate)
        {
            try
            {
                sprite.Paint(surface.Canvas);
            }
            catch (Exception error)
            {
                Log.Error(error, "Sprite {Name} could not be painted", sprite.Name);
            }
            var raster = new SpriteRaster(scale, new SpriteRegion(surface.Snapshot(), SKRect.Create(width, height)));
            if (Math.Max(width, height) <= LargestShared)
                Loose.Add(raster);
            _framesSinceRaster = 0;
            return raster;
        }
    }

    private static SKSurface CreateSurface(int width, int height) =>
        SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));

    /// <summary>Packs rasters in rows, left to right.</summary>
    private sealed class Sheet : IDisposable
    {
        private readonly SKSurface _surface = CreateSurface(SheetSide, SheetSide);
        private readonly List<(SpriteRaster Raster, SKRect Place)> _members = [];
        private float _x;
        private float _rowTop;
        private float _rowBottom;

        public bool TryAdd(SpriteRaster raster)
        {
            var (image, source) = raster.Region;
            if (_x + source.Width + 2 * Gutter > SheetSide)
                (_x, _rowTop) = (0, _rowBottom);
            var place = SKRect.Create(_x + Gutter, _rowTop + Gutter, source.Width, source.Height);
            var padded = SKRect.Inflate(place, Gutter, Gutter);
            if (padded.Bottom > SheetSide)
                return false;

            // Clamping repeats the edge pixels into the gutter, so stretched and tiled sprites show no seams.
            using var shader = image.ToShader(
                SKShaderTileMode.Clamp,
                SKShaderTileMode.Clamp,
                SKMatrix.CreateTranslation(place.Left, place.Top)
            );
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
            _surface.Canvas.DrawRect(padded, paint);
            _members.Add((raster, place));
            (_x, _rowBottom) = (padded.Right, Math.Max(_rowBottom, padded.Bottom));
            return true;
        }

        public void Publish()
        {
            var image = _surface.Snapshot();
            foreach (var (raster, place) in _members)
                raster.Region = new SpriteRegion(image, place);
        }

        public void Dispose() => _surface.Dispose();
    }
}
