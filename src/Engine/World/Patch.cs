namespace Zund.Engine;

/// <summary>A parallelogram in the world: its bottom left corner and its two sides.</summary>
internal readonly record struct Patch(Vector3 Corner, Vector3 Across, Vector3 Up);
