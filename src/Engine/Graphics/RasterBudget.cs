namespace Zund.Engine;

/// <summary>
/// Keeps the rasters within a number of bytes, by dropping those that have long been out of sight. What frees much
/// memory and is soon painted again goes first.
/// </summary>
public static class RasterBudget
{
    /// <summary>What was drawn within so many pictures stays whatever it costs, or it would be made again at once.</summary>
    internal const int GraceFrames = 60;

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
        while (Bytes > Limit && LeastMissed() is { } rasters)
            Drop(rasters);
    }

    private static long BytesOf(SpriteRaster[] rasters) => rasters[0].Region.Image.Info.BytesSize64;

    private static SpriteRaster[]? LeastMissed()
    {
        var (leastMissed, most) = ((SpriteRaster[]?)null, 0d);
        foreach (var rasters in Images)
        {
            var (lastUsed, paintTime) = (0L, TimeSpan.FromMicroseconds(1));
            foreach (var raster in rasters)
                (lastUsed, paintTime) = (Math.Max(lastUsed, raster.LastUsed), paintTime + raster.PaintTime);
            if (Frame - lastUsed <= GraceFrames)
                continue;
            var gain = Math.Sqrt(Frame - lastUsed) * BytesOf(rasters) / paintTime.TotalMicroseconds;
            if (gain > most)
                (leastMissed, most) = (rasters, gain);
        }
        return leastMissed;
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
