/*
 * Lays out the lord's march window, which also serves as the preset editor. Build hands the shared
 * Page its own bars and two preset buttons, and stacks the rally time question with it.
 * ShowPresetControls later decides which of these controls show, depending on whether a slot is
 * being edited.
 */
namespace tovo.Marches;

public sealed partial class UISelectMarchTroops
{
    private Label _title = null!;
    private Node staminaHolder = null!;
    private Label staminaLabel = null!;
    private Node rallyTimeHolder = null!;
    private Label rallyTimeLabel = null!;
    private Node marchSlowWorningHolder = null!;
    private Node _hospitalWarning = null!;
    private UIPresetsHolder marchPresetHolder = null!;
    private UIMarchPresetName presetName = null!;
    private UIRallyTimeSelector rallyTimeSelector = null!;
    /// <summary>
    /// Can be pressed only while the slot is unsaved and at least one troop is chosen;
    /// UpdateDisplay checks this after each change.
    /// </summary>
    private Button savePresetButton = null!;
    /// <summary>
    /// The counterpart of saving: it can be pressed only once the slot is saved.
    /// </summary>
    private Button resetPresetButton = null!;

    protected override Node Build()
    {
        // Made before Costs runs, because the rally pill there binds to its OpenTimeSelector.
        rallyTimeSelector = new Node("Rally Time Selector").Add(new UIRallyTimeSelector(this)).Hidden();
        marchPresetHolder = UIPresetsHolder.Create(UIPresetsHolder.PresetType.March);
        // A chosen preset sets the lord first and then the rows, since he can change the march
        // size.
        marchPresetHolder.MarchPresetChosen += LoadPreset;
        return Ui.Stack(
            Page(
                _title = Theme.Title(),
                [
                    marchPresetHolder,
                    presetName = Node.With<UIMarchPresetName>(),
                    Costs(),
                    marchSlowWorningHolder = SelectionRules.Warning("MarchSlowedByWarZone"),
                    _hospitalWarning = SelectionRules.Warning("MarchHospitalFull"),
                ],
                resetPresetButton = Theme.Button("MarchPresetReset", ResetMarchPreset, Tone.Red),
                savePresetButton = Theme.Button("PresetSave", SaveMarchPreset)
            ),
            rallyTimeSelector
        );
    }

    /// <summary>
    /// The rally pill is also a button: it opens the time question, whose answer is written to
    /// rallyTime.
    /// </summary>
    private Node Costs() =>
        Ui.Row(
                Theme.SmallGap,
                staminaHolder = Theme.Pill(
                    Theme.Icon("icon_stamina", 48),
                    staminaLabel = Theme.Strong().FontSize(30).OneLine()
                ),
                rallyTimeHolder = Theme
                    .Pill(
                        Theme.Icon("rally_icon", 48),
                        rallyTimeLabel = Theme.Strong().FontSize(30).OneLine(),
                        Theme.Icon("icon_edit", 40)
                    )
                    .Named("Change Rally Time")
                    .Do(pill => Theme.Pressable(pill, rallyTimeSelector.OpenTimeSelector))
            )
            .AlignChildren(Align.Center);
}
