namespace tovo.Map;

/// <summary>The map's sorting layers, from back to front. Within one, what is nearer is drawn later.</summary>
public static class MapLayers
{
    public const int Ground = 0;
    public const int Decals = 1;
    public const int Lines = 2;
    public const int Trees = 3;
    public const int Objects = 4;
    public const int Figures = 5;
    public const int Effects = 6;
    public const int Plates = 7;
    public const int Fog = 8;
    public const int OverFog = 9;
}
