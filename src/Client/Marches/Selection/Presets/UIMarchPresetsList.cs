/*
 * Fills a grid with one row per preset slot, locked beyond what research has opened. OnEnabled
 * registers SetUpPresets as a refresh, and OnDisabled empties the grid.
 */
namespace tovo.Marches;

/// <summary>The barracks' tab of march presets. It is built anew whenever it shows.</summary>
public sealed class UIMarchPresetsList : View
{
    private const int maxPresets = PresetRules.ResearchedSlots;

    private Node grid = null!;

    public void SetUpPresets()
    {
        var unlocked = Game.Instance.Requirements.ResearchRequirements.GetUnlockedMarchPresets();
        // The refresh can run again while the list shows, so old rows must go first or they would
        // double.
        ClearView();
        // Slots count from 1, as 0 means no preset. With two unlocked, slots 1 and 2 open and the
        // rest are locked.
        for (var slot = 1; slot <= maxPresets; slot++)
            AddMarchPresetItem(slot, isLocked: slot > unlocked);
    }

    public void ClearView() => grid.DestroyChildren();

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Caption("MarchPresetsHint").Centered(),
            Theme.List(grid = Ui.Grid(2, Theme.SmallGap))
        );

    protected override void OnEnabled() => KeepUpToDate(SetUpPresets);

    protected override void OnDisabled()
    {
        if (!GameManager.isShuttingDown)
            ClearView();
    }

    private void AddMarchPresetItem(int slot, bool isLocked) =>
        Node.With<UIMarchPresetItem>($"March Preset Slot {slot}").In(grid).Set(slot, isLocked);
}
