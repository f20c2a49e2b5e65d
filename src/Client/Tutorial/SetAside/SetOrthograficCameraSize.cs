/*
 * Changes a camera's orthographic size, by a tween or at once, and finishes only when the size has
 * been reached. The node has to resolve and carry a Camera.
 */
namespace tovo.Tutorial;

public sealed class SetOrthograficCameraSize : StateAction
{
    public Func<Node?>? gameobj { get; init; }
    public float cameraSize { get; init; } = 1;
    public float animationTime { get; init; } = 0.3f;

    protected override void OnEnter()
    {
        var camera = Resolve(gameobj)!.Require<Camera>();
        // Zero or a negative time skips the tween, and the state finishes within OnEnter.
        if (animationTime > 0)
        {
            Tween
                .To(() => camera.OrthographicSize, size => camera.OrthographicSize = size, cameraSize, animationTime)
                .SetTarget(camera.Node)
                .OnComplete(Finish);
            return;
        }
        camera.OrthographicSize = cameraSize;
        Finish();
    }
}
