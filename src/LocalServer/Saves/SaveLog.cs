using System.Buffers.Binary;

namespace Zund.LocalServer;

/// <summary>SQLite's write-ahead log, which ends without a word at the first frame that is damaged.</summary>
internal static class SaveLog
{
    private const int HeaderLength = 32;
    private const int FrameHeaderLength = 24;
    private const int ShortestPage = 512;

    /// <summary>Whether a whole change follows those frames. Older ones, which the log has begun to overwrite, are told by their salt.</summary>
    public static bool HoldsMoreThan(long frames, string path)
    {
        if (!File.Exists(path))
            return false;
        using var log = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        Span<byte> header = stackalloc byte[HeaderLength];
        if (log.ReadAtLeast(header, HeaderLength, throwOnEndOfStream: false) < HeaderLength)
            return false;
        var pageLength = BinaryPrimitives.ReadInt32BigEndian(header[8..]);
        if (pageLength < ShortestPage)
            return true;
        var frameLength = FrameHeaderLength + (long)pageLength;
        Span<byte> frame = stackalloc byte[FrameHeaderLength];
        for (var start = HeaderLength + frames * frameLength; start + frameLength <= log.Length; start += frameLength)
        {
            log.Position = start;
            log.ReadExactly(frame);
            var endsChange = BinaryPrimitives.ReadInt32BigEndian(frame[4..]) != 0;
            if (endsChange && frame[8..16].SequenceEqual(header[16..24]))
                return true;
        }
        return false;
    }
}
