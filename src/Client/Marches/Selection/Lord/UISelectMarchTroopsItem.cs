/*
 * Shows one kind of troop and keeps its slider, number field and remaining count in step. SetData
 * fills the row, and Limit adjusts it when the numbers change. Input from the slider or the field
 * ends in Choose, which sets SelectedNrOfSoldiers and calls the owner back if the count really
 * changed. Changes made by code go through the setter alone, so they do not call back.
 */
namespace tovo.Marches;

/// <summary>A row of the troop selections that the lord may join: one kind of troop, with a slider and a field for how many go.</summary>
public class UISelectMarchTroopsItem : View
{
    private Label availableNrOfSoldiersLabel = null!;
    private TextField selectedNrOfSoldiersLabel = null!;
    private Label nameLabel = null!;
    private Label typeLabel = null!;
    private Image _tier = null!;
    private Image troopIcon = null!;
    private Slider slider = null!;
    /// <summary>
    /// All troops of this kind at home, before the march size caps them. With 500 at home and room
    /// for 300, the row selects up to 300; choosing 200 shows 300 remaining.
    /// </summary>
    private uint _totalSoldiers;
    private Troop _troop = null!;
    private Action<UISelectMarchTroopsItem> _changed = null!;

    /// <summary>The most that this row can select. It keeps the march size that it was filled with.</summary>
    public uint TotalNrOfSoldiers { get; private set; }

    /// <summary>Setting it redraws the row, and tells nobody.</summary>
    public uint SelectedNrOfSoldiers
    {
        get;
        set
        {
            // Clamping comes first. TotalNrOfSoldiers never exceeds _totalSoldiers, so the
            // unsigned subtraction below cannot wrap. The silent setters keep the redraw from
            // coming back as input.
            field = Math.Min(value, TotalNrOfSoldiers);
            slider.SetSilently(field);
            selectedNrOfSoldiersLabel.SetSilently(Utils.FormatNumber(field));
            availableNrOfSoldiersLabel.Text = Utils.FormatNumber(_totalSoldiers - field);
        }
    }

    public Troop GetTroop() => _troop;

    public void SetData(
        uint totalTroops,
        Troop troop,
        Action<UISelectMarchTroopsItem> changed,
        uint maxMarchSize,
        uint selectedTroops,
        bool isPresetSaved = false
    )
    {
        (_totalSoldiers, _troop, _changed) = (totalTroops, troop, changed);
        // The maximum has to be set before the selection, which is clamped to it.
        slider.Max = TotalNrOfSoldiers = Math.Min(maxMarchSize, totalTroops);
        SelectedNrOfSoldiers = selectedTroops;
        (nameLabel.Text, typeLabel.Text, _tier.SpriteName) = (troop.Name, troop.TypeName, troop.TierBadge);
        troopIcon.SpriteName = IconOf(troop);
        // Inactive controls are included, and the value is written both ways, so a row filled
        // again for an unsaved slot is unlocked.
        foreach (var control in Node.GetAllInChildren<Control>(includeInactive: true))
            control.Interactable = !isPresetSaved;
    }

    /// <summary>There are more or fewer troops, or places in the march. The choice stays if it can.</summary>
    public void Limit(uint totalTroops, uint maxMarchSize)
    {
        var most = Math.Min(maxMarchSize, totalTroops);
        // Without a change nothing is redrawn, so a refresh leaves a half-typed number alone.
        if (totalTroops == _totalSoldiers && most == TotalNrOfSoldiers)
            return;
        (_totalSoldiers, TotalNrOfSoldiers) = (totalTroops, most);
        // The selection comes down before the slider's maximum, so the slider's value already
        // fits. If 300 are selected and the room falls to 200, 200 stay selected; the owner is not
        // called.
        SelectedNrOfSoldiers = Math.Min(SelectedNrOfSoldiers, most);
        slider.Max = most;
    }

    protected virtual string IconOf(Troop troop) => troop.SpriteName;

    protected override Node Build()
    {
        selectedNrOfSoldiersLabel = Theme.NumberField(210).Height(76).Pad(16, 12).Named("Count");
        // Typing is merely corrected in the field; the number becomes the selection when the edit
        // ends.
        selectedNrOfSoldiersLabel.Changed.Add(CheckSliderInput);
        selectedNrOfSoldiersLabel.EditEnded.Add(_ => SetSliderInput());
        return Theme
            .CardRow(
                TroopWidgets.Picture(out troopIcon, 160).With(_tier = TroopWidgets.TierBadge()),
                Ui.Column(
                        2,
                        Ui.Row(
                            Theme.SmallGap,
                            Ui.Column(
                                    0,
                                    nameLabel = Theme.Strong().OneLine(),
                                    Ui.Row(
                                        8,
                                        typeLabel = Theme.Caption().OneLine().Margin(right: 12),
                                        Theme.Icon("icon_castle", 36),
                                        availableNrOfSoldiersLabel = Theme.Caption().OneLine()
                                    )
                                )
                                .Grow(),
                            selectedNrOfSoldiersLabel
                        ),
                        Theme.Stepper(out slider, SliderChanged)
                    )
                    .Grow()
            )
            .Pad(20, 10, 24, 16);
    }

    private void SliderChanged(float count) => Choose((uint)count);

    /// <summary>
    /// Saturating turns a negative number into 0 and a huge one into the largest uint, which the
    /// setter then caps.
    /// </summary>
    private void SetSliderInput() => Choose(uint.CreateSaturating(selectedNrOfSoldiersLabel.Number));

    /// <summary>
    /// An empty field is left alone so that the player can clear it and type anew. With a maximum
    /// of 300, "900" becomes "300", and "000" becomes "0".
    /// </summary>
    private void CheckSliderInput(string text)
    {
        if (
            text.Length > 0
            && selectedNrOfSoldiersLabel.Number is var typed
            && (typed == 0 || typed > TotalNrOfSoldiers)
        )
            selectedNrOfSoldiersLabel.SetSilently($"{Math.Min(typed, TotalNrOfSoldiers)}");
    }

    private void Choose(uint count)
    {
        var before = SelectedNrOfSoldiers;
        SelectedNrOfSoldiers = count;
        // The count is compared after clamping: asking for 400 when 300 of 300 are selected calls
        // nobody.
        if (SelectedNrOfSoldiers != before)
            _changed(this);
    }
}
