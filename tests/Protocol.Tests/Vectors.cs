namespace Zund.Protocol.Tests;

/// <summary>Bytes produced by the protocol's published encoder.</summary>
internal static class Vectors
{
    public static JsonNode Read() =>
        JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "vectors.json")))!;

    public static IEnumerable<JsonNode> Cases(string group) => Read()[group]!.AsArray().OfType<JsonNode>();

    /// <summary>A handshake's "sys" that declares the vectors' route numbers and schemas.</summary>
    public static JsonObject Sys(int heartbeat = 0) =>
        new()
        {
            ["heartbeat"] = heartbeat,
            ["dict"] = new JsonObject
            {
                ["258"] = 258,
                ["7"] = 7,
                ["onLists"] = 9,
            },
            ["protos"] = new JsonObject
            {
                ["client"] = Read()["schemas"]!.DeepClone(),
                ["server"] = Read()["schemas"]!.DeepClone(),
            },
        };
}
