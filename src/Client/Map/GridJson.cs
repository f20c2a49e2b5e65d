namespace tovo.Map;

public static class GridJson
{
    /// <summary>Reads a tile position that the server sends as two whole numbers.</summary>
    public static Vector2 Tile(this JsonNode? json, string xKey = "x", string yKey = "y", int fallback = 0) =>
        new(json.Int(xKey, fallback), json.Int(yKey, fallback));
}
