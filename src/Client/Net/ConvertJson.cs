using System.Globalization;
using System.Text.Json;

namespace tovo.Net;

/// <summary>
/// Turns server JSON into plain values. A node's number is digits with at most one point; any other text, a sign or an
/// exponent included, reads as 0.
/// </summary>
public static partial class ConvertJson
{
    private const NumberStyles Strict = NumberStyles.AllowDecimalPoint;
    private static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;

    /// <summary>
    /// Received numbers keep the digits as sent, because their raw text is returned. Objects,
    /// arrays and null give an empty text.
    /// </summary>
    public static string ToString(object? value) =>
        value switch
        {
            JsonValue node when node.TryGetValue(out string? text) => text,
            JsonValue node when node.TryGetValue(out JsonElement received) => received.GetRawText(),
            JsonValue node => node.ToJsonString().Trim('"'),
            JsonNode or null => "",
            _ => Convert.ToString(value, Invariant) ?? "",
        };

    /// <summary>
    /// The finite check matters because TryParse also succeeds with infinity when the digits exceed
    /// the type's range.
    /// </summary>
    public static double ToDouble(object? value) =>
        value is JsonNode
            ? double.TryParse(ToString(value), Strict, Invariant, out var number) && double.IsFinite(number)
                ? number
                : 0
            : Convert.ToDouble(value, Invariant);

    public static float ToFloat(object? value) =>
        value is JsonNode
            ? float.TryParse(ToString(value), Strict, Invariant, out var number) && float.IsFinite(number)
                ? number
                : 0
            : (float)ToDouble(value);

    /// <summary>
    /// Halves round to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. A number outside the int
    /// range throws OverflowException instead of giving 0.
    /// </summary>
    public static int ToInt32(object? value) => Convert.ToInt32(ToDouble(value));

    public static uint ToUInt32(object? value) => Convert.ToUInt32(ToDouble(value));

    /// <summary>
    /// Going through double keeps whole numbers exact only up to 2^53.
    /// </summary>
    public static long ToInt64(object? value) => Convert.ToInt64(ToDouble(value));

    /// <summary>
    /// Parsed as an integer, so 256 and 2.0 both give 0, with no rounding or overflow error.
    /// </summary>
    public static byte ToByte(object? value) =>
        value is JsonNode
            ? byte.TryParse(ToString(value), NumberStyles.Integer, Invariant, out var number)
                ? number
                : (byte)0
            : Convert.ToByte(value, Invariant);

    /// <summary>
    /// A node counts as true only for the word "true" in any casing; a node holding 1 is false.
    /// </summary>
    public static bool ToBoolean(object? value) =>
        value is JsonNode ? bool.TryParse(ToString(value), out var flag) && flag : Convert.ToBoolean(value, Invariant);

    /// <summary>Exact to the last digit; throws on anything but an unsigned whole number.</summary>
    public static ulong ToUInt64(object? value) =>
        ulong.TryParse(ToString(value), Strict, Invariant, out var number)
            ? number
            : throw new FormatException("Cannot parse " + ToString(value) + " to ulong");

    /// <summary>Takes any floating-point form, and rounds it.</summary>
    public static ulong To_UInt64(object? value) => Convert.ToUInt64(double.Parse(ToString(value), Invariant));

    public static bool HasChildNodes(object? value) => value is JsonObject { Count: > 0 } or JsonArray { Count: > 0 };
}
