namespace tovo.UI;

/// <summary>On a number field: moves a slider to what was typed, held within the slider's range.</summary>
public sealed class InputFieldWithSliderHelper(Slider sliderComponent) : Component
{
    private TextField InputField => Node.Require<TextField>();

    protected override void OnCreated()
    {
        InputField.EditEnded.Add(Check);
        Check("");
    }

    private void Check(string text)
    {
        if (BigInteger.TryParse(text, out var typed) && typed != (int)sliderComponent.Value)
            sliderComponent.Value = (float)Math.Clamp((double)typed, sliderComponent.Min, sliderComponent.Max);
        InputField.Text = $"{(int)sliderComponent.Value}";
    }
}
