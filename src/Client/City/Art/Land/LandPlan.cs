using SkiaSharp;

namespace tovo.City.Art;

/// <summary>
/// Where everything in the countryside lies. It makes way for the town as that grows, and keeps its shape. The tables give
/// points as the camera sees them, x to the right and y up; all else is on the ground, in cells from the town's middle, with y
/// away from the viewer.
/// </summary>
internal sealed class LandPlan
{
    /// <summary>How much shorter the way into the picture looks.</summary>
    public const float Foreshortening = 0.70710678f;

    /// <summary>The town that the shape is drawn for, from bank to bank.</summary>
    private const float DrawnTown = 37;

    /// <summary>From its middle to the corners, as the camera sees it.</summary>
    private static readonly Vector2 Moat = new Vector2(Iso.Slant, 0.5f) * DrawnTown;

    /// <summary>Of the way in which things move outwards: 1 is the moat's diamond, which would put a kink into a river, and 2 an oval.</summary>
    private const float Roundness = 1.3f;

    private const float LakeRadius = 9;
    private static readonly Vector2 Lake = new(-45.5f, 1.5f);

    /// <summary>From the middle of the lake.</summary>
    private static readonly Vector2 Islet = new(-2.3f, 2.2f);

    private static readonly Dictionary<int, LandPlan> Plans = [];

    private static readonly (float X, float Y, float Half)[] RiverBends =
    [
        (2, 112, 1.9f),
        (-9, 84, 1.8f),
        (-4, 64, 1.7f),
        (-17, 49, 1.7f),
        (-19, 38, 1.6f),
        (-31, 29, 1.6f),
        (-34, 19, 1.7f),
        (-43, 10, 2.2f),
        (-44, 1, 3),
        (-39, -8, 2.1f),
        (-35.5f, -15, 1.7f),
        (-35, -19, 1.7f),
        (-39, -27, 1.7f),
        (-32, -36, 1.8f),
        (-34, -48, 1.9f),
        (-22, -62, 2),
        (-25, -84, 2.1f),
        (-14, -112, 2.2f),
    ];

    private static readonly (float X, float Y, float Half)[] BrookBends =
    [
        (-120, 31, 0.5f),
        (-98, 24, 0.5f),
        (-84, 27, 0.55f),
        (-70, 16, 0.6f),
        (-60, 14, 0.65f),
        (-53, 6, 0.75f),
        (-46, 4, 1),
    ];

    private static readonly (float X, float Y, float Half)[] HighRoadBends =
    [
        (12.4f, -8.77f, 0.85f),
        (15.9f, -11.2f, 0.85f),
        (19, -13.5f, 0.85f),
        (24, -16.5f, 0.8f),
        (32, -18.5f, 0.8f),
        (41, -17, 0.8f),
        (48, -11, 0.8f),
        (52, -2, 0.8f),
        (51, 9, 0.75f),
        (55, 20, 0.75f),
        (64, 31, 0.75f),
        (72, 45, 0.75f),
        (88, 58, 0.75f),
        (96, 80, 0.7f),
        (112, 100, 0.7f),
    ];

    private static readonly (float X, float Y, float Half)[] WestRoadBends =
    [
        (23, -16.2f, 0.6f),
        (16, -20, 0.62f),
        (4, -24, 0.62f),
        (-9, -23.4f, 0.62f),
        (-20, -19, 0.62f),
        (-29, -17, 0.62f),
        (-42, -17, 0.62f),
        (-52, -14.5f, 0.62f),
        (-66, -16, 0.62f),
        (-80, -10, 0.62f),
        (-100, -14, 0.62f),
        (-125, -6, 0.62f),
    ];

    private static readonly (float X, float Y, float Half)[] MillPathBends =
    [
        (52, 12, 0.34f),
        (49, 18, 0.34f),
        (43, 22.5f, 0.34f),
        (36.5f, 22, 0.34f),
    ];

    private static readonly (float X, float Y, float Half)[] SouthPathBends =
    [
        (2, -24.2f, 0.34f),
        (1, -30, 0.34f),
        (6, -37, 0.34f),
        (3, -46, 0.34f),
        (12, -60, 0.34f),
        (8, -84, 0.34f),
        (20, -112, 0.34f),
    ];

    /// <summary>By picture: the place that each belongs to, how far it lies from there, and how much room it has round it.</summary>
    private static readonly (string Picture, Vector2 By, Vector2 Off, float Room)[] Sights =
    [
        ("land_mill", new(31, 20.5f), default, 3.6f),
        ("land_fields_0", new(40.5f, 13), default, 6.4f),
        ("land_fields_1", new(38, -1.5f), default, 5.4f),
        ("land_village", new(38, -17.7f), new(0, 5.7f), 5.6f),
        ("land_wagon", new(30, -18.2f), default, 2.2f),
        ("land_watermill", new(-32.4f, 24), new(2.3f, -0.4f), 2.6f),
        ("land_landing", Lake, new(9.8f, 2.4f), 2.4f),
        ("land_boat", Lake, new(2.2f, -4), 0),
        ("land_islet", Lake, Islet, 0),
        ("land_bridge", new(-35.3f, -17), default, 3.4f),
        ("land_orchard", new(-25.5f, -9.5f), default, 3.8f),
        ("land_flock", new(-19.5f, 15.5f), default, 2.8f),
        ("land_farm", new(62, 4), new(0, 5), 3.6f),
        ("land_fields_2", new(62, 4), new(1, -4.5f), 6),
        ("land_ridge_0", new(-60, 29), default, 1),
        ("land_ruin", new(-60, 29), new(3, 5.5f), 2.6f),
        ("land_ridge_1", new(61, 37), default, 1),
        ("land_ridge_2", new(43, 27.5f), default, 1),
        ("land_ridge_1", new(74, -6), default, 1),
        ("land_ridge_2", new(-66, -20), default, 1),
        ("land_ridge_0", new(8, 47), default, 1),
        ("land_stones", new(52, -31), default, 2.8f),
        ("land_woodcutters", new(-14, -31), default, 2.8f),
        ("land_farm", new(-60, 1), new(-2, 4), 3.6f),
        ("land_fields_1", new(-60, 1), new(3, -3.5f), 5.4f),
        ("land_farm", new(24, -30), new(-4.5f, 1), 3.6f),
        ("land_fields_2", new(24, -30), new(4.5f, -1), 6),
    ];

    private static readonly (float X, float Y, float Across, float Up)[] Woods =
    [
        (-9, 29, 11, 6),
        (-28, 11, 4, 5),
        (50, 2, 4, 6),
        (-64, 20, 15, 7),
        (-58, -31, 15, 8),
        (14, 42, 16, 6),
        (70, -20, 13, 9),
        (-10, -40, 12, 6),
        (74, 20, 9, 9),
        (40, -41, 13, 6),
        (50, 33, 10, 6),
        (-36, 42, 10, 6),
    ];

    private readonly float _growth;

    private LandPlan(int size)
    {
        _growth = (size + 2 * TrenchArt.Offset) / DrawnTown;
        River = Along(RiverBends, 0.11f);
        Brook = Along(BrookBends, 0.2f);
        Roads = [Along(HighRoadBends, 0.08f), Along(WestRoadBends, 0.1f)];
        Paths = [Along(MillPathBends, 0.15f), Along(SouthPathBends, 0.15f)];
        Landmarks =
        [
            .. Sights
                .Select(it => (it.Picture, At: Place(it.By.X, it.By.Y) + Flat(it.Off), it.Room))
                .OrderByDescending(it => it.At.Y),
        ];
        Water = Flood();
    }

    public Course River { get; }
    public Course Brook { get; }
    public IReadOnlyList<Course> Roads { get; }
    public IReadOnlyList<Course> Paths { get; }
    public IReadOnlyList<(string Picture, Vector2 At, float Room)> Landmarks { get; }

    /// <summary>The river, its lake and the brook in one.</summary>
    public SKPath Water { get; }

    public static LandPlan For(int size)
    {
        lock (Plans)
            return Plans.TryGetValue(size, out var plan) ? plan : Plans[size] = new LandPlan(size);
    }

    /// <summary>How deep in a wood a place is: 0 at its edge, 1 in its middle, and less than 0 outside all.</summary>
    public float Woodedness(Vector2 at) =>
        Woods.Max(wood =>
        {
            var from = (at - Place(wood.X, wood.Y)) / Flat(new(wood.Across, wood.Up));
            return 1 - from.Length();
        });

    /// <summary>Tells the woods apart.</summary>
    public int WoodAt(Vector2 at) =>
        Enumerable.Range(0, Woods.Length).MaxBy(i => -Vector2.Distance(at, Place(Woods[i].X, Woods[i].Y))) % 3;

    /// <summary>To the nearest thing that must stay in sight.</summary>
    public float Room(Vector2 at)
    {
        var room = Math.Min(River.DistanceTo(at), Brook.DistanceTo(at) + 0.3f);
        room = Math.Min(room, Vector2.Distance(at, Place(Lake.X, Lake.Y)) - LakeRadius);
        foreach (var road in Roads.Concat(Paths))
            room = Math.Min(room, road.DistanceTo(at));
        foreach (var (_, place, reach) in Landmarks)
            // What stands below a landmark would hide it with its crown.
            room = Math.Min(room, Vector2.Distance(at, place - Vector2.UnitY) - reach);
        return room;
    }

    private static Vector2 Flat(Vector2 seen) => new(seen.X, seen.Y / Foreshortening);

    /// <summary>As the town grows, everything moves outwards by as much as its moat does there.</summary>
    private Vector2 Place(float x, float y)
    {
        var at = new Vector2(x, y);
        var (across, up) = (Math.Abs(x) / Moat.X, Math.Abs(y) / Moat.Y);
        var beyond = MathF.Pow(MathF.Pow(across, Roundness) + MathF.Pow(up, Roundness), 1 / Roundness);
        return Flat(at * (1 + (_growth - 1) / beyond));
    }

    private Course Along((float X, float Y, float Half)[] bends, float unrest) =>
        new([.. bends.Select(bend => (Place(bend.X, bend.Y), bend.Half))], unrest);

    private SKPath Flood()
    {
        using SKPath river = River.Outline(),
            brook = Brook.Outline(),
            lake = Pool(default, 7.6f, 9, 5),
            island = Pool(Islet, 2.1f, 1.7f, 1);
        using var wet = river.Op(lake, SKPathOp.Union)!;
        using var all = wet.Op(brook, SKPathOp.Union)!;
        return all.Op(island, SKPathOp.Difference)!;
    }

    private SKPath Pool(Vector2 off, float across, float along, int seed)
    {
        const int Points = 90;
        var middle = Place(Lake.X, Lake.Y) + Flat(off);
        return Shapes.Polygon([
            .. Enumerable
                .Range(0, Points)
                .Select(i =>
                {
                    var angle = i * MathF.Tau / Points;
                    var reach = 1 + 0.09f * MathF.Sin(angle * 2 + seed) + 0.05f * MathF.Sin(angle * 3 + seed * 2);
                    return middle + new Vector2(MathF.Cos(angle) * across, MathF.Sin(angle) * along) * reach;
                }),
        ]);
    }
}
