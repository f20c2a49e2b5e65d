using tovo.UserInput;

namespace tovo.Map;

/// <summary>Pans, glides, zooms and taps one zoom level of the map.</summary>
public abstract class MapBaseTouchModule(Camera mapCamera, Node mapParent, ZoomRange zoomRange) : Component
{
    /// <summary>The pinch that led here must not lead straight on.</summary>
    private const float PinchGuardSeconds = 0.5f;

    /// <summary>A page's width over its height: the wheel must not race because the window is wide.</summary>
    private const float PinchShare = (float)Screen.PageWidth / Screen.PageHeight;

    // In map units a frame.
    private const float FastestGlide = 0.5f;
    private const float SlowestGlide = 0.05f;

    // The share of its speed that the map loses in a second: gliding freely, and held by a finger.
    private const float Friction = 2;
    private const float Grip = 12;

    private Vector3 moveVelocity;
    private bool pinchIsHappening;
    private bool moveIsHappening;
    private bool switchViewOnlyOnce;
    private bool _isHeld;
    private long _draggedInFrame;
    private float screenToWorldRatio;
    private double enableTime;

    /// <summary>The depth in front of the camera at which a drag is measured.</summary>
    public float PanDepth { get; init; } = 4.5f;

    public bool IsGliding => moveVelocity != Vector3.Zero;

    protected Camera Camera => mapCamera;
    protected ZoomRange Zoom => zoomRange;

    protected virtual float DefaultZoom => zoomRange.Default;

    /// <summary>How much further a drag moves the map at the present zoom.</summary>
    protected abstract float cameraZoomRatio { get; }

    /// <summary>The change in the camera's size for a pixel of a pinch.</summary>
    protected virtual float PinchMultiplier => 0.1f;

    public void StopGliding() => moveVelocity = Vector3.Zero;

    /// <summary>Takes over a zoom that something else gave the camera.</summary>
    public virtual void UpdateCurrentZoomLevel() { }

    protected abstract void Tap(Vector2 position);

    /// <param name="zoom">Within the limits.</param>
    protected abstract void ZoomTo(float zoom);

    /// <summary>The pinch has reached the nearest zoom. True when that leads to another view.</summary>
    protected abstract bool TryLeave();

    protected override void OnCreated()
    {
        var halfScreen =
            mapCamera.ScreenToWorld(Vector2.Zero, PanDepth)
            - mapCamera.ScreenToWorld(new Vector2(-Screen.Width / 2, 0), PanDepth);
        screenToWorldRatio = Math.Abs(halfScreen.X) / Screen.Width;
    }

    protected override void OnEnabled()
    {
        switchViewOnlyOnce = pinchIsHappening = moveIsHappening = _isHeld = false;
        enableTime = Clock.Time;
        mapCamera.ViewSize = DefaultZoom;
        UpdateCurrentZoomLevel();
        WhileEnabled(UserInputManager.OnFingerDownEvent.Subscribe(HandleOnFingerDownEvent));
        WhileEnabled(UserInputManager.OnFingerUpEvent.Subscribe(HandleOnFingerUpEvent));
        WhileEnabled(UserInputManager.OnDragEvent.Subscribe(HandleOnDragEvent));
        WhileEnabled(UserInputManager.OnPinchZoomEvent.Subscribe(HandleOnPinchZoomEvent));
        WhileEnabled(UserInputManager.OnPinchEndEvent.Subscribe(HandleOnPinchEndEvent));
    }

    protected override void OnDisabled()
    {
        mapCamera.ViewSize = DefaultZoom;
        StopGliding();
    }

    protected override void OnUpdate() => MapInertia();

    // A held map stays under the finger: it only forgets its speed, so that letting go after a rest throws nothing.
    private void MapInertia()
    {
        if (_isHeld && _draggedInFrame == Clock.FrameCount)
            return;
        if (moveVelocity.Length() < SlowestGlide)
            StopGliding();
        moveVelocity *= Math.Max(0, 1 - (_isHeld ? Grip : Friction) * Clock.DeltaTime);
        if (!_isHeld)
            mapParent.LocalPosition += moveVelocity;
    }

    private void HandleOnFingerDownEvent(Vector3 position) => (_isHeld, moveIsHappening) = (true, false);

    private void HandleOnFingerUpEvent(Vector3 position)
    {
        var isTap = !moveIsHappening && !pinchIsHappening;
        _isHeld = moveIsHappening = false;
        // A log-in may have begun while the finger was down.
        if (isTap && Game.Instance.HasUser)
            Tap(position.AsVector2());
    }

    private void HandleOnDragEvent(Vector3 movement)
    {
        (moveIsHappening, _draggedInFrame) = (true, Clock.FrameCount);
        var step = new Vector3(Screen.Mirrored ? -movement.X : movement.X, 0, movement.Y);
        step *= screenToWorldRatio * cameraZoomRatio;
        mapParent.LocalPosition += step;
        moveVelocity = step.Length() > FastestGlide ? Vector3.Normalize(step) * FastestGlide : step;
    }

    private void HandleOnPinchZoomEvent(float delta)
    {
        if (Clock.Time - enableTime < PinchGuardSeconds)
            return;
        var zoom = mapCamera.ViewSize - PinchMultiplier * delta * PinchShare / 2;
        // A fight may have brought the view nearer than a pinch can.
        ZoomTo(Math.Clamp(zoom, Math.Min(zoomRange.Min, mapCamera.ViewSize), zoomRange.Max));
        pinchIsHappening = true;
        if (delta > 0)
            CheckZoom(zoom);
    }

    private void HandleOnPinchEndEvent() => pinchIsHappening = false;

    private void CheckZoom(float zoom)
    {
        if (!switchViewOnlyOnce && zoom <= zoomRange.Min)
            switchViewOnlyOnce = TryLeave();
    }
}
