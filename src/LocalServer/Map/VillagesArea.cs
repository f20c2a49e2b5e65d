using Zund.LocalServer.City;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Map;

/// <summary>Each village gives each player one gift: recruits, or an item.</summary>
public sealed class VillagesArea : Area
{
    public sealed class VisitedVillages
    {
        public SortedSet<int> TileIds { get; init; } = [];
    }

    /// <param name="Troops">By tier and type.</param>
    /// <param name="Items">By id.</param>
    private sealed record Gift(TroopSet? Troops = null, Dictionary<int, int>? Items = null);

    /// <summary>On the client a march goes round what stands in its way, and lifts the fog so far beside the straight line.</summary>
    private const int LongestDetour = 2;

    private static readonly Gift[] Gifts = Tables.Load<Gift[]>("villages");

    public override void Register(Registry on)
    {
        on.Route("map.mapHandler.helpVillage", Visit);
        on.TileRecord(
            SiteKind.Village,
            (view, site, record) =>
            {
                if (view.World.PeekPlayer<VisitedVillages>(view.ViewerId)?.TileIds.Contains(site.Tile.Id) == true)
                    record.Body["isHelped"] = true;
            }
        );
    }

    private static object Visit(Request request)
    {
        var (player, tile) = (request.Player, Tile.FromId(request.Int("villageId")));
        Require(request.World.Land.At(tile)?.Kind == SiteKind.Village);
        Require(tile.Around(LongestDetour).Any(FogArea.SeenBy(player).Shows));
        Require(player.Get<VisitedVillages>().TileIds.Add(tile.Id), "ServerVillageVisited");

        var gift = new Dice(player.Id, tile.Id).Pick(Gifts);
        player.Get<Army>().Home.Add(gift.Troops ?? []);
        player.Get<Inventory>().Give(gift.Items ?? []);
        player.Raise(new VillageVisited(tile, gift.Troops ?? []));
        return new
        {
            reward = new
            {
                gift.Troops,
                items = gift.Items?.Select(item => new { id = item.Key, amount = item.Value }),
            },
        };
    }
}
