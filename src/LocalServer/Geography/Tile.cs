using System.Text.Json.Serialization;

namespace Zund.LocalServer;

/// <summary>A place in world coordinates.</summary>
public readonly record struct Tile(int X, int Y)
{
    public const int WorldSide = 16384;

    [JsonIgnore]
    public int Id => X + WorldSide * Y;

    [JsonIgnore]
    public Cell Cell => new(X / Cell.Side, Y / Cell.Side);

    [JsonIgnore]
    public int KingdomId => X / Kingdom.Width + Kingdom.Across * (Y / Kingdom.Height);

    [JsonIgnore]
    public bool IsInArena => KingdomId == Kingdom.Arena.Id;

    /// <summary>The coordinates that players see, counted from the kingdom's corner.</summary>
    [JsonIgnore]
    public Tile InKingdom => new(X % Kingdom.Width, Y % Kingdom.Height);

    /// <summary>Whether something can stand here: the map is a lattice of the tiles whose x + y is even.</summary>
    [JsonIgnore]
    public bool IsGround => (X + Y) % 2 == 0 && InKingdom is { X: > 0, Y: > 0 } && Kingdom.Find(KingdomId) is not null;

    public static Tile FromId(int id) => new(id % WorldSide, id / WorldSide);

    /// <summary>Refuses what lies outside the world.</summary>
    public static Tile Read(Fields fields, string x = "x", string y = "y") =>
        new(fields.Int(x, max: WorldSide - 1), fields.Int(y, max: WorldSide - 1));

    public Tile Offset(int x, int y) => new(X + x, Y + y);

    public double DistanceTo(Tile other) => double.Hypot(X - other.X, Y - other.Y);

    /// <summary>The ground within that distance, the nearest first.</summary>
    public IEnumerable<Tile> Around(int radius)
    {
        var (centre, span) = (this, Enumerable.Range(-radius, 2 * radius + 1));
        return from y in span
            from x in span
            let square = x * x + y * y
            where square <= radius * radius && centre.Offset(x, y).IsGround
            orderby square
            select centre.Offset(x, y);
    }

    public override string ToString() => $"{X},{Y}";
}
