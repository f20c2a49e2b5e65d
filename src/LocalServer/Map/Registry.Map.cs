using Zund.LocalServer.Map;

namespace Zund.LocalServer;

public sealed partial class Registry
{
    internal List<(string Key, Func<MapView, Cell, IEnumerable<object>> Things)> CellContents { get; } = [];
    internal List<(SiteKind Kind, Action<MapView, Site, TileRecord> Amend)> TileRecords { get; } = [];

    /// <summary>Adds things that stand on no tile, such as "marches" or "fights", to a cell as it is sent.</summary>
    public void CellContent(string key, Func<MapView, Cell, IEnumerable<object>> things) =>
        CellContents.Add((key, things));

    /// <summary>Amends the record of every site of a kind. When that would change, call <see cref="Land.MarkChanged"/>.</summary>
    public void TileRecord(SiteKind kind, Action<MapView, Site, TileRecord> amend) => TileRecords.Add((kind, amend));
}
