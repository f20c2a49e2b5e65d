namespace tovo.Map;

/// <summary>The clouds over the whole map. The masks of tiles and marches cut their holes.</summary>
public sealed class FogOfWarOverlayController(Node mapParent)
    : ScrollingLayer(
        mapParent,
        new Fog { SortingLayer = MapLayers.Fog, IsLifted = () => MapController.Instance.IsFogLifted },
        "map_clouds",
        24
    )
{
    private static readonly Vector2 Wind = new(0.12f, 0.03f);

    /// <summary>After which the wind has moved the clouds by whole copies of their picture.</summary>
    private const double RoundSeconds = 800;

    protected override Vector2 Drift => Wind * (float)(Clock.Time % RoundSeconds);
}
