namespace tovo.Map;

// What nothing calls now.
public sealed partial class MapLevel4ZoomController
{
    public bool ShowsAsCleared(Vector2 displayCoords) => _known[(int)displayCoords.X, (int)displayCoords.Y];
}
