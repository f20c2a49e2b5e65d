/*
 * Shows a preset slot as locked, empty or saved, and reacts to a press accordingly. Set copies the
 * slot's state into the row, and OnOpenPresetClick relies on what was set last.
 */
namespace tovo.Marches;

/// <summary>One slot of the list of march presets.</summary>
public sealed class UIMarchPresetItem : View
{
    private Node lockedIndicator = null!;
    private Image activeIndicator = null!;
    private Label presetName = null!;
    private Label _number = null!;
    private int slotIndex;
    private bool isLocked;

    public void Set(int slotIndex, bool isLocked)
    {
        (this.slotIndex, this.isLocked, _number.Text) = (slotIndex, isLocked, $"{slotIndex}");
        // A slot without an entry is an empty one: it gets the "not set" text and the edit icon.
        var saved = Game.Instance.MarchPresets.GetValueOrDefault(slotIndex);
        presetName.Text = saved?.Text("name") ?? Localization.Get("MarchPresetNotSet");
        // The lock wins over a saved preset: its name is filled in but hidden, together with the
        // icon.
        presetName.SetActive(!isLocked);
        activeIndicator.SetActive(!isLocked);
        activeIndicator.SpriteName = saved == null ? "icon_edit" : "rally_icon";
        lockedIndicator.SetActive(isLocked);
    }

    public void OnOpenPresetClick()
    {
        var scripts = GameManager.Instance.uiScripts;
        // A locked slot offers the way to the university, where the research is done; an open one
        // goes to the troop selection as a preset editor.
        if (isLocked)
            UIGeneralModalWithConfirmation.AskTerms(
                "Warning",
                "ResearchMarchSlotNotification",
                () => scripts.uiMoreMenu.OpenBuildingView(BuildingsTypes.UNIVERSITY, forceClean: true)
            );
        else
            scripts.uiSelectMarchTroops.OnEnablePresets(slotIndex);
    }

    protected override Node Build()
    {
        Theme.Pressable(Node, OnOpenPresetClick);
        return Theme
            .CardRow(
                Ui.Stack(_number = Theme.Outlined().FontSize(36).OneLine().Margin(bottom: 8))
                    .Background("button_round_blue")
                    .Size(80),
                presetName = Theme.Strong().Plain().OneLine().Grow(),
                activeIndicator = Theme.Icon(),
                lockedIndicator = Ui.Row(Theme.Caption("MarchPresetLocked").OneLine().Grow(), Theme.Icon("icon_lock"))
                    .Grow()
            )
            .Height(140);
    }
}
