/*
 * Re-applies the safe area either to the canvases under this node or to the stage's cameras, as
 * ControlType decides. The lifecycle hooks each pass their own moment to UpdateAt, which goes on
 * to UpdateSafeArea only if UpdateTimming contains that flag. No hook passes OnReciveMessage, so
 * with that flag alone an update comes only from a direct call to UpdateSafeArea.
 */
namespace tovo.UI;

/// <summary>On a root canvas: confines the canvases under it, or the cameras, to the part of the screen that nothing covers.</summary>
public sealed class SafeAreaController : Component
{
    [Flags]
    public enum AreaUpdateTiming
    {
        OnReciveMessage = 1,
        Created = 2,
        Enabled = 4,
        Started = 8,
        EveryFrame = 16,
    }

    public enum SafeAreaMethodType
    {
        CanvasBased,
        CameraBased,
    }

    public SafeAreaMethodType ControlType { get; init; }
    public AreaUpdateTiming UpdateTimming { get; init; } = AreaUpdateTiming.Created;

    public void UpdateSafeArea()
    {
        if (ControlType == SafeAreaMethodType.CameraBased)
        {
            // Cameras are searched from the stage's root, not from this node, so the component
            // reaches those outside its own canvas too.
            foreach (var camera in Stage.Root.GetAllInChildren<CameraPropertyOverrider>())
                camera.UpdateCameraProperty();
            return;
        }
        // The list is a snapshot, so an overrider may change the tree while the loop runs.
        foreach (var canvas in Node.GetAllInChildren<CanvasPropertyOverrider>().ToList())
            canvas.UpdateCanvasProperty(Node.Require<Canvas>().Order);
    }

    protected override void OnCreated() => UpdateAt(AreaUpdateTiming.Created);

    protected override void OnEnabled() => UpdateAt(AreaUpdateTiming.Enabled);

    protected override void OnStarted() => UpdateAt(AreaUpdateTiming.Started);

    protected override void OnUpdate() => UpdateAt(AreaUpdateTiming.EveryFrame);

    private void UpdateAt(AreaUpdateTiming moment)
    {
        if (UpdateTimming.HasFlag(moment))
            UpdateSafeArea();
    }
}
