namespace Zund.Desktop;

/// <summary>
/// Has garbage collected in the background before it takes the memory that art makes better use of: the runtime would
/// let it grow to half of what is in use.
/// </summary>
internal sealed class GarbageLimit
{
    private const long Bytes = 8 << 20;
    private const int FramesPerCheck = 32;

    private int _collections;
    private long _inUse;

    public void Check()
    {
        if (Clock.FrameCount % FramesPerCheck != 0)
            return;
        var held = GC.GetTotalMemory(forceFullCollection: false);
        if (GC.CollectionCount(GC.MaxGeneration) is var collections && collections != _collections)
            (_collections, _inUse) = (collections, held);
        else if (held > _inUse + Bytes)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
