using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// A large sheet that is a grid of pieces, each rasterised only when a quad shows a part of it. Rows count from the
/// bottom, as texture coordinates do.
/// </summary>
public sealed class SpritePieces
{
    private readonly Sprite?[,] _pieces;
    private readonly Func<int, int, Sprite> _make;

    private SpritePieces(int columns, int rows, Func<int, int, Sprite> make) =>
        (_pieces, _make) = (new Sprite?[columns, rows], make);

    private int Columns => _pieces.GetLength(0);
    private int Rows => _pieces.GetLength(1);

    /// <param name="paint">Draws the piece of a column and a row over (0, 0) to its size, y down.</param>
    public static Sprite Sheet(string name, int columns, int rows, Vector2 pieceSize, Action<SKCanvas, int, int> paint)
    {
        var pieces = new SpritePieces(
            columns,
            rows,
            (column, row) => new Sprite($"{name}[{column},{row}]", pieceSize, canvas => paint(canvas, column, row))
        );
        return new Sprite(name, pieceSize * new Vector2(columns, rows), pieces.PaintAll) { Pieces = pieces };
    }

    /// <summary>The piece under the middle of a part of the sheet, and that part in the piece's own coordinates.</summary>
    internal (Sprite Piece, Rect Uv) Find(Rect uv)
    {
        var column = Math.Clamp((int)(uv.Center.X * Columns), 0, Columns - 1);
        var row = Math.Clamp((int)(uv.Center.Y * Rows), 0, Rows - 1);
        return (
            At(column, row),
            new Rect(uv.X * Columns - column, uv.Y * Rows - row, uv.Width * Columns, uv.Height * Rows)
        );
    }

    private Sprite At(int column, int row) => _pieces[column, row] ??= _make(column, row);

    private void PaintAll(SKCanvas canvas)
    {
        for (var row = 0; row < Rows; row++)
        for (var column = 0; column < Columns; column++)
        {
            var piece = At(column, row);
            var (width, height) = (piece.Size.X, piece.Size.Y);
            piece.Paint(canvas, SKRect.Create(column * width, (Rows - 1 - row) * height, width, height));
        }
    }
}
