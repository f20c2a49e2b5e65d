namespace tovo.Heroes;

/// <summary>
/// A saved preset of skill levels by skill id. The one instance in <see cref="HeroPresets.SkillsPresetDefinition"/>
/// holds the unsaved edits of every slot instead.
/// </summary>
public sealed class SkillsPresetDefinition : SlotPreset<SkillsPresetDefinition>
{
    public List<KeyValuePair<int, int>> AvailablePresetsSkills { get; } = [];
    public Dictionary<int, int> RemainingSkillPoints { get; } = [];
    public Dictionary<int, List<KeyValuePair<int, int>>> LocalSkillsPresets { get; } = [];

    public override SkillsPresetDefinition Init(int slot, string name, Dictionary<int, int> values)
    {
        GetPresetSkills(values);
        return base.Init(slot, name, values);
    }

    public List<KeyValuePair<int, int>> GetPresetSkills(Dictionary<int, int> values)
    {
        AvailablePresetsSkills.AddRange(values);
        return AvailablePresetsSkills;
    }
}
