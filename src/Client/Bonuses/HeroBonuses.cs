/*
 * Adds up bonus values: skills, equipment and supplies for the main hero, skills and equipment for
 * the arena hero, skills or talents for a commander. It keeps no state and reads Game.Instance at
 * each call. The two totals give 0 for a captured hero, but the separate parts such as Equipment
 * and SkillGroup don't check this, so a caller that needs the check has to ask IsHeroFree. The
 * SkillGroup methods look up a whole group of skills by way of GroupOf, which knows only some
 * bonus types.
 */
namespace tovo.Boosts;

/// <summary>What the hero, the arena hero and the commanders add to a bonus.</summary>
internal static class HeroBonuses
{
    public static bool IsHeroFree => IsFree(State.HeroHandler.Hero);

    private static Game State => Game.Instance;

    /// <summary>Skills, equipment and supplies; nothing while the hero is captured.</summary>
    public static float Total(BonusType type) =>
        IsHeroFree
            ? HeroSkillTypes.GetBonusEquivalentValue((byte)type)
                + Equipment(type)
                + State.HeroCurrentSupplies.GetEquippedBonus((int)type)
            : 0;

    public static float Equipment(BonusType type) => State.HeroCurrentEquipment.GetEquippedBonus((int)type);

    public static float SkillGroup(BonusType type) => HeroSkillTypes.GetBonusValue(GroupOf(type));

    /// <summary>
    /// Without a commander the result is 0 before GroupOf runs, so an unsupported type throws only
    /// when there is one.
    /// </summary>
    public static float SkillGroup(Commander? cmd, BonusType type) =>
        cmd == null ? 0 : HeroSkillTypes.GetBonusValue(cmd, GroupOf(type));

    public static float Skills(Commander? cmd, BonusType type) =>
        cmd == null ? 0 : HeroSkillTypes.GetBonusEquivalentValue(cmd, (byte)type);

    public static float Talents(Commander? cmd, BonusType type) => cmd?.GetTalentsBonusValue(type) ?? 0;

    public static float ArenaTotal(BonusType type) =>
        IsFree(State.HeroHandler.ArenaHero)
            ? HeroSkillTypes.GetArenaBonusEquivalentValue((byte)type) + ArenaEquipment(type)
            : 0;

    public static float ArenaEquipment(BonusType type) => State.HeroBattleRoyaleEquipment.GetEquippedBonus((int)type);

    public static float ArenaSkillGroup(BonusType type) => HeroSkillTypes.GetArenaBonusValue(GroupOf(type));

    private static bool IsFree(Hero hero) => hero.Status != Hero.HeroStatus.Captured;

    /// <summary>
    /// Reads the group from one skill that belongs to it: RESEARCH gives the Group of Research_1.
    /// Types without an arm throw, UPKEEP_REDUCTION for one.
    /// </summary>
    private static byte GroupOf(BonusType type)
    {
        var firstSkill = type switch
        {
            BonusType.TROOP_TRAINING => HeroSkillTypes.Type.Troop_Training_1,
            BonusType.RESEARCH => HeroSkillTypes.Type.Research_1,
            BonusType.CONSTRUCTION => HeroSkillTypes.Type.Construction_1,
            BonusType.TROOP_LOAD => HeroSkillTypes.Type.Troop_Load,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No skill group"),
        };
        return HeroSkillTypes.HeroSkillDetails[firstSkill].Group;
    }
}
