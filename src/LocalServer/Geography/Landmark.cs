namespace Zund.LocalServer;

/// <summary>A named place, which helps the castles round it. The same ones lie alike in every settled kingdom.</summary>
public sealed record Landmark(int X, int Y, BonusType Bonus, int Percent)
{
    private sealed record Table(int Radius, Dictionary<int, Landmark> Landmarks);

    private static readonly Table Rules = Tables.Load<Table>("landmarks");

    /// <summary>In tiles.</summary>
    public static int Radius => Rules.Radius;

    /// <summary>By the id that the client names them by.</summary>
    public static IReadOnlyDictionary<int, Landmark> All => Rules.Landmarks;

    /// <summary>The landmark within whose radius a tile lies.</summary>
    public static Landmark? Near(Tile tile)
    {
        foreach (var landmark in Rules.Landmarks.Values)
            if (landmark.DistanceTo(tile) <= Radius && !tile.IsInArena)
                return landmark;
        return null;
    }

    public static bool StandsOn(Tile tile) => Near(tile)?.DistanceTo(tile) == 0;

    private double DistanceTo(Tile tile) => tile.InKingdom.DistanceTo(new(X, Y));
}
