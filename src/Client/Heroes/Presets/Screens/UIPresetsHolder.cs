namespace tovo.Heroes;

/// <summary>A row of numbered shortcuts, one for each preset slot of one kind. It is built anew whenever it shows.</summary>
public sealed class UIPresetsHolder(UIPresetsHolder.PresetType presetType) : View
{
    public enum PresetType
    {
        None,
        Hero,
        ArenaHero,
        March,
    }

    private readonly List<UIPresetButton> presets = [];
    private Node grid = null!;
    private int noUnlockedPresets;

    /// <summary>A march preset's shortcut was tapped; carries its slot.</summary>
    public event Action<int>? MarchPresetChosen;

    public static UIPresetsHolder Create(PresetType type) =>
        new Node("Preset Shortcuts").Add(new UIPresetsHolder(type));

    /// <summary>Null for a kind that is no lord's.</summary>
    public static GameType? LordOf(PresetType type) =>
        type switch
        {
            PresetType.Hero => GameType.MainGame,
            PresetType.ArenaHero => GameType.BattleRoyale,
            _ => null,
        };

    public void ClearView()
    {
        presets.Clear();
        grid.DestroyChildren();
    }

    public void SetUpPresetShortcuts()
    {
        noUnlockedPresets = UnlockedSlots();
        for (var slot = 1; slot <= PresetRules.Slots(LordOf(presetType) ?? GameType.MainGame); slot++)
            AddHeroPresetButton(slot);
    }

    public void DeselectPreviousSlot()
    {
        presets.Take(noUnlockedPresets).ToList().ForEach(button => button.ResetButton());
    }

    internal void ChooseMarchPreset(int slot) => MarchPresetChosen?.Invoke(slot);

    protected override Node Build() => grid = Ui.Row(8).AlignChildren(Align.Center).Height(UIPresetButton.Side);

    protected override void OnEnabled()
    {
        ClearView();
        SetUpPresetShortcuts();
        KeepUpToDate(FollowState);
    }

    protected override void OnDisabled()
    {
        if (!GameManager.isShuttingDown)
            ClearView();
    }

    private int UnlockedSlots() =>
        LordOf(presetType) is { } lord ? PresetRules.UnlockedSlots(lord)
        : presetType == PresetType.March ? Game.Instance.Requirements.ResearchRequirements.GetUnlockedMarchPresets()
        : 0;

    // A research may have ended, or the lord have changed. March presets keep the player's choice.
    private void FollowState()
    {
        var first = presetType == PresetType.March ? noUnlockedPresets : 0;
        noUnlockedPresets = Math.Min(UnlockedSlots(), presets.Count);
        for (var index = first; index < noUnlockedPresets; index++)
            presets[index].SetItem(index + 1, presetType);
    }

    private void AddHeroPresetButton(int slot)
    {
        var button = new Node($"Preset Shortcut {slot}").Add(new UIPresetButton(this)).In(grid);
        presets.Add(button);
        if (slot <= noUnlockedPresets)
            button.SetItem(slot, presetType);
        else
            button.SetLocked(slot, presetType);
    }
}
