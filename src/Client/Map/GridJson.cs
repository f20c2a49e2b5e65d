namespace tovo.Map;

public static class GridJson
{
    /// <summary>Reads a tile position that the server sends as two whole numbers.</summary>
    public static Vector2 Tile(this JsonNode? json, string xKey = "x", string yKey = "y", int fallback = 0) =>
        new(json.Int(xKey, fallback), json.Int(yKey, fallback));

    /// <summary>Reads the resource tiles that are switched on in a table of flags by resource type, then by level.</summary>
    public static IEnumerable<(MapCacheResource.ResourceType Type, int Level)> TileLevels(this JsonNode? json) =>
        from type in Enum.GetValues<MapCacheResource.ResourceType>()
        from level in json.GetValue($"{(int)type}").NumberedMembers()
        where level.Value.AsBool()
        select (type, level.Key);
}
