/*
 * Packs a message as a flag byte, an id, a route and the body, and reads it back in that order.
 * HasId and HasRoute decide for both directions which parts are present. Routes with a number in
 * the RouteTable travel as two bytes, so both sides need the same table.
 */
using System.Buffers.Binary;
using System.Text;

namespace Zund.Protocol;

/// <summary>
/// These values go over the wire, so their order must not change.
/// </summary>
public enum MessageKind
{
    Request,
    Notify,
    Response,
    Push,
}

/// <summary>The body of a data package. A response has no route; notifies and pushes have no id.</summary>
public sealed record Message(MessageKind Kind, ulong Id, string Route, byte[] Body)
{
    private const int NumberedRouteFlag = 1;

    public byte[] Encode(RouteTable routes)
    {
        var number = HasRoute(Kind) ? routes.NumberOf(Route) : null;
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        // The lowest bit marks a numbered route and the kind sits above it: a push with a number
        // gives 3 << 1 | 1 = 7.
        writer.Write((byte)((int)Kind << 1 | (number is null ? 0 : NumberedRouteFlag)));
        if (HasId(Kind))
            writer.Write7BitEncodedInt64((long)Id);
        if (number is { } route)
            writer.Write([(byte)(route >> 8), (byte)route]);
        else if (HasRoute(Kind))
            WriteRouteName(writer);
        // The body carries no length; Decode takes all that is left.
        writer.Write(Body);
        return stream.ToArray();
    }

    public static Message Decode(ReadOnlySpan<byte> bytes, RouteTable routes)
    {
        var reader = new ByteReader(bytes);
        var flag = reader.Byte();
        var kind = (MessageKind)(flag >> 1 & 7);
        // Three bits can hold 4 to 7 as well, which name no kind.
        if (!Enum.IsDefined(kind))
            throw new InvalidDataException($"Unknown message kind {kind}");

        var id = HasId(kind) ? reader.Varint() : 0;
        var route =
            !HasRoute(kind) ? ""
            : (flag & NumberedRouteFlag) != 0 ? routes.NameOf(BinaryPrimitives.ReadUInt16BigEndian(reader.Take(2)))
            : Encoding.UTF8.GetString(reader.Take(reader.Byte()));
        return new Message(kind, id, route, reader.Rest.ToArray());
    }

    private void WriteRouteName(BinaryWriter writer)
    {
        // The limit applies to UTF-8 bytes, not characters, as the length must fit in one byte.
        var name = Encoding.UTF8.GetBytes(Route);
        if (name.Length > byte.MaxValue)
            throw new ArgumentException($"The route {Route} is longer than 255 bytes");
        writer.Write((byte)name.Length);
        writer.Write(name);
    }

    private static bool HasId(MessageKind kind) => kind is MessageKind.Request or MessageKind.Response;

    private static bool HasRoute(MessageKind kind) => kind != MessageKind.Response;
}
