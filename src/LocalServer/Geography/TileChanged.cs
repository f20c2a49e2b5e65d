namespace Zund.LocalServer;

/// <summary>
/// A world event, raised as a transaction ends, once for each tile whose site has come, gone or changed. For a castle
/// that is any change of its owner's summary.
/// </summary>
public sealed record TileChanged(Tile Tile);
