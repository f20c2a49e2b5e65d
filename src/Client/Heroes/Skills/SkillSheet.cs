namespace tovo.Heroes;

/// <summary>The skill levels that a screen works on: the selected commander's, a lord's, or those of a lord's preset.</summary>
/// <param name="Slot">The preset's slot; 0 for the lord himself.</param>
public readonly record struct SkillSheet(GameType Lord, int Slot)
{
    /// <summary>The empty lord stands in while no commander is selected.</summary>
    public Leader Leader =>
        Game.Instance is { MultipleHeroesEnabled: true, CommandersHandler.SelectedCommander: { } commander }
            ? commander
            : Game.Instance.HeroHandler.HeroOf(Lord);

    public bool IsPreset => Slot != 0 && !Game.Instance.MultipleHeroesEnabled;

    /// <summary>False for what does nothing in the arena. It is learned all the same, on the way to other skills.</summary>
    public bool IsOfUse(HeroSkillTypes.HeroSkillDetail skill) =>
        Lord != GameType.BattleRoyale || Leader is Commander || skill.CountsInArena;

    public int AvailablePoints =>
        IsPreset
            ? Presets.SkillsPresetDefinition.RemainingSkillPoints.GetValueOrDefault(Slot)
            : Leader.AvailableSkillPoints;

    private HeroPresets Presets => Game.Instance.PresetsOf(Lord);

    public int LevelOf(int skillId) =>
        IsPreset ? Presets.GetSkillCurrentLevel(skillId, Slot) : Leader.GetSkillCurrentLevel(skillId);

    public float RewardOf(int skillId) => Leader.GetSkillReward(skillId, LevelOf(skillId));

    public bool AreRequirementsMet(int skillId)
    {
        foreach (var (required, level) in Leader.GetSkillUnlockedBy(skillId))
            if (LevelOf(required) < level)
                return false;
        return true;
    }

    /// <summary>What a skill cannot fall below: only a preset's points can be taken back, down to what its later skills ask for.</summary>
    public int LowestLevelOf(int skillId)
    {
        if (!IsPreset)
            return LevelOf(skillId);
        var lowest = 0;
        foreach (var later in SkillTreeLayout.Tops.Keys)
            if (LevelOf(later) > 0)
                lowest = Math.Max(lowest, Leader.GetSkillUnlockedBy(later).GetValueOrDefault(skillId));
        return lowest;
    }

    public void SetLevel(int skillId, int newLevel, int oldLevel)
    {
        if (IsPreset)
            Presets.SetPresetValue(skillId, newLevel, oldLevel, Slot);
        else
            Leader.ModifySkillPoints(skillId, newLevel, oldLevel);
    }
}
