/*
 * Translates JSON bodies to a compact binary form and back, led by the schema of their route.
 * FieldsOf turns a schema into Field records; WriteMessage and ReadMessage work through these and
 * call WriteValue and ReadValue, which come back to them for nested messages. The bytes hold tags
 * instead of names, so both sides need the same schema. What the write methods emit must match
 * what the read methods expect, and a change to one needs the same change in the other.
 */
using System.Buffers.Binary;
using System.Text;

namespace Zund.Protocol;

/// <summary>Reads and writes the bodies one side sends: binary for a route with a schema, else JSON.</summary>
public sealed class BodyCodec(JsonObject? schemas)
{
    private const int MaxDepth = 64;
    private const int VarintWire = 0;
    private const int DoubleWire = 1;
    private const int BytesWire = 2;
    private const int FloatWire = 5;

    private sealed record Field(string Name, string Option, string Type, int Tag)
    {
        public bool Repeated => Option == "repeated";

        /// <summary>
        /// Any type not listed, a string or a nested message, is written with its length in front.
        /// </summary>
        public int Wire =>
            Type switch
            {
                "uInt32" or "int32" or "sInt32" => VarintWire,
                "double" => DoubleWire,
                "float" => FloatWire,
                _ => BytesWire,
            };

        /// <summary>Lists of numbers share one header and carry a count.</summary>
        public bool Packed => Repeated && Wire != BytesWire;
    }

    public byte[] Encode(string route, JsonNode body) =>
        schemas?[route] is JsonObject schema ? WriteMessage(schema, body) : Json.Encode(body);

    public JsonNode Decode(string route, byte[] body) =>
        schemas?[route] is JsonObject schema ? ReadMessage(schema, body, depth: 0) : Json.Decode(body);

    private static IEnumerable<Field> FieldsOf(JsonObject schema) =>
        from entry in schema
        where entry.Key is not ("__tags" or "__messages")
        select new Field(
            entry.Key,
            $"{entry.Value?["option"]}",
            $"{entry.Value?["type"]}",
            (int)Json.Number(entry.Value?["tag"])
        );

    /// <summary>
    /// A message's own types come before the shared ones. Types declared in an enclosing message
    /// are not searched.
    /// </summary>
    private JsonObject Nested(JsonObject schema, string type) =>
        (schema["__messages"]?[type] ?? schemas?["message " + type]) as JsonObject
        ?? throw new InvalidDataException($"No schema for the type {type}");

    private byte[] WriteMessage(JsonObject schema, JsonNode message)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (var field in FieldsOf(schema))
        {
            // A JSON null counts as missing, and nulls within a list are dropped. Properties that
            // the schema does not name are not written.
            if (message[field.Name] is { } value)
                WriteField(writer, schema, field, field.Repeated ? [.. value.AsArray().OfType<JsonNode>()] : [value]);
            else if (field.Option == "required")
                throw new InvalidDataException($"The required field {field.Name} is missing");
        }
        return stream.ToArray();
    }

    /// <summary>
    /// Numbers [5, 7] under tag 3 become 24, 2, 5, 7: the header 3 &lt;&lt; 3 | 0, the count of
    /// items, the items. Strings and messages repeat the header before each item. An empty list
    /// writes nothing, so it reads back as absent.
    /// </summary>
    private void WriteField(BinaryWriter writer, JsonObject schema, Field field, JsonNode[] values)
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (i == 0 || !field.Packed)
                writer.Write7BitEncodedInt(field.Tag << 3 | field.Wire);
            if (i == 0 && field.Packed)
                writer.Write7BitEncodedInt(values.Length);
            WriteValue(writer, schema, field.Type, values[i]);
        }
    }

    private void WriteValue(BinaryWriter writer, JsonObject schema, string type, JsonNode value)
    {
        switch (type)
        {
            case "uInt32":
                // The checked casts throw on a negative number or one above long.MaxValue, where
                // plain casts would give a wrong value.
                writer.Write7BitEncodedInt64(checked((long)(ulong)Json.Number(value)));
                break;
            case "int32" or "sInt32":
                var signed = (long)Json.Number(value);
                // Zigzag keeps small negative numbers short: -3 becomes 5 and 3 becomes 6, while a
                // plain -3 would take ten bytes.
                writer.Write7BitEncodedInt64(signed << 1 ^ signed >> 63);
                break;
            case "double":
                writer.Write(Json.Number(value));
                break;
            case "float":
                writer.Write((float)Json.Number(value));
                break;
            case "string":
                // BinaryWriter puts the length in UTF-8 bytes before the text, as a varint, which
                // is what ReadValue takes first.
                writer.Write(value.ToString());
                break;
            default:
                // Built apart from the main stream, because its length has to go out before it.
                var nested = WriteMessage(Nested(schema, type), value);
                writer.Write7BitEncodedInt(nested.Length);
                writer.Write(nested);
                break;
        }
    }

    private JsonObject ReadMessage(JsonObject schema, ReadOnlySpan<byte> bytes, int depth)
    {
        // Each level is a recursive call, and running out of stack would end the whole process,
        // while this exception can be caught.
        if (depth > MaxDepth)
            throw new InvalidDataException("Messages are nested too deeply");

        var fields = FieldsOf(schema).ToDictionary(field => (ulong)field.Tag);
        var reader = new ByteReader(bytes);
        var message = new JsonObject();
        while (!reader.Rest.IsEmpty)
        {
            // An unknown field cannot be skipped: a list of numbers looks like a single number.
            var tag = reader.Varint() >> 3;
            // The shift has dropped the wire bits, so the schema's type alone decides how the
            // value is read.
            var field = fields.GetValueOrDefault(tag) ?? throw new InvalidDataException($"Unknown field {tag}");
            if (!field.Repeated)
            {
                // When a single field comes twice, the last value wins; a repeated one keeps
                // adding to its list.
                message[field.Name] = ReadValue(ref reader, schema, field.Type, depth);
                continue;
            }
            var list = (message[field.Name] ??= new JsonArray()).AsArray();
            // The list grows only as items are read, so a count that is too high fails in
            // ByteReader once the bytes run out.
            for (var left = field.Packed ? reader.Varint() : 1; left > 0; left--)
                list.Add(ReadValue(ref reader, schema, field.Type, depth));
        }
        return message;
    }

    /// <summary>
    /// A nested message gets a slice of just its own length, which is where its reading loop stops.
    /// </summary>
    private JsonNode ReadValue(ref ByteReader reader, JsonObject schema, string type, int depth) =>
        type switch
        {
            "uInt32" => reader.Varint(),
            "int32" or "sInt32" => Unzigzag(reader.Varint()),
            "double" => BinaryPrimitives.ReadDoubleLittleEndian(reader.Take(sizeof(double))),
            "float" => BinaryPrimitives.ReadSingleLittleEndian(reader.Take(sizeof(float))),
            "string" => Encoding.UTF8.GetString(reader.Take(reader.Varint())),
            _ => ReadMessage(Nested(schema, type), reader.Take(reader.Varint()), depth + 1),
        };

    /// <summary>
    /// Undoes the zigzag: 5 gives 2 ^ -1 = -3, and 6 gives 3 ^ 0 = 3.
    /// </summary>
    private static long Unzigzag(ulong value) => (long)(value >> 1) ^ -(long)(value & 1);
}
