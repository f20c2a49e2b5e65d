/*
 * Places a march's battle plate behind the group and finds the march's side in a running battle.
 * The base class calls in here for name, colour and battle part.
 */
using static tovo.Map.MapBattleCacheResource;
using static tovo.Map.MapBattleCacheResource.BattleParticipant;

namespace tovo.UI;

public sealed class UIMarchBattlePlate : UIMapElementBattlePlate
{
    private const int angle = 180;

    /// <summary>Beyond the group's circle, behind its back.</summary>
    private const float addDist = 0.3f;

    protected override string? OwnerName => LinkedMarch.CacheResource?.GetDisplayName_RichText();
    protected override Color NameColor => UIMarchIdlePlate.ColorOf(LinkedMarch.CacheResource);
    protected override MapObjectCollisionHelper Circle => LinkedMarch.CollisionHelper;

    /// <summary>
    /// Looked up once among the parents and then kept.
    /// </summary>
    private March LinkedMarch => field ??= Node.GetInParents<March>()!;

    public override void DoUpdate()
    {
        // Must come before the base call, which measures the plate's offset from this position.
        Node.Position = Circle.Node.Position + Headings.Step(LinkedMarch.Orientation + angle, Circle.Radius + addDist);
        base.DoUpdate();
    }

    /// <summary>
    /// The same id is tried as an army first, then as a rally.
    /// </summary>
    protected override BattleParticipant? FindBattlePart() =>
        Find(ParticipantType.ARMY, LinkedMarch.ID) ?? Find(ParticipantType.RALLY, LinkedMarch.ID);
}
