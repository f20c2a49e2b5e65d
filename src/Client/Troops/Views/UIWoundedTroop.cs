/*
 * Lets the player choose how many of one kind of wounded troop to heal. Set loads an entry into
 * the slider and labels; after that, slider moves arrive in UpdateTroopsToHeal, which writes the
 * number into the entry itself and raises Changed. The entry is shared with its owner, so the
 * selection needs no copying back.
 */
namespace tovo.Troops;

/// <summary>A row of the hospital screen: one kind of wounded troop, with a slider for how many to heal.</summary>
public sealed class UIWoundedTroop : View
{
    public const float Height = 216;

    /// <summary>
    /// Null before the first Set and while Set adjusts the slider; UpdateTroopsToHeal ignores moves
    /// in that time.
    /// </summary>
    private HealSelection.Entry? _entry;
    private Image _image = null!;
    private Label _name = null!;
    private Image _tier = null!;
    private Label _sliderLabel = null!;
    private Slider _slider = null!;

    public event Action? Changed;

    public void Set(HealSelection.Entry entry)
    {
        // A new maximum can move the slider, which must not count as the player's choice.
        _entry = null;
        // The maximum comes before the value, so that the selection is placed within the new
        // entry's range.
        _slider.Max = entry.Wounded;
        _slider.SetSilently(entry.Selected);
        _entry = entry;

        _image.SpriteName = entry.Troop.SpriteName;
        _name.Text = $"{entry.Troop.Name} - {Utils.FormatNumber(entry.Wounded)}";
        _tier.SpriteName = entry.Troop.TierBadge;
        _sliderLabel.Text = Utils.FormatNumber(entry.Selected);
    }

    protected override Node Build() =>
        Theme.CardRow(
            TroopWidgets.Picture(out _image, 172).With(_tier = TroopWidgets.TierBadge()),
            Ui.Column(
                    Theme.SmallGap,
                    Ui.Row(
                        Theme.SmallGap,
                        _name = Theme.Strong().OneLine().Grow(),
                        Theme.Pill(_sliderLabel = Theme.Strong().OneLine()).MinWidth(140),
                        Theme.InfoButton(ShowTroopStats).Named("Stats").Margin(4, 0)
                    ),
                    Theme.Stepper(out _slider, UpdateTroopsToHeal)
                )
                .Grow()
        );

    private void UpdateTroopsToHeal(float value)
    {
        // The cast drops any fraction, so a move from 3.0 to 3.7 is still 3 and raises no event.
        if (_entry == null || _entry.Selected == (uint)value)
            return;
        _entry.Selected = (uint)value;
        _sliderLabel.Text = Utils.FormatNumber(_entry.Selected);
        // Raised last, so that listeners read the new selection from the entry.
        Changed?.Invoke();
    }

    /// <summary>
    /// Names the hospital as the window to go back to from the troop's information.
    /// </summary>
    private void ShowTroopStats() =>
        UIWindowTroopInfo.Open(_entry?.Troop, UIWindowTroopInfo.GoBackToWindowDef.Hospital);
}
