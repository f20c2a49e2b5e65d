namespace tovo.Boosts;

// TODO(items): read the hero and the commanders
internal static class HeroBonuses
{
    public static bool IsHeroFree => true;

    public static float Total(BonusType type) => 0;

    public static float Equipment(BonusType type) => 0;

    public static float SkillGroup(BonusType type) => 0;

    public static float ArenaTotal(BonusType type) => 0;

    public static float ArenaEquipment(BonusType type) => 0;

    public static float ArenaSkillGroup(BonusType type) => 0;
}
