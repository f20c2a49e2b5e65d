namespace tovo.MapScreens;

public enum LavaWarningType
{
    None,

    /// <summary>The next shrink of the arena turns the tile to lava.</summary>
    ActiveWarning,
    OccupiedByLava,
}
