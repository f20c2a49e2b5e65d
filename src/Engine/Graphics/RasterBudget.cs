namespace Zund.Engine;

/// <summary>
/// Keeps the rasters within a number of bytes, by dropping those that have longest been out of sight. Most come back from
/// the <see cref="RasterShelf"/>.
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

    /// <summary>Images that were ordered ahead of their need are still being made.</summary>
    public static bool IsFilling => RasterQueue.IsPaintingAside;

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
        while (Bytes > Limit && LongestUnseen() is { } rasters)
            Drop(rasters);
    }

    private static long BytesOf(SpriteRaster[] rasters) => rasters[0].Region.Image.Info.BytesSize64;

    private static SpriteRaster[]? LongestUnseen()
    {
        var (longestUnseen, earliest) = ((SpriteRaster[]?)null, Frame - GraceFrames);
        foreach (var rasters in Images)
        {
            var lastUsed = 0L;
            foreach (var raster in rasters)
                lastUsed = Math.Max(lastUsed, raster.LastUsed);
            if (lastUsed < earliest)
                (longestUnseen, earliest) = (rasters, lastUsed);
        }
        return longestUnseen;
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
