/*
 * Writes the lord's stamina, level, skills and presets, and those of the arena lord, from the
 * client's hero handler and from the server's records. Both methods stop after stamina when
 * several heroes are in play, and both pass skills and outfits through Describe, which gives equal
 * maps equal text.
 */
using Zund.LocalServer.Heroes;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;
using ServerHero = Zund.LocalServer.Heroes.Hero;

namespace Zund.Harness;

internal sealed class LordLedger : Ledger
{
    /// <summary>
    /// An open skill tree holds choices that the server has not heard of; gear under change counts
    /// as well, since presets include equipment.
    /// </summary>
    public override bool IsBeingEdited =>
        UIWindow.current?.Get<UIHeroSkillTree>() != null || new GearLedger().IsBeingEdited;

    public override Entries OfClient()
    {
        var lords = Client.HeroHandler;
        // Asking for the amount at the moment of its own last update leaves out whatever the time
        // since then would add. Without stamina data the entry is empty.
        Entries entries = new() { ["stamina"] = $"{lords.Stamina?.AmountAt(lords.Stamina.UpdatedAt)}" };
        if (Client.MultipleHeroesEnabled)
            return entries;
        entries["lord"] = $"{(lords.Hero.Level, lords.Hero.CurrentLevelXP, lords.Hero.AvailableSkillPoints)}";
        entries["lord's skills"] = Describe(lords.Hero.SkillsCurrentLevel);
        entries["arena lord's points"] = $"{lords.ArenaHero.AvailableSkillPoints}";
        entries["arena lord's skills"] = Describe(lords.ArenaHero.SkillsCurrentLevel);
        entries["arena preset slots"] = $"{Client.ArenaHeroUnlockedPresets}";
        // Sorted here, while the server's keys are joined in the order March yields them, so the
        // texts agree only if that order is ascending.
        entries["march presets"] = string.Join(',', Client.MarchPresets.Keys.Order());
        foreach (var lord in Enum.GetValues<GameType>())
        foreach (var preset in Client.PresetsOf(lord).AvailableEquipmentPresets)
            entries[$"{lord} preset {preset.SlotId}"] = Describe(
                preset.SlotName,
                preset.PresetValues,
                Client.PresetsOf(lord).SkillsToApply(preset.SlotId)
            );
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        var (lord, arenaLord) = (player.Get<ServerHero>(), player.Get<ArenaLord>());
        Entries entries = new() { ["stamina"] = $"{lord.Stamina}" };
        // Must stop at the same point as the client's side, or one side would have entries that
        // the other lacks.
        if (player.World.CommandersLead())
            return entries;
        entries["lord"] = $"{(lord.Level, lord.Xp, lord.FreeSkillPoints)}";
        entries["lord's skills"] = Describe(lord.Skills);
        entries["arena lord's points"] = $"{arenaLord.FreeSkillPoints}";
        entries["arena lord's skills"] = Describe(arenaLord.Skills);
        entries["arena preset slots"] = $"{arenaLord.PresetSlots}";
        var presets = player.Get<SavedPresets>();
        entries["march presets"] = string.Join(',', presets.March.Keys);
        // Any game type other than the main game reads the arena's presets.
        foreach (var type in Enum.GetValues<GameType>())
        foreach (var (slot, preset) in type == GameType.MainGame ? presets.Lord : presets.Arena)
            entries[$"{type} preset {slot}"] = Describe(preset.Name, preset.Equipment, preset.Skills);
        return entries;
    }

    private static string Describe(
        string name,
        Dictionary<int, int> outfit,
        IEnumerable<KeyValuePair<int, int>> skills
    ) => $"{name}: {Describe(outfit)} and {Describe(skills)}";

    /// <summary>
    /// Zeros are dropped, so a skill at 0 equals one that is missing, and sorting removes
    /// differences of order: {5: 1, 2: 0, 3: 4} becomes "[3, 4][5, 1]".
    /// </summary>
    private static string Describe(IEnumerable<KeyValuePair<int, int>> map) =>
        string.Concat(map.Where(entry => entry.Value != 0).OrderBy(entry => entry.Key));
}
