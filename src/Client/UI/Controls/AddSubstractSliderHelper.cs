namespace tovo.UI;

/// <summary>On a slider: the steps of its plus and minus buttons.</summary>
public sealed class AddSubstractSliderHelper : Component
{
    public float deltaValue { get; set; } = 1;

    public void Add() => Node.Require<Slider>().Value += deltaValue;

    public void Substract() => Node.Require<Slider>().Value -= deltaValue;
}
