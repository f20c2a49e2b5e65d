/*
 * Switches pinch zooming on or off in one step; without a script it does nothing.
 */
namespace tovo.Tutorial;

public sealed class SetPinchZoomState : InstantAction
{
    public UIPinchToZoom? pinchZoomScript { get; init; }
    public bool isActive { get; init; }

    protected override void Apply() => pinchZoomScript?.Enabled = isActive;
}
