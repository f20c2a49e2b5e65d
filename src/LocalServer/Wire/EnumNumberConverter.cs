/*
 * Handles enumerations in all JSON that goes through Wire.Options: the factory claims each enum
 * type and builds a For<T> for it, which does the reading and writing.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zund.LocalServer;

/// <summary>Writes enumerations as numbers, also as keys, and reads numbers or names, so that tables stay legible.</summary>
internal sealed class EnumNumberConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsEnum;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(For<>).MakeGenericType(type))!;

    private sealed class For<T> : JsonConverter<T>
        where T : struct, Enum
    {
        /// <summary>
        /// Any token but a number goes the way of a key, so a quoted value may be a name in any
        /// case.
        /// </summary>
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number
                ? (T)Enum.ToObject(type, reader.GetInt32())
                : ReadAsPropertyName(ref reader, type, options);

        /// <summary>
        /// Enum.Parse takes digits as well as names, so a key written as "3" reads back too.
        /// </summary>
        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            Enum.Parse<T>(reader.GetString()!, ignoreCase: true);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(Convert.ToInt32(value));

        /// <summary>
        /// A JSON key must be a string, so the number is written as decimal digits.
        /// </summary>
        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WritePropertyName(value.ToString("D"));
    }
}
