namespace Zund.LocalServer.Royale;

/// <summary>A square of the arena, edges included.</summary>
public sealed record Zone(Tile Centre, int Side)
{
    public bool Contains(Tile tile) => Math.Max(Math.Abs(tile.X - Centre.X), Math.Abs(tile.Y - Centre.Y)) <= Side / 2;

    /// <summary>The nearest to its centre first.</summary>
    public IEnumerable<Tile> Ground() => Centre.Around(Side).Where(Contains);

    /// <summary>A smaller one that touches its edge, so that no place is safe for long.</summary>
    public Zone Narrowed(int side, Random random)
    {
        var slack = (Side - side) / 2;
        var (along, across) = (random.Next(-slack, slack + 1), random.Next(2) == 0 ? slack : -slack);
        return new(random.Next(2) == 0 ? Centre.Offset(along, across) : Centre.Offset(across, along), side);
    }

    public JsonObject Describe() =>
        new JsonObject().Merge(new { center = Centre.InKingdom, size = new { x = Side, y = Side } });
}
