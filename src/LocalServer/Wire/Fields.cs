using System.Globalization;
using System.Text.Json;

namespace Zund.LocalServer;

/// <summary>Typed reading of what a client sent. A missing, mistyped or out-of-range value refuses the request.</summary>
public class Fields(JsonNode? json)
{
    private const int MaxTextLength = 4096;

    public JsonObject Body { get; } = json as JsonObject ?? throw Refuse(InvalidRequest);

    public IEnumerable<string> Keys => Body.Select(member => member.Key);

    public bool Has(string key) => Body[key] is not null;

    /// <summary>A whole number, bare or quoted, and by default not negative.</summary>
    public int Int(string key, int min = 0, int max = int.MaxValue) => (int)Long(key, min, max);

    public long Long(string key, long min = 0, long max = long.MaxValue) => Number(Scalar(Body[key]), min, max);

    public int? OptionalInt(string key, int min = 0, int max = int.MaxValue) => Has(key) ? Int(key, min, max) : null;

    /// <summary>The number of a member of an enumeration.</summary>
    public T Enum<T>(string key)
        where T : struct, Enum =>
        (T)System.Enum.ToObject(typeof(T), Int(key)) is var value && System.Enum.IsDefined(value)
            ? value
            : throw Refuse(InvalidRequest);

    public string Text(string key, int maxLength = MaxTextLength) =>
        Scalar(Body[key]) is var text && text.Length <= maxLength ? text : throw Refuse(InvalidRequest);

    public string? OptionalText(string key, int maxLength = MaxTextLength) => Has(key) ? Text(key, maxLength) : null;

    /// <summary>True for true or 1; false for false, 0 or an absent key.</summary>
    public bool Flag(string key) =>
        OptionalText(key) switch
        {
            "true" or "1" => true,
            "false" or "0" or null => false,
            _ => throw Refuse(InvalidRequest),
        };

    /// <summary>A nested object, which some routes send as JSON inside a string.</summary>
    public Fields Object(string key) => new(Nested(key));

    /// <summary>The objects of an array; none when the key is absent.</summary>
    public List<Fields> Objects(string key) => [.. Elements(key).Select(element => new Fields(element))];

    public List<int> Ints(string key, int min = 0) =>
        [.. Elements(key).Select(element => (int)Number(Scalar(element), min, int.MaxValue))];

    /// <summary>For numbers that arrive as keys.</summary>
    public static int ToInt(string text) => (int)Number(text, 0, int.MaxValue);

    /// <summary>False for a duplicate key, bad UTF-8 or a lone surrogate, which the parser notices only when they are read.</summary>
    internal static bool IsSound(JsonNode? json)
    {
        try
        {
            return json switch
            {
                JsonObject members => members.All(member => IsSound(member.Value)),
                JsonArray elements => elements.All(IsSound),
                JsonValue value when value.GetValueKind() == JsonValueKind.String => value.GetValue<string>()
                    is not null,
                _ => true,
            };
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException)
        {
            return false;
        }
    }

    private static JsonNode? Sound(JsonNode? json) => IsSound(json) ? json : throw Refuse(InvalidRequest);

    private JsonArray Elements(string key) => Has(key) ? Nested(key) as JsonArray ?? throw Refuse(InvalidRequest) : [];

    private JsonNode? Nested(string key)
    {
        try
        {
            return Body[key] is JsonValue text ? Sound(JsonNode.Parse(text.ToString())) : Body[key];
        }
        catch (JsonException)
        {
            throw Refuse(InvalidRequest);
        }
    }

    private static string Scalar(JsonNode? node) => (node as JsonValue)?.ToString() ?? throw Refuse(InvalidRequest);

    private static long Number(string text, long min, long max) =>
        long.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
        && value >= min
        && value <= max
            ? value
            : throw Refuse(InvalidRequest);
}
