/*
 * Lets the player choose how many troops of one kind march. The slider holds the chosen count, and
 * its maximum is the smaller of the march's room and the troops at home. A change by hand or
 * through SetTroopCount updates the labels and raises OnUserChangedTroopCount, while Setup and
 * Limit set the slider silently and refresh the labels themselves.
 */
namespace tovo.UI;

/// <summary>A row of the commanders' troop selection. Its tile counts the troops that stay at home.</summary>
public sealed partial class TroopTypeWithSliderComponent : View
{
    private UITroopTrainingItem troopIcon = null!;
    private Slider troopSlider = null!;
    private Label troopNameLabel = null!;
    private Label troopTypeLabel = null!;
    private Label _count = null!;
    /// <summary>
    /// Bounds the slider and is what the tile's count is subtracted from.
    /// </summary>
    private uint totalTroopCount;

    /// <summary>Raised by every change of the count, also by one that code makes.</summary>
    public event Action<TroopTypeWithSliderComponent>? OnUserChangedTroopCount;

    public Troop AttachedTroop { get; private set; } = null!;
    public uint CurrentTroopCount => (uint)troopSlider.Value;

    public void Setup(Troop troop, uint maxSliderCount, uint totalCount)
    {
        (AttachedTroop, totalTroopCount) = (troop, totalCount);
        (troopNameLabel.Text, troopTypeLabel.Text) = (troop.Name, troop.TypeName);
        troopIcon.FormatCount = false;
        troopIcon.Set(troop, totalCount);
        // Silent, so that preparing a row does not set off the listener's balancing.
        troopSlider.SetSilently(0);
        // With room for 2,000 and 300 at home, the slider ends at 300.
        UpdateMaxSliderCount(maxSliderCount);
        ShowCount();
    }

    /// <summary>Never more than are at home.</summary>
    public void UpdateMaxSliderCount(uint max) => troopSlider.Max = Math.Min(max, totalTroopCount);

    /// <summary>There are more or fewer troops, or places in the march. The choice stays if it can.</summary>
    public void Limit(uint totalCount, uint maxSliderCount)
    {
        // Must be set before UpdateMaxSliderCount, which reads it.
        totalTroopCount = totalCount;
        // The value is brought within the new limits before the maximum shrinks. A choice of 500
        // with 400 at home and room for 450 becomes 400.
        troopSlider.SetSilently(Math.Min(CurrentTroopCount, Math.Min(maxSliderCount, totalCount)));
        UpdateMaxSliderCount(maxSliderCount);
        ShowCount();
    }

    /// <summary>
    /// Goes through the slider, so callers read CurrentTroopCount afterwards to learn what was
    /// accepted.
    /// </summary>
    public void SetTroopCount(long count) => troopSlider.Value = count;

    protected override Node Build() =>
        Theme
            .CardRow(
                troopIcon = Node.With<UITroopTrainingItem>().Size(176, 176),
                Ui.Column(
                        2,
                        Ui.Row(
                            Theme.SmallGap,
                            Ui.Column(
                                    0,
                                    troopNameLabel = Theme.Strong().OneLine(),
                                    troopTypeLabel = Theme.Caption().OneLine()
                                )
                                .Grow(),
                            Theme.Pill(_count = Theme.Strong().OneLine()).MinWidth(170)
                        ),
                        Theme.Stepper(out troopSlider, _ => OnSliderValueChanged())
                    )
                    .Grow()
            )
            .Pad(20, 8, 24, 12);

    private void OnSliderValueChanged()
    {
        ShowCount();
        OnUserChangedTroopCount?.Invoke(this);
    }

    private void ShowCount()
    {
        // With 1,000 at home and 300 chosen the tile shows 700. The subtraction is unsigned, so
        // the count must not exceed the total, which the slider's maximum ensures.
        troopIcon.SetCount(totalTroopCount - CurrentTroopCount);
        _count.Text = Utils.FormatNumber(CurrentTroopCount);
    }
}
