/*
 * Gives PinchAmount its limits and speeds, and sets the window's size when the smoothed amount
 * changes.
 */
namespace tovo.UI;

/// <summary>Resizes the window of a scroll view.</summary>
public sealed class UIPinchToScale(ScrollView scrollView) : PinchAmount
{
    private Vector2 baseScale;

    public Vector2 scaleWeights { get; init; } = Vector2.One;
    public float minScaleAmount { get; init; } = 1;
    public float maxScaleAmount { get; init; } = 2;
    public float sensitivity { get; init; } = 1;
    public float smoothingSpeed { get; init; } = 12;
    public float ScaleAmount => Amount;

    protected override float Min => minScaleAmount;
    protected override float Max => maxScaleAmount;
    protected override float Sensitivity => sensitivity;
    protected override float Smoothing => smoothingSpeed;

    /// <summary>
    /// Taken before any scaling, because Apply multiplies this size afresh each time and so never
    /// compounds.
    /// </summary>
    protected override void OnStarted() => baseScale = scrollView.Node.Widget.Size;

    /// <summary>
    /// A 300 by 200 window at amount 1.5 with weights (1, 0.5) becomes 450 by 150.
    /// </summary>
    protected override void Apply() => scrollView.Node.Widget.Size = baseScale * Amount * scaleWeights;
}
