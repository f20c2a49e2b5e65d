/*
 * Collects march presets, each initialised from a PresetDefinition and appended without a check
 * for duplicates.
 */
namespace tovo.Heroes;

// What nothing calls now.
public sealed partial class HeroPresets
{
    public List<MarchPresetDefinition> AvailableMarchPresets { get; } = [];

    public void AddMarchPreset(PresetDefinition preset) =>
        AvailableMarchPresets.Add(new MarchPresetDefinition().Init(preset));
}
