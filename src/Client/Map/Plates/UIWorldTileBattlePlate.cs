/*
 * Ties the battle plate to the tile it hangs under, whose record supplies the name, the colour and
 * the kind of participant to look for. The base class repeats that search on each update until it
 * finds something.
 */
using static tovo.Map.MapBattleCacheResource;
using static tovo.Map.MapBattleCacheResource.BattleParticipant;

namespace tovo.UI;

/// <summary>The plate of a castle, fort, wonder or held field that is under attack.</summary>
public sealed class UIWorldTileBattlePlate : UIMapElementBattlePlate
{
    private WorldTile LinkedTile => field ??= Node.GetInParents<WorldTile>()!;

    protected override string? OwnerName => LinkedTile.CacheResource?.GetDisplayName_RichText();
    protected override Color NameColor => UIWorldTileIdlePlate.ColorOf(LinkedTile.CacheResource);
    protected override MapObjectCollisionHelper Circle => LinkedTile.CollisionHelper;

    /// <summary>
    /// The record's type picks the participant type, as the id alone does not tell. Other records
    /// give null, which leaves the bar full.
    /// </summary>
    protected override BattleParticipant? FindBattlePart() =>
        LinkedTile.CacheResource switch
        {
            CastleCacheResource => Find(ParticipantType.CASTLE, LinkedTile.ID),
            MonsterFortCacheResource => Find(ParticipantType.FORT, LinkedTile.ID),
            WonderCacheResource => Find(ParticipantType.WONDER, LinkedTile.ID),
            GatheringCacheResource => Find(ParticipantType.GATHERING_TILE, LinkedTile.ID),
            _ => null,
        };
}
