using tovo.UserInput;

namespace tovo.Map;

/// <summary>
/// Glides in on a fight of the player's when it begins in his sight, and gives him his view back after the result. Whatever
/// he does with the view ends that, and under an open page it stands still.
/// </summary>
public sealed class FightCamera : Singleton<FightCamera>
{
    private const float GlideSeconds = 1.3f;
    private const float BackSeconds = 1;

    /// <summary>For the result.</summary>
    private const float StaySeconds = 4.6f;

    /// <summary>What the fight fills of the window, together with what it is about.</summary>
    private const float ShareOfHeight = 0.53f;
    private const float ShareOfHeightAtWall = 0.59f;

    /// <summary>In degrees. Nearer, the figures would look coarse.</summary>
    private const float NearestView = 32;

    private FightStage? _watched;
    private (float Zoom, Vector3 Place) _before;
    private Tween? _glide;
    private float _sinceEnd;

    public bool IsWatching => _watched != null;

    /// <summary>Units of the screen to a unit of the ground in the middle of the present view.</summary>
    public static float Scale => ScaleAt(Map.MapCamera.FieldOfView);

    private static MapController Map => MapController.Instance;

    /// <param name="subject">The lair or the wall that is fought for, in the map's x and z.</param>
    public void Watch(FightStage stage, Rect subject, bool atWall)
    {
        var seen = Map.MapCamera.WorldToScreen(Map.MapParent.LocalToWorld(MiddleOf(subject))).AsVector2();
        var isInUse = Map.CameraAnimationIsRunning || Map.IsGliding || Pointer.IsDown || !MarchManager.MayFollow;
        if (IsWatching || isInUse || !Screen.Rect.Contains(seen))
            return;
        // Whoever has a march selected is reading its menu.
        if (GameManager.Instance.LastSelectedMarch != null)
            return;
        (_watched, _sinceEnd) = (stage, 0);
        _before = (Map.MapCamera.FieldOfView, Map.MapParent.LocalPosition);
        Map.CameraAnimationIsRunning = true;

        var all = stage.Box.Union(subject);
        var room = FightRoom.ForFight;
        var height = Math.Min(room.Height, (atWall ? ShareOfHeightAtWall : ShareOfHeight) * Screen.Height);
        var scale = Math.Min(height / all.Height, room.Width / all.Width);
        var zoom = Math.Clamp(ZoomFor(scale), NearestView, Math.Max(NearestView, _before.Zoom));
        var half = all.Width * ScaleAt(zoom) / 2;
        var middle = Screen.IsWide ? FightRoom.Free.Center.X : Screen.Width / 2;
        var at = new Vector2(Math.Max(room.X + half, Math.Min(middle, room.Right - half)), room.Center.Y);
        var shift = (at - Screen.Size / 2) / ScaleAt(zoom);
        Glide(zoom, new Vector3(shift.X, 0, shift.Y) - MiddleOf(all) - Map.Offset, GlideSeconds);
    }

    /// <summary>The map is the player's again, as it stands.</summary>
    public void Release()
    {
        if (_watched == null)
            return;
        _watched = null;
        _glide?.Kill();
        if (!MapController.HasInstance)
            return;
        Map.CameraAnimationIsRunning = false;
        Map.MapTouch.UpdateCurrentZoomLevel();
        Map.MapTouch.IsBroughtNear = Map.MapCamera.FieldOfView < _before.Zoom;
    }

    /// <summary>He goes elsewhere, with his own zoom. A zoom that took its time would keep his clicks off the map.</summary>
    public void Leave()
    {
        if (!IsWatching)
            return;
        Release();
        Map.MapCamera.FieldOfView = _before.Zoom;
        Map.MapTouch.UpdateCurrentZoomLevel();
    }

    protected override void OnEnabled()
    {
        WhileEnabled(UserInputManager.OnFingerDownEvent.Subscribe(_ => Release()));
        WhileEnabled(UserInputManager.OnPinchStartEvent.Subscribe(Release));
    }

    protected override void OnDisabled() => Release();

    protected override void OnUpdate()
    {
        if (_watched == null)
            return;
        if (!MarchManager.MayFollow)
        {
            _glide?.Kill();
            return;
        }
        _sinceEnd = _watched.IsAlive() && !_watched.IsOver ? 0 : _sinceEnd + Clock.DeltaTime;
        if (_sinceEnd < StaySeconds || _glide is { IsKilled: false })
            return;
        Glide(_before.Zoom, _before.Place, BackSeconds);
        _glide!.OnComplete(Release);
    }

    private static Vector3 MiddleOf(Rect box) => new(box.Center.X, 0, box.Center.Y);

    private static float ScaleAt(float zoom) =>
        Screen.PageHeight / 2f / (MapScene.CameraDistance * MathF.Tan(float.DegreesToRadians(zoom) / 2));

    private static float ZoomFor(float scale) =>
        float.RadiansToDegrees(2 * MathF.Atan(Screen.PageHeight / 2f / (MapScene.CameraDistance * scale)));

    private void Glide(float zoom, Vector3 place, float seconds)
    {
        var (fromZoom, fromPlace) = (Map.MapCamera.FieldOfView, Map.MapParent.LocalPosition);
        _glide?.Kill();
        _glide = Tween
            .Over(
                seconds,
                progress =>
                {
                    Map.MapCamera.FieldOfView = float.Lerp(fromZoom, zoom, progress);
                    Map.MapParent.LocalPosition = Vector3.Lerp(fromPlace, place, progress);
                }
            )
            .SetEase(Ease.InOutCubic)
            .SetTarget(Node);
    }
}
