namespace tovo.Reports;

public sealed class KingdomPassExpiredRaport(JsonNode? report) : Report(report)
{
    /// <summary>The castle's new place within its kingdom, and that kingdom's real id.</summary>
    public Vector3 TilePosition => new(Place.Float("x"), Place.Float("y"), Place.Float("k"));

    private JsonNode? Place => Details.GetValue("coordinates");
}
