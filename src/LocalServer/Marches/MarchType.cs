/*
 * Numbers the kinds of march and sorts them through a single mapping. Homeward turns an outbound
 * kind into its returning one and leaves the others as they are, and the other methods ask only
 * for its answer. A kind added without a case there would therefore count as homeward, and as one
 * with troops.
 */
namespace Zund.LocalServer.Marches;

public enum MarchType
{
    None = 0,
    Attack = 1,
    Return = 2,
    Gather = 3,
    Scout = 4,
    ScoutReturn = 5,
    ReturningAttack = 6,
    Trade = 7,
    ReturningTrade = 8,
    AttackMonster = 9,
    ReturningAttackMonster = 10,
    Reinforce = 11,
    ReturningReinforce = 12,
    RallyJoin = 13,
    Rally = 14,
    ReturningHero = 15,
    Explore = 16,
    ExploreReturn = 17,
}

public static class MarchTypes
{
    /// <summary>
    /// True on the way out and on the way back, since Scout and ScoutReturn both map to
    /// ScoutReturn.
    /// </summary>
    public static bool IsScouting(this MarchType type) =>
        type.Homeward() is MarchType.ScoutReturn or MarchType.ExploreReturn;

    public static bool IsTrading(this MarchType type) => type.Homeward() == MarchType.ReturningTrade;

    public static bool HasTroops(this MarchType type) => !type.IsScouting() && !type.IsTrading();

    public static bool IsHomeward(this MarchType type) => type.Homeward() == type;

    /// <summary>What a march of this kind is called on its way home.</summary>
    public static MarchType Homeward(this MarchType type) =>
        type switch
        {
            MarchType.Attack or MarchType.Rally => MarchType.ReturningAttack,
            MarchType.Gather or MarchType.RallyJoin or MarchType.None => MarchType.Return,
            MarchType.Scout => MarchType.ScoutReturn,
            MarchType.Trade => MarchType.ReturningTrade,
            MarchType.AttackMonster => MarchType.ReturningAttackMonster,
            MarchType.Reinforce => MarchType.ReturningReinforce,
            MarchType.Explore => MarchType.ExploreReturn,
            _ => type,
        };
}
