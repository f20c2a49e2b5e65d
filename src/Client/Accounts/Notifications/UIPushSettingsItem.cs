/*
 * Shows one notification kind as a row with three checkboxes in one group. Set ticks the box for
 * the stored value, and the player's tick goes through ToggleSettingsChanged to the item, which
 * stores and sends it. A box's index is the value itself: ticking the second stores 1, TextOnly.
 */
namespace tovo.Accounts;

public sealed class UIPushSettingsItem : View
{
    // In the order of a setting's values.
    private static readonly string[] Choices = ["PushOff", "PushTextOnly", "PushTextAndSound"];

    private readonly ToggleGroup _choice = new();
    private Image _icon = null!;
    private Label titleLabel = null!;

    public PushSettingsItem? PushSettingItem { get; private set; }

    public void Set(PushSettingsItem item, string title)
    {
        (PushSettingItem, titleLabel.Text, _icon.SpriteName) = (item, title, item.Icon);
        // Silent, so that showing a stored value does not count as a choice.
        _choice.Toggles[item.Value].SetSilently(true);
    }

    // The toggles also report as they start, which changes nothing.
    public void ToggleSettingsChanged(bool isOn)
    {
        // Reports of a box going off are ignored, and before Set there is no item to change.
        if (isOn && PushSettingItem is { } item && item.Value != _choice.SelectedIndex)
            item.UpdateValue(_choice.SelectedIndex);
    }

    protected override Node Build() =>
        Theme.CardRow(
            _icon = Theme.Icon(size: 96),
            Ui.Column(
                    4,
                    titleLabel = Theme.Strong(),
                    Ui.Row(36, [.. Choices.Select(term => Theme.Checkbox(term, ToggleSettingsChanged, _choice).Node)])
                )
                .Grow()
        );
}
