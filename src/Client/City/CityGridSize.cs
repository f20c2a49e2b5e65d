namespace tovo.City;

/// <summary>The city grid at one castle level, in cells; the radius rounds its corners.</summary>
public sealed class CityGridSize(JsonNode? json)
{
    public int Width { get; } = json.Int("width");
    public int Height { get; } = json.Int("height");
    public int Radius { get; } = json.Int("radius");
}
