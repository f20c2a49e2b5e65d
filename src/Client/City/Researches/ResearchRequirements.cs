/*
 * Holds the research definitions by type and level, and answers from them what a level needs and
 * gives. Lookups by type and level go through Find, which absorbs missing entries. The methods
 * without a level combine the definitions with the player's current level from Game.Instance, by
 * way of CurrentBenefits, so their answers change as the player researches.
 */
using static tovo.City.ResearchTypes.Type;

namespace tovo;

/// <summary>Queries over the research definitions. An undefined type or level gives 0 or null, never an error.</summary>
public sealed class ResearchRequirements(JsonNode? json = null)
{
    public Dictionary<int, ResearchLevels> Researches { get; } = json.ToMap(type => new ResearchLevels(type));

    public int GetTimeNeeded(int type, int level) => Find(type, level)?.TimeToComplete ?? 0;

    public int GetBenefits(int type, int level) => Find(type, level)?.Benefits ?? 0;

    public int GetTotalBenefits(int type, int level) => Find(type, level)?.TotalBenefits ?? 0;

    public int GetTotalBonus(int type, int level) => Find(type, level)?.TotalBonus ?? 0;

    /// <summary>The level's bonus under the research's description; null when it adds none.</summary>
    public Dictionary<string, int>? GetBonus(int type, int level) =>
        Find(type, level) is { Bonus: > 0 } data
            ? new() { [ResearchTypes.details.EntryOrEmpty(type)] = data.Bonus }
            : null;

    public Dictionary<int, int>? GetResourcesNeeded(int type, int level) => Find(type, level)?.ResourcesRequired;

    public Dictionary<int, int>? GetBuildingsNeeded(int type, int level) => Find(type, level)?.BuildingsRequired;

    public Dictionary<int, int>? GetResearchesNeeded(int type, int level) => Find(type, level)?.ResearchesRequired;

    public Dictionary<string, float>? GetRewards(int type, int level) => Find(type, level)?.Rewards;

    public int GetExtraVaultCapacity() => CurrentBenefits(Combat_AdvancedVault);

    public int GetExtraMarchSlot() => CurrentBenefits(Combat_MarchSlot);

    public int GetAttackRallyCapacity() => CurrentBenefits(Combat_AttackRallyCapacity);

    public int GetWonderRallyCapacity() => CurrentBenefits(Combat_WonderRallyCapacity);

    public int ExtraEquipmentSlotUnlockedNo() => CurrentBenefits(Combat_EquipmentSlot);

    public int GetUnlockedHeroPresets() => CurrentBenefits(Combat_EquipmentSkillPreset);

    public int GetUnlockedMarchPresets() => CurrentBenefits(Combat_MarchPreset);

    /// <summary>The level of the research that opens a slot for a march preset.</summary>
    public int LevelForMarchPreset(int slot) =>
        Enumerable
            .Range(1, slot)
            .FirstOrDefault(level => GetTotalBenefits((int)Combat_MarchPreset, level) >= slot, slot);

    public bool ExtraEquipmentSlotUnlocked() => ExtraEquipmentSlotUnlockedNo() > 0;

    /// <summary>
    /// Asks the player's state, not the definitions.
    /// </summary>
    public bool SuppliesSlotUnlocked(int type) => Game.Instance.HasResearch(type);

    /// <summary>
    /// Uses the running total, not the gain of the single level. A current level without a
    /// definition counts as 0.
    /// </summary>
    private int CurrentBenefits(ResearchTypes.Type type) =>
        GetTotalBenefits((int)type, Game.Instance.Researches[(int)type].CurrentLevel);

    /// <summary>
    /// A missing type and a missing level both end in null, which callers turn into 0 or pass on.
    /// </summary>
    private ResearchLevelData? Find(int type, int level) =>
        Researches.GetValueOrDefault(type)?.Levels.GetValueOrDefault(level);
}
