/*
 * Builds the card of one preset and changes its look when that preset is the applied one. Build
 * assigns the labels, buttons and gear grid that Set later fills, so the row has to be built
 * before Set is called.
 */
namespace tovo.Heroes;

public partial class UIHeroPresetItem
{
    private Node _card = null!;

    /// <summary>A further button for the row's head.</summary>
    protected virtual Node? Extra() => null;

    protected override Node Build() =>
        _card = Theme.Card(
            Ui.Row(
                Theme.SmallGap,
                Ui.Stack(slotLabel = Theme.Outlined().OneLine()).Background("hud_level_badge").Size(72),
                nameLabel = Theme.Heading().Plain().OneLine().Grow(),
                changeNameButton = Theme.IconButton("icon_edit", OnChangeNameClick, size: 80).Named("Rename Preset"),
                Extra(),
                resetButton = Theme.IconButton("icon_trash", OnResetClick, Tone.Red, 80).Named("Reset Preset")
            ),
            equipmentGrid = UIHeroItems.SlotGrid(Lord, columns: 7, size: 112),
            Theme.Buttons(
                skillPointsButton = Theme.Button("LordSkills", OnSkillsButtonClick, Tone.Blue).Small(),
                boostsButton = Theme.Button("LordBoosts", OnLordBoostsClick, Tone.Blue).Small(),
                saveButton = Theme.Button("PresetSave", OnSaveClick).Small(),
                equipButton = Theme.Button("PresetEquip", OnEquipClick).Small()
            )
        );

    /// <summary>
    /// Frame and caption are both written for either state, so a later call with false takes back
    /// the gold frame and the "equipped" caption.
    /// </summary>
    private void ShowApplied(bool isApplied)
    {
        _card.Background(isApplied ? "frame_card_gold" : "frame_card");
        equipButton.Caption().Term = isApplied ? "PresetEquipped" : "PresetEquip";
    }
}
