using Microsoft.Win32.SafeHandles;
using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Keeps the pixels of painted art in a file without a name, which the system holds in memory that nothing else needs.
/// Reading them back is far quicker than painting. When it is full, the newest take the place of the oldest.
/// </summary>
public static class RasterShelf
{
    /// <summary>The place of what is not on the shelf.</summary>
    internal const long Nowhere = -1;

    /// <summary>The player needs the rest of his disk himself.</summary>
    private const int ShareOfDisk = 4;

    private static readonly Lock Gate = new();
    private static SafeFileHandle? _file;
    private static long _capacity;

    /// <summary>Counts on beyond the capacity, so that a place tells its age.</summary>
    private static long _end;

    public static bool IsOpen => _file != null;

    /// <summary>Without a shelf, art is painted anew.</summary>
    public static void Open(string folder, long capacity = 256 << 20)
    {
        try
        {
            if (new DriveInfo(folder).AvailableFreeSpace < capacity * ShareOfDisk)
                return;
            var path = Path.Combine(folder, $"art-{Environment.ProcessId}.tmp");
            _file = File.OpenHandle(path, FileMode.Create, FileAccess.ReadWrite, FileShare.Delete);
            File.Delete(path);
            (_capacity, _end) = (capacity, 0);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning(error, "Painted art cannot be kept in {Folder}", folder);
        }
    }

    public static void Close() => Interlocked.Exchange(ref _file, null)?.Dispose();

    /// <summary>The place from which the surface's pixels can be read again.</summary>
    internal static long Write(SKSurface surface)
    {
        using var pixels = surface.PeekPixels();
        var bytes = pixels.GetPixelSpan();
        lock (Gate) // also while it writes: who stood still on the way would write over newer art
        {
            if (_file is not { } file)
                return Nowhere;
            var place = Reserve(bytes.Length);
            try
            {
                RandomAccess.Write(file, bytes, place % _capacity);
                return place;
            }
            catch (Exception error) when (error is IOException or ObjectDisposedException)
            {
                // The disk is full, or the game is ending.
                return Nowhere;
            }
        }
    }

    /// <summary>False if nothing is there, or other art by now.</summary>
    internal static bool Read(long place, SKSurface surface)
    {
        if (place == Nowhere || _file is not { } file)
            return false;
        using var pixels = surface.PeekPixels();
        var bytes = pixels.GetPixelSpan<byte>();
        try
        {
            if (RandomAccess.Read(file, bytes, place % _capacity) == bytes.Length && IsKept(place))
                return true;
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException)
        {
            Log.Warning(error, "Painted art cannot be read again");
        }
        bytes.Clear();
        return false;
    }

    private static long Reserve(long length)
    {
        var room = _capacity - _end % _capacity;
        var place = length <= room ? _end : _end + room;
        _end = place + length;
        return place;
    }

    private static bool IsKept(long place)
    {
        lock (Gate)
            return _end - place <= _capacity;
    }
}
