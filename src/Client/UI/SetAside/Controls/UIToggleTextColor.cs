namespace tovo.UI;

/// <summary>Colours a label by the toggle on its node.</summary>
public sealed class UIToggleTextColor(Label label, Color normalColor, Color activeColor) : Component
{
    protected override void OnStarted() =>
        Node.Require<Toggle>().Changed.Add(isOn => label.Color = isOn ? activeColor : normalColor);
}
