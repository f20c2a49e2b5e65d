using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Map;

/// <summary>The fog of war. It hides nothing from lords.</summary>
public sealed class FogArea : Area
{
    private const double CastleSight = 6.5;
    private const double NeighbourSight = 2.5;
    private const double WonderSight = 4.5;

    public override void Register(Registry on)
    {
        on.Route(
            "map.mapHandler.getClearedFog",
            request => new { zones = request.World.PeekPlayer<ClearedFog>(request.PlayerId)?.Masks }
        );
        on.ItemEffect("zoneMap", ClearZone);
    }

    public override void Configure(JsonObject config) => config["useFogOfWar"] = true;

    public override void Populate(Player player, Seed seed) =>
        player.Get<ClearedFog>().ClearRound(player.Profile.Castle, seed.Pick(CastleSight, 16, 48));

    public override void BeforeCommit(Player player)
    {
        if (
            !player.IsLord
            && !player.Profile.Castle.IsInArena
            && player.Peek<ClearedFog>()?.Home != player.Profile.Castle
        )
            LookRound(player);
    }

    /// <summary>
    /// The fog as the player sees it now: a copy, with the way that his marches have come. That is stored only when
    /// they stop or turn.
    /// </summary>
    public static ClearedFog SeenBy(Player player)
    {
        var fog = new ClearedFog { Masks = new(player.Peek<ClearedFog>()?.Masks ?? []) };
        foreach (var march in player.World.MarchesOf(player.Id).Where(march => march.Phase == MarchPhase.Moving))
            new Expedition(player.World, march).ClearTrail(fog);
        return fog;
    }

    /// <summary>
    /// Clears the cell that a march has reached, and all of a wonder that stands partly in it. A client that watches is told.
    /// </summary>
    internal static void Uncover(Player player, Cell cell)
    {
        var fog = player.Get<ClearedFog>();
        if (fog.IsClear(cell))
            return;
        fog.Clear(cell);
        HashSet<Cell> changed = [cell];
        foreach (var wonder in Land.WondersOf(Kingdom.Find(cell.Origin.KingdomId)!).Select(site => site.Tile))
        {
            var cells = Cell.Around(wonder, (int)WonderSight).ToList();
            if (!cells.Contains(cell))
                continue;
            fog.ClearRound(wonder, WonderSight);
            changed.UnionWith(cells);
        }
        var watched = player.World.Followed(player.Id, Topic.Cells);
        foreach (var seen in changed.Where(seen => watched.Contains(seen.Id)))
            player.Push(
                "onMap",
                new { zoneSubscribe = new { zoneId = seen.Id, clearedFogSquares = fog.MaskOf(seen) } }
            );
    }

    /// <summary>A castle in a new place sees its surroundings, and the road to its nearest neighbour.</summary>
    private static void LookRound(Player player)
    {
        var (world, fog, home) = (player.World, player.Get<ClearedFog>(), player.Profile.Castle);
        var sight = LandTable.Instance.Sight;
        fog.Home = home;
        fog.ClearRound(home, CastleSight);
        var neighbours =
            from castle in Cell.Around(home, sight).SelectMany(world.Land.CastlesIn)
            where castle.Owner != player.Id && castle.Tile.DistanceTo(home) <= sight
            orderby castle.Tile.DistanceTo(home)
            select castle.Tile;
        foreach (var neighbour in neighbours.Take(1).ToList())
        {
            fog.ClearAlong(home, neighbour);
            fog.ClearRound(neighbour, NeighbourSight);
        }
        world.Afterwards(later =>
            SendWatchedCells(new MapView(later, player.Id), Cell.Around(home, sight + Cell.Side))
        );
    }

    private static void SendWatchedCells(MapView view, IEnumerable<Cell> cells)
    {
        var watched = view.World.Followed(view.ViewerId, Topic.Cells);
        foreach (var cell in cells.Where(cell => watched.Contains(cell.Id)))
            view.Send(cell);
    }

    private static void ClearZone(ItemUse use)
    {
        var (fog, cell) = (use.Player.Get<ClearedFog>(), Cell.FromId(use.Request.Int("zoneId", max: Cell.MaxId)));
        Require(cell.Origin.KingdomId == use.Player.Profile.KingdomId);
        Require(!fog.IsClear(cell), "ServerNoFogThere");
        fog.Clear(cell);
    }
}
