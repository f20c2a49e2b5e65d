/*
 * Gives the picture of the toggle's present state the selected colour and the other the disabled
 * one. Enabling does this too, so the pictures are right before the toggle first changes.
 */
namespace tovo.UI;

/// <summary>Lights the "on" or the "off" picture of a toggle.</summary>
public sealed class UIToggleButtons(Toggle toggle, Graphic onState, Graphic offState) : Component
{
    public Color selectedColor { get; init; } = Color.Bytes(181, 236, 75);
    public Color disabledColor { get; init; } = Color.Bytes(133, 133, 133);

    public void CheckState() =>
        (onState.Color, offState.Color) = toggle.IsOn ? (selectedColor, disabledColor) : (disabledColor, selectedColor);

    protected override void OnAttached() => toggle.Changed.Add(_ => CheckState());

    protected override void OnEnabled() => CheckState();
}
