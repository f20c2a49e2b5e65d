/*
 * Deserializes a table embedded in the assembly with Wire.Options, so that it may hold comments
 * and name enumeration members; an unknown name throws.
 */
using System.Text.Json;

namespace Zund.LocalServer;

/// <summary>Reads content/&lt;area&gt;/tables/&lt;name&gt;.json, which is built into the server.</summary>
public static class Tables
{
    public static T Load<T>(string name)
    {
        using var stream =
            typeof(Tables).Assembly.GetManifestResourceStream($"tables/{name}")
            ?? throw new FileNotFoundException($"There is no table named {name}");
        return JsonSerializer.Deserialize<T>(stream, Wire.Options)!;
    }
}
