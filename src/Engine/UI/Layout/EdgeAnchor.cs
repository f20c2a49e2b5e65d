namespace Zund.Engine;

/// <summary>A line across another node's box (0 is its left or bottom, 1 its right or top), plus a distance.</summary>
public readonly record struct EdgeAnchor(Node Target, float Relative, float Absolute = 0);
