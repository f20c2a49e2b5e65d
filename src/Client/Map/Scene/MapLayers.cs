namespace tovo.Map;

/// <summary>The map's sorting layers, from back to front. Within one, what is nearer is drawn later.</summary>
public static class MapLayers
{
    public const int Ground = 0;
    public const int Decals = 1;
    public const int Lines = 2;
    public const int Trees = 3;
    public const int Objects = 4;

    /// <summary>What the names of places are written on, so that they hide nobody.</summary>
    public const int Names = 5;
    public const int Figures = 6;
    public const int Effects = 7;
    public const int Plates = 8;
    public const int Fog = 9;
    public const int OverFog = 10;
}
