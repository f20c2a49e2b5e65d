namespace tovo.Map.Art;

/// <summary>What lies on the overview before its chart has been painted, and the mark of a village that has been visited.</summary>
internal sealed class OverviewArt : ISpriteSource
{
    private const float Side = 64;

    public void Register()
    {
        Sprites.Paint("overview_paper", Side, canvas => canvas.DrawColor(ChartPainter.Paper));
        Sprites.Compose("misc-world-map-village-visited", "misc-world-map-village", "mark_check");
        Sprites.Alias("misc-world-map-village-visited_colours", "misc-world-map-village_colours");
    }
}
