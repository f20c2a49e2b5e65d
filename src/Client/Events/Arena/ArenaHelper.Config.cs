/*
 * Holds the arena's rules and default equipment, and reads them from the server's config.
 * SetArenaFromConfig is the way in: it sets the zone and the timers itself, and passes the match
 * rules and the hero's defaults to two helpers. Most numbers keep their former value when the
 * config lacks them, so a later config may be partial, but a few go back to a constant.
 */
namespace tovo.Events;

public sealed partial class ArenaHelper
{
    private const int DefaultAnnouncementSeconds = 3600;
    /// <summary>
    /// Marks that the config names no gather speed bonus, so that a bonus of 0 can still be told
    /// apart.
    /// </summary>
    private const float NoGatherBonus = -1;

    /// <summary>
    /// The zone as configured, kept apart from CurrentZone and used as the base for the next
    /// config.
    /// </summary>
    private ArenaZone _fullArena;

    public int ArenaMatchDuration { get; private set; }
    public int ArenaMaxPlayerCount { get; private set; }
    public int ArenaTroopsCount { get; private set; }
    public int ArenaCastleLevelRequired { get; private set; }

    /// <summary>The queue closes this long before the event ends.</summary>
    public float ArenaBlockQueueSeconds { get; private set; }
    public float ArenaAnnouncementTimerDisplay { get; private set; }
    public uint ArenaTotalWeight { get; private set; }
    public int ArenaMarchCapacity { get; private set; }
    public int ArenaActiveMarchesCapacity { get; private set; }
    public float ArenaGatherMarchSpeedBonus { get; private set; }
    public int ArenaPresetsDefaultUnlock { get; private set; }

    /// <summary>The gold price of each preset slot.</summary>
    public List<int> ArenaPresetsUnlockCost { get; private set; } = [];
    /// <summary>
    /// Counts only the slots that have a gold price, since SetArenaFromConfig leaves the others
    /// out.
    /// </summary>
    public int ArenaPresetsMaxSlot => ArenaPresetsUnlockCost.Count;

    /// <summary>The default level of each skill, by skill id, in the order in which points go to them.</summary>
    public List<KeyValuePair<int, int>> defaultSkillPoints { get; private set; } = [];
    public List<EquipmentItemState> DefaultEquipmentItems { get; private set; } = [];

    public void SetArenaFromConfig(JsonNode config)
    {
        // Lays the config over the former full zone, and sets the current zone back to it.
        CurrentZone = _fullArena = _fullArena.With(config);
        ReadMatchRules(config.GetValue("match"));
        ArenaTotalWeight = config.UInt("totalWeight", ArenaTotalWeight);
        ArenaMarchCapacity = config.Int("marchCapacity", ArenaMarchCapacity);
        ArenaActiveMarchesCapacity = config.Int("activeMarchesCapacity", ArenaActiveMarchesCapacity);
        // Falls back on the constant and not on the former value, so a config without a bonus
        // clears an earlier one.
        ArenaGatherMarchSpeedBonus = config.Float("gatherMarchSpeed", NoGatherBonus);
        // Both start from the present moment; HandleOnArenaStarted sets the match timer again when
        // its data has a start time.
        ArenaCurrentMatchTimer = ArenaNextLavaOverflow = Game.Instance.CurrentUtcTime;

        var hero = config.GetValue("arenaHero");
        ArenaPresetsDefaultUnlock = hero.Int("defaultUnlocked", ArenaPresetsDefaultUnlock);
        // Built anew from each config. A slot without gold is skipped, so a price's index is its
        // place among the priced slots and not the slot's key.
        ArenaPresetsUnlockCost =
        [
            .. hero.GetValue("presets")
                .Members()
                .Where(slot => slot.Value.Has("gold"))
                .Select(slot => slot.Value.Int("gold")),
        ];
        // Without this section, the skills and equipment of an earlier config stay.
        if (config.GetValue("defaultEquipmentAndSkills") is { } defaults)
            ReadDefaults(defaults);
    }

    private void ReadMatchRules(JsonNode? match)
    {
        ArenaMatchDuration = match.Int("duration", ArenaMatchDuration);
        ArenaMaxPlayerCount = match.Int("playerCount", ArenaMaxPlayerCount);
        ArenaTroopsCount = match.Int("troopsCount", ArenaTroopsCount);
        ArenaCastleLevelRequired = match.Int("castleLevel", ArenaCastleLevelRequired);
        ArenaBlockQueueSeconds = match.Float("blockQueueSeconds", ArenaBlockQueueSeconds);
        // Unlike the rules above, a missing value means an hour here, whatever was set before.
        ArenaAnnouncementTimerDisplay = match.Int("announcementSeconds", DefaultAnnouncementSeconds);
    }

    /// <summary>
    /// Replaces both lists whole, with nothing merged from earlier defaults.
    /// </summary>
    private void ReadDefaults(JsonNode defaults)
    {
        defaultSkillPoints = [.. defaults.GetValue("skills").ToIntMap()];
        DefaultEquipmentItems =
        [
            .. defaults
                .GetValue("equipment")
                .Elements()
                .Select(piece =>
                    new EquipmentItemState().Init(piece.Int("id"), piece.Int("level"), 1, false, piece.Int("slot"))
                ),
        ];
    }
}
