/*
 * Serialises an object to JSON, public fields included, and hashes the text, so objects with equal
 * JSON share a key whatever their types.
 */
using System.Text.Json;

namespace tovo.Metrics;

public static class MD5HashGenerator
{
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    /// <summary>A digest of the object's public contents; null when it cannot be serialised.</summary>
    public static string? GenerateKey(object? obj)
    {
        if (obj == null)
            throw new ArgumentNullException(null, "Null as parameter is not allowed");
        // A reference cycle, for one, raises JsonException and gives null, whereas a null argument
        // throws.
        try
        {
            return Utils.GenerateMD5(JsonSerializer.Serialize(obj, Options));
        }
        catch (Exception error) when (error is JsonException or NotSupportedException)
        {
            Log.Warning("Hash has not been generated.");
            return null;
        }
    }
}
