namespace tovo.Heroes;

/// <summary>Maps equipment id to slot for the main-game lord, but slot to equipment id for the battle-royale lord.</summary>
public sealed class EquipmentPresetDefinition : SlotPreset<EquipmentPresetDefinition>;
