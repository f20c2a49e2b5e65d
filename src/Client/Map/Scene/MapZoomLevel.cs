namespace tovo.Map;

public enum MapZoomLevel
{
    /// <summary>The close view.</summary>
    LEVEL_1,
    LEVEL_2,
    LEVEL_3,

    /// <summary>The overview of the kingdom.</summary>
    LEVEL_4,
}
