namespace tovo.Heroes;

/// <summary>The saved presets of one lord, and the edits of the slots that are not saved yet.</summary>
public sealed partial class HeroPresets
{
    public SkillsPresetDefinition SkillsPresetDefinition { get; } = new();
    public List<EquipmentPresetDefinition> AvailableEquipmentPresets { get; } = [];
    public List<SkillsPresetDefinition> AvailableSkillsPresets { get; } = [];
    public Dictionary<int, Dictionary<int, int>> LocalEquipmentPresets { get; } = [];
    public Dictionary<int, string> LocalEquipmentPresetsNames { get; } = [];

    /// <summary>Gear or a name has been chosen for a slot that is not saved yet.</summary>
    public bool HasUnsavedGear => LocalEquipmentPresets.Count > 0 || LocalEquipmentPresetsNames.Count > 0;

    private Dictionary<int, List<KeyValuePair<int, int>>> SkillEdits => SkillsPresetDefinition.LocalSkillsPresets;

    /// <summary>The slot is saved by this, so its edits end.</summary>
    public void AddEquipmentPreset(PresetDefinition preset)
    {
        AvailableEquipmentPresets.Add(new EquipmentPresetDefinition().Init(preset));
        LocalEquipmentPresets.Remove(preset.PresetSlot);
        LocalEquipmentPresetsNames.Remove(preset.PresetSlot);
        SkillEdits.Remove(preset.PresetSlot);
        SkillsPresetDefinition.RemainingSkillPoints.Remove(preset.PresetSlot);
    }

    public void AddSkillsPreset(PresetDefinition preset) =>
        AvailableSkillsPresets.Add(new SkillsPresetDefinition().Init(preset));

    /// <summary>Adds the presets under "equipment" and "skills".</summary>
    public void Load(JsonNode? presets)
    {
        foreach (var (slot, entry) in presets.GetValue("equipment").NumberedMembers())
            AddEquipmentPreset(new PresetDefinition().Init(slot, entry));
        foreach (var (slot, entry) in presets.GetValue("skills").NumberedMembers())
            AddSkillsPreset(new PresetDefinition().Init(slot, entry));
    }

    /// <summary>A slot counts as saved when it has an equipment preset, even an empty one.</summary>
    public EquipmentPresetDefinition? Saved(int presetSlot) =>
        AvailableEquipmentPresets.Find(preset => preset.SlotId == presetSlot);

    /// <summary>The next log-in brings them again.</summary>
    public void ForgetSaved()
    {
        AvailableEquipmentPresets.Clear();
        AvailableSkillsPresets.Clear();
    }

    public void Erase(int presetSlot)
    {
        AvailableEquipmentPresets.RemoveAll(preset => preset.SlotId == presetSlot);
        AvailableSkillsPresets.RemoveAll(preset => preset.SlotId == presetSlot);
    }

    /// <summary>Edits win over a saved preset; looking at a slot with neither opens an edit for it.</summary>
    public int GetSkillCurrentLevel(int skillId, int presetSlot)
    {
        var skills = SkillEdits.GetValueOrDefault(presetSlot) ?? SavedSkills(presetSlot) ?? OpenEdit(presetSlot);
        return skills.Find(skill => skill.Key == skillId).Value;
    }

    public void SetPresetValue(int skillId, int updateValue, int currentValue, int presetSlot)
    {
        var edits = SkillEdits.GetValueOrDefault(presetSlot) ?? OpenEdit(presetSlot);
        edits.RemoveAll(skill => skill.Key == skillId);
        edits.Add(new(skillId, updateValue));
        var remaining = SkillsPresetDefinition.RemainingSkillPoints;
        remaining[presetSlot] = remaining.GetValueOrDefault(presetSlot) + currentValue - updateValue;
    }

    /// <summary>What the slot's edit leaves of the lord's points, which may have grown since the last visit.</summary>
    public void CountRemainingPoints(int presetSlot, int allPoints) =>
        SkillsPresetDefinition.RemainingSkillPoints[presetSlot] =
            allPoints - (SkillEdits.GetValueOrDefault(presetSlot)?.Sum(skill => skill.Value) ?? 0);

    /// <summary>The skill levels that applying the slot sets.</summary>
    public IEnumerable<KeyValuePair<int, int>> SkillsToApply(int presetSlot) => SavedSkills(presetSlot) ?? [];

    private List<KeyValuePair<int, int>>? SavedSkills(int presetSlot) =>
        AvailableSkillsPresets.Find(preset => preset.SlotId == presetSlot)?.AvailablePresetsSkills;

    private List<KeyValuePair<int, int>> OpenEdit(int presetSlot) => SkillEdits[presetSlot] = [];
}
