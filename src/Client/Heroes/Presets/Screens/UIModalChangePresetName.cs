/*
 * Lets the player type a name for one preset slot. SetDetails has to come before the dialog is
 * shown, because OnEnabled fills the field from the label it was given. Submitting, by the button
 * or from the field, writes the name to that label and to the lord's local names, then hides the
 * modals after a short delay.
 */
namespace tovo.Heroes;

/// <summary>Renames a preset that is not saved yet. The name reaches the server with the save.</summary>
public sealed class UIModalChangePresetName : View
{
    private const int LongestName = 15;

    private TextField nameInput = null!;
    private Label? presetNameLabel;
    private Label charsLeftLabel = null!;
    private int _slotIndex;
    private GameType presetType;

    public void SetDetails(int slotIndex, Label label, GameType type) =>
        (_slotIndex, presetNameLabel, presetType) = (slotIndex, label, type);

    public void SubmitPresetName()
    {
        // Markup goes before the blank test, so a field with nothing but tags also falls back to
        // the placeholder.
        var strippedText = Markup.Strip(nameInput.Text);
        // An empty field shows the present name.
        if (string.IsNullOrWhiteSpace(strippedText))
            strippedText = nameInput.Placeholder.Text;
        presetNameLabel?.Text = strippedText;
        // Kept under the slot number, so a rebuilt row finds the name again; a second rename
        // replaces the first.
        Game.Instance.PresetsOf(presetType).LocalEquipmentPresetsNames[_slotIndex] = strippedText;
        // Hiding the modal ends the routine.
        StartRoutine(tovo.UI.Timer.Start(0.5f, UIModal.Instance.HideAll));
    }

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("PresetRenameTitle"),
            () => UIModal.Instance.Hide(Node),
            Ui.Row(
                Theme.Gap,
                Theme.Icon("equipmentSkillPreset", 150),
                Ui.Column(
                        8,
                        nameInput = Theme.Field(limit: LongestName).Named("Preset Name"),
                        charsLeftLabel = Theme.Caption().TextAlign(Align.Right)
                    )
                    .Grow()
            ),
            Theme.Button("PresetRename", SubmitPresetName)
        );

    protected override void OnCreated()
    {
        nameInput.Changed.Add(_ => UpdateCharsLeftLabel());
        nameInput.Submitted.Add(_ => SubmitPresetName());
    }

    protected override void OnEnabled()
    {
        // The present name goes into the placeholder as well, where SubmitPresetName looks when
        // the field is left empty.
        nameInput.Text = nameInput.Placeholder.Plain().Text = presetNameLabel?.Text ?? "";
        UpdateCharsLeftLabel();
        nameInput.Focus();
    }

    private void UpdateCharsLeftLabel() => charsLeftLabel.Text = $"{nameInput.Text.Length}/{LongestName}";
}
