namespace tovo.Marches;

/// <summary>The rules in which the kinds of march differ.</summary>
public static class MarchTypeRules
{
    public static bool IsScouting(this March.Type type) =>
        type is March.Type.Scout or March.Type.ScoutReturn or March.Type.Explore or March.Type.ExploreReturn;

    public static bool IsTrading(this March.Type type) => type is March.Type.Trade or March.Type.ReturningTrade;

    public static bool IsReturning(this March.Type type) =>
        type
            is March.Type.Return
                or March.Type.ScoutReturn
                or March.Type.ExploreReturn
                or March.Type.ReturningAttack
                or March.Type.ReturningTrade
                or March.Type.ReturningAttackMonster
                or March.Type.ReturningReinforce;

    public static bool IsRallying(this March.Type type) =>
        type is March.Type.Rally or March.Type.RallyJoin or March.Type.RallyStart or March.Type.RallyFortStart;

    /// <summary>Sending such a march ends the player's peace shield.</summary>
    public static bool IsAggressive(this March.Type type) =>
        type
            is March.Type.RallyStart
                or March.Type.Attack
                or March.Type.Scout
                or March.Type.Reinforce
                or March.Type.RallyJoin
                or March.Type.Rally;

    /// <summary>Toward the player: it comes to fight.</summary>
    public static bool IsAttack(this March.Type type) => type is March.Type.Attack or March.Type.Rally;

    /// <summary>Toward the player: it means him no good.</summary>
    public static bool IsHostile(this March.Type type) =>
        type.IsAttack() || type is March.Type.Scout or March.Type.Gather;

    /// <summary>What hastens it beside the bonuses of every march.</summary>
    public static BonusType? SpeedBonus(this March.Type type) =>
        type switch
        {
            March.Type.Gather => BonusType.GATHERING_MARCH_SPEED,
            March.Type.ReturningAttack or March.Type.AttackMonster => BonusType.MONSTER_MARCH_SPEED,
            _ when type.IsScouting() => BonusType.SCOUT_MARCH_SPEED,
            _ when type.IsTrading() => BonusType.TRADE_MARCH_SPEED,
            _ => null,
        };

    /// <summary>Null for a march that takes no stamina.</summary>
    public static int? StaminaCost(this March.Type type, bool isRallyFort) =>
        type switch
        {
            March.Type.AttackMonster => Game.Instance.MonsterStaminaCost,
            March.Type.RallyFortStart => Game.Instance.FortStaminaCost,
            March.Type.RallyJoin when isRallyFort => Game.Instance.FortStaminaCost,
            _ => null,
        };
}
