namespace tovo.Map;

/// <summary>A fight as a cell lists it, with its sides in a text of JSON.</summary>
public sealed class MapBattleDetailedCacheResource(JsonNode? details) : MapBattleCacheResource(details)
{
    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        if (details.Has("details"))
            ReadSides(JsonReading.ParseObject(details.Text("details")));
    }
}
