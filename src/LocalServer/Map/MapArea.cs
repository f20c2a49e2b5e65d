namespace Zund.LocalServer.Map;

/// <summary>Sends the cells that a player watches, and afterwards the news of their tiles.</summary>
public sealed class MapArea : Area
{
    private const int MostCellsSentAtOnce = 64;
    private const int MostCellsSurveyedAtOnce = 400;

    public override void Register(Registry on)
    {
        on.Route("map.mapHandler.subscribe", Subscribe);
        on.Route("map.mapHandler.unSubscribe", Unsubscribe);
        on.Route("map.mapHandler.getZones", Survey);
        on.WorldEvent<TileChanged>(Announce);
        on.Summary(CastleLook.Of);
    }

    /// <summary>A view near the world's edge asks for cells beyond it, which are passed over.</summary>
    public static List<Cell> ReadCells(Fields request) =>
        [
            .. request
                .Ints("zones", min: int.MinValue)
                .Where(id => id is >= 0 and <= Cell.MaxId)
                .Distinct()
                .Select(id => Cell.FromId(id)),
        ];

    private static void Subscribe(Request request)
    {
        var (view, cells) = (new MapView(request.World, request.PlayerId), ReadCells(request));
        Require(cells.Count <= MostCellsSentAtOnce);
        foreach (var cell in cells)
        {
            request.Follow(Topic.Of(cell));
            view.Send(cell);
        }
    }

    private static void Survey(Request request)
    {
        var (view, cells) = (new MapView(request.World, request.PlayerId), ReadCells(request));
        Require(cells.Count <= MostCellsSurveyedAtOnce);
        cells.ForEach(view.SendOverview);
    }

    private static void Unsubscribe(Request request)
    {
        foreach (var cell in ReadCells(request))
            request.Unfollow(Topic.Of(cell));
        if (request.Flag("lastUnsubscribe"))
            request.World.FollowOnly(request.PlayerId, Topic.Cells);
    }

    private static void Announce(World world, TileChanged change)
    {
        Topic[] topics = [Topic.Of(change.Tile.Cell)];
        if (world.Followers(topics).Count == 0)
            return;
        if (world.Land.At(change.Tile) is not { } site)
        {
            world.Publish(topics[0], "onRefreshTile", new { emptyTile = change.Tile });
            return;
        }
        // With another kind it is another site, and the client must still hear of the former one.
        var state = (site.Tile, site.Kind);
        // The client reads these two kinds only as a cell's content, to which it adds them.
        if (site.Kind is SiteKind.Village or SiteKind.Rune)
            world.Publish(topics, "onMap", id => new { zoneSubscribe = new MapView(world, id).Listing([site]) }, state);
        else
            world.Publish(topics, "onRefreshTile", id => new MapView(world, id).Describe(site).AsNews(), state);
    }
}
