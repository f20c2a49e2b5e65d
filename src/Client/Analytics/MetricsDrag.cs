/*
 * Reports a drag while the pointer is down and has moved; with m_Type at None the watched view is
 * null and nothing is recorded.
 */
namespace tovo.Metrics;

public sealed class MetricsDrag() : MetricsGesture("Drag")
{
    public enum DragView
    {
        None,
        City,
        Kingdom,
    }

    public DragView m_Type { get; set; }

    protected override bool IsUnderWay => Pointer.IsDown && Pointer.HasDragged;
    protected override GameView? WatchedView =>
        m_Type == DragView.None ? null
        : m_Type == DragView.City ? GameView.City
        : GameView.Kingdom;
}
