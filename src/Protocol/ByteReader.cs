/*
 * Walks over a span of bytes, with each read shortening Rest; as a struct it must be passed on by
 * ref, or the caller's position stays behind.
 */
namespace Zund.Protocol;

/// <summary>A cursor over received bytes that refuses to read past their end.</summary>
internal ref struct ByteReader(ReadOnlySpan<byte> bytes)
{
    public ReadOnlySpan<byte> Rest { get; private set; } = bytes;

    public byte Byte() => Take(1)[0];

    public ReadOnlySpan<byte> Take(ulong count)
    {
        // Compared as ulong, so a huge length is refused before the cast to int could wrap it.
        if (count > (ulong)Rest.Length)
            throw new InvalidDataException("The message is cut short");
        var taken = Rest[..(int)count];
        Rest = Rest[(int)count..];
        return taken;
    }

    /// <summary>
    /// Seven bits a byte, the lowest first: 0x96 0x01 gives 22 + (1 &lt;&lt; 7) = 150.
    /// </summary>
    public ulong Varint()
    {
        ulong value = 0;
        for (var shift = 0; shift < 64; shift += 7)
        {
            var group = Byte();
            value |= (ulong)(group & 0x7F) << shift;
            if (group < 0x80)
                return value;
        }
        throw new InvalidDataException("A varint does not end");
    }
}
