/*
 * Draws the city's defences: the gate with its bridge, and the lengths of wall and towers that can
 * be repeated around a city. Pictures pairs a name with a deferred drawing for each stage and each
 * direction in Runs, and CityArt stores those pairs. The gate is composed separately, but uses the
 * same Tower method so that its towers match the others. All positions are relative to a picture's
 * anchor, with the gate's wall shifted to Line.
 */
namespace tovo.City.Art;

/// <summary>The city's gate, and the lengths of wall and the towers that run from it round the city.</summary>
internal static class WallArt
{
    /// <summary>From the edge of the grid to the middle of the wall, in cells.</summary>
    public const float Offset = 0.7f;

    /// <summary>The gate's anchor is in the moat; this is its wall's z.</summary>
    private const float Line = TrenchArt.Offset - Offset;

    /// <summary>Darkens the long walls, which would outshine the castle.</summary>
    private static readonly Color Weathered = Color.Hex(0xB8A683);

    /// <summary>The ways that a length of wall can run from its middle: along x, along z, and across the two corners.</summary>
    public static readonly Vector2[] Runs = [new(-1, 0), new(0, -1), new(1, -1), new(-1, -1)];

    /// <summary>
    /// The run is an index into Runs, so reordering that array changes which direction a name
    /// stands for.
    /// </summary>
    public static string LengthName(int run, int stage) => $"rampart_{run}_{stage}";

    public static string TowerName(int stage) => $"rampart_tower_{stage}";

    /// <summary>
    /// The drawings run later than this loop. That works because style, run and half are fresh
    /// variables in each pass, so each lambda keeps its own.
    /// </summary>
    public static IEnumerable<(string, Action<Iso>)> Pictures()
    {
        foreach (var style in Style.Stages)
        {
            yield return (TowerName(style.Stage), iso => Tower(iso, style, 0, 0, 0));
            // A length goes from -half to half and is thus centred on its anchor. Run 2, for
            // example, goes from (-1, 1) to (1, -1), one cell each way along both axes.
            foreach (var (run, half) in Runs.Index())
                yield return (LengthName(run, style.Stage), iso => Length(iso, style, -half, half));
        }
    }

    public static void Gate(Iso iso, Style style)
    {
        var height = style.Grow(1.6f, 2.5f);
        iso.Patch(-0.95f, -2.1f, 1.9f, 1.2f, Hues.Earth);
        // The gate's towers are half a unit taller than those on the wall. This one is issued
        // before the gate and its twin after the bridge, going from large x to small.
        Tower(iso, style, 1.55f, Line - 0.1f, 0.5f);
        var gate = iso.Box(-1.05f, Line - 0.5f, 2.1f, 1, height, style.Stage == 1 ? Material.Logs : style.Stone)
            .OnRight(wall =>
                wall.Portcullis(
                    0.55f,
                    1.25f,
                    style.Grow(1.25f, 1.6f),
                    style.Stage == 1 ? Hues.Sawn
                        : style.Stage >= 5 ? style.Trim
                        : Hues.Cream
                )
            );
        // Stages 2 and 3 have an open, crenellated top. Stage 1 falls into the other branch with
        // stages 4 to 6 and gets a gable roof.
        if (style.Stage is 2 or 3)
            gate.Storey(0.25f, style.Stone).Battlements(top => top.Flag(style.Banner, 1.1f));
        else
            gate.GableRight(style.Roof(style.CastleRoof), 1.05f, style.Trim, Emblem.Shield).Flag(style.Banner);
        Bridge(iso, style);
        Tower(iso, style, -1.55f, Line - 0.1f, 0.5f);
    }

    private static void Bridge(Iso iso, Style style)
    {
        const float End = -1.35f;
        // The depth is worked out from End and Line, so the deck always meets the gate's front at
        // Line - 0.5. The logs are then laid at height 0.1, the top of this box, over its full
        // width from -0.75 to 0.85.
        iso.Box(-0.75f, End, 1.6f, Line - 0.5f - End, 0.1f, Hues.Beam);
        iso.Surface(
            Material.Logs with
            {
                Color = Hues.Sawn.Darker(0.15f),
            },
            new(-0.75f, 0.1f, End),
            new(0.85f, 0.1f, End),
            new(0.85f, 0.1f, Line - 0.5f),
            new(-0.75f, 0.1f, Line - 0.5f)
        );
        // One pass for each edge of the deck. Multiplying x by a factor above 1 moves an ornament
        // outwards on either side: 1.4 turns 0.85 into 1.19 and -0.75 into -1.05.
        foreach (var x in (float[])[0.85f, -0.75f])
        {
            if (style.Stage <= 2)
                iso.Fence(Hues.Wood, new(x, Line - 0.6f), new(x, End));
            else
                iso.Beam(new(x, 1.6f, Line - 0.5f), new(x, 0.1f, End + 0.5f), Hues.Steel, 0.025f);
            if (style.Stage == 6)
                iso.Statue(x * 1.4f, End - 0.2f, Hues.Gold, style.Stone.Color);
            else if (style.Stage >= 3)
                iso.Brazier(x * 1.15f, End - 0.1f);
        }
    }

    /// <summary>
    /// Stage 1 is a palisade. Later stages are ramparts whose stone is mixed half and half with
    /// Weathered, while the towers keep the plain stone colour.
    /// </summary>
    private static void Length(Iso iso, Style style, Vector2 from, Vector2 to)
    {
        if (style.Stage == 1)
            iso.Palisade(from, to, 1.05f);
        else
            iso.Rampart(
                from,
                to,
                style.Grow(0.42f, 0.66f),
                style.Grow(0.6f, 1.1f),
                style.Stone with
                {
                    Color = Color.Lerp(style.Stone.Color, Weathered, 0.5f),
                }
            );
    }

    private static void Tower(Iso iso, Style style, float x, float z, float taller)
    {
        var height = style.Grow(1.15f, 1.9f) + taller;
        // The first two stages are square. The box is 0.96 wide and starts 0.48 before x and z, so
        // it is centred on the same point as the round tower of later stages.
        if (style.Stage <= 2)
        {
            iso.Box(x - 0.48f, z - 0.48f, 0.96f, 0.96f, height - 0.1f, style.Stage == 1 ? Material.Logs : style.Stone)
                .Storey(0.65f, style.Upper, 0.1f)
                .Windows(1, 1, 0.1f, 0.3f)
                .Hip(style.Roof(style.CastleRoof), 0.85f, style.Trim);
            return;
        }
        // The variable holds the top ring, so each ending below is built on that. Stages 1 and 2
        // have already returned, which leaves the last branch to stage 6.
        var tower = iso.Tower(x, z, 0.7f, height, style.Stone).Banner(0.3f, style.Banner).Storey(0.25f, style.Stone);
        // At stage 4 the cone is narrowed to a radius of 0.42 inside a tower of 0.7, leaving a
        // walkway behind the battlements. Stages 5 and 6 roof the whole top instead.
        if (style.Stage == 3)
            tower.Battlements();
        else if (style.Stage == 4)
            tower.Battlements(top => (top with { Radius = 0.42f }).Cone(style.Roof(style.CastleRoof), 1.3f));
        else if (style.Stage == 5)
            tower.Cone(style.Roof(style.CastleRoof), 1.6f, 0.1f).Finial(style.Trim);
        else
            tower
                .Storey(0.1f, style.Trim, 0.04f)
                .Cone(style.Roof(style.CastleRoof), 1.9f, 0.06f)
                .Flag(style.Banner, 0.6f);
    }
}
