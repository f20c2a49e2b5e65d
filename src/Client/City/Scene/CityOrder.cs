namespace tovo.City;

/// <summary>The city's drawing orders. The items' image layers lie from 3000 up: roads, yards, then all that stands.</summary>
public static class CityOrder
{
    public const int Ground = 1000;
    public const int TroddenGround = 1001;
    public const int Trench = 2000;
    public const int Outskirts = 2900;
    public const int Grid = 3150;
    public const int FarWalls = 3190;
    public const int Sprites = 3200;
    public const int NearWalls = 3210;

    /// <summary>Over a lifted building's yard and under its body.</summary>
    public const int Footprint = 3350;

    /// <summary>Added to the orders of an item that must show over the others.</summary>
    public const int Raised = 200;

    /// <summary>For a tree that the building held over it would hide.</summary>
    public const int OverRaised = 400;
}
