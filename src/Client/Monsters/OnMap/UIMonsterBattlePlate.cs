using static tovo.Map.MapBattleCacheResource;
using static tovo.Map.MapBattleCacheResource.BattleParticipant;

namespace tovo.UI;

/// <summary>The power bar of a fighting monster, which stands behind its figures.</summary>
public sealed class UIMonsterBattlePlate : UIMapElementBattlePlate
{
    private const int angle = 180;

    /// <summary>Beyond the group's circle; more to the sides, since the bar is wide.</summary>
    private static readonly Vector3 addDist = new(1.1f, 0, 0.7f);

    public MapMonster LinkedMonster => field ??= Node.GetInParents<MapMonster>()!;

    protected override string? OwnerName => null;

    public override void DoUpdate()
    {
        base.DoUpdate();
        Node.Position = GetPlatePosition(LinkedMonster.Orientation);
    }

    public Vector3 GetPlatePosition(int addAngle)
    {
        var circle = LinkedMonster.CollisionHelper;
        return circle.Node.Position + Headings.Step(addAngle + angle, 1) * (addDist + new Vector3(circle.Radius));
    }

    protected override BattleParticipant? FindBattlePart() => Find(ParticipantType.MONSTER, LinkedMonster.ID);

    protected override void Setup(BattleParticipant part) { }

    protected override Node Build() => Ui.Row(2, Ui.Image("icon_skull").Size(40), PowerBar());
}
