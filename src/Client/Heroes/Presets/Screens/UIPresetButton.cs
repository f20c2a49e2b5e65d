/*
 * Draws one numbered shortcut and decides what a tap on it does. The holder calls SetItem for an
 * open slot and SetLocked for a closed one; both choose the click action and go through ShowLook.
 * A lord's saved slot is equipped through PresetRules, and an empty or locked one leads to the
 * presets window. A march slot is marked and reported to the holder, or explained in a
 * notification if it is empty or locked.
 */
using static tovo.Heroes.UIPresetsHolder;

namespace tovo.Heroes;

/// <summary>The shortcut to one preset slot: locked, available or applied.</summary>
public sealed class UIPresetButton(UIPresetsHolder holder) : View
{
    public const float Side = 88;

    private Button _button = null!;
    private Node lockedButton = null!;
    private Image activeButton = null!;
    private Node selectedButton = null!;
    private Label slotLabel = null!;
    private int presetIndex;
    private PresetType presetType;

    public bool isPresetConfigured { get; private set; }
    public bool isPresetSelected { get; private set; }
    public bool LooksLocked => lockedButton.Active;

    private GameType? Lord => LordOf(presetType);

    public void SetItem(int index, PresetType type)
    {
        (presetIndex, presetType, slotLabel.Text) = (index, type, $"{index}");
        isPresetConfigured = Lord is { } lord
            ? Game.Instance.PresetsOf(lord).Saved(index) != null
            : type == PresetType.March && Game.Instance.MarchPresets.ContainsKey(index);
        activeButton.SpriteName = isPresetConfigured ? "button_round_blue" : "button_round_plain";
        // A march slot has no lord and so starts unmarked here; EquipPreset marks it on a tap.
        ShowLook(locked: false, selected: Lord is { } wearer && Game.Instance.IsApplied(wearer, index));
        // Chosen anew on each call, since a slot may have been saved or erased in between. The
        // window counts its rows from 0, so an empty slot 3 opens row 2.
        _button.Clicked.Set(
            isPresetConfigured ? EquipPreset
            : type == PresetType.March ? ExplainEmptyMarchSlot
            : () => SetPreset(index - 1)
        );
    }

    public void SetLocked(int slot, PresetType type)
    {
        // Lord is worked out from this field, so it has to be set before the test below.
        presetType = type;
        ShowLook(locked: true, selected: false);
        _button.Clicked.Set(
            Lord == null ? () => ExplainLockedMarchSlot(slot) : () => SetPreset(UIHeroPresetsWindow.LockedRow)
        );
    }

    public void SetSelected() => ShowLook(locked: false, selected: true);

    public void ResetButton() => ShowLook(locked: false, selected: false);

    public void EquipPreset()
    {
        if (Lord is { } lord)
        {
            // SetSelected goes along as the success action, so the mark waits until the preset is
            // equipped.
            PresetRules.Equip(lord, presetIndex, SetSelected);
            return;
        }
        // Clears the marks of the open slots, this one included, so it has to run before
        // SetSelected.
        holder.DeselectPreviousSlot();
        SetSelected();
        holder.ChooseMarchPreset(presetIndex);
    }

    protected override Node Build()
    {
        // No click action yet: SetItem or SetLocked supplies it.
        _button = Ui.Button(Node.Size(Side), null);
        return Ui.Stack(
            activeButton = Ui.Image(),
            selectedButton = Ui.Image("button_round_gold")
                .Node.With(Theme.Icon("mark_check", 42).Anchor(Align.BottomRight, 4, -4)),
            slotLabel = Theme.Outlined().FontSize(36).OneLine().Margin(bottom: 8),
            lockedButton = Ui.Stack(Ui.Image("button_round_plain").Greyed(), Theme.Icon("icon_lock", 46).Offset(0, 3))
        );
    }

    private static void ExplainEmptyMarchSlot() =>
        UINotification.Instance.ShowTerms("MarchPresetTitle", "MarchPresetEmpty");

    private static void ExplainLockedMarchSlot(int slot) =>
        UINotification.Instance.Show(
            Localization.Get("MarchPresetTitle"),
            Localization.Get(
                "MarchPresetOpensAt",
                ("RESEARCH", ResearchTypes.names[(int)ResearchTypes.Type.Combat_MarchPreset]),
                ("LEVEL", Game.Instance.Requirements.ResearchRequirements.LevelForMarchPreset(slot))
            ),
            "advisor_circle"
        );

    /// <summary>A lord's slot leads to its row; a march's is edited in the march presets' own list.</summary>
    private void SetPreset(int row)
    {
        if (Lord is { } lord)
            GameManager.Instance.uiScripts.PresetsWindowOf(lord).ShowPanel(row);
    }

    /// <summary>
    /// The plain image shows when the slot is neither locked nor selected. A selected button is
    /// disabled, so its preset cannot be chosen again, while a locked one still takes taps to
    /// explain itself or open the window.
    /// </summary>
    private void ShowLook(bool locked, bool selected)
    {
        isPresetSelected = selected;
        lockedButton.SetActive(locked);
        selectedButton.SetActive(selected);
        activeButton.SetActive(!locked && !selected);
        _button.Enabled = !selected;
    }
}
