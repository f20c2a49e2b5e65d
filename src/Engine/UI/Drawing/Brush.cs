namespace Zund.Engine;

/// <summary>What the panels and controls above a graphic do to it.</summary>
public readonly record struct Brush(float Alpha, bool Grey, bool Flipped)
{
    /// <summary>The state of the hovered or pressed button that the graphic is part of.</summary>
    internal ControlState Look { get; init; }
}
