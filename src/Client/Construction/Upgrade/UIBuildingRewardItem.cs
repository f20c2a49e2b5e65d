namespace tovo.UI;

/// <summary>One thing that a level brings: the present value, then what changes in green. It needs a dark panel.</summary>
public sealed class UIBuildingRewardItem : View
{
    private Image _icon = null!;
    private Label _name = null!;
    private Label _value = null!;

    public void Set(string itemName, string itemValue, string itemCurrentValue, string? icon = null)
    {
        (_name.Text, _icon.SpriteName) = (itemName, icon);
        // A tax falls.
        var sign = itemValue.StartsWith('-') ? "" : "+";
        _value.Text = $"{itemCurrentValue} <color=#21FF00>{sign}{itemValue}</color>";
    }

    protected override Node Build() =>
        Ui.Row(16, _icon = Theme.Icon(size: 56), _name = Theme.Body().Grow(), _value = Theme.Strong().OneLine())
            .OnDark();
}
