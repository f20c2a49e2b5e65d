using SkiaSharp;

namespace tovo.Map;

/// <summary>
/// The overview's ground, in squares that are painted in the background: a plain sheet of paper lies there until then, and
/// the last picture until a change is painted.
/// </summary>
internal sealed class ChartSheets(Node parent, KnownLand known)
{
    /// <summary>In units of the <see cref="Geography"/>, which are those of the overview's world too.</summary>
    private const int Side = 8;

    private const float PixelsToUnit = 64;

    /// <summary>Finer than this, a zoom would cost more memory than it shows.</summary>
    private const float FinestScale = 2;

    private readonly Dictionary<(int Column, int Row), Sheet> _sheets = [];
    private string? _language;

    public ChartNames? Names { get; private set; }

    /// <summary>Once a frame: lays out what the view has come upon, from its middle outwards.</summary>
    /// <param name="view">In the geography's units.</param>
    public void Follow(SKRect view)
    {
        if (_language != Localization.Language)
            ReadNames();
        var (left, top) = ((int)MathF.Floor(view.Left / Side), (int)MathF.Floor(view.Top / Side));
        var (right, bottom) = ((int)MathF.Floor(view.Right / Side), (int)MathF.Floor(view.Bottom / Side));
        for (var row = top; row <= bottom; row++)
        for (var column = left; column <= right; column++)
            Show(column, row);
    }

    /// <summary>After a move to another kingdom, or a change of language.</summary>
    public void ReadNames()
    {
        _language = Localization.Language;
        var names = ChartNames.Read();
        if (!names.Equals(Names))
            Names = names;
    }

    private void Show(int column, int row)
    {
        if (!_sheets.TryGetValue((column, row), out var sheet))
            _sheets[(column, row)] = sheet = new Sheet(Lay(column, row));
        if (sheet.Version == known.Version && sheet.Names == Names)
            return;
        sheet.Version = known.Version;
        const int tiles = Side * ChartSheet.TilesToUnit;
        var area = SKRectI.Create(column * tiles, row * tiles, tiles, tiles);
        var land = known.Picture(SKRectI.Inflate(area, ChartSheet.Margin, ChartSheet.Margin));
        if (sheet.Names == Names && land.AsSpan().SequenceEqual(sheet.Known))
            return;
        (sheet.Known, sheet.Names) = (land, Names!);
        var region = SKRect.Create(column * Side, row * Side, Side, Side);
        var content = new ChartSheet(region, land, Names!);
        sheet.Quad.Sprite = new Sprite(
            $"overview_{column}_{row}",
            new Vector2((Side + 2 * ChartSheet.Overlap) * PixelsToUnit),
            canvas =>
            {
                canvas.Scale(PixelsToUnit);
                content.Paint(canvas);
            }
        )
        {
            FinestScale = FinestScale,
            IsPaintedAside = true,
        };
    }

    private Quad Lay(int column, int row) =>
        new Node("Sheet", parent)
        {
            LocalEulerAngles = MapScene.FlatAngles,
            LocalPosition = new Vector3(
                (column + 0.5f) * Side - Geography.Width / 2,
                0,
                Geography.Height / 2 - (row + 0.5f) * Side
            ),
        }.Add(
            new Quad
            {
                Size = new Vector2(Side + 2 * ChartSheet.Overlap),
                StandIn = Sprites.Get("overview_paper"),
                Lingers = true,
                Order = -1,
            }
        );

    private sealed class Sheet(Quad quad)
    {
        public Quad Quad => quad;
        public int Version { get; set; } = -1;
        public byte[] Known { get; set; } = [];
        public ChartNames? Names { get; set; }
    }
}
