/*
 * Decides who counts as friend or foe of a march, from the players' summaries. A player is neither
 * ally nor foe to himself, and alliances do not count in the arena, except in IsAllyOf, which
 * ignores the place.
 */
namespace Zund.LocalServer.Marches;

public static class Enmity
{
    /// <summary>In the arena everyone stands alone.</summary>
    public static bool IsFoeOf(this Expedition expedition, int playerId) =>
        playerId != expedition.March.OwnerId
        && (expedition.March.Target.KingdomId == Kingdom.Arena.Id || !expedition.IsAllyOf(playerId));

    public static bool IsAllyOf(this Expedition expedition, int playerId) =>
        playerId != expedition.March.OwnerId
        && expedition.World.Summary(expedition.March.OwnerId).IsAllyOf(expedition.World.Summary(playerId));

    /// <summary>Why the castle at its target may be neither attacked nor scouted; null when it may.</summary>
    public static string? CastleImmunity(this Expedition expedition) =>
        expedition.World.CastleImmunity(expedition.March.OwnerId, expedition.Site!.Type);

    public static string? CastleImmunity(this World world, int attackerId, int ownerId)
    {
        // Returns the key of the refusal, with kinship tested before the shield, so a shielded
        // ally is reported as an ally. In the arena only the attacker's own castle is immune, and
        // a shield does not help.
        var owner = world.Summary(ownerId);
        var isInArena = owner.Castle.KingdomId == Kingdom.Arena.Id;
        return attackerId == ownerId || (!isInArena && owner.IsAllyOf(world.Summary(attackerId))) ? "ServerTargetIsAlly"
            : owner.HasShield && !isInArena ? "ServerTargetIsShielded"
            : null;
    }
}
