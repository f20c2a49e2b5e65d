using static tovo.Map.MapBattleCacheResource;
using static tovo.Map.MapBattleCacheResource.BattleParticipant;

namespace tovo.UI;

/// <summary>A fighting march's plate, which stands behind its figures and so out of the fight.</summary>
public sealed class UIMarchBattlePlate : UIMapElementBattlePlate
{
    private const int angle = 180;

    /// <summary>Beyond the group's circle; more to the sides, since the plate is wide.</summary>
    private static readonly Vector3 addDist = new(1.9f, 0, 1.1f);

    private March LinkedMarch => field ??= Node.GetInParents<March>()!;

    protected override string? OwnerName => LinkedMarch.CacheResource?.GetDisplayName_RichText();

    public override void DoUpdate()
    {
        base.DoUpdate();
        var circle = LinkedMarch.CollisionHelper;
        Node.Position =
            circle.Node.Position
            + Headings.Step(LinkedMarch.Orientation + angle, 1) * (addDist + new Vector3(circle.Radius));
    }

    protected override BattleParticipant? FindBattlePart() =>
        Find(ParticipantType.ARMY, LinkedMarch.ID) ?? Find(ParticipantType.RALLY, LinkedMarch.ID);
}
