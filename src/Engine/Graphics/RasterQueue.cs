namespace Zund.Engine;

/// <summary>Spreads the rasters that a drawing pass finds missing over the processor's cores.</summary>
internal static class RasterQueue
{
    private static readonly List<SpriteRaster> Demanded = [];

    [ThreadStatic]
    private static bool _inPass;

    /// <summary>Set for a still, which has no later frames in which to sharpen.</summary>
    public static bool WaitsForAll { get; set; }

    public static void BeginPass() => _inPass = true;

    /// <summary>Finishes what the pass had to leave out; false if there was nothing.</summary>
    public static bool EndPass()
    {
        _inPass = false;
        if (Demanded.Count == 0)
            return false;
        // The workers take them from the front.
        for (var i = Demanded.Count - 1; i >= 0; i--)
            Demanded[i].Finish();
        Demanded.Clear();
        return true;
    }

    /// <summary>The raster's pixels. Within a pass, null while they are being made.</summary>
    public static SpriteRegion? Demand(SpriteRaster raster)
    {
        if (raster.IsReady || !_inPass)
            return raster.Finish();
        Enqueue(raster);
        Demanded.Add(raster);
        return null;
    }

    /// <summary>Has the raster made for a later frame.</summary>
    public static void Start(SpriteRaster raster)
    {
        Enqueue(raster);
        if (WaitsForAll)
            Demanded.Add(raster);
    }

    private static void Enqueue(SpriteRaster raster)
    {
        if (!raster.IsQueued)
            ThreadPool.QueueUserWorkItem(static queued => queued.Finish(), raster, preferLocal: false);
        raster.IsQueued = true;
    }
}
