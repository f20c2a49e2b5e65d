/*
 * Holds a preset's slot, name and values, and fills them through Init, which returns the concrete
 * type so that creating and filling fit in one expression.
 */
namespace tovo.Heroes;

/// <summary>A named preset in a numbered slot, from 1.</summary>
public abstract class SlotPreset<TSelf>
    where TSelf : SlotPreset<TSelf>
{
    public int SlotId { get; private set; }
    public string SlotName { get; private set; } = "";
    public Dictionary<int, int> PresetValues { get; private set; } = [];

    /// <summary>
    /// The dictionary is kept, not copied, so later changes by the caller show here too.
    /// </summary>
    public virtual TSelf Init(int slot, string name, Dictionary<int, int> values)
    {
        SlotId = slot;
        SlotName = name;
        PresetValues = values;
        return (TSelf)this;
    }

    public TSelf Init(PresetDefinition preset) => Init(preset.PresetSlot, preset.PresetName, preset.PresetsValues);
}
