namespace tovo.Marches;

public sealed partial class March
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

    public enum State
    {
        None = -1,
        Idle,
        Moving,
        Battle,
    }

    /// <summary>Whose march it is, as the player sees it.</summary>
    public enum MarchOwner
    {
        User,
        Alliance,
        Enemy,
    }

    /// <summary>How a march's straight line meets the war zone.</summary>
    public enum MarchTravelType
    {
        Default,
        SlowedMiddle,
        StartsSlow,
        EndsSlow,
        AllSlow,
    }
}
