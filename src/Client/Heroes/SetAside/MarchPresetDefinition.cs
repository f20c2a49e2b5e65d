/*
 * Closes SlotPreset over this type itself and adds no members.
 */
namespace tovo.Heroes;

public sealed class MarchPresetDefinition : SlotPreset<MarchPresetDefinition>;
