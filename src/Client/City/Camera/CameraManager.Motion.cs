namespace tovo.City;

// Panning, gliding and zooming.
public sealed partial class CameraManager
{
    /// <summary>Glide speeds are steps a frame at this rate, whatever the real one is.</summary>
    private const float ReferenceFrameRate = 30;
    private const float LongestGlideStep = 0.5f;
    private const float ShortestGlideStep = 0.05f;
    private const float PanThreshold = 1;

    /// <summary>A second: how fast a glide dies and an overdone zoom springs back.</summary>
    private const float SettleRate = 2;

    private const float _minZoomFactor = 7;
    private const float _maxZoomFactor = 45;
    private const float _clampZoomOffset = 2;
    private const float ZoomPerNotch = 2;
    private const float WheelRate = 16;

    private Vector3? _tapGroundStartPosition;
    private Vector3 _previousPanPoint;
    private Vector3 _panVelocity;
    private bool _isPanningScene;
    private bool switchViewOnlyOnce;

    /// <summary>What the wheel has asked for and the view has not done yet.</summary>
    private float _zoomLeft;
    private Vector2 _zoomPivot;

    /// <summary>The ground between the fingers as the pinch under way began.</summary>
    private float? _previousPinchDistance;

    /// <summary>Half the height of the view, in cells.</summary>
    public float Size => MainCamera.OrthographicSize;

    private static float ElapsedFrames => Clock.DeltaTime * ReferenceFrameRate;

    /// <summary>The share of a glide or an overshoot that outlives this frame.</summary>
    private static float Decay => MathF.Pow(1 - SettleRate / ReferenceFrameRate, ElapsedFrames);

    /// <summary>Ends the zoom under way.</summary>
    public void ResetZoom() => (_zoomLeft, _previousPinchDistance) = (0, null);

    public void SetSize(float size)
    {
        MainCamera.OrthographicSize = size;
        ClampCamera();
    }

    private void RestoreZoom()
    {
        ResetZoom();
        _panVelocity = Vector3.Zero;
        SetSize(_defaultZoom);
    }

    private void UpdatePan()
    {
        if (_isPressed && GroundAt(Touches.Center) is { } point)
        {
            if (Touches.CountChanged)
                _previousPanPoint = point;
            if (!_isPanningScene && (HasLeftStart(point) || Touches.Count > 1))
            {
                StopMoving();
                Input.CancelTap();
                (_isPanningScene, _previousPanPoint) = (true, point);
            }
            if (_isPanningScene)
                Pan(_previousPanPoint - point);
        }
        if (!_isPanningScene)
            Glide();
    }

    // Close up, a whole cell would be a wide dead zone.
    private bool HasLeftStart(Vector3 point) =>
        _tapGroundStartPosition is { } start
        && Vector3.Distance(start, point) >= PanThreshold * Math.Min(1, Size / UsualZoom);

    private void Pan(Vector3 delta)
    {
        Move(delta);
        if (ElapsedFrames <= 0)
            return;
        // At high rates the mouse does not report in every frame, so the speed is taken over a reference frame.
        _panVelocity = Vector3.Lerp(_panVelocity, delta / ElapsedFrames, Math.Min(1, ElapsedFrames));
        if (_panVelocity.Length() > LongestGlideStep)
            _panVelocity = Vector3.Normalize(_panVelocity) * LongestGlideStep;
    }

    private void Glide()
    {
        _panVelocity = _panVelocity.Length() < ShortestGlideStep ? Vector3.Zero : _panVelocity * Decay;
        if (_panVelocity != Vector3.Zero)
            Move(_panVelocity * ElapsedFrames);
    }

    private void UpdateZoom()
    {
        ReadWheel();
        var step = Math.Abs(_zoomLeft) < 0.01f ? _zoomLeft : _zoomLeft * (1 - MathF.Exp(-WheelRate * Clock.DeltaTime));
        _zoomLeft -= step;
        step += ReadPinch();
        if (Size + step >= _maxZoomFactor && !switchViewOnlyOnce)
        {
            switchViewOnlyOnce = true;
            GameManager.Instance.SwitchGameView();
        }
        var size = SpringBack(Math.Clamp(Size + step, _minZoomFactor, _maxZoomFactor));
        if (size != Size)
            ZoomAround(_zoomPivot, size);
    }

    private void ReadWheel()
    {
        if (Pointer.Wheel == 0 || !IsPointerOverWorld)
            return;
        _zoomIn?.Kill();
        _zoomLeft -= Pointer.Wheel * ZoomPerNotch;
        _zoomPivot = Pointer.Position;
    }

    /// <summary>The change of size that keeps the same stretch of ground between two fingers.</summary>
    private float ReadPinch()
    {
        var between = _isPressed && Touches.IsPinching ? GroundAt(Touches.All[0]) - GroundAt(Touches.All[1]) : null;
        if (between?.Length() is not (> 0 and var distance))
        {
            _previousPinchDistance = null;
            return 0;
        }
        _zoomIn?.Kill();
        _zoomPivot = Touches.Center;
        return Size * ((_previousPinchDistance ??= distance) / distance - 1);
    }

    private static float SpringBack(float size)
    {
        var rest = Math.Clamp(size, _minZoomFactor + _clampZoomOffset, _maxZoomFactor - _clampZoomOffset);
        return Math.Abs(size - rest) < 0.001f ? rest : float.Lerp(rest, size, Decay);
    }

    private void ZoomAround(Vector2 screenPoint, float size)
    {
        var before = GroundAt(screenPoint);
        MainCamera.OrthographicSize = size;
        Move(before - GroundAt(screenPoint) ?? Vector3.Zero);
    }
}
