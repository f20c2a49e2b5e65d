namespace tovo.UI;

/// <summary>On a slider: the steps of its plus and minus buttons.</summary>
public sealed class AddSubstractSliderHelper : Component
{
    public float deltaValue { get; set; } = 1;

    private Slider slider => Node.Require<Slider>();

    // A smaller step than the slider's own would be snapped back.
    private float Step => Math.Max(deltaValue, slider.Step);

    public void Add() => slider.Value += Step;

    public void Substract() => slider.Value -= Step;
}
