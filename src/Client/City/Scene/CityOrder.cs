namespace tovo.City;

/// <summary>The city's drawing orders. The items' image layers lie from 3000 up: roads, yards, then all that stands.</summary>
public static class CityOrder
{
    public const int Ground = 1000;
    public const int Trench = 2000;
    public const int Grid = 3150;
    public const int Sprites = 3200;

    /// <summary>Added to the orders of an item that must show over the others.</summary>
    public const int Raised = 200;
}
