namespace tovo.UI;

/// <summary>Confines a camera to the band of <see cref="NGUIFillPanels"/>, on a screen that has one.</summary>
public sealed class NGUIResizeCanvas(Camera? mCamera) : Component
{
    public Listeners OnCameraRectChanged { get; } = new();

    protected override void OnStarted()
    {
        if (mCamera == null || NGUIFillPanels.Instance is not { ResizeOnAndroid: true } panels)
            return;
        var band = panels.AndroidSafeZone;
        mCamera.Viewport = Rect.FromCorners(band.Min / panels.ScreenSize, band.Max / panels.ScreenSize);
        OnCameraRectChanged.Invoke();
    }
}
