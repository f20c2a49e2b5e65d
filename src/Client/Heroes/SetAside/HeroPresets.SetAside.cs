namespace tovo.Heroes;

// What nothing calls now.
public sealed partial class HeroPresets
{
    public void AddMarchPreset(PresetDefinition preset) =>
        AvailableMarchPresets.Add(new MarchPresetDefinition().Init(preset));
}
