using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zund.Protocol;

internal static class Json
{
    private static readonly JsonSerializerOptions Writing = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static byte[] Encode(JsonNode node) => JsonSerializer.SerializeToUtf8Bytes(node, Writing);

    /// <summary>An empty body and a bare null both read as the empty object.</summary>
    public static JsonNode Decode(byte[] bytes) =>
        (bytes.Length == 0 ? null : JsonNode.Parse(bytes)) ?? new JsonObject();

    /// <summary>Reads a number of any width, bare or quoted; 0 when absent.</summary>
    public static double Number(JsonNode? node) =>
        node is null ? 0 : double.Parse(node.ToString(), CultureInfo.InvariantCulture);
}
