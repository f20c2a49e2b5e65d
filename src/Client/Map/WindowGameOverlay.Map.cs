namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    private Image _changeMapZoomButtonImage = null!;

    // TODO(map): MapManager.ChangeMapZoomLevel; follow its zoom level with UpdateZoomButtonImage, and CameraSizeTrigger with PingZoomButton
    public void OnChangeMapZoomButtonPressed() => Manager.ShowComingSoonNotification();

    /// <param name="zoomLevel">From 0, the nearest, to 3; only these two change the picture.</param>
    public void UpdateZoomButtonImage(int zoomLevel)
    {
        if (zoomLevel is 0 or 3)
            _changeMapZoomButtonImage.SpriteName = zoomLevel == 0 ? "zoom-out" : "zoom-in";
    }

    public void PingZoomButton()
    {
        var image = _changeMapZoomButtonImage.Node;
        image.KillTweens(complete: true);
        image.PunchScale(new Vector3(0.4f), 0.2f).OnComplete(_changeMapZoomButtonImage.ShineOnce);
    }

    private Node Zoom()
    {
        var zoom = Theme.HudButton("zoom-out", null, OnChangeMapZoomButtonPressed, Tone.Blue).Named("Zoom");
        _changeMapZoomButtonImage = zoom.Face.Find("Icon")!.Require<Image>();
        return zoom;
    }
}
