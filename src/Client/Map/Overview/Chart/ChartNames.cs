using System.Globalization;
using SkiaSharp;
using tovo.City.Art;

namespace tovo.Map;

/// <summary>What is written on the overview, in the language of the moment.</summary>
/// <param name="Landmarks">With the picture that stands over each name.</param>
internal sealed record ChartNames(
    string Kingdom,
    string Heart,
    IReadOnlyList<(string Name, string Picture, Vector2 At)> Landmarks
)
{
    private const float LandmarkSide = 2;
    private const float NameSize = 0.42f;

    /// <summary>The middle of the arc that bears the kingdom's name, and its radius.</summary>
    private static readonly Vector2 ArcCentre = Geography.At(16.9f, 12.7f);
    private const float ArcRadius = 14;
    private const float KingdomSize = 0.84f;

    private static readonly Vector2 HeartAt = Geography.At(16, 31.05f);

    // Text is shaped at the size of a page's, for which the fonts are hinted.
    private const float UnitsToText = 100;

    private string Key => $"{Kingdom}|{Heart}|{string.Join('|', Landmarks)}";

    /// <summary>Of the kingdom that the player stands in.</summary>
    public static ChartNames Read() =>
        new(
            KingdomsHandler.GetDisplayKingdomName(Game.Instance.User.KingdomId),
            Localization.Get("PlacesWarZone"),
            [
                .. from landmark in Game.KingdomLandmarks
                where landmark.ID != 0
                let at = landmark.DisplayCoordinates / ChartSheet.TilesToUnit
                select (Landmark.GetLandmarkName(landmark.ID), landmark.Picture, Geography.At(at.X, at.Y)),
            ]
        );

    public bool Equals(ChartNames? other) => other?.Key == Key;

    public override int GetHashCode() => Key.GetHashCode();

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
            Write(canvas, region, name, at + new Vector2(0, 0.72f), ink, halo);
        Write(canvas, region, Heart, HeartAt, ink, halo);
        var arc = SKRect.Create(ArcCentre.X - 5, ArcCentre.Y - ArcRadius - 1.5f, 10, 3);
        if (arc.IntersectsWith(region))
            WriteAlongArc(canvas, Kingdom.ToUpper(CultureInfo.InvariantCulture), ink.WithAlpha(0.62f));
    }

    private static TextLayout Lay(string text, float size, Color ink, Color? halo = null) =>
        new(
            text,
            new TextStyle
            {
                Typeface = Typeface.Serif,
                Bold = true,
                Italic = true,
                Size = size * UnitsToText,
                Color = ink,
                Outline = halo == null ? 0 : size * UnitsToText * 0.11f,
                OutlineColor = halo ?? default,
                Markup = false,
            }
        );

    private static void Write(SKCanvas canvas, SKRect region, string text, Vector2 top, Color ink, Color halo)
    {
        if (!SKRect.Create(top.X - 4, top.Y, 8, 1).IntersectsWith(region))
            return;
        Print(canvas, Lay(text, NameSize, ink, halo), top, 0);
    }

    // Letter by letter, unless the script joins them.
    private static void WriteAlongArc(SKCanvas canvas, string text, Color ink)
    {
        string[] letters = text.Any(letter => letter is >= '\u0590' and < '\u1100')
            ? [text]
            :
            [
                .. StringInfo
                    .ParseCombiningCharacters(text)
                    .Select(start => StringInfo.GetNextTextElement(text, start)),
            ];
        var layouts = letters.Select(letter => Lay(letter, KingdomSize, ink)).ToArray();
        var widths = layouts.Select(layout => (layout.Width / UnitsToText + KingdomSize * 0.28f) / ArcRadius).ToArray();
        var angle = -widths.Sum() / 2;
        for (var i = 0; i < letters.Length; i++)
        {
            angle += widths[i] / 2;
            Print(canvas, layouts[i], ArcCentre + Shapes.Polar(angle - MathF.PI / 2, ArcRadius), angle);
            angle += widths[i] / 2;
        }
    }

    private static void Print(SKCanvas canvas, TextLayout layout, Vector2 top, float angle)
    {
        canvas.Save();
        canvas.Translate(top.X, top.Y);
        canvas.RotateRadians(angle);
        canvas.Scale(1 / UnitsToText);
        layout.Draw(canvas, new Vector2(-layout.Width / 2, 0));
        canvas.Restore();
    }
}
