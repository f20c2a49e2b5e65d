namespace Zund.Engine;

/// <summary>What a world canvas is seen through.</summary>
public interface ICanvasProjection
{
    /// <summary>Screen pixels to a unit of the canvases that are <see cref="WorldWidgets"/>.</summary>
    float WidgetScale => 1;

    /// <summary>Gives screen pixels, origin bottom left; false when the point is behind the viewer or it is off.</summary>
    bool TryProject(Vector3 world, out Vector2 screen);
}
