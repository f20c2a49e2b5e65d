namespace Zund.Engine;

/// <summary>
/// Spreads the rasters that a picture lacks over the processor's cores. At the first one, a scout goes over the whole
/// picture without drawing, and orders them all.
/// </summary>
internal static class RasterQueue
{
    private const int MostPaintedAside = 3;

    private static readonly List<SpriteRaster> Demanded = [];
    private static readonly Queue<SpriteRaster> Aside = [];
    private static int _paintersAside;

    [ThreadStatic]
    private static bool _isScouting;

    /// <summary>Set while this thread draws a picture that has not been scouted.</summary>
    [field: ThreadStatic]
    public static Action? Scout { get; set; }

    /// <summary>Set for a still, which has no later frames in which to sharpen.</summary>
    public static bool WaitsForAll { get; set; }

    public static bool IsPaintingAside
    {
        get
        {
            lock (Aside)
                return _paintersAside > 0;
        }
    }

    /// <summary>The raster, finished. The scout gets null in place of one that is not.</summary>
    public static SpriteRaster? Demand(SpriteRaster raster)
    {
        if (raster.IsReady)
            return raster;
        if (_isScouting)
        {
            Start(raster);
            Demanded.Add(raster);
            return null;
        }
        if (Scout is { } scout)
            FinishAll(scout);
        raster.Finish();
        return raster;
    }

    /// <summary>Has the raster made for a later frame.</summary>
    public static void Start(SpriteRaster raster)
    {
        if (raster.IsQueued)
            return;
        raster.IsQueued = true;
        if (raster.IsPaintedAside)
            StartAside(raster);
        else
            ThreadPool.QueueUserWorkItem(static queued => queued.Finish(), raster, preferLocal: false);
    }

    /// <summary>Has the raster made on the few cores that frames can do without, unless one demands it first.</summary>
    public static void StartAside(SpriteRaster raster)
    {
        lock (Aside)
        {
            Aside.Enqueue(raster);
            if (_paintersAside == MostPaintedAside)
                return;
            _paintersAside++;
        }
        ThreadPool.QueueUserWorkItem(static _ => PaintAside());
    }

    /// <summary>Has what a coming picture lacks made meanwhile.</summary>
    public static void PrepareFor(Action scout)
    {
        Order(scout);
        Demanded.Clear();
    }

    // One at a time goes to the pool, so that what a frame waits for gets in between.
    private static void PaintAside()
    {
        SpriteRaster? next;
        lock (Aside)
            if (!Aside.TryDequeue(out next))
            {
                _paintersAside--;
                return;
            }
        next.Finish();
        ThreadPool.QueueUserWorkItem(static _ => PaintAside());
    }

    private static void FinishAll(Action scout)
    {
        Order(scout);
        // The workers take them from the front.
        for (var i = Demanded.Count - 1; i >= 0; i--)
            Demanded[i].Finish();
        Demanded.Clear();
    }

    private static void Order(Action scout)
    {
        var (quads, restingScale) = (DrawTrace.Quads, Sprite.RestingScale);
        (Scout, _isScouting, DrawTrace.Quads) = (null, true, null);
        scout();
        (_isScouting, DrawTrace.Quads, Sprite.RestingScale) = (false, quads, restingScale);
    }
}
