namespace tovo.Marches;

/// <summary>The groups of march kinds that the rules keep coming back to.</summary>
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
}
