/*
 * Saves the camera's position and size once, at the start, so Escape returns to that view after
 * any number of zooms.
 */
namespace tovo.Metrics;

/// <summary>On a camera: a click zooms onto the collider under it, and Escape restores the view.</summary>
public sealed class ZoomCameraTest : Component
{
    private Camera _camera = null!;
    private (Vector3 Position, float Size) _home;

    protected override void OnStarted()
    {
        _camera = Node.Require<Camera>();
        _home = (Node.Position, _camera.OrthographicSize);
    }

    protected override void OnUpdate()
    {
        if (Input.EscapePressed)
            (Node.Position, _camera.OrthographicSize) = _home;
        else if (
            Pointer.WentDown
            && BoxCollider.Raycast(_camera.ScreenToRay(Pointer.Position))?.Node.Get<BoxCollider>() is { } box
        )
        {
            // Keeps the camera's own Z, so that it moves across the scene but not into it.
            Node.Position = box.Node.LocalToWorld(box.Center) with { Z = Node.Position.Z };
            // The size is half the view's height: a box 3 high at scale 2 needs 6, hence 3.
            _camera.OrthographicSize = box.Size.Y * box.Node.WorldScale.Y / 2;
        }
    }
}
