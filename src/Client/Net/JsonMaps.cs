using System.Globalization;

namespace tovo.Net;

/// <summary>Reads the JSON objects whose keys are numbers written as text.</summary>
public static class JsonMaps
{
    /// <summary>The members in order, without those whose key is no number.</summary>
    public static IEnumerable<(int Key, JsonNode Value)> NumberedMembers(this JsonNode? json)
    {
        foreach (var (key, value) in json.Members())
        {
            if (int.TryParse(key, CultureInfo.InvariantCulture, out var number))
                yield return (number, value);
        }
    }

    public static Dictionary<int, T> ToMap<T>(this JsonNode? json, Func<JsonNode, T> read)
    {
        var map = new Dictionary<int, T>();
        foreach (var (key, value) in json.NumberedMembers())
            map[key] = read(value);
        return map;
    }

    public static Dictionary<uint, T> ToUnsignedMap<T>(this JsonNode? json, Func<JsonNode, T> read) =>
        json.ToMap(read).ToDictionary(entry => (uint)entry.Key, entry => entry.Value);

    public static Dictionary<int, int> ToIntMap(this JsonNode? json) => json.ToMap(value => value.AsInt());

    /// <summary>A list of the given length in which member "n" is entry n - 1. Gaps keep the default value.</summary>
    public static List<T?> ToTable<T>(this JsonNode? json, int length, Func<JsonNode, T> read) =>
        [.. Enumerable.Range(1, length).Select(n => json.GetValue($"{n}") is { } entry ? read(entry) : default)];
}
