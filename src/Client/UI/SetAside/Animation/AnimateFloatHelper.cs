namespace tovo;

/// <summary>Reports an animated number after each frame in which it changed, and on the first frame shown.</summary>
public sealed class AnimateFloatHelper : Component
{
    private float prevValue;

    public float value { get; set; }
    public Listeners<float> onValueChanged { get; } = new();

    protected override void OnEnabled() => prevValue = float.MinValue;

    protected override void OnLateUpdate()
    {
        if (value != prevValue)
            onValueChanged.Invoke(prevValue = value);
    }
}
