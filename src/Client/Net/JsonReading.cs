using System.Text.Json;

namespace tovo.Net;

/// <summary>
/// Null-safe reading of server JSON through <see cref="ConvertJson"/>. A missing member, a null member and a look-up
/// on anything but an object all give the fallback.
/// </summary>
public static class JsonReading
{
    /// <summary>The object that an untrusted text spells, or nothing.</summary>
    public static JsonObject? ParseObject(string text)
    {
        if (!text.TrimStart().StartsWith('{'))
            return null;
        try
        {
            return JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false }) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static JsonNode? GetValue(this JsonNode? json, string key) =>
        json is JsonObject members && members.TryGetPropertyValue(key, out var value) ? value : null;

    public static bool Has(this JsonNode? json, string key) => json.GetValue(key) != null;

    /// <summary>An array's elements, null holes included; nothing for any other node.</summary>
    public static IReadOnlyList<JsonNode?> Elements(this JsonNode? json) => json is JsonArray array ? [.. array] : [];

    /// <summary>An object's non-null members in order; nothing for any other node.</summary>
    public static IEnumerable<(string Key, JsonNode Value)> Members(this JsonNode? json) =>
        json is JsonObject members ? members.Where(m => m.Value != null).Select(m => (m.Key, m.Value!)) : [];

    /// <summary>The values of an object or the elements of an array, in order and without nulls.</summary>
    public static IEnumerable<JsonNode> Children(this JsonNode? json) =>
        json.Members().Select(member => member.Value).Concat(json.Elements().OfType<JsonNode>());

    /// <summary>
    /// A node is otherwise built when it is first reached. Called on the socket's thread, this leaves the main thread
    /// only the reading.
    /// </summary>
    public static void BuildAll(this JsonNode? json)
    {
        foreach (var child in json.Children())
            child.BuildAll();
    }

    public static Dictionary<string, int> ToNamedInts(this JsonNode? json) =>
        json.Members().ToDictionary(member => member.Key, member => member.Value.AsInt());

    /// <summary>A member that is a server date, in UTC.</summary>
    public static DateTime? Date(this JsonNode? json, string key) => Utils.GetDateValue(json.GetValue(key));

    public static int AsInt(this JsonNode? json) => ConvertJson.ToInt32(json);

    public static uint AsUInt(this JsonNode? json) => ConvertJson.ToUInt32(json);

    public static long AsLong(this JsonNode? json) => ConvertJson.ToInt64(json);

    public static ulong AsULong(this JsonNode? json) => ConvertJson.ToUInt64(json);

    public static float AsFloat(this JsonNode? json) => ConvertJson.ToFloat(json);

    public static double AsDouble(this JsonNode? json) => ConvertJson.ToDouble(json);

    public static bool AsBool(this JsonNode? json) => ConvertJson.ToBoolean(json);

    public static string AsText(this JsonNode? json) => ConvertJson.ToString(json);

    public static int Int(this JsonNode? json, string key, int fallback = 0) => json.GetValue(key)?.AsInt() ?? fallback;

    public static uint UInt(this JsonNode? json, string key, uint fallback = 0) =>
        json.GetValue(key)?.AsUInt() ?? fallback;

    public static long Long(this JsonNode? json, string key, long fallback = 0) =>
        json.GetValue(key)?.AsLong() ?? fallback;

    public static ulong ULong(this JsonNode? json, string key, ulong fallback = 0) =>
        json.GetValue(key)?.AsULong() ?? fallback;

    public static float Float(this JsonNode? json, string key, float fallback = 0) =>
        json.GetValue(key)?.AsFloat() ?? fallback;

    public static double Double(this JsonNode? json, string key, double fallback = 0) =>
        json.GetValue(key)?.AsDouble() ?? fallback;

    public static bool Bool(this JsonNode? json, string key, bool fallback = false) =>
        json.GetValue(key)?.AsBool() ?? fallback;

    public static string Text(this JsonNode? json, string key, string fallback = "") =>
        json.GetValue(key)?.AsText() ?? fallback;
}
