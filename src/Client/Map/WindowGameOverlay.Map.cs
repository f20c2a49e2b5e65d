/*
 * Keeps the overlay's zoom button in step with the map. Zoom builds the button and stores its
 * icon, so it must run before FollowMapZoom's subscriptions, or other callers, touch that icon.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    private Image _changeMapZoomButtonImage = null!;

    /// <summary>The place of the home indicator and the coordinates, which the map fills and shows.</summary>
    public Node MapIndicators { get; } = Ui.Column(0).AlignChildren(Align.Center).Named("Map Indicators").Hidden();

    public void OnChangeMapZoomButtonPressed() => Manager.uiComponents.mapManager.ChangeMapZoomLevel();

    public void UpdateZoomButtonImage(MapZoomLevel zoomLevel)
    {
        // The levels between these two leave the icon alone, so it keeps pointing the way it did
        // at the last end reached.
        if (zoomLevel is MapZoomLevel.LEVEL_1 or MapZoomLevel.LEVEL_4)
            _changeMapZoomButtonImage.SpriteName = zoomLevel == MapZoomLevel.LEVEL_1 ? "zoom-out" : "zoom-in";
    }

    public void PingZoomButton()
    {
        var image = _changeMapZoomButtonImage.Node;
        // Finishes a punch still under way, so that quick pings each start from the resting scale.
        image.KillTweens(complete: true);
        image.PunchScale(new Vector3(0.4f), 0.2f).OnComplete(_changeMapZoomButtonImage.ShineOnce);
    }

    private void FollowMapZoom()
    {
        WhileEnabled(MapManager.CurrentMapZoomLevelProperty.Subscribe(UpdateZoomButtonImage));
        WhileEnabled(CameraSizeTrigger.OnReachedCameraSizeEvent.Subscribe(PingZoomButton));
    }

    private Node Zoom()
    {
        var zoom = Theme.HudButton("zoom-out", null, OnChangeMapZoomButtonPressed, Tone.Blue).Named("Zoom");
        _changeMapZoomButtonImage = zoom.Face.Find("Icon")!.Require<Image>();
        return zoom;
    }
}
