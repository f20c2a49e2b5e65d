namespace Zund.LocalServer;

public sealed class Profile
{
    public string Name { get; set; } = "";
    public DateTimeOffset CreatedAt { get; set; }
    public int KingdomId { get; set; }

    /// <summary>The castle's tile in world coordinates.</summary>
    public int X { get; set; }
    public int Y { get; set; }

    /// <summary>0 not chosen, 1 north, 2 south. An avatar's hundreds are its side.</summary>
    public int Side { get; set; }
    public int AvatarId { get; set; }
    public string CountryCode { get; set; } = "";
    public long TroopsKilled { get; set; }
    public long MonstersKilled { get; set; }

    public Tile Castle => new(X, Y);

    internal void MoveTo(Tile tile) => (X, Y, KingdomId) = (tile.X, tile.Y, tile.KingdomId);
}
