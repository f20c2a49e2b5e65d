namespace Zund.Engine;

/// <summary>A named animation: <paramref name="Sample"/> poses the nodes for a time from 0 to 1.</summary>
public sealed record Clip(string Name, float Duration, Action<float> Sample)
{
    public bool Loops { get; init; }

    /// <summary>The clip that follows; without one the last pose stays.</summary>
    public string? Next { get; init; }

    /// <summary>Calls made as playing passes a normalised time.</summary>
    public (float At, Action Call)[] Events { get; init; } = [];
}
