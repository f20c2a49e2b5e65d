namespace Zund.Engine;

/// <summary>What the panels and controls above a graphic do to it.</summary>
public readonly record struct Brush(float Alpha, bool Grey, bool Flipped);
