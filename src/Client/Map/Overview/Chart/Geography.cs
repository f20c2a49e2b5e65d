/*
 * Builds, once and from fixed random seeds, the scenery of the overview: rivers and roads as
 * curves, and one list of things that stand on the land. The constructor turns the text tables
 * into points, raises mountains, plants woods, lays fields and then strews the rest. That order
 * matters, because later steps look at the curves and at the list that earlier ones filled. Woods,
 * fields and strewn things ask IsFree for room, while mountains stand wherever their crest puts
 * them. Noise, which bends the curves and thins the woods, also serves the paper's stains.
 */
using System.Globalization;
using SkiaSharp;
using tovo.City.Art;

namespace tovo.Map;

/// <summary>
/// The lie of the land on the overview, which is the same in every kingdom: so are its landmarks and its wonders, and the
/// rest keeps clear of them. Places are in units of 16 tiles from the kingdom's upper left corner, y down.
/// </summary>
internal sealed class Geography
{
    /// <summary>
    /// At 16 tiles to a unit, the kingdom measures 512 by 1024 tiles.
    /// </summary>
    public const float Width = 32;
    public const float Height = 64;

    public static readonly SKRect Kingdom = SKRect.Create(Width, Height);

    /// <summary>
    /// Woods are tried on a lattice of 119 columns by 427 rows (32 / 0.27 and 64 / 0.15, rounded
    /// up), so smaller steps mean denser woods and more calls of IsFree.
    /// </summary>
    private const float TreeStep = 0.27f;
    private const float RowStep = 0.15f;

    /// <summary>Where new castles settle.</summary>
    private static readonly Vector2 Start = At(12.25f, 27);

    /// <summary>
    /// Crest lines as x y pairs, y upwards, with the scale of their peaks. The text is the key, so
    /// a repeated line would replace the earlier one, and its length helps to seed the dice of that
    /// range.
    /// </summary>
    private static readonly Dictionary<string, float> Ranges = new()
    {
        ["1.6 26.2 2.9 28.8 4.6 31.4 7.2 33.8"] = 2.3f,
        ["14 19.6 17 20.5 20.2 19.5 24 18.9"] = 2.1f,
        ["27.6 26.6 28.8 30.2 27.9 34.2 29.2 38.2"] = 2.3f,
        ["2.6 45.2 6.1 47.6 10.4 48.2"] = 2.1f,
        ["14.6 52.4 18.6 54.8 23.2 54.2 27.4 56.6"] = 2.4f,
        ["4.6 8.8 8.4 11 12 10.2"] = 2.1f,
        ["20.8 8.2 24.8 10.8 28.6 10.2"] = 2.1f,
        ["6 57.8 10.6 60.2"] = 2,
    };

    /// <summary>
    /// Points run from source to mouth. Courses that end at x or y -5 flow out past the kingdom's
    /// edge; others end on a knot of another river, as at 11.9 24, or inside a lake, so moving a
    /// lake or a river means moving what joins it.
    /// </summary>
    private static readonly (string Course, float Mouth)[] Courses =
    [
        (
            "5.9 31.4 7.6 31.1 8.9 30.1 9.3 28.6 9.1 27.3 10 26.4 11.6 25.5 11.9 24 11.1 22.6 9 21.2 6.2 20.6 3.4 19 -5 18.4",
            0.3f
        ),
        ("21 24.7 19.3 23.6 17.2 24 15.3 23.1 13.4 23.5 11.9 24", 0.17f),
        ("27.6 33 25.6 31.8 24.8 29.6 23.4 28 22.6 25.6", 0.2f),
        ("18.4 54 16.6 50.8 17.6 47.6 15.6 44.6 12 43.8 7.6 42.4 3 42.2 -5 41", 0.3f),
        ("24 53.6 25.3 49.6 28.9 45.8", 0.2f),
        ("24.6 11 20.6 13.4 17 12.2 14.6 8.4 15.4 4 14.6 -5", 0.28f),
    ];

    private static readonly string[] Tracks =
    [
        "12.3 26.8 11.6 26 10.9 25.4",
        "12.5 27.2 13.4 28.6 14.6 30.4 16 31.6",
        "12.6 26.8 14.4 25.9 16.4 25.6 18.6 26.1 20.7 25.4",
        "16 32.4 14.2 34.4 12.4 36.4 10.6 38.3",
        "16.2 32.4 18.2 34.6 20.4 36.6 21.6 38.2",
        "12.2 26.6 12.5 24.8 12.9 21.6 12.4 17 13.2 13.4 11.6 8.2",
        "10.2 39.8 9.4 43 11.2 46 13.4 50.4 12.6 56",
    ];

    /// <summary>Centre, radius, and 1 for pines.</summary>
    private static readonly string[] Groves =
    [
        "9.3 24.3 2.5 0",
        "7.2 23.6 1.7 0",
        "5.6 24.8 1.5 1",
        "6.5 28.4 1.5 1",
        "4.6 22.4 1.3 1",
        "13.6 32.7 1.1 0",
        "12.2 34.6 1.4 0",
        "14.2 37.3 1.6 0",
        "17.6 37.8 1.7 0",
        "20.4 35 1.3 0",
        "21.4 32.6 1.6 0",
        "20.8 30.2 1.1 0",
        "9.2 33.4 1.4 1",
        "10.6 31.6 1 1",
        "16.4 18.6 1.7 1",
        "20.4 18 1.8 1",
        "24.8 23.2 1.5 0",
        "25.9 25.4 1.4 0",
        "25.4 28 1.3 1",
        "26 34.6 1.4 1",
        "18.7 22.2 1 1",
        "14.4 24.8 0.8 0",
        "7.6 38.6 1.5 0",
        "24.4 40 1.6 0",
        "15.6 41.4 1.5 0",
        "5 40.2 1.3 0",
        "8.4 45 1.8 1",
        "20.6 44.4 1.9 0",
        "24.2 46.4 1.4 0",
        "12.4 52 1.7 1",
        "21.6 50.8 2 1",
        "28.4 51.6 1.6 1",
        "5.4 52.4 2 1",
        "17 58.6 2 0",
        "24 60 1.8 0",
        "4.6 14 2 1",
        "9 14.4 1.6 1",
        "14.6 15.4 1.5 0",
        "25.4 14.2 2 1",
        "28.6 17.2 1.6 0",
        "18 7.2 1.8 0",
        "9.4 4.8 2 0",
        "25 4.6 2.1 0",
    ];

    /// <summary>
    /// Deferred because Lakes, which IsFree reads, is initialised further down: static initialisers
    /// run in textual order, and building at once would find it null.
    /// </summary>
    private static readonly Lazy<Geography> Only = new(() => new Geography());

    private readonly List<Thing> _things = [];
    private readonly Vector2[][] _ways;

    private Geography()
    {
        Rivers = [.. Courses.Select(river => new River(Smooth(Way(river.Course)), river.Mouth))];
        Roads = [.. Tracks.Select(track => Smooth(Way(track)))];
        // Must be filled before the first planting step, since IsFree walks it to keep river banks
        // and roads clear.
        _ways = [.. Rivers.Select(river => river.Points), .. Roads];
        RaiseMountains();
        PlantWoods();
        Till();
        Strew();
        // Smaller y is farther north, so what stands nearer comes later and covers what is behind
        // it. List.Sort is not stable, so nothing may rely on the order of things with an equal y.
        _things.Sort((a, b) => a.Foot.Y.CompareTo(b.Foot.Y));
    }

    /// <summary>
    /// The first read does all the building. A malformed table line therefore throws here, and Lazy
    /// throws the same exception again for later readers.
    /// </summary>
    public static Geography Instance => Only.Value;

    public IReadOnlyList<River> Rivers { get; }
    public IReadOnlyList<Vector2[]> Roads { get; }

    /// <summary>Middle and half axes.</summary>
    public static IReadOnlyList<(Vector2 Centre, Vector2 Radii)> Lakes { get; } =
    [(At(22, 24.9f), new(1.5f, 1.02f)), (At(29.4f, 45.2f), new(1.4f, 0.9f)), (At(16.9f, 12.3f), new(0.8f, 0.45f))];

    /// <summary>From the farthest to the nearest, as they are drawn.</summary>
    public IReadOnlyList<Thing> Things => _things;

    /// <summary>With y counted upwards, as tiles are.</summary>
    public static Vector2 At(float x, float y) => new(x, Height - y);

    /// <summary>Smooth noise from 0 to 1, a knot to a unit.</summary>
    /// <param name="across">After so many units it repeats, and after so many down.</param>
    public static float Noise(Vector2 at, int seed = 0, int across = 1 << 20, int down = 1 << 20)
    {
        // Floor rather than a plain cast, so that places left of or above zero keep a fraction
        // from 0 to 1: -0.3 gives knot -1 and fraction 0.7.
        var (x, y) = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
        var (u, v) = (at.X - x, at.Y - y);
        (u, v) = (u * u * (3 - 2 * u), v * v * (3 - 2 * v));
        // The fractions were eased first (0.25 becomes 0.156), which flattens the slope at each
        // knot and hides the lattice.
        return float.Lerp(
            float.Lerp(Knot(x, y), Knot(x + 1, y), u),
            float.Lerp(Knot(x, y + 1), Knot(x + 1, y + 1), u),
            v
        );

        float Knot(int column, int row)
        {
            // The remainder makes knot number "across" equal knot 0, which closes the seam of a
            // repeating picture. It keeps its sign, so a repeat is counted from zero upwards. The
            // products are meant to overflow and wrap, which needs unchecked arithmetic.
            var bits = (uint)(column % across * 374761393 + row % down * 668265263 + seed * 144269);
            bits = (bits ^ (bits >> 13)) * 1274126177;
            // Sixteen bits over 65536 give 0 up to just below 1.
            return ((bits ^ (bits >> 16)) & 0xFFFF) / 65536f;
        }
    }

    /// <summary>
    /// The invariant culture keeps "0.5" readable where the decimal sign is a comma. Numbers are
    /// parted by exactly one space, as a double one yields an empty piece that fails to parse.
    /// </summary>
    private static float[] Numbers(string text) =>
        [.. text.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    /// <summary>
    /// Needs an even count of numbers: a lone last one makes a chunk without at[1] and throws.
    /// </summary>
    private static Vector2[] Way(string text) => [.. Numbers(text).Chunk(2).Select(at => At(at[0], at[1]))];

    /// <summary>A Catmull-Rom curve through the points, with the tremble of a hand.</summary>
    private static Vector2[] Smooth(Vector2[] way)
    {
        const int steps = 14;
        List<Vector2> curve = [];
        for (var i = 0; i < way.Length - 1; i++)
        {
            // The curve needs a neighbour on either side of the stretch from b to c; at the ends
            // the end point stands in for the missing one.
            var (a, b, c, d) = (way[Math.Max(0, i - 1)], way[i], way[i + 1], way[Math.Min(way.Length - 1, i + 2)]);
            for (var step = 0; step < steps; step++)
            {
                // Runs from 0 to 13/14, as t = 1 would repeat the first point of the next stretch.
                // Four points thus give 3 * 14 + 1 = 43 with the last one added below.
                var t = step / (float)steps;
                var at =
                    (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t)
                    / 2;
                // Shifts by up to 0.35 each way. The shift comes from smooth noise at the place
                // itself, so neighbouring points move together instead of jittering.
                curve.Add(at + new Vector2(Noise(at * 1.3f, 1) - 0.5f, Noise(at * 1.3f, 2) - 0.5f) * 0.7f);
            }
        }
        curve.Add(way[^1]);
        // Works in place, so each point already sees its smoothed predecessor. The first and last
        // points are left out and hold still, though the first has had its tremble.
        for (var pass = 0; pass < 6; pass++)
        for (var i = 1; i < curve.Count - 1; i++)
            curve[i] = (curve[i - 1] + 2 * curve[i] + curve[i + 1]) / 4;
        return [.. curve];
    }

    private void RaiseMountains()
    {
        foreach (var (line, size) in Ranges)
        {
            var (crest, dice) = (Smooth(Way(line)), new Random(line.Length + (int)(size * 100)));
            // Steps count curve points, not units: a crest of 43 points gets 11 to 17 peaks.
            for (var along = 0f; along < crest.Length; along += dice.Range(2.6f, 4.2f))
            {
                // 0 at the start of the crest, 1 halfway and near 0 at the end, which scales peaks
                // by 0.62 at the ends and up to 1.12 in the middle.
                var middle = 1 - MathF.Abs(along / crest.Length * 2 - 1);
                var at = crest[(int)along] + new Vector2(dice.Range(-0.3f, 0.3f), dice.Range(-0.4f, 0.4f));
                Add(Kind.Mountain, at, size * dice.Range(0.62f, 0.84f) * (0.62f + 0.5f * middle), dice);
                for (var foothill = dice.Next(3); foothill > 0; foothill--)
                {
                    // The positive y puts foothills south of their peak, so the final sort draws
                    // them in front of it.
                    var aside = new Vector2(dice.Range(-1.3f, 1.3f), dice.Range(0.1f, 0.75f));
                    Add(Kind.Mountain, at + aside, size * dice.Range(0.24f, 0.42f), dice);
                }
            }
        }
    }

    private void PlantWoods()
    {
        var (dice, groves) = (new Random(4), Groves.Select(Numbers).ToArray());
        for (var row = 0; row * RowStep < Height; row++)
        for (var column = 0; column * TreeStep < Width; column++)
        {
            // Odd rows are shifted by half a step, 0.135, so that trees do not line up in columns.
            var at = new Vector2((column + row % 2 * 0.5f) * TreeStep, row * RowStep);
            at += new Vector2(dice.Range(-0.07f, 0.07f), dice.Range(-0.04f, 0.04f));
            var (thickness, isPine) = (0f, false);
            foreach (var grove in groves)
            {
                // Makes the grove an ellipse: a radius of 2 reaches 2.4 across and 1.7 down.
                var apart = (at - At(grove[0], grove[1])) / new Vector2(1.2f, 0.85f);
                // Falls from 1 in the middle to 0 at the rim. Where groves overlap, the one that
                // is thickest here decides the kind of tree.
                if (1 - apart.Length() / grove[2] is var here && here > thickness)
                    (thickness, isPine) = (here, grove[3] > 0);
            }
            // Ragged at the edges, with a glade here and there.
            var scatter = Noise(at * 1.05f, 3) * 0.8f + Noise(at * 2.6f, 4) * 0.34f;
            // Scatter stays below 1.14, so a thickness of 0.84 or more is not thinned. At 0.4, a
            // scatter of 0.6 plants and 0.8 leaves a gap. IsFree comes last as it is the costly
            // test.
            if (thickness <= 0 || thickness < scatter - 0.3f || !IsFree(at, 0.2f))
                continue;
            // Swaps the kind where the noise peaks, giving small stands of pines among oaks and
            // the reverse.
            isPine ^= Noise(at * 0.9f, 5) > 0.82f;
            Add(isPine ? Kind.Pine : Kind.Oak, at, dice.Range(0.36f, 0.46f), dice);
        }
    }

    private void Till()
    {
        var dice = new Random(9);
        for (var i = 0; i < 60; i++)
        {
            var at = Start + Shapes.Polar(dice.Range(0, MathF.Tau), dice.Range(1, 2.9f)) * new Vector2(1.15f, 0.8f);
            // Snaps to a grid so that plots line up. Tries that land on the same spot are refused
            // below, as are neighbours 0.4 above or below, being nearer than 0.5; those 0.62 aside
            // pass.
            at = new Vector2(MathF.Round(at.X / 0.62f) * 0.62f, MathF.Round(at.Y / 0.4f) * 0.4f);
            if (IsFree(at, 0.36f) && !_things.Exists(thing => Vector2.Distance(thing.Foot, at) < 0.5f))
                Add(i % 9 == 5 ? Kind.Mill : Kind.Field, at, i % 9 == 5 ? 0.62f : 0.5f, dice);
        }
    }

    // Where the land would be empty.
    private void Strew()
    {
        var dice = new Random(12);
        // Cells two thirds of a unit wide, holding at most one strewn thing or clump, and none
        // where something already stands.
        var taken = _things.Select(thing => ((int)(thing.Foot.X * 1.5f), (int)(thing.Foot.Y * 1.5f))).ToHashSet();
        for (var i = 0; i < 2200; i++)
        {
            var at = new Vector2(dice.Range(-4, Width + 4), dice.Range(-4, Height + 4));
            // An 8 that fails its second throw falls through to flowers, so ruins come up once in
            // 72.
            var kind = dice.Next(24) switch
            {
                < 3 => Kind.Hill,
                < 5 => Kind.Oak,
                < 7 => Kind.Pine,
                7 => Kind.Rocks,
                8 when dice.Next(3) == 0 => Kind.Ruin,
                < 14 => Kind.Flowers,
                _ => Kind.Tuft,
            };
            var clearance = kind == Kind.Hill ? 0.75f : 0.3f;
            // The cell is claimed last, so a place refused by the other tests leaves it open for a
            // later try.
            if (
                !Coast.IsInland(at, clearance)
                || !IsFree(at, clearance)
                || !taken.Add(((int)(at.X * 1.5f), (int)(at.Y * 1.5f)))
            )
                continue;
            if (kind is Kind.Oak or Kind.Pine)
                for (var tree = dice.Next(1, 6); tree > 0; tree--)
                    Add(
                        kind,
                        at + new Vector2(dice.Range(-0.4f, 0.4f), dice.Range(-0.2f, 0.2f)),
                        dice.Range(0.34f, 0.44f),
                        dice
                    );
            else
                Add(kind, at, kind == Kind.Hill ? dice.Range(0.6f, 1.1f) : dice.Range(0.36f, 0.5f), dice);
        }
    }

    /// <summary>
    /// Takes one more number from the caller's dice, so adding, dropping or reordering a call
    /// changes everything that the same dice place afterwards.
    /// </summary>
    private void Add(Kind kind, Vector2 foot, float size, Random dice) =>
        _things.Add(new Thing(kind, foot, size, dice.Next()));

    private bool IsFree(Vector2 at, float clearance)
    {
        // The axes grow by the clearance before the test: a lake of 1.5 by 1.02 keeps trees out of
        // 1.7 by 1.22.
        foreach (var (centre, radii) in Lakes)
            if (((at - centre) / (radii + new Vector2(clearance))).Length() < 1)
                return false;
        foreach (var place in ChartNames.Clearings)
            if (place.Contains(at))
                return false;
        // Measures to the curve's points, not to the lines between them, and so leans on the fine
        // steps of Smooth.
        foreach (var way in _ways)
        foreach (var point in way)
            if (Vector2.DistanceSquared(point, at) < clearance * clearance)
                return false;
        return true;
    }

    internal enum Kind
    {
        Mountain,
        Hill,
        Oak,
        Pine,
        Field,
        Tuft,
        Flowers,
        Rocks,
        Ruin,
        Mill,
    }

    /// <summary>What stands on the land, on the middle of its foot.</summary>
    internal readonly record struct Thing(Kind Kind, Vector2 Foot, float Size, int Seed);

    /// <param name="Mouth">Its width there. It begins as a trickle.</param>
    internal sealed record River(Vector2[] Points, float Mouth);
}
