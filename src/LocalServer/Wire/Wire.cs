using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zund.LocalServer;

/// <summary>
/// Turns objects into JSON as the client can read it: camel-case keys, nulls left out, enumerations as numbers,
/// no exponents, dates with milliseconds. Saves and tables use the same form.
/// </summary>
public static class Wire
{
    internal static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters = { new DateConverter(), new PlainDoubleConverter(), new EnumNumberConverter() },
    };

    public static JsonNode ToJson(object? value) => JsonSerializer.SerializeToNode(value, Options) ?? new JsonObject();

    public static T To<T>(this JsonNode json) => json.Deserialize<T>(Options)!;

    /// <summary>Copies the members of an object, usually an anonymous one, into this one.</summary>
    public static JsonObject Merge(this JsonObject target, object? members)
    {
        foreach (var (key, value) in ToJson(members).AsObject())
            target[key] = value?.DeepClone();
        return target;
    }

    /// <summary>The object under a key, made if need be: for a key that several areas fill.</summary>
    public static JsonObject Section(this JsonObject target, string key) =>
        (target[key] ??= new JsonObject()).AsObject();

    private sealed class DateConverter : JsonConverter<DateTimeOffset>
    {
        public override DateTimeOffset Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetDateTimeOffset();

        public override void Write(Utf8JsonWriter writer, DateTimeOffset value, JsonSerializerOptions options) =>
            writer.WriteStringValue(
                value.UtcDateTime.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture)
            );
    }

    private sealed class PlainDoubleConverter : JsonConverter<double>
    {
        public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetDouble();

        public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) =>
            writer.WriteNumberValue((decimal)value);
    }
}
