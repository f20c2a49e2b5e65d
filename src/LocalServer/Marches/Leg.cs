namespace Zund.LocalServer.Marches;

/// <summary>A straight stretch of a march.</summary>
public sealed record Leg(Tile From, Tile To, DateTimeOffset StartsAt, DateTimeOffset EndsAt)
{
    // A little more than from a cell's middle to its corner.
    private const double CellReach = 7;

    public int Seconds => (int)Math.Ceiling((EndsAt - StartsAt).TotalSeconds);

    /// <summary>At least 1, because the client takes 0 for the end of the march.</summary>
    public int SecondsLeft(DateTimeOffset now) => (int)Math.Max(1, Math.Ceiling((EndsAt - now).TotalSeconds));

    public Tile PlaceAt(DateTimeOffset now)
    {
        var share = now >= EndsAt ? 1 : Math.Max(0, (now - StartsAt) / (EndsAt - StartsAt));
        return new(
            (int)Math.Round(double.Lerp(From.X, To.X, share)),
            (int)Math.Round(double.Lerp(From.Y, To.Y, share))
        );
    }

    public bool Passes(Cell cell)
    {
        var middle = cell.Origin.Offset(Cell.Side / 2, Cell.Side / 2);
        (double X, double Y) way = (To.X - From.X, To.Y - From.Y),
            off = (middle.X - From.X, middle.Y - From.Y);
        var along = Math.Clamp((off.X * way.X + off.Y * way.Y) / Math.Max(1, way.X * way.X + way.Y * way.Y), 0, 1);
        return double.Hypot(off.X - along * way.X, off.Y - along * way.Y) <= CellReach;
    }
}
