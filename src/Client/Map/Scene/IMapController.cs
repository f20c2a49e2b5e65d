namespace tovo.Map;

/// <summary>Shows the map at one zoom level.</summary>
public interface IMapController
{
    /// <summary>Raised with the tile in the middle of the view, whenever the view has moved.</summary>
    event Action<Vector2>? OnUpdateMap;

    /// <summary>In tiles from the castle.</summary>
    float GetDistanceToShowHomeIndicator { get; }
    Vector2 CurrentGridReferencePoint { get; }

    void Show();

    void Hide();

    void ForceHide();

    void GoToCastle();
}
