namespace Zund.Engine;

/// <summary>The pointer as a control sees it, in screen pixels with the origin at the bottom left.</summary>
public readonly record struct PointerEvent(Vector2 Position, Vector2 Delta, Vector2 PressPosition, bool IsDragging)
{
    /// <summary>The mouse is the first finger.</summary>
    public int Id => 0;
}
