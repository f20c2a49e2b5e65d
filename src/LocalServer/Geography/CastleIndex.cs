namespace Zund.LocalServer;

/// <summary>Whose castle stands where, as last committed.</summary>
internal sealed class CastleIndex
{
    private readonly Dictionary<int, Tile> _tiles = [];
    private readonly Dictionary<Cell, List<int>> _owners = [];

    public CastleIndex(Roster roster)
    {
        foreach (var lord in roster.All)
            Place(lord.Id, lord.Home);
    }

    /// <summary>Places that lacked work close by when they were looked at. Others are found, so none is tried again.</summary>
    public HashSet<Tile> UnfitForNewcomers { get; } = [];

    public Tile? TileOf(int owner) => _tiles.TryGetValue(owner, out var tile) ? tile : null;

    public IEnumerable<(int Owner, Tile Tile)> In(Cell cell) =>
        _owners.TryGetValue(cell, out var owners) ? owners.Select(owner => (owner, _tiles[owner])) : [];

    public void Place(int owner, Tile tile)
    {
        if (TileOf(owner) is { } former)
            _owners[former.Cell].Remove(owner);
        _tiles[owner] = tile;
        _owners.TryAdd(tile.Cell, []);
        _owners[tile.Cell].Add(owner);
    }
}
