namespace Zund.LocalServer.Map;

/// <summary>Where a player has lifted the fog. The client lifts it along its own marches by itself.</summary>
public sealed class ClearedFog
{
    /// <summary>By cell id, a bit for each cleared tile; never 0.</summary>
    public Dictionary<int, ulong> Masks { get; init; } = [];

    /// <summary>Where the castle stood when the fog round it was last lifted.</summary>
    public Tile? Home { get; set; }

    public ulong MaskOf(Cell cell) => Masks.GetValueOrDefault(cell.Id);

    public bool IsClear(Cell cell) => MaskOf(cell) == ulong.MaxValue;

    public bool IsClear(Tile tile) => (MaskOf(tile.Cell) & BitOf(tile)) != 0;

    /// <summary>Whether the client shows what stands on a tile, which it tells by the two squares below it.</summary>
    public bool Shows(Tile tile) => IsClear(tile.Offset(-1, -1)) || IsClear(tile.Offset(0, -1));

    public void Clear(Cell cell) => Masks[cell.Id] = ulong.MaxValue;

    public void Clear(Tile tile)
    {
        if (tile is { X: >= 0 and < Tile.WorldSide, Y: >= 0 and < Tile.WorldSide })
            Masks[tile.Cell.Id] = MaskOf(tile.Cell) | BitOf(tile);
    }

    /// <summary>Uncovers the sites within that distance.</summary>
    public void ClearRound(Tile centre, double radius)
    {
        var reach = (int)radius + 1;
        for (var y = -reach; y <= reach; y++)
        for (var x = -reach; x <= reach; x++)
            if (double.Hypot(x + 0.5, y + 1) <= radius)
                Clear(centre.Offset(x, y));
    }

    /// <summary>What a march clears on its way: the 3 by 3 tiles round each that it passes.</summary>
    public void ClearAlong(Tile from, Tile to)
    {
        var steps = Math.Max(1, (int)Math.Ceiling(from.DistanceTo(to) * 2));
        for (var step = 0; step <= steps; step++)
        {
            var share = (double)step / steps;
            var passed = new Tile((int)double.Lerp(from.X, to.X, share), (int)double.Lerp(from.Y, to.Y, share));
            for (var square = 0; square < 9; square++)
                Clear(passed.Offset(square % 3 - 1, square / 3 - 1));
        }
    }

    private static ulong BitOf(Tile tile) => 1UL << (tile.X % Cell.Side + Cell.Side * (tile.Y % Cell.Side));
}
