/*
 * Gathers the names for the overview chart and draws them on a Skia canvas. Read takes a snapshot
 * of the kingdom, its landmarks and its neighbours in the current language; two snapshots are
 * equal when their texts and places are. Draw writes the captions level and the kingdom's name
 * along an arc, leaving out what lies outside the region. Positions and sizes are in chart units,
 * with y growing downwards, and Print scales the text to them.
 */
using System.Globalization;
using SkiaSharp;
using tovo.City.Art;

namespace tovo.Map;

/// <summary>What is written on the overview, in the language of the moment.</summary>
/// <param name="Landmarks">With the picture that stands over each name.</param>
/// <param name="Neighbours">The adjoining kingdoms, and the way there.</param>
internal sealed record ChartNames(
    string Kingdom,
    string Heart,
    IReadOnlyList<(string Name, string Picture, Vector2 At)> Landmarks,
    IReadOnlyList<(string Name, Vector2 Way)> Neighbours
)
{
    private const float NameSize = 0.42f;

    /// <summary>The middle of the arc that bears the kingdom's name, and its radius.</summary>
    private static readonly Vector2 ArcCentre = Geography.At(16.9f, 12.7f);
    private const float ArcRadius = 14;
    private const float KingdomSize = 0.84f;

    private static readonly Vector2 CaptionDrop = new(0, 0.72f);
    /// <summary>
    /// Clearings reads this and ArcCentre in its own initialiser. Static initialisers run from top
    /// to bottom, so both must stay declared above it.
    /// </summary>
    private static readonly Vector2 HeartAt = Geography.At(16, 31.05f);

    // Text is shaped at the size of a page's, for which the fonts are hinted.
    private const float UnitsToText = 100;

    /// <summary>How far a neighbour's land goes on: beyond all that a window shows.</summary>
    private const float Beyond = 60;

    /// <summary>
    /// Left, right, up and down on the chart.
    /// </summary>
    private static readonly Vector2[] Ways = [-Vector2.UnitX, Vector2.UnitX, -Vector2.UnitY, Vector2.UnitY];

    /// <summary>
    /// A record compares its lists by reference, so two readings of the same names would differ.
    /// Joining the contents into one string lets Equals and GetHashCode go by value.
    /// </summary>
    private string Key => $"{Kingdom}|{Heart}|{string.Join('|', Landmarks)}|{string.Join('|', Neighbours)}";

    /// <summary>The kingdom, and its neighbours' land.</summary>
    public SKRect Realms =>
        Neighbours.Aggregate(
            Geography.Kingdom,
            (realms, neighbour) =>
            {
                // SKRect is a struct, so Offset moves this copy and not the kingdom itself. A
                // neighbour on the left, with way (-1, 0), pushes the left edge of the union out
                // by 60.
                var there = Geography.Kingdom;
                there.Offset(neighbour.Way.X * Beyond, neighbour.Way.Y * Beyond);
                return SKRect.Union(realms, there);
            }
        );

    /// <summary>Of the kingdom that the player stands in.</summary>
    public static ChartNames Read()
    {
        // Grid y grows upwards and chart y downwards, hence the minus before way.Y below: the way
        // (0, -1), up on the chart, looks one kingdom height further up the grid. Places at or
        // below zero are dropped before the kingdom is looked up.
        var middle = WarZone.GetCenterGridCoordinates(Game.Instance.User.KingdomId);
        return new(
            KingdomsHandler.GetDisplayKingdomName(Game.Instance.User.KingdomId),
            Localization.Get("PlacesWarZone"),
            [
                .. from landmark in Game.KingdomLandmarks
                where landmark.ID != 0
                let at = landmark.DisplayCoordinates / ChartSheet.TilesToUnit
                select (Landmark.GetLandmarkName(landmark.ID), landmark.Picture, Geography.At(at.X, at.Y)),
            ],
            [
                .. from way in Ways
                let there = middle + new Vector2(way.X * MapHelper.KingdomsWidth, -way.Y * MapHelper.KingdomsHeight)
                where there is { X: > 0, Y: > 0 } && KingdomsHandler.IsKingdomDefined(there)
                select (KingdomsHandler.GetDisplayKingdomName(there), way),
            ]
        );
    }

    public bool Equals(ChartNames? other) => other?.Key == Key;

    /// <summary>
    /// Must rest on the same key as Equals, or equal names could land in different hash buckets.
    /// </summary>
    public override int GetHashCode() => Key.GetHashCode();

    /// <summary>Where the landmarks' names and the heart's are written.</summary>
    public IEnumerable<Rect> Captions =>
        Landmarks
            .Select(landmark => landmark.At + CaptionDrop)
            .Append(HeartAt)
            .Select(top => new Rect(top.X - 1.6f, top.Y, 3.2f, NameSize * 1.4f));

    /// <summary>What the woods leave free for names, landmarks and wonders.</summary>
    public static Rect[] Clearings { get; } =
    [
        .. from place in ((float X, float Y)[])[(10, 25), (22, 25), (10, 39), (22, 39)]
        let at = Geography.At(place.X, place.Y)
        from free in (Rect[])[new(at.X - 0.8f, at.Y - 0.8f, 1.6f, 1.6f), new(at.X - 1.5f, at.Y + 0.7f, 3, 0.75f)]
        select free,
        .. from wonder in ((float X, float Y)[])
            [
                (16, 32),
                (13.9f, 29.25f),
                (18.1f, 29.25f),
                (13.9f, 34.75f),
                (18.1f, 34.75f),
                (12.9f, 32),
                (19.1f, 32),
                (16, 28.25f),
            ]
        let at = Geography.At(wonder.X, wonder.Y)
        select new Rect(at.X - 0.5f, at.Y - 0.7f, 1, 1),
        new(HeartAt.X - 1.5f, HeartAt.Y - 0.1f, 3, 0.7f),
        new(ArcCentre.X - 3.4f, ArcCentre.Y - ArcRadius - 0.4f, 6.8f, 1.5f),
    ];

    /// <param name="ink">Of the kingdom's name; the others are darker.</param>
    public void Draw(SKCanvas canvas, SKRect region, Color ink, Color halo)
    {
        foreach (var (name, _, at) in Landmarks)
            Write(canvas, region, name, at + CaptionDrop, ink, halo);
        Write(canvas, region, Heart, HeartAt, ink, halo);
        foreach (var (name, way) in Neighbours)
        foreach (var share in (float[])[0.25f, 0.55f, 0.85f])
        {
            // The middle of the shared edge: the way (1, 0) gives the full width and half the
            // height.
            var border = new Vector2(Geography.Width, Geography.Height) * (way + Vector2.One) / 2;
            // Runs along that edge, at right angles to the way. The shares 0.25, 0.55 and 0.85
            // become -0.25, 0.05 and 0.35 of its length from the middle.
            var along = new Vector2(Math.Abs(way.Y), Math.Abs(way.X)) * (share - 0.5f);
            // The last term sets the name 6 units outside the border, on the neighbour's land.
            var at = border + along * new Vector2(Geography.Width, Geography.Height) + way * 6;
            Write(canvas, region, name, at, ink.WithAlpha(0.62f), halo, KingdomSize);
        }
        // A rough box round the top of the arc, used just to decide whether the name is drawn at
        // all.
        var arc = SKRect.Create(ArcCentre.X - 5, ArcCentre.Y - ArcRadius - 1.5f, 10, 3);
        if (arc.IntersectsWith(region))
            WriteAlongArc(
                canvas,
                Kingdom.ToUpper(CultureInfo.InvariantCulture),
                ink.WithAlpha(0.68f),
                halo.WithAlpha(0.5f)
            );
    }

    /// <summary>
    /// The size comes in chart units: 0.42 is laid out at 42 with an outline of 4.62, and Print
    /// divides by the same 100. Markup is off, so that a name is written as it stands.
    /// </summary>
    private static TextLayout Lay(string text, float size, Color ink, Color halo) =>
        new(
            text,
            new TextStyle
            {
                Typeface = Typeface.Serif,
                Bold = true,
                Italic = true,
                Size = size * UnitsToText,
                Color = ink,
                Outline = size * UnitsToText * 0.11f,
                OutlineColor = halo,
                Markup = false,
            }
        );

    private static void Write(
        SKCanvas canvas,
        SKRect region,
        string text,
        Vector2 top,
        Color ink,
        Color halo,
        float size = NameSize
    )
    {
        // Tests a box of fixed size round the caption before the text is laid out, which spares
        // the shaping of names out of sight.
        if (!SKRect.Create(top.X - 4, top.Y, 8, 1).IntersectsWith(region))
            return;
        Print(canvas, Lay(text, size, ink, halo), top, 0);
    }

    // Letter by letter, unless the script joins them.
    private static void WriteAlongArc(SKCanvas canvas, string text, Color ink, Color halo)
    {
        // One such character keeps the whole text in a single piece, which ends up level at the
        // top of the arc. Otherwise the split goes by text elements, so that an accent stays with
        // its letter.
        string[] letters = text.Any(letter => letter is >= '\u0590' and < '\u1100')
            ? [text]
            :
            [
                .. StringInfo
                    .ParseCombiningCharacters(text)
                    .Select(start => StringInfo.GetNextTextElement(text, start)),
            ];
        var layouts = letters.Select(letter => Lay(letter, KingdomSize, ink, halo)).ToArray();
        // Each width as an angle in radians, with a gap of 0.28 of the size: a letter 70 wide
        // takes (0.7 + 0.2352) / 14, about 0.067.
        var widths = layouts.Select(layout => (layout.Width / UnitsToText + KingdomSize * 0.28f) / ArcRadius).ToArray();
        // Starts half the total to the left, so that the name is centred on the top of the arc.
        var angle = -widths.Sum() / 2;
        for (var i = 0; i < letters.Length; i++)
        {
            // Half a width before and half after puts each letter at the middle of its share. Two
            // letters of 0.06 start from -0.06 and stand at -0.03 and 0.03.
            angle += widths[i] / 2;
            // Angle 0 means the top of the arc, a quarter turn back from the polar axis; the same
            // angle tilts the letter to follow the curve.
            Print(canvas, layouts[i], ArcCentre + Shapes.Polar(angle - MathF.PI / 2, ArcRadius), angle);
            angle += widths[i] / 2;
        }
    }

    private static void Print(SKCanvas canvas, TextLayout layout, Vector2 top, float angle)
    {
        // Skia applies the last transform to the drawing first: the text is shrunk, turned about
        // its top middle and then moved into place. Another order would scale or turn the position
        // too. The offset in Draw is therefore still in text units.
        canvas.Save();
        canvas.Translate(top.X, top.Y);
        canvas.RotateRadians(angle);
        canvas.Scale(1 / UnitsToText);
        layout.Draw(canvas, new Vector2(-layout.Width / 2, 0));
        canvas.Restore();
    }
}
