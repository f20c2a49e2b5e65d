namespace Zund.Protocol;

public enum PackageType : byte
{
    Handshake = 1,
    Acknowledgement = 2,
    Heartbeat = 3,
    Data = 4,
    Kick = 5,
}

/// <summary>The unit of framing: a type byte, a three-byte big-endian length, the body.</summary>
public sealed record Package(PackageType Type, byte[] Body)
{
    public const int HeaderLength = 4;
    public const int MaxBodyLength = 0xFFFFFF;

    public Package(PackageType type)
        : this(type, []) { }

    public byte[] Encode() =>
        Body.Length <= MaxBodyLength
            ? [(byte)Type, (byte)(Body.Length >> 16), (byte)(Body.Length >> 8), (byte)Body.Length, .. Body]
            : throw new InvalidDataException($"A body of {Body.Length} bytes does not fit in a package");

    /// <summary>Reads the next package, however its bytes are split; null when the stream ends between two.</summary>
    /// <param name="longest">A longer body is refused by its header, before it costs any memory.</param>
    /// <param name="arriving">Called while more of the body is to come, which may take a minute on a slow line.</param>
    public static Package? Read(Stream stream, int longest = MaxBodyLength, Action? arriving = null)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        var read = stream.ReadAtLeast(header, HeaderLength, throwOnEndOfStream: false);
        if (read == 0)
            return null;
        if (read < HeaderLength)
            throw new EndOfStreamException("The stream ended inside a package header");

        var type = (PackageType)header[0];
        if (!Enum.IsDefined(type))
            throw new InvalidDataException($"Unknown package type {header[0]}");

        var length = header[1] << 16 | header[2] << 8 | header[3];
        if (length > longest)
            throw new InvalidDataException($"A body of {length} bytes is too long");
        var body = new byte[length];
        for (int at = 0, got; at < length; at += got)
        {
            if ((got = stream.Read(body, at, length - at)) == 0)
                throw new EndOfStreamException("The stream ended inside a package");
            if (at + got < length)
                arriving?.Invoke();
        }
        return new Package(type, body);
    }
}
