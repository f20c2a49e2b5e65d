namespace tovo.Map;

/// <summary>Camera sizes. A pinch may go into the margin inside either limit, from where the view springs back.</summary>
public readonly partial record struct ZoomRange(float Default, float Min, float Max, float Margin)
{
    private const float Springiness = 2;

    /// <summary>One frame's step out of a margin.</summary>
    public float SpringBack(float zoom) =>
        float.Lerp(zoom, Math.Clamp(zoom, Min + Margin, Max - Margin), Math.Min(1, Springiness * Clock.DeltaTime));
}
