/*
 * Builds the basic record of a site for the map: id, position and level for all kinds, and more
 * for castles, fields and wonders. MapView calls Of first and then lets the registered amendments
 * change the record, so what is set here is a default that they may overwrite. Castle draws on the
 * owner's summary and a peek at the alliance, without opening the player.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Map;

/// <summary>What the land itself says of a site. Areas add the rest through <see cref="Registry.TileRecord"/>.</summary>
internal static class SiteRecords
{
    public static TileRecord Of(World world, Site site)
    {
        var (tile, level) = (site.Tile, site.Level);
        JsonObject body = new()
        {
            ["id"] = tile.Id,
            ["tileId"] = tile.Id,
            ["x"] = tile.X,
            ["y"] = tile.Y,
            ["level"] = level,
        };
        // A castle's Type is its owner's player id, hence the lookup by it. A kind without an arm
        // of its own is sent as a monster.
        return site.Kind switch
        {
            SiteKind.Castle => new("castle", body.Merge(Castle(world, world.Summary(site.Type)))),
            SiteKind.Field => new("resource", body.Merge(new { site.Type, quantity = site.Amount })),
            SiteKind.Wonder => new("wonder", body.Merge(new { site.Type, level = 0 })),
            SiteKind.Rune => new("rune", body),
            SiteKind.Village => new("village", body),
            SiteKind.Fort => new("fort", body),
            _ => new("monster", body),
        };
    }

    // The client keeps what an update leaves out, so what can end is always sent.
    private static object Castle(World world, PlayerSummary owner)
    {
        // The alliance may be null, which gives a null acronym but an empty name.
        var (look, alliance) = (owner.Get<CastleLook>(), world.Peek<Alliance>(owner.AllianceId));
        return new
        {
            owner.Id,
            owner.Name,
            power = Math.Min(owner.Power, uint.MaxValue),
            kills = Math.Min(owner.TroopsKilled, int.MaxValue),
            owner.Side,
            owner.AvatarId,
            owner.CountryCode,
            owner.WatchtowerLevel,
            owner.AllianceId,
            allianceAcronym = alliance?.Acronym,
            allianceName = alliance?.Name ?? "",
            castleState = owner.HasShield ? "shield" : "none",
            activeSkin = $"{look.SkinId}",
            look.FromKingdomId,
        };
    }
}
