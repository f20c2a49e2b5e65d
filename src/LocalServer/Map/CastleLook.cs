using Zund.LocalServer.Construction;

namespace Zund.LocalServer.Map;

/// <summary>The map's part of a player's summary.</summary>
/// <param name="FromKingdomId">Home, while the castle stands abroad on a pass.</param>
public sealed record CastleLook(int? SkinId, int? FromKingdomId)
{
    internal static CastleLook Of(Player player) =>
        new(player.Find<SkinsArea.CastleSkin>()?.ItemId, player.Find<KingdomPass>()?.Home.KingdomId);
}
