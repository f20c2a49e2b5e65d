/*
 * Carries a slot, a name and a number map to HeroPresets, which turns them into a gear or a skills
 * preset; what the numbers mean depends on that kind.
 */
namespace tovo.Heroes;

/// <summary>A preset as it arrives, before it is sorted into its kind.</summary>
public sealed class PresetDefinition
{
    public int PresetSlot { get; private set; }
    public string PresetName { get; private set; } = "";
    public Dictionary<int, int> PresetsValues { get; private set; } = [];

    public PresetDefinition Init(int slot, JsonNode? entry) =>
        Init(slot, entry.Text("name"), entry.GetValue("preset").ToIntMap());

    public PresetDefinition Init(int slot, string name, Dictionary<int, int> values)
    {
        PresetSlot = slot;
        PresetName = name;
        // Keeps the caller's dictionary itself, not a copy, so later changes to it show here too.
        PresetsValues = values;
        return this;
    }
}
