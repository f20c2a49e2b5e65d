namespace Zund.LocalServer.City;

public sealed record CityTable(SortedDictionary<int, int> Sides, int CornerRadius, double MinPercentToCollect)
{
    public static CityTable Instance { get; } = Tables.Load<CityTable>("city");

    public int SideAt(int castleLevel) => Sides.Last(side => side.Key <= castleLevel).Value;

    /// <summary>Whether a cell lies on the grid and outside its four cut corners.</summary>
    public bool IsGround(int x, int y, int castleLevel)
    {
        var last = SideAt(castleLevel) - 1;
        var (fromSide, fromEnd) = (Math.Min(x, last - x), Math.Min(y, last - y));
        return fromSide >= 0 && fromEnd >= 0 && fromSide + fromEnd >= CornerRadius;
    }
}
