using SkiaSharp;

namespace tovo.Map;

/// <summary>Which tiles of the kingdom are cleared of fog.</summary>
internal sealed partial class KnownLand
{
    private const int Width = MapHelper.KingdomsWidth;
    private const int Height = MapHelper.KingdomsHeight;

    private readonly byte[] _tiles = new byte[Width * Height];

    /// <summary>Rises with every change.</summary>
    public int Version { get; private set; }

    public void Clear(bool isKnown)
    {
        Version++;
        Array.Fill(_tiles, isKnown ? byte.MaxValue : (byte)0);
    }

    /// <param name="x">Of the zone's lower left tile.</param>
    /// <param name="squares">A bit for each tile, row by row.</param>
    public void Set(int x, int y, ulong squares)
    {
        Version++;
        for (var square = 0; square < MapHelper.CellSizeX * MapHelper.CellSizeY; square++)
        {
            var (row, column) = Math.DivRem(square, MapHelper.CellSizeX);
            _tiles[(y + row) * Width + x + column] = (squares >> square & 1) != 0 ? byte.MaxValue : (byte)0;
        }
    }

    /// <summary>A pixel to a tile, from the top; what lies beyond the kingdom is unknown.</summary>
    public byte[] Picture(SKRectI tiles)
    {
        var picture = new byte[tiles.Width * tiles.Height];
        var (left, right) = (Math.Max(0, tiles.Left), Math.Min(Width, tiles.Right));
        for (var row = 0; row < tiles.Height && left < right; row++)
            if (Height - 1 - tiles.Top - row is >= 0 and < Height and var y)
                _tiles
                    .AsSpan(y * Width + left, right - left)
                    .CopyTo(picture.AsSpan(row * tiles.Width + left - tiles.Left));
        return picture;
    }
}
