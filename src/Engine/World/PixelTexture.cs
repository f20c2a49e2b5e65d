/*
 * Keeps the pixels in an array and builds from it, when first asked, an image and an alpha map.
 * Each write drops both, so the next request rebuilds them from the current pixels.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zund.Engine;

/// <summary>A picture written by code; row 0 is the bottom one. Any number of writes in a frame cost one upload.</summary>
public sealed class PixelTexture(int width, int height)
{
    private readonly SKColor[] _pixels = new SKColor[width * height];
    private SKImage? _image;
    private AlphaMap? _alphas;

    public int Width => width;
    public int Height => height;

    internal SKImage Image =>
        _image ??= SKImage.FromPixelCopy(
            new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Unpremul),
            MemoryMarshal.AsBytes(_pixels.AsSpan())
        );

    internal AlphaMap Alphas => _alphas ??= new(width, height, Array.ConvertAll(_pixels, pixel => pixel.Alpha));

    public Color this[int x, int y]
    {
        get
        {
            var pixel = _pixels[Index(x, y)];
            return Color.Bytes(pixel.Red, pixel.Green, pixel.Blue, pixel.Alpha);
        }
        set
        {
            _pixels[Index(x, y)] = value;
            DropImage();
        }
    }

    public void Fill(Color color)
    {
        Array.Fill(_pixels, color);
        DropImage();
    }

    /// <summary>
    /// The top row is stored first: in a picture 4 wide and 3 high, (1, 0) is at 9. Only x needs a
    /// check, as a stray one would land in a neighbouring row, while a stray y misses the array.
    /// </summary>
    private int Index(int x, int y) =>
        (uint)x < width ? (height - 1 - y) * width + x : throw new ArgumentOutOfRangeException(nameof(x));

    private void DropImage()
    {
        _image?.Dispose();
        (_image, _alphas) = (null, null);
    }
}
