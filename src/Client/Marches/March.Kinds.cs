/*
 * Numbers the kinds of march; MarchTimer casts these values straight from JSON, so inserting or
 * reordering a member shifts those after it (None is 0, Attack 1).
 */
namespace tovo.Marches;

public partial class March
{
    public enum Type
    {
        RallyFortStart = -2,
        RallyStart = -1,
        None,
        Attack,
        Return,
        Gather,
        Scout,
        ScoutReturn,
        ReturningAttack,
        Trade,
        ReturningTrade,
        AttackMonster,
        ReturningAttackMonster,
        Reinforce,
        ReturningReinforce,
        RallyJoin,
        Rally,
        ReturningHero,
        Explore,
        ExploreReturn,
    }
}
