/*
 * Scales a follower by where the camera's field of view lies between the zoom limits.
 */
namespace tovo.UI;

/// <summary>A follower whose size goes with the close view's zoom.</summary>
public class UIScaleBasedOnCameraFOV : UIFollowMapElement
{
    /// <summary>
    /// While both scales are equal, zooming leaves the size alone.
    /// </summary>
    public float scaleAtMinFOV { get; set; } = 0.65f;
    public float scaleAtMaxFOV { get; set; } = 0.65f;

    public override void DoUpdate()
    {
        base.DoUpdate();
        var map = MapController.Instance;
        // A view of 30 between limits of 20 and 60 gives 0.25.
        var share = (map.MapCamera.FieldOfView - map.MapTouch.MinFOV) / (map.MapTouch.MaxFOV - map.MapTouch.MinFOV);
        Node.LocalScale = new Vector3(float.Lerp(scaleAtMinFOV, scaleAtMaxFOV, share));
    }
}
