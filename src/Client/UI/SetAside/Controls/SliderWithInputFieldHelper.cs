namespace tovo.UI;

/// <summary>On a slider: writes its value into a number field.</summary>
public sealed class SliderWithInputFieldHelper(TextField inputField) : Component
{
    protected override void OnAttached() =>
        Node.Require<Slider>().Changed.Add(value => inputField.Text = $"{(int)value}");
}
