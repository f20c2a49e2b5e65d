namespace tovo.Marches;

// The window as the editor of a preset slot. A saved slot can only be looked at, and reset with an item.
public sealed partial class UISelectMarchTroops
{
    private static readonly LordWidgets.ItemQuestion ResetQuestion = new(
        "March",
        "ResetMarchPresetConfirmationDescription",
        "ResetMarchPresetItem",
        "NoResetMarchPresetItem"
    );

    /// <summary>The slot that is being edited, from 1; 0 outside the editor.</summary>
    public int SlotIndex { get; private set; }

    private bool isPreset => SlotIndex != 0;

    private bool IsSlotSaved => Game.Instance.MarchPresets.ContainsKey(SlotIndex);

    private string DefaultPresetName => $"{Localization.Get("MarchPreset")} {SlotIndex}";

    public void OnEnablePresets(int slotIndex)
    {
        (SlotIndex, marchType, maxMarchSizeTarget, _target) = (slotIndex, March.Type.None, 0, default);
        UIWindow.Show(Node);
    }

    public string GetMarchPresetName() =>
        Game.Instance.MarchPresets.GetValueOrDefault(SlotIndex)?.Text("name") ?? DefaultPresetName;

    /// <param name="presetSlot">0 for the slot that is being edited.</param>
    public uint GetTroopPresetValue(Troop troop, int presetSlot) =>
        troop.CountIn(
            Game.Instance.MarchPresets.GetValueOrDefault(presetSlot == 0 ? SlotIndex : presetSlot)
                .GetValue("preset")
                .GetValue("troops")
        );

    public void SaveMarchPreset()
    {
        var name = presetName.inputBox.Text.Trim() is { Length: > 0 } typed ? typed : DefaultPresetName;
        GameManager.Instance.SaveMarchPreset("march", name, SlotIndex, GetSelectedTroops(), TakesLord);
    }

    public void ResetMarchPreset() =>
        LordWidgets.ConfirmSpending(
            Game.Instance.Items.GetResetMarchPresetItem(),
            ResetQuestion,
            item => GameManager.Instance.ResetMarchPreset(item, SlotIndex)
        );

    public override void UpdateDisplay()
    {
        base.UpdateDisplay();
        savePresetButton.Interactable = !IsSlotSaved && totalTroops != 0;
    }

    private void ShowPresetControls()
    {
        _title.Term = isPreset ? "MarchPresetTitle" : "SelectTroopsTitle";
        TimeFigure.SetActive(!isPreset);
        savePresetButton.SetActive(isPreset);
        resetPresetButton.SetActive(isPreset);
        resetPresetButton.Interactable = IsSlotSaved;
        presetName.SetActive(isPreset);
        presetName.inputBox.Placeholder.Text = DefaultPresetName;
        presetName.inputBox.Text = GetMarchPresetName();
        presetName.inputBox.Interactable = lordSelector.Node.Require<Button>().Enabled = !IsSlotSaved;
        lordSelector.ShouldShowLordActive(SlotIndex);
    }

    // The lord comes first: the preset may need the larger march that he allows.
    private void LoadPreset(int slot)
    {
        lordSelector.ShouldShowLordActive(slot);
        ListTroops(slot);
    }
}
