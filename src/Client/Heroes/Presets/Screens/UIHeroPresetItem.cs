/*
 * Shows one preset slot as a row and sends its edits to the server. Set ties the row to a slot and
 * picks the buttons: an unsaved slot can be renamed, given skills and saved, a saved one equipped
 * or reset. The edits live in the lord's HeroPresets under the slot number, not in the row, so a
 * rebuilt row finds them again. Saving sends name, gear and skills together; OnSaved then records
 * them locally and hides the window. Subclasses serve another lord by overriding the virtual
 * properties.
 */
namespace tovo.Heroes;

/// <summary>One preset of the lord: edited until it is saved, and from then on equipped or erased.</summary>
public partial class UIHeroPresetItem : View
{
    protected const int PiecesWithExtraSlot = 7;

    private static readonly LordWidgets.ItemQuestion ResetQuestion = new(
        "HeroPreset",
        "ResetHeroPresetConfirmationDescription",
        "ResetHeroPresetItem",
        "NoResetHeroPresetItem"
    );

    private Label slotLabel = null!;
    private Label nameLabel = null!;
    private Node equipmentGrid = null!;
    private Button saveButton = null!;
    private Button equipButton = null!;
    private Button resetButton = null!;
    private Button boostsButton = null!;
    private Button changeNameButton = null!;
    private Button skillPointsButton = null!;

    protected static UIScripts Scripts => GameManager.Instance.uiScripts;

    protected int slotIndex { get; private set; }
    protected virtual GameType Lord => GameType.MainGame;
    protected virtual bool CanReset => true;
    protected virtual UIHeroItems ItemSlots => Scripts.uiHeroItems;
    protected virtual UIHeroSkillTree SkillTree => Scripts.UISkillTree;

    /// <summary>
    /// Without the extra slot researched 6 pieces are complete, with it 7. A slot without edits
    /// gives a null count, which equals neither, so it is incomplete.
    /// </summary>
    protected virtual bool IsOutfitComplete =>
        EditedOutfit?.Count
        == PiecesWithExtraSlot - (Game.Instance.Requirements.ResearchRequirements.ExtraEquipmentSlotUnlocked() ? 0 : 1);

    protected Dictionary<int, int>? EditedOutfit => Presets.LocalEquipmentPresets.GetValueOrDefault(slotIndex);

    private HeroPresets Presets => Game.Instance.PresetsOf(Lord);

    public static string DefaultName(int slot) => $"{Localization.Get("HeroPreset")} {slot}";

    public void Set(int index)
    {
        slotIndex = index;
        slotLabel.Text = $"{index}";
        SetHeroPresetName();
        var (isPresetSaved, isApplied) = (Presets.Saved(index) != null, Game.Instance.IsApplied(Lord, index));
        saveButton.SetActive(!isPresetSaved);
        changeNameButton.SetActive(!isPresetSaved);
        skillPointsButton.Interactable = !isPresetSaved;
        resetButton.Interactable = isPresetSaved && CanReset;
        boostsButton.Interactable = isPresetSaved;
        equipButton.SetActive(isPresetSaved);
        // The applied preset keeps its button in view, but it cannot be equipped a second time.
        equipButton.Interactable = !isApplied;
        ShowApplied(isApplied);
        SetHeroEquipment(index);
    }

    public void SetHeroPresetName() => nameLabel.Text = GetHeroPresetName();

    public void SetHeroEquipment(int index) => ItemSlots.SetupItemsPlaceHolders(equipmentGrid, isPreset: true, index);

    /// <summary>
    /// The saved name wins over the edited one, and that over the default, so slot 3 with neither
    /// shows the localized word followed by 3.
    /// </summary>
    public string GetHeroPresetName() =>
        Presets.Saved(slotIndex)?.SlotName
        ?? Presets.LocalEquipmentPresetsNames.GetValueOrDefault(slotIndex)
        ?? DefaultName(slotIndex);

    public void OnSaveClick()
    {
        if (
            IsOutfitComplete
            && Presets.SkillsPresetDefinition.RemainingSkillPoints.GetValueOrDefault(slotIndex, -1) == 0
        )
            SaveHeroPreset();
        else
            UIGeneralModalWithConfirmation.AskTerms(
                "EquipHeroPresetItem",
                "EquipmentOrSkillsMissingNotification",
                SaveHeroPreset
            );
    }

    /// <summary>
    /// Also reached when the player confirms an incomplete preset, which is why missing gear or
    /// skills become empty collections.
    /// </summary>
    public void SaveHeroPreset()
    {
        var (name, outfit) = (nameLabel.Text, EditedOutfit ?? []);
        var skills = Presets.SkillsPresetDefinition.LocalSkillsPresets.GetValueOrDefault(slotIndex) ?? [];
        GameManager.Instance.SaveHeroPreset(
            Lord,
            "hero",
            name,
            slotIndex,
            AsTexts(skills),
            AsTexts(outfit),
            () => OnSaved(name, outfit, new(skills))
        );
    }

    public void OnEquipClick() => PresetRules.Equip(Lord, slotIndex);

    public void OnResetClick() =>
        LordWidgets.ConfirmSpending(
            Game.Instance.Items.GetResetHeroPresetItem(),
            ResetQuestion,
            item => GameManager.Instance.ResetHeroPreset(item, slotIndex, Lord)
        );

    public void OnChangeNameClick()
    {
        var modal = GameManager.Instance.uiModals.modalChangePresetName;
        // Has to come before Show, because the dialog copies the label's text when it is enabled.
        // It gets the label itself, so a new name appears in the row at once and SaveHeroPreset
        // reads it from there.
        modal.SetDetails(slotIndex, nameLabel, Lord);
        UIModal.Instance.Show(modal);
    }

    public void OnSkillsButtonClick()
    {
        SkillTree.OnEnablePresets(slotIndex);
        UIWindow.Show(SkillTree);
    }

    public virtual void OnLordBoostsClick() => Scripts.buildingInformationOverlay.ShowPresetHeroBoosts(slotIndex);

    /// <summary>
    /// Keys and values both travel as text: id 12 with value 3 becomes "12": "3".
    /// </summary>
    private static JsonObject AsTexts(IEnumerable<KeyValuePair<int, int>> pairs) =>
        new(pairs.Select(pair => KeyValuePair.Create($"{pair.Key}", (JsonNode?)$"{pair.Value}")));

    /// <summary>
    /// Runs as the callback of the save. The name is the one that was sent, even if the label has
    /// changed since.
    /// </summary>
    private void OnSaved(string name, Dictionary<int, int> outfit, Dictionary<int, int> skills)
    {
        Presets.AddEquipmentPreset(new PresetDefinition().Init(slotIndex, name, outfit));
        Presets.AddSkillsPreset(new PresetDefinition().Init(slotIndex, name, skills));
        // The name is typed by the player, so it is escaped before it goes into the message.
        UINotification.Instance.Show(
            Localization.Get("HeroPreset"),
            Localization.Get("SaveHeroPresetSuccess", ("PRESET_NAME", Markup.Escape(name))),
            "advisor_circle"
        );
        UIWindow.CheckAndHideWindow(Scripts.PresetsWindowOf(Lord));
    }
}
