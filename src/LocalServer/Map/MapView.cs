namespace Zund.LocalServer.Map;

/// <summary>The map as one player is shown it. It only reads, so use summaries and <c>Peek</c> with it.</summary>
public sealed record MapView(World World, int ViewerId)
{
    /// <summary>Sends all that is in a cell. The client lets go of whatever else it shows there.</summary>
    public void Send(Cell cell)
    {
        var content = Content(cell, World.Land.In(cell));
        // An empty list, too, tells the client something: that what it still shows there is over.
        foreach (var (key, things) in World.Loop.Registry.CellContents)
            content[key] = new JsonArray([.. things(this, cell).Select(Wire.ToJson)]);
        World.Push(ViewerId, "onMap", new { zoneSubscribe = content });
    }

    /// <summary>Sends what the overview marks in a cell: its wonders, and the villages that are out of the fog.</summary>
    public void SendOverview(Cell cell)
    {
        var fog = World.PeekPlayer<ClearedFog>(ViewerId);
        var marked = World
            .Land.In(cell)
            .Where(site =>
                site.Kind == SiteKind.Wonder || (site.Kind == SiteKind.Village && fog?.Shows(site.Tile) == true)
            );
        World.Push(ViewerId, "onMapZoom", new { zoneInfo = Content(cell, marked) });
    }

    public TileRecord Describe(Site site)
    {
        var record = SiteRecords.Of(World, site);
        foreach (var (kind, amend) in World.Loop.Registry.TileRecords)
            if (kind == site.Kind)
                amend(this, site, record);
        return record;
    }

    /// <summary>The sites' records, in an array for each kind.</summary>
    public JsonObject Listing(IEnumerable<Site> sites)
    {
        JsonObject content = [];
        foreach (var record in sites.Select(Describe))
            Append(content, record.Kind + "s", record.Body);
        return content;
    }

    private JsonObject Content(Cell cell, IEnumerable<Site> sites)
    {
        var content = Listing(sites);
        content["zoneId"] = cell.Id;
        if (World.PeekPlayer<ClearedFog>(ViewerId)?.MaskOf(cell) is > 0 and var mask)
            content["clearedFogSquares"] = mask;
        return content;
    }

    private static void Append(JsonObject content, string key, JsonNode element) =>
        (content[key] ??= new JsonArray()).AsArray().Add(element);
}
