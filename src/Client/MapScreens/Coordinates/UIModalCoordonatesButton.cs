namespace tovo.MapScreens;

/// <summary>Makes its node a button that opens <see cref="UIModalCoordinatesOptions"/> for a place.</summary>
public sealed class UIModalCoordonatesButton : UIModalButton
{
    private Vector3 _coordinates;

    /// <param name="coordinates">x, y and the kingdom, as players see them.</param>
    public void SetCoordinates(Vector3 coordinates) => _coordinates = coordinates;

    public override void OnClick()
    {
        var options = GameManager.Instance.uiModals.coordinatesOptionModal;
        options.SetInfo(_coordinates);
        (view, delayModal, darkOverlay) = (options, 0, true);
        base.OnClick();
    }
}
