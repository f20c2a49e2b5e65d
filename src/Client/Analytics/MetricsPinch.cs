/*
 * Reports a zoom while the wheel turns or the spread of the touches changes; with m_Type at None
 * the base class records nothing.
 */
namespace tovo.Metrics;

public sealed class MetricsPinch() : MetricsGesture("Zoom")
{
    public enum PinchView
    {
        None,
        City,
        Kingdom,
    }

    public PinchView m_Type { get; set; }

    protected override bool IsUnderWay => Pointer.Wheel != 0 || Touches.SpreadDelta != 0;
    protected override GameView? WatchedView =>
        m_Type == PinchView.None ? null
        : m_Type == PinchView.City ? GameView.City
        : GameView.Kingdom;
}
