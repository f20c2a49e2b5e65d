namespace tovo.Events;

/// <summary>A safe zone as the server describes it: a centre inside the arena kingdom, and a size in tiles.</summary>
public readonly record struct ArenaZone(int CenterX, int CenterY, int Width, int Height)
{
    /// <summary>This zone with whatever "center" and "size" change.</summary>
    public ArenaZone With(JsonNode? json)
    {
        var center = json.GetValue("center");
        var size = json.GetValue("size");
        return new(center.Int("x", CenterX), center.Int("y", CenterY), size.Int("x", Width), size.Int("y", Height));
    }

    /// <summary>Whether a world grid position lies inside, edges included. An odd size loses its half tile.</summary>
    public bool Contains(float x, float y, int realKingdomId)
    {
        var center = KingdomsHandler.ArenaGetGridPosition(CenterX, CenterY, realKingdomId);
        return Math.Abs(x - center.X) <= Width / 2 && Math.Abs(y - center.Y) <= Height / 2;
    }
}
