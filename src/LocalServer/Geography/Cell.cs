using System.Text.Json.Serialization;

namespace Zund.LocalServer;

/// <summary>A block of 8 by 8 tiles. Its id is the client's "zoneId".</summary>
public readonly record struct Cell(int X, int Y)
{
    public const int Side = 8;
    private const int Across = Tile.WorldSide / Side;
    public const int MaxId = Across * Across - 1;

    [JsonIgnore]
    public int Id => X + Across * Y;

    /// <summary>Its lower left tile.</summary>
    [JsonIgnore]
    public Tile Origin => new(X * Side, Y * Side);

    public static Cell FromId(long id) => new((int)(id % Across), (int)(id / Across));

    /// <summary>The cells that hold the square of tiles within that reach of a tile.</summary>
    public static IEnumerable<Cell> Around(Tile centre, int reach)
    {
        var low = new Tile(Math.Max(0, centre.X - reach), Math.Max(0, centre.Y - reach)).Cell;
        var high = centre.Offset(reach, reach).Cell;
        return from y in Enumerable.Range(low.Y, high.Y - low.Y + 1)
            from x in Enumerable.Range(low.X, high.X - low.X + 1)
            select new Cell(x, y);
    }

    public override string ToString() => $"{X},{Y}";
}
