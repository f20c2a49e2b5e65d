namespace tovo.Map;

/// <summary>The close view's gestures. Zooming right in on the player's castle enters the city.</summary>
public sealed partial class MapZoomLevel1TouchModule(Camera mapCamera, Node mapParent, ZoomRange zoomRange)
    : MapBaseTouchModule(mapCamera, mapParent, zoomRange)
{
    public const float PlainFieldOfView = 60;

    /// <summary>In map units from the middle of the view.</summary>
    private const float NearCastle = 1.5f;

    private float currentZoom;

    /// <summary>
    /// By a fight, and not by the player. The view then stays as it is until he has zoomed out himself, and while the fight
    /// shows it leads nowhere.
    /// </summary>
    public bool IsBroughtNear { get; set; }

    protected override float cameraZoomRatio => Camera.FieldOfView / PlainFieldOfView;

    private static MapController Map => MapController.Instance;

    public override void UpdateCurrentZoomLevel() => (currentZoom, IsBroughtNear) = (Camera.FieldOfView, false);

    protected override void ZoomTo(float zoom)
    {
        IsBroughtNear &= zoom <= Camera.FieldOfView || zoom < Zoom.Min + Zoom.Margin;
        currentZoom = zoom;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!Map.CameraAnimationIsRunning)
            Camera.FieldOfView = currentZoom = IsBroughtNear ? currentZoom : Zoom.SpringBack(currentZoom);
    }

    protected override bool TryLeave()
    {
        if ((IsBroughtNear && FightStage.IsAnySet) || !Game.Instance.HasUser)
            return false;
        var castle = GridHelperClass.Instance.GridToWorld(Game.Instance.User.GridPosition);
        if (Vector3.Distance(castle, -Map.MapParent.LocalPosition - Map.Offset) >= NearCastle)
            return false;
        GameManager.Instance.SwitchGameView();
        return true;
    }

    protected override void Tap(Vector2 position)
    {
        var hit = Map.CheckForKingdomCollision(position);
        switch (hit?.Tag)
        {
            case Constants.TAG_KINGDOM_MARCH:
                SoundManager.Instance.PlayTapSound();
                MarchManager.Instance.OnMarchObjectClicked(hit.GetInParents<March>()!, followMarch: false);
                break;
            case Constants.TAG_KINGDOM_TILE
            or Constants.TAG_KINGDOM_MONSTER when GameManager.Instance.LastSelectedMarch != null:
                GameManager.Instance.LastSelectedMarch = null;
                break;
            case Constants.TAG_KINGDOM_MONSTER:
                SoundManager.Instance.PlayTapSound();
                MonstersManager.Instance.OnMonsterClick(hit.GetInParents<MapMonster>()!);
                break;
            case Constants.TAG_KINGDOM_TILE when hit.Get<WorldTile>() is { } tile:
                SoundManager.Instance.PlayTapSound();
                GameManager.Instance.activeKingdomTile = tile;
                tile.OnClick();
                break;
        }
    }
}
