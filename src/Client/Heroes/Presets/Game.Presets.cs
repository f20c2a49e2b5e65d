/*
 * Puts a saved preset on one of the two lords and tells whether a lord already matches one. Both
 * tasks read the gear through PresetOutfit, which evens out the direction of the maps, and the
 * skills through SkillsToApply. The changes are made to the local state only, and GameManager
 * calls for them once the server has accepted.
 */
namespace tovo.Core;

public partial class Game
{
    public HeroPresets PresetsOf(GameType lord) => lord == GameType.MainGame ? HeroPresets : ArenaHeroPresets;

    /// <summary>The pieces of a saved preset. The two lords keep their maps opposite ways round.</summary>
    public IEnumerable<(int EquipmentId, int Slot)> PresetOutfit(GameType lord, int slotId) =>
        from preset in PresetsOf(lord).AvailableEquipmentPresets
        where preset.SlotId == slotId
        from pair in preset.PresetValues
        select lord == GameType.MainGame ? (pair.Key, pair.Value) : (pair.Value, pair.Key);

    /// <summary>Whether the lord has just the gear and the skills of a saved preset.</summary>
    public bool IsApplied(GameType lord, int slotId) =>
        PresetsOf(lord).Saved(slotId) != null
        && PresetOutfit(lord, slotId).ToHashSet().SetEquals(HeroEquipmentState.Of(lord).Outfit)
        && Learned(PresetsOf(lord).SkillsToApply(slotId))
            .SetEquals(Learned(HeroHandler.HeroOf(lord).SkillsCurrentLevel));

    public void EquipPresetItems(int slotId) => EquipPreset(GameType.MainGame, HeroCurrentEquipment, slotId);

    public void EquipArenaPresetItems(int slotId) =>
        EquipPreset(GameType.BattleRoyale, HeroBattleRoyaleEquipment, slotId);

    /// <summary>
    /// Drops skills at level 0, so that a skill stored as 0 equals one that is missing: levels 1:3
    /// and 2:0 match 1:3 alone.
    /// </summary>
    private static HashSet<KeyValuePair<int, int>> Learned(IEnumerable<KeyValuePair<int, int>> levels) =>
        [.. levels.Where(skill => skill.Value > 0)];

    private void EquipPreset(GameType lord, HeroEquipmentState equipment, int slotId)
    {
        // Replaces the whole tree. A slot without saved skills gives an empty list, which clears
        // the levels and makes the points available again.
        HeroHandler.HeroOf(lord).AdoptSkills(PresetsOf(lord).SkillsToApply(slotId));
        // Everything comes off first, or pieces that the preset does not name would stay on.
        equipment.CurrentEquipmentItems.ForEach(piece => piece.Unequip());
        foreach (var (equipmentId, slot) in PresetOutfit(lord, slotId))
        {
            // A piece that the lord's equipment does not hold is passed over, and the rest still
            // go on.
            if (equipment.Find(equipmentId) is not { } piece)
                continue;
            equipment.EquipItem(piece, slot);
            equipment.CommitModifiedState((int)GameType.MainGame, isPreset: true);
        }
    }
}
