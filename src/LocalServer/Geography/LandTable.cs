namespace Zund.LocalServer;

/// <summary>What the land of a settled kingdom bears. Places are in the coordinates that players see.</summary>
public sealed record LandTable(
    Tile Start,
    int StartReach,
    int Sight,
    int Heartland,
    int Tameland,
    OrderedDictionary<SiteKind, LandTable.Growth> Kinds,
    Curve FieldAmount,
    Dictionary<int, double> FieldShares,
    LandTable.Wonder[] Wonders
)
{
    /// <param name="Types">One of them is drawn for each site.</param>
    public sealed record Growth(double PerCell, int MaxLevel, int ReturnMinutes, int[]? Types = null);

    public sealed record Wonder(int Type, int X, int Y);

    public static LandTable Instance { get; } = Tables.Load<LandTable>("land");

    /// <summary>A full field.</summary>
    public Site Field(Tile tile, int level, int type) =>
        new(tile, SiteKind.Field, level, type, FieldAmount.At(level, FieldShares[type]));
}
