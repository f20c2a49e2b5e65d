/*
 * Turns the server's map messages into changes to the tile cache, marches, fights and fog.
 * HandleOnMapEvent hands a cell's content, whole or partial, to ReadZone, while
 * HandleOnRefreshTileEvent takes the news of one tile. Both find their records through the
 * RecordKinds table, and both ignore messages once the view is closing.
 */
namespace tovo.Map;

public sealed partial class MapController
{
    /// <param name="ListKey">Its array in a cell's content.</param>
    /// <param name="TileKey">Its object in the news of one tile, if it ever comes so.</param>
    private sealed record RecordKind(string ListKey, string? TileKey, Type Type, Func<JsonNode?, MapCacheResource> Read)
    {
        public static RecordKind Of<T>(string listKey, string? tileKey, Func<JsonNode?, T> read)
            where T : MapCacheResource => new(listKey, tileKey, typeof(T), read);
    }

    /// <summary>
    /// Both readers go through these rows in order; a null tile key keeps a kind out of the news of
    /// one tile.
    /// </summary>
    private static readonly RecordKind[] RecordKinds =
    [
        RecordKind.Of("castles", "castle", json => new CastleCacheResource(json)),
        RecordKind.Of("resources", "resource", json => new GatherPointCacheResource(json)),
        RecordKind.Of("runes", null, json => new RuneCacheResource(json)),
        RecordKind.Of("villages", null, json => new VillageCacheResource(json)),
        RecordKind.Of("gatherings", "gathering", json => new GatheringCacheResource(json)),
        RecordKind.Of("monsters", "monster", json => new MonsterCacheResource(json)),
        RecordKind.Of("forts", "fort", json => new MonsterFortCacheResource(json)),
        RecordKind.Of("wonders", "wonder", json => new WonderCacheResource(json)),
    ];

    private static CellSubscriptionManager Cache => CellSubscriptionManager.Instance;

    public void HandleOnMapEvent(JsonNode? content)
    {
        if (isClosing)
            return;
        if (content.GetValue("zoneSubscribe") is { } zone)
            ReadZone(zone);
        if (content.GetValue("refreshMarch") is { } march)
            MarchManager.Instance.AddMarch(march);
    }

    public void HandleOnRefreshTileEvent(JsonNode? content)
    {
        if (isClosing)
            return;
        // Only when the update reports false is a new record built and added; an empty object
        // counts as no news.
        foreach (var kind in RecordKinds)
            if (kind.TileKey != null && content.GetValue(kind.TileKey) is JsonObject { Count: > 0 } details)
                if (!Cache.UpdateMapCacheResource(details, kind.Type))
                    Cache.AddMapCacheResource(kind.Read(details));
        if (content.GetValue("emptyTile") is JsonObject { Count: > 0 } emptyTile)
            Cache.Clear(emptyTile.Tile(fallback: -1));
    }

    // Records stand on their tiles before the fog lifts from them, and before fights look for them.
    private void ReadZone(JsonNode zone)
    {
        // Built as a list because it is used twice: to spare these records from the clearing, and
        // then to add them.
        List<MapCacheResource> records =
        [
            .. from kind in RecordKinds
            from details in zone.GetValue(kind.ListKey).Elements()
            select kind.Read(details),
        ];
        // Only a cell's whole content lists its fights, even if there are none.
        var fights = zone.GetValue("fights") as JsonArray;
        // An empty fights array still makes the content whole; a missing one makes it partial, and
        // then no old records, marches or battles are cleared.
        var isWhole = zone.Has("zoneId") && fights != null;
        var cell = MapHelper.GetZoneCoordsFromZoneId(zone.Int("zoneId"));
        if (isWhole)
            Cache.ClearAllBut(records, cell);
        records.ForEach(Cache.AddMapCacheResource);
        foreach (var march in zone.GetValue("marches").Elements())
            MarchManager.Instance.AddMarch(march);
        if (isWhole)
            MarchManager.Instance.ClearEndedMarches(zone.GetValue("marches"), fights, cell);
        if (zone.Has("zoneId"))
        {
            var id = zone.Int("zoneId");
            // Fog that goes from a cell which is already on show lifts with a flourish.
            var wasShown = ZoneMapStatus.GetValueOrDefault(id);
            // Set only after wasShown is read, or a cell's first content would count as already
            // shown.
            ZoneMapStatus[id] = true;
            if (zone.Has("clearedFogSquares") && id != GameManager.Instance.ZoneBeingCleared)
                MapHelper.SetFogSquareBit(id, zone.ULong("clearedFogSquares"), revealedByMarch: wasShown);
        }
        // Ended battles go before the listed fights are handled, and only whole content can tell
        // which have ended.
        if (isWhole)
            MapBattleManager.Instance.ClearEndedBattles(zone.Int("zoneId"), fights!);
        foreach (var fight in fights.Elements())
            MapBattleManager.Instance.HandleZoneSubscribeFight(fight);
    }
}
