namespace tovo;

/// <summary>A footprint in cells; -1 where the configuration gives none.</summary>
public sealed class BuildingSize(JsonNode? json = null)
{
    public int X { get; } = json.Int("x", -1);
    public int Y { get; } = json.Int("y", -1);
}
