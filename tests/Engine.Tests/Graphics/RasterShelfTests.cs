/*
 * Checks that RasterShelf, a store of limited size for painted surfaces, drops its oldest picture
 * when a new one needs the room. Shelve writes a surface of one colour and keeps the place
 * returned; Read gives null once that place has been overwritten.
 */
using SkiaSharp;

namespace Zund.Engine.Tests;

public sealed class RasterShelfTests : IDisposable
{
    private const int Side = 8;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose()
    {
        RasterShelf.Close();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void TheNewestTakeThePlaceOfTheOldest()
    {
        // Room for two and a half: none may be cut in two at the end.
        RasterShelf.Open(_folder.FullName, Side * Side * 4 * 5 / 2);
        // The storage must not show up as a file, even while the shelf is open.
        Assert.Empty(_folder.GetFiles());

        var (red, green) = (Shelve(SKColors.Red), Shelve(SKColors.Green));
        Assert.Equal((SKColors.Red, SKColors.Green), (Read(red), Read(green)));
        // A picture takes 256 of the 640 bytes. Two leave 128, too few for blue, which therefore
        // replaces red.
        var blue = Shelve(SKColors.Blue);
        Assert.Equal((null, SKColors.Green, SKColors.Blue), (Read(red), Read(green), Read(blue)));
    }

    private static SKSurface Surface() => SKSurface.Create(new SKImageInfo(Side, Side));

    private static long Shelve(SKColor color)
    {
        using var surface = Surface();
        surface.Canvas.Clear(color);
        return RasterShelf.Write(surface);
    }

    private static SKColor? Read(long place)
    {
        using var surface = Surface();
        if (!RasterShelf.Read(place, surface))
            return null;
        using var pixels = surface.PeekPixels();
        // The last pixel, which would be wrong if the end were cut off.
        return pixels.GetPixelColor(Side - 1, Side - 1);
    }
}
