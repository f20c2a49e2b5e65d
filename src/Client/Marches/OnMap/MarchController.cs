namespace tovo.Marches;

/// <summary>A march's group of figures, which has its position, heading and state from the march.</summary>
public sealed class MarchController(March linkedMarch) : MapObjectsGroupController
{
    public March LinkedMarch => linkedMarch;
    public override State CurrentState => (State)LinkedMarch.MarchState;
    public override Vector3 CurrentPosition => LinkedMarch.CurrentPosition;
    public override Color SideColor => UIMapElementPlatesCommonData.SideColor(LinkedMarch.CacheResource?.Owner);
    public override MapObjectCollisionHelper? Foe =>
        LinkedMarch.MarchState == March.State.Battle ? LinkedMarch.BattleTarget : null;
    public override UIMapElementBattlePlate BattlePlate => LinkedMarch.uiBattlePlate;

    public override void DoUpdate()
    {
        CurrentOrientation = LinkedMarch.Orientation;
        base.DoUpdate();
    }

    /// <summary>The formation is new.</summary>
    public void OnMarchCreated()
    {
        Node.LocalPosition = CurrentPosition;
        Init(LinkedMarch.Orientation);
    }

    /// <summary>The formation is the old one, and wheels from the heading that it had.</summary>
    public void OnMarchUpdated()
    {
        Init(CurrentOrientation);
        CurrentOrientation = LinkedMarch.Orientation;
    }
}
