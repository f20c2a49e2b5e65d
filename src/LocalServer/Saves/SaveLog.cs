using System.Buffers.Binary;

namespace Zund.LocalServer;

/// <summary>SQLite's write-ahead log, which ends without a word at the first frame that is damaged.</summary>
internal static class SaveLog
{
    private const int HeaderLength = 32;
    private const int FrameHeaderLength = 24;

    /// <summary>
    /// Whether a whole change follows those frames. Older ones, which the log has begun to overwrite, are told by their salt,
    /// of which neither half is the header's.
    /// </summary>
    public static bool HoldsMoreThan(long frames, string path)
    {
        if (!File.Exists(path))
            return false;
        using var log = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        Span<byte> header = stackalloc byte[HeaderLength];
        if (log.ReadAtLeast(header, HeaderLength, throwOnEndOfStream: false) < HeaderLength)
            return false;
        if (!IsSound(header))
            return true;
        var pageLength = BinaryPrimitives.ReadInt32BigEndian(header[8..]);
        var frameLength = FrameHeaderLength + (long)pageLength;
        Span<byte> frame = stackalloc byte[FrameHeaderLength];
        for (var start = HeaderLength + frames * frameLength; start + frameLength <= log.Length; start += frameLength)
        {
            log.Position = start;
            log.ReadExactly(frame);
            var endsChange = BinaryPrimitives.ReadInt32BigEndian(frame[4..]) != 0;
            if (
                endsChange
                && (frame[8..12].SequenceEqual(header[16..20]) || frame[12..16].SequenceEqual(header[20..24]))
            )
                return true;
        }
        return false;
    }

    /// <summary>SQLite ignores the whole log if its header does not add up.</summary>
    private static bool IsSound(ReadOnlySpan<byte> header)
    {
        var isBigEndian = (header[3] & 1) != 0;
        var (first, second) = (0u, 0u);
        for (var word = header[..24]; word.Length > 0; word = word[8..])
        {
            first = unchecked(first + Read(word) + second);
            second = unchecked(second + Read(word[4..]) + first);
        }
        return first == BinaryPrimitives.ReadUInt32BigEndian(header[24..])
            && second == BinaryPrimitives.ReadUInt32BigEndian(header[28..]);

        uint Read(ReadOnlySpan<byte> bytes) =>
            isBigEndian ? BinaryPrimitives.ReadUInt32BigEndian(bytes) : BinaryPrimitives.ReadUInt32LittleEndian(bytes);
    }
}
