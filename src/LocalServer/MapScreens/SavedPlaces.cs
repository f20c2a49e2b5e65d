namespace Zund.LocalServer.MapScreens;

/// <summary>A player's bookmarks, in the order in which they were last saved.</summary>
public sealed class SavedPlaces
{
    /// <param name="Coordinate">The tile's id.</param>
    public sealed record Place(int Slot, int Avatar, string Name, int Coordinate);

    public List<Place> All { get; init; } = [];
}
