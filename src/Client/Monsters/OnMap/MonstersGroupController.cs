/*
 * Feeds the general group controller from a MapMonster, which stays the owner of position,
 * heading, state and foe. The monster calls OnMonsterCreated when it is set and DoUpdate on every
 * update.
 */
namespace tovo.Monsters;

/// <summary>A monster's group of figures, which has its position, heading and state from the monster.</summary>
public sealed class MonstersGroupController(MapMonster linkedMonster) : MapObjectsGroupController
{
    public MapMonster LinkedMonster => linkedMonster;
    /// <summary>
    /// Cast by number, so the values of MapMonster.State, from -1 to 2, must mean the same in the
    /// base's State.
    /// </summary>
    public override State CurrentState => (State)LinkedMonster.MonsterState;
    public override Vector3 CurrentPosition => LinkedMonster.CurrentPosition;
    public override Color SideColor => UIMapElementPlatesCommonData.sideFoeColor;
    public override MapObjectCollisionHelper? Foe => LinkedMonster.BattleTarget;
    public override UIMapElementBattlePlate BattlePlate => LinkedMonster.uiBattlePlate;

    public void OnMonsterCreated()
    {
        Node.LocalPosition = CurrentPosition;
        Init(LinkedMonster.Orientation);
    }

    public override void DoUpdate()
    {
        // Set before the base updates, so that it works with this update's heading.
        CurrentOrientation = LinkedMonster.Orientation;
        base.DoUpdate();
    }
}
