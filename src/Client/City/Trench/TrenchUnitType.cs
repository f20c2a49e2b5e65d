namespace tovo.City.Trench;

/// <summary>The pieces of the trench, in the order they are laid.</summary>
public enum TrenchUnitType
{
    NONE,
    SIDE_NORTH,
    CORNER_NORTH_NORTH_EAST,
    SIDE_NORTH_EAST,
    CORNER_NORTH_EAST,
    SIDE_EAST,
    CORNER_SOUTH_EAST,
    SIDE_SOUTH_EAST,
    CORNER_SOUTH_SOUTH_EAST,
    SIDE_SOUTH,
    CORNER_SOUTH_SOUTH_WEST,
    SIDE_SOUTH_WEST,
    CORNER_SOUTH_WEST,
    SIDE_WEST,
    CORNER_NORTH_WEST,
    SIDE_NORTH_WEST,
    CORNER_NORTH_NORTH_WEST,
}
