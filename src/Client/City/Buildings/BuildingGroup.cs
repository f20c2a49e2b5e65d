namespace tovo;

/// <summary>The tab of the build menu that lists a type.</summary>
public enum BuildingGroup
{
    NONE,
    ECONOMY,
    MILITARY,
    DECORATION,
}
