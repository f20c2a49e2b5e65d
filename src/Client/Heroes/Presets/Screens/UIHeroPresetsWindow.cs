namespace tovo.Heroes;

/// <summary>A lord's presets: a row for each open slot, then one that leads to the next slot.</summary>
public sealed partial class UIHeroPresetsWindow(GameType gameType) : View
{
    /// <summary>For <see cref="ShowPanel"/>: the end of the list.</summary>
    public const int LockedRow = -1;

    private ScrollView scrollView = null!;
    private Button _discardButton = null!;
    private int indexSelected;
    private Vector2 _lastPosition;
    private int _listedSlots;

    private Node presetsTable => scrollView.Content;
    private int unlockedPresets => PresetRules.UnlockedSlots(gameType);
    private HeroPresets Presets => Game.Instance.PresetsOf(gameType);
    private int NextSlotCost => ArenaHelper.Instance.ArenaPresetsUnlockCost[unlockedPresets];

    /// <param name="index">The row to bring into view, from 0.</param>
    public void ShowPanel(int index)
    {
        indexSelected = index;
        UIWindow.Show(Node);
        SetPanel();
    }

    public void SetUpPresets()
    {
        ClearView();
        _listedSlots = unlockedPresets;
        var maxPresets = PresetRules.Slots(gameType);
        for (var slot = 1; slot <= Math.Min(unlockedPresets, maxPresets); slot++)
            AddHeroPresetItem(slot);
        if (unlockedPresets < maxPresets)
            AddLockedPresetItem();
    }

    public void SetPanel()
    {
        if (indexSelected == LockedRow)
            scrollView.ScrollToEnd();
        else if (indexSelected > 0 && indexSelected < presetsTable.ChildCount)
            scrollView.CenterOn(presetsTable.Children[indexSelected], animate: true);
        else
            scrollView.ScrollToStart();
    }

    public void ClearView() => presetsTable.DestroyChildren();

    public void WraperPresetOpenReserch() =>
        GameManager.Instance.uiScripts.uiResearchTrees.SetResearchCategory(ResearchTypes.Category.Combat);

    public void WraperBattleRoyalePreset() =>
        GoldSpending.Spend(
            NextSlotCost,
            () => GameManager.Instance.UnlockArenaPreset(unlockedPresets + 1, SetUpPresets)
        );

    public void ClearUnsavedPresets()
    {
        Presets.LocalEquipmentPresets.Clear();
        Presets.LocalEquipmentPresetsNames.Clear();
        SetUpPresets();
    }

    // Choosing a piece or the skills leaves the window and returns to it, at the same row.
    protected override void OnEnabled()
    {
        SetUpPresets();
        scrollView.ScrollTo(_lastPosition);
        KeepUpToDate(FollowSlots);
    }

    // The dialog that names a preset opens over the window.
    protected override void OnUpdate() => _discardButton.Interactable = Presets.HasUnsavedGear;

    protected override void OnDisabled()
    {
        _lastPosition = scrollView.Position;
        ClearView();
    }

    // A research opens them.
    private void FollowSlots()
    {
        if (unlockedPresets != _listedSlots)
            SetUpPresets();
    }

    private void AddHeroPresetItem(int slot) =>
        new Node($"Preset {slot}")
            .Add(gameType == GameType.MainGame ? new UIHeroPresetItem() : new UIBattleRoyaleHeroPresetItem())
            .In(presetsTable)
            .Set(slot);
}
