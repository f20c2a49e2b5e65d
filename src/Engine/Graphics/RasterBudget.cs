namespace Zund.Engine;

/// <summary>Keeps the rasters within a number of bytes, by dropping those that have been out of sight the longest.</summary>
public static class RasterBudget
{
    /// <summary>What was drawn within so many pictures stays whatever it costs, or it would be made again at once.</summary>
    internal const int GraceFrames = 60;

    /// <summary>How many times longer a shared sheet may be out of sight than an image of its own.</summary>
    private const int SheetPatience = 8;

    /// <summary>Each image, with the rasters that lie on it and go with it.</summary>
    private static readonly List<SpriteRaster[]> Images = [];

    public static long Limit { get; set; } = 96 << 20;

    /// <summary>The size of all finished images.</summary>
    public static long Bytes { get; private set; }

    /// <summary>Counts the pictures drawn.</summary>
    internal static long Frame { get; private set; }

    internal static void Track(params SpriteRaster[] onOneImage)
    {
        Images.Add(onOneImage);
        Bytes += BytesOf(onOneImage);
    }

    internal static void NextFrame()
    {
        Frame++;
        while (Bytes > Limit && Stalest() is { } rasters)
            Drop(rasters);
    }

    private static long BytesOf(SpriteRaster[] rasters) => rasters[0].Region.Image.Info.BytesSize64;

    private static SpriteRaster[]? Stalest()
    {
        var (stalest, oldest) = ((SpriteRaster[]?)null, Frame - GraceFrames);
        foreach (var rasters in Images)
        {
            var lastUsed = 0L;
            foreach (var raster in rasters)
                lastUsed = Math.Max(lastUsed, raster.LastUsed);
            // A sheet takes long to fill again, and serves many screens.
            if (rasters.Length > 1)
                lastUsed = Frame - (Frame - lastUsed) / SheetPatience;
            if (lastUsed < oldest)
                (stalest, oldest) = (rasters, lastUsed);
        }
        return stalest;
    }

    private static void Drop(SpriteRaster[] rasters)
    {
        Images.Remove(rasters);
        Bytes -= BytesOf(rasters);
        foreach (var raster in rasters)
            raster.Forget();
        rasters[0].Region.Image.Dispose();
    }
}
