namespace tovo.UI;

/// <summary>An amount that a pinch or the wheel moves between two limits and that follows smoothly.</summary>
public abstract class PinchAmount : Component
{
    private const float CentimetresPerNotch = 0.05f;
    private const float CentimetresPerPixel = 7f / Screen.PageWidth;

    private float _ideal;

    protected abstract float Min { get; }
    protected abstract float Max { get; }
    protected abstract float Sensitivity { get; }

    /// <summary>0 follows at once.</summary>
    protected abstract float Smoothing { get; }

    protected float Amount { get; private set; }

    /// <param name="centimetres">How much further apart the fingers are.</param>
    public void OnPinch(float centimetres) => _ideal = Math.Clamp(_ideal + Sensitivity * centimetres, Min, Max);

    protected abstract void Apply();

    protected override void OnCreated() => Amount = _ideal = Min;

    protected override void OnUpdate()
    {
        OnPinch(Pointer.Wheel * CentimetresPerNotch + Touches.SpreadDelta * CentimetresPerPixel);
        var next = Smoothing > 0 ? float.Lerp(Amount, _ideal, Math.Min(1, Clock.DeltaTime * Smoothing)) : _ideal;
        if (next == Amount)
            return;
        Amount = next;
        Apply();
    }
}
