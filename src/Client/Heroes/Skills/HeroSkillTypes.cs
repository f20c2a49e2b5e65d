namespace tovo.Heroes;

/// <summary>The fixed table of skills, and the bonuses that a leader's learned skills add up to.</summary>
public static partial class HeroSkillTypes
{
    // Food, stone, iron, wood and silver production: Resource_Production adds to each, except in the arena.
    private static readonly byte[] ProductionGroups = [1, 7, 8, 6, 9];
    private static readonly byte[] ProductionBonuses = [4, 5, 6, 7, 12];

    /// <param name="Rank">The skill's tier within its group.</param>
    /// <param name="Group">Skills of one group add to the same bonus.</param>
    /// <param name="BonusEquivalent">The <c>BonusType</c> number that the skill adds to.</param>
    public readonly record struct HeroSkillDetail(
        byte Rank,
        byte Group,
        byte Kind,
        int? BonusEquivalent,
        string? NameTerm,
        string? DetailsTerm = null
    )
    {
        /// <summary>In a match nothing is built or studied, and there are no monsters, rallies and siege engines.</summary>
        public bool CountsInArena =>
            Kind != CityKind
            && (BonusType?)BonusEquivalent
                is not (
                    BonusType.SIEGE_ATTACK
                    or BonusType.MONSTER_MARCH_SPEED
                    or BonusType.RALLY_TROOP_ATTACK
                    or BonusType.RALLY_MARCH_SPEED_DEBUFF
                );

        public string Name => NameTerm == null ? "" : Localization.Get(NameTerm);
        public string Details => NameTerm == null ? "" : Localization.Get(DetailsTerm ?? NameTerm + "ToolTip");
    }

    private static HeroHandler Lords => Game.Instance.HeroHandler;

    public static int GetBonusValue(byte group) => GetBonusValue(Lords.Hero, group);

    public static int GetBonusValue(Leader leader, byte group) =>
        (int)(
            SumOfGroup(leader, group)
            + (ProductionGroups.Contains(group) ? Reward(leader, Type.Resource_Production) : 0)
        );

    /// <summary>The part of a bonus that the lord's skill in all production adds to it.</summary>
    public static float SharedPartOf(BonusType type) =>
        ProductionBonuses.Contains((byte)type) ? Reward(Lords.Hero, Type.Resource_Production) : 0;

    public static int GetArenaBonusValue(byte group) => (int)SumOfGroup(Lords.ArenaHero, group);

    public static float GetBonusEquivalentValue(byte bonusType) => GetBonusEquivalentValue(Lords.Hero, bonusType);

    public static float GetBonusEquivalentValue(Leader leader, byte bonusType) =>
        SumOfBonus(leader, bonusType)
        + (ProductionBonuses.Contains(bonusType) ? Reward(leader, Type.Resource_Production) : 0);

    public static float GetArenaBonusEquivalentValue(byte bonusType) => SumOfBonus(Lords.ArenaHero, bonusType);

    private static float SumOfGroup(Leader leader, byte group) => Sum(leader, skill => skill.Group == group);

    private static float SumOfBonus(Leader leader, byte bonusType) =>
        Sum(leader, skill => skill.BonusEquivalent == bonusType);

    private static float Sum(Leader leader, Func<HeroSkillDetail, bool> counts) =>
        HeroSkillDetails.Where(row => counts(row.Value)).Aggregate(0f, (sum, row) => sum + Reward(leader, row.Key));

    private static float Reward(Leader leader, Type skill) =>
        leader.GetSkillReward((int)skill, leader.GetSkillCurrentLevel((int)skill));
}
