namespace Zund.LocalServer.Map;

/// <summary>What the client is told of one site.</summary>
public sealed class TileRecord(string kind, JsonObject body)
{
    /// <summary>The client's word for it. A field with troops on it becomes a "gathering".</summary>
    public string Kind { get; set; } = kind;
    public JsonObject Body => body;

    internal JsonObject AsNews() => new() { [Kind] = Body };
}
