/*
 * Keeps a map monster's battle plate behind its back and supplies the base plate with the
 * monster's name, colour, collision circle and battle participant. DoUpdate places the node first
 * and only then runs the base update.
 */
using static tovo.Map.MapBattleCacheResource;
using static tovo.Map.MapBattleCacheResource.BattleParticipant;

namespace tovo.UI;

public sealed class UIMonsterBattlePlate : UIMapElementBattlePlate
{
    private const int angle = 180;

    /// <summary>Beyond the group's circle, behind its back.</summary>
    private const float addDist = 0.1f;

    public MapMonster LinkedMonster => field ??= Node.GetInParents<MapMonster>()!;

    protected override string? OwnerName => LinkedMonster.CacheResource?.Name;
    protected override Color NameColor => UIMapElementPlatesCommonData.titleEnemiesColor;
    protected override MapObjectCollisionHelper Circle => LinkedMonster.CollisionHelper;

    public override void DoUpdate()
    {
        Node.Position = GetPlatePosition(LinkedMonster.Orientation);
        base.DoUpdate();
    }

    /// <summary>
    /// The constant half turn is added to the heading, so an orientation of 90 steps out at 270, by
    /// the circle's radius plus 0.1.
    /// </summary>
    public Vector3 GetPlatePosition(int addAngle) =>
        Circle.Node.Position + Headings.Step(addAngle + angle, Circle.Radius + addDist);

    protected override BattleParticipant? FindBattlePart() => Find(ParticipantType.MONSTER, LinkedMonster.ID);

    protected override void Setup(BattleParticipant part) => avatar.SetupAsMonster();
}
