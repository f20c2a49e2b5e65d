/*
 * Turns presses on the map's surface into static signals that the touch modules subscribe to. The
 * first finger gives down, drag and up; a second one starts a pinch, whose events carry the change
 * in distance. PointerArea's events drive this until a release arrives while several touches are
 * down; from then on OnUpdate polls the touches and feeds the same handlers until all are lifted.
 * The finger count decides between drag and pinch, while the stored ids decide whose events
 * matter.
 */
namespace tovo.UserInput;

/// <summary>The surface under the map's interface. It turns up to two fingers, and the wheel, into the map's gestures.</summary>
public sealed class UserInputManager : Component
{
    private const int NoFinger = -1;
    /// <summary>
    /// Polling passes these indexes as finger ids, so the first must equal the id with which the
    /// surface reported the press, or OnDrag and OnPointerUp would ignore it.
    /// </summary>
    private const int FirstTouch = 0;
    private const int SecondTouch = 1;

    /// <summary>How far a notch of the wheel counts as spreading two fingers, in pixels.</summary>
    private const float PinchPerNotch = 250;

    private int _currentFirstFinger = NoFinger;
    private int _currentSecondFinger = NoFinger;
    private bool _pinching;
    private bool _dragging;
    private Vector2 _positionFirst;
    private Vector2 _positionSecond;
    private float _previousDistance;
    private float _delta;

    /// <summary>A second finger takes the press away from all widgets, so the rest of that gesture is polled.</summary>
    private bool _isPolling;

    /// <summary>With the place on the screen, in pixels.</summary>
    public static Signal<Vector3> OnFingerDownEvent { get; } = new();
    public static Signal<Vector3> OnFingerUpEvent { get; } = new();

    /// <summary>With the movement since the last one.</summary>
    public static Signal<Vector3> OnDragEvent { get; } = new();
    public static Signal OnPinchStartEvent { get; } = new();
    public static Signal OnPinchEndEvent { get; } = new();

    /// <summary>With how much further apart the fingers are.</summary>
    public static Signal<float> OnPinchZoomEvent { get; } = new();

    public int CountFingersDown
    {
        get;
        // A finger that left in a gesture is counted off by OnCancel and again by its release: 1,
        // 0, then still 0 instead of -1.
        set => field = Math.Max(0, value);
    }

    public void OnPointerDown(int id, Vector2 position)
    {
        // Every press is counted, even one that gets no role. A third finger makes the count 3, at
        // which OnDrag reports nothing.
        var before = CountFingersDown++;
        if (before == 0 && _currentFirstFinger == NoFinger)
        {
            (_currentFirstFinger, _positionFirst) = (id, position);
            OnFingerDownEvent.Fire(new Vector3(position, 0));
        }
        else if (before == 1 && _currentFirstFinger != NoFinger && _currentSecondFinger == NoFinger)
        {
            (_currentSecondFinger, _positionSecond, _pinching) = (id, position, true);
            // Sets the starting distance, so that the first zoom event holds only the change
            // since: fingers 300 apart that move to 320 give 20.
            UpdateDistance();
            OnPinchStartEvent.Fire();
        }
    }

    public void OnDrag(int id, Vector2 position, Vector2 movement)
    {
        // When the second finger of a pinch lifts, the count is 1 again and the first finger goes
        // on dragging.
        if (CountFingersDown == 1 && id == _currentFirstFinger)
        {
            _dragging = true;
            OnDragEvent.Fire(new Vector3(movement, 0));
        }
        else if (CountFingersDown == 2 && (id == _currentFirstFinger || id == _currentSecondFinger))
        {
            (id == _currentFirstFinger ? ref _positionFirst : ref _positionSecond) = position;
            UpdateDistance();
            if (_pinching)
                OnPinchZoomEvent.Fire(_delta);
        }
    }

    public void OnPointerUp(int id, Vector2 position)
    {
        CountFingersDown--;
        if (id == _currentFirstFinger)
        {
            _currentFirstFinger = NoFinger;
            // Fired before EndPinch, because the touch modules take a release for a tap unless a
            // drag or pinch is still under way.
            OnFingerUpEvent.Fire(new Vector3(position, 0));
            _dragging = false;
        }
        else if (id == _currentSecondFinger)
            _currentSecondFinger = NoFinger;
        else
            return;
        EndPinch();
    }

    /// <summary>A finger that leaves the surface in a gesture counts as lifted, but keeps its id until it is.</summary>
    public void OnPointerExit(int id)
    {
        // Outside a gesture the exit is ignored, so a resting press stays counted.
        if (_dragging || _pinching)
            OnCancel(id);
    }

    public void OnCancel(int id)
    {
        // No up event is fired here; for the first finger it follows with the real release, as its
        // id is kept.
        if (id == _currentFirstFinger)
            _dragging = false;
        else if (id != _currentSecondFinger || !_pinching)
            return;
        CountFingersDown--;
        EndPinch();
    }

    protected override void OnAttached()
    {
        var surface = Node.Add<PointerArea>();
        surface.Down += pointer => OnPointerDown(pointer.Id, pointer.Position);
        surface.Up += OnSurfaceUp;
        surface.Dragged += OnSurfaceDrag;
        surface.Exited += pointer => OnPointerExit(pointer.Id);
        surface.Wheel += TurnWheel;
    }

    protected override void OnCreated()
    {
        var (panel, windows) = (Node.GetOrAdd<Panel>(), GameManager.Instance.uiWindows);
        // The panel takes touches only while no modal is open and the active window is the map's
        // or none.
        WhileAlive(
            UIModal
                .Instance.IsModalOpen.CombineLatest(
                    UIWindow.ActiveWindow,
                    (isModalOpen, window) => !isModalOpen && (window == null || windows.IsMap(window))
                )
                .Subscribe(takesTouches => panel.BlocksInput = takesTouches)
        );
    }

    protected override void OnEnabled()
    {
        // Releases are not followed while disabled, so each enabling starts with no finger down.
        _currentFirstFinger = _currentSecondFinger = NoFinger;
        (CountFingersDown, _pinching, _dragging, _isPolling) = (0, false, false, false);
    }

    protected override void OnUpdate()
    {
        if (!_isPolling)
            return;
        // Comes before the drag, since a second finger just lifted must first bring the count down
        // to 1 for OnDrag to accept the movement.
        PollSecondFinger();
        if (Touches.Count == 1 && Pointer.Delta != Vector2.Zero)
            OnDrag(FirstTouch, Pointer.Position, Pointer.Delta);
        // The first finger's release is reported only once no touch is left.
        _isPolling = Touches.Count > 0;
        if (!_isPolling)
            OnPointerUp(FirstTouch, Pointer.Position);
    }

    private void PollSecondFinger()
    {
        _positionFirst = Pointer.Position;
        // Comparing the stored id with the touches turns polled state into one press and one
        // release.
        var (wasDown, isDown) = (_currentSecondFinger != NoFinger, Touches.Count > 1);
        if (isDown && !wasDown)
            OnPointerDown(SecondTouch, Touches.All[SecondTouch]);
        else if (wasDown && !isDown)
            OnPointerUp(SecondTouch, _positionSecond);
        else if (Touches.SpreadDelta != 0)
            OnDrag(SecondTouch, Touches.All[SecondTouch], default);
    }

    private void OnSurfaceUp(PointerEvent pointer)
    {
        // With several touches down this release is no lift of the first finger, so it is held
        // back and polling takes over.
        _isPolling |= Touches.Count > 1;
        if (!_isPolling)
            OnPointerUp(pointer.Id, pointer.Position);
    }

    private void OnSurfaceDrag(PointerEvent pointer)
    {
        // Polling already reports this movement, which would otherwise count twice.
        if (!_isPolling)
            OnDrag(pointer.Id, pointer.Position, pointer.Delta);
    }

    private static void TurnWheel(float notches)
    {
        // A notch is a whole pinch: 2 notches spread by 500 pixels. Without the end event the
        // touch modules would go on refusing taps.
        OnPinchStartEvent.Fire();
        OnPinchZoomEvent.Fire(notches * PinchPerNotch);
        OnPinchEndEvent.Fire();
    }

    private void UpdateDistance()
    {
        // The tuple reads the old distance before replacing it.
        var distance = Vector2.Distance(_positionFirst, _positionSecond);
        (_delta, _previousDistance) = (distance - _previousDistance, distance);
    }

    private void EndPinch()
    {
        // Either finger may end the pinch, but the end event fires once.
        if (!_pinching)
            return;
        _pinching = false;
        OnPinchEndEvent.Fire();
    }
}
