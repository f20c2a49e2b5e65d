namespace tovo.City;

/// <summary>The city's camera: it pans, glides, zooms and flies, and turns the pointer into the city's input events.</summary>
public sealed partial class CameraManager : Component
{
    public const float UsualZoom = 29;

    private const float OpeningZoom = 43;
    private const float Distance = 300;

    private float _defaultZoom = OpeningZoom;
    private Vector3 cameraWorldOffset;
    private TransitionAnimationTrigger _transition = null!;
    private Tween? _flight;
    private Tween? _zoomIn;
    private float _shakeAmount;
    private float _shakeDuration;
    private Vector3 _shakeOffset;
    private bool _isShaking;

    /// <summary>The camera's angles, which every picture that faces it shares.</summary>
    public static Vector3 Angles => new(45, 45, 0);

    /// <summary>Null until the city scene exists.</summary>
    public static CameraManager instance { get; private set; } = null!;

    public Camera MainCamera { get; private set; } = null!;

    /// <summary>Lets the view leave the bound, as for a town that is to stand above a balloon.</summary>
    public bool LeavesBound { get; set; }

    /// <summary>The ground point under the middle of the screen.</summary>
    public Vector3 LookAtPoint => Node.Position - cameraWorldOffset;

    /// <summary>Switches the picture on or off. The place and the zoom are kept.</summary>
    public void Show(bool shown) => MainCamera.Enabled = _transition.Enabled = shown;

    public void ZoomInStart()
    {
        _defaultZoom = UsualZoom;
        _zoomIn = Tween.To(() => Size, SetSize, UsualZoom, 0.8f).SetEase(Ease.OutQuint).SetTarget(Node);
    }

    /// <summary>Flies until the position is under the middle of the screen, or as near as the bound allows.</summary>
    public void FocusItem(Vector3 position)
    {
        StopMoving();
        _flight = Tween
            .To(() => LookAtPoint, CenterOn, position with { Y = 0 }, 0.5f)
            .SetEase(Ease.InOutQuad)
            .SetTarget(Node);
    }

    /// <summary>As <see cref="FocusItem"/>, at once.</summary>
    public void CenterOn(Vector3 groundPoint) => Move(groundPoint - LookAtPoint);

    public void ShakeCamera(float amount = 0.5f, float duration = 0.5f)
    {
        (_shakeAmount, _shakeDuration) = (amount, duration);
        if (!_isShaking)
            StartRoutine(_Shake());
    }

    /// <summary>Keeps the view inside the bound, and centres it along a side on which the bound is too short.</summary>
    public void ClampCamera()
    {
        if (LeavesBound)
            return;
        var bound = CameraBoundScript.instance;
        var topLeft = MainCamera.WorldToScreen(bound.CameraClampTopLeftPosition);
        var bottomRight = MainCamera.WorldToScreen(bound.CameraClampBottomRightPosition);
        var right = Overhang(topLeft.X, bottomRight.X, Screen.Width) * (Screen.Mirrored ? -1 : 1);
        var up = Overhang(bottomRight.Y, topLeft.Y, Screen.Height);
        Node.LocalPosition += (Node.Right * right + new Vector3(up, 0, up)) * (2 * Size / Screen.PageHeight);
    }

    protected override void OnAttached()
    {
        instance = this;
        Node.LocalEulerAngles = Angles;
        Node.LocalPosition = cameraWorldOffset = -Node.Forward * Distance;
        MainCamera = Node.Add(new Camera { Orthographic = true, OrthographicSize = OpeningZoom });
        _transition = Node.Add(
            new TransitionAnimationTrigger(
                MainCamera,
                TransitionAnimationType.ZOOM_OUT,
                _maxZoomFactor - _clampZoomOffset,
                _maxZoomFactor
            )
        );
    }

    protected override void OnEnabled()
    {
        WhileEnabled(Screen.Resized.Subscribe(ClampCamera));
        switchViewOnlyOnce = false;
        RestoreZoom();
    }

    protected override void OnDisabled() => RestoreZoom();

    protected override void OnUpdate()
    {
        ReadPointer();
        if (!MainCamera.Enabled || _isDraggingBaseItem)
            return;
        UpdatePan();
        UpdateZoom();
    }

    /// <summary>The pixels by which a view from 0 to <paramref name="length"/> must move to lie between two edges.</summary>
    private static float Overhang(float edge, float otherEdge, float length)
    {
        var (least, most) = (Math.Min(edge, otherEdge), Math.Max(edge, otherEdge) - length);
        return least > most ? (least + most) / 2 : Math.Clamp(0, least, most);
    }

    private void Move(Vector3 step)
    {
        Node.LocalPosition += step;
        ClampCamera();
    }

    private void StopMoving()
    {
        _flight?.Kill();
        _panVelocity = Vector3.Zero;
    }

    // The shake is an offset, so that a flight or a pan under way goes on beneath it.
    private IEnumerator _Shake()
    {
        _isShaking = true;
        for (; _shakeDuration > 0.01f; _shakeDuration -= Clock.DeltaTime)
        {
            var jolt = Rng.InsideUnitCircle * _shakeAmount;
            Displace(new Vector3(jolt.X, 0, jolt.Y));
            yield return null;
        }
        Displace(Vector3.Zero);
        (_shakeDuration, _isShaking) = (0, false);
    }

    private void Displace(Vector3 offset)
    {
        Node.LocalPosition += offset - _shakeOffset;
        _shakeOffset = offset;
    }
}
