/*
 * Holds the main-game lord and the battle-royale lord, and fills the level and skill tables that
 * both read. Lords arrive as whole records: SetHero compares the new one with the old to announce
 * a rise in level, then fires heroUpdate, while SetArenaHero only stores.
 */
namespace tovo.Heroes;

/// <summary>The player's two lords, the tables they share, and the stamina.</summary>
public sealed class HeroHandler : LeaderTables
{
    /// <summary>Raised whenever the main-game lord has been replaced.</summary>
    public static Signal heroUpdate { get; } = new();

    public Hero Hero { get; private set; } = new();
    public Hero ArenaHero { get; private set; } = new();
    public int HeroMaxLevel => Levels.Count;
    public bool CanLordRise => Hero.Level < HeroMaxLevel;

    /// <summary>To the highest level. What is gained beyond it does nothing.</summary>
    public long MissingLordXp =>
        Math.Max(0, Levels.Skip(Hero.Level).Sum(level => (long)level.requiredXp) - (long)Hero.CurrentLevelXP);

    public ReactiveProperty<HeroStamina?> StaminaProperty { get; } = new();

    public HeroStamina? Stamina
    {
        get => StaminaProperty.Value;
        set => StaminaProperty.Value = value;
    }

    public Hero HeroOf(GameType type) => type == GameType.MainGame ? Hero : ArenaHero;

    /// <summary>
    /// A row carries no level number, so its place decides: the first row is level 1.
    /// </summary>
    public void SetHeroLevelsDetails(JsonNode? heroLevelsDetails) =>
        Levels = [.. heroLevelsDetails.Children().Select(Level.Read)];

    public void SetHeroSkillsDetails(JsonNode? heroSkillsDetails)
    {
        Skills = [];
        foreach (var skill in heroSkillsDetails.Children().Select(Skill.Read))
        {
            // Each earlier skill ends with the highest level that a later one asks of it, within
            // its own maximum: from 1 with maxlevels 10, demands of 3, 5 and 12 leave 5. FindSkill
            // sees only the skills already added, so a skill must come after those that unlock it.
            foreach (var (id, required) in skill.unlockBy)
                if (FindSkill(id) is { } earlier && earlier.minLevelUnlock < required && required <= earlier.maxlevels)
                    Skills[id - 1] = earlier with { minLevelUnlock = required };
            Skills.Add(skill);
        }
    }

    public void SetHero(Hero hero)
    {
        // This must run before the assignment below, as it needs the old level. An old level of 0
        // means that no lord was known yet, so the first one to arrive is not announced.
        if (Hero.Level > 0 && hero.Level > Hero.Level && hero.AvailableSkillPoints > 0)
            AnnounceLevels(hero);
        Hero = hero;
        heroUpdate.Fire();
    }

    public void SetArenaHero(Hero hero) => ArenaHero = hero;

    /// <summary>Forgets both lords, so that the next log-in is never taken for a level-up.</summary>
    public void ResetHeroes()
    {
        // Assigned past SetHero, so heroUpdate does not fire here.
        Hero = new();
        ArenaHero = new();
    }

    private void AnnounceLevels(Hero hero)
    {
        // Counts each level gained, not just the last: from 3 to 6 the range starts at 4 and has 3
        // entries, so the rewards of 4, 5 and 6 are summed.
        var rewards = Enumerable.Range(Hero.Level + 1, hero.Level - Hero.Level).Select(GetLevelUpRewards).ToList();
        var modal = GameManager.Instance.uiModals.heroLevelUpModal;
        modal.Set(
            hero.Level,
            (uint)rewards.Sum(reward => reward.power),
            rewards.Sum(reward => reward.sp),
            hero.AvailableSkillPoints
        );
        UIModal.Instance.Show(modal, delay: 1);
    }
}
