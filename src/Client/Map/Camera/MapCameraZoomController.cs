/*
 * Eases the camera's view size to a target through a tween that carries this component as its id,
 * by which the next zoom finds it.
 */
namespace tovo;

/// <summary>Zooms a map camera by itself. The map takes no touches meanwhile.</summary>
public sealed class MapCameraZoomController(Camera mapCamera) : Component
{
    public float CameraSize
    {
        get => mapCamera.ViewSize;
        set => mapCamera.ViewSize = value;
    }

    public void AnimateCameraSize(float targetValue, float duration, Action? onCompletion = null)
    {
        // Completing an earlier zoom runs its ending, which turns touches back on, so this must
        // come before they are turned off.
        Tween.Kill(this, complete: true);
        MapManager.Instance.SetUserInputManagerStatus(false);
        Tween
            .To(() => CameraSize, size => CameraSize = size, targetValue, duration)
            .SetEase(Ease.OutSine)
            .SetId(this)
            .OnComplete(() =>
            {
                MapManager.Instance.SetUserInputManagerStatus(true);
                MapController.Instance.MapTouch.UpdateCurrentZoomLevel();
                // Last, so that a zoom started from here keeps touches off.
                onCompletion?.Invoke();
            });
    }
}
