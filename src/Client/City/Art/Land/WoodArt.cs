/*
 * Paints the plants of the countryside and picks which of them stands where. Pictures and
 * PictureAt meet only through the tables of names, so a name picked by the one must be yielded by
 * the other. Wood and Pair set their plants through Tree, from back to front, which means from the
 * greater x + z to the smaller. PictureAt draws nothing: it asks a LandPlan for the room and depth
 * of a place and returns a name.
 */
namespace tovo.City.Art;

/// <summary>What grows in the countryside, from whole woods down to a tuft of tall grass.</summary>
internal static class WoodArt
{
    private static readonly Color Birch = Color.Hex(0x8DB53C);
    private static readonly Color Maple = Color.Hex(0xDB9A2E);
    private static readonly Color Beech = Color.Hex(0x6AA03A);
    private static readonly Color Floor = Color.Hex(0x3D6B2C, 0.06f);
    private static readonly Color Spruce = Hues.Fir.Lit(0.08f);

    /// <summary>
    /// The counts must fit Pictures: Mixed and Leafy share one loop and need the same length, and
    /// Copses needs one name for each list of kinds.
    /// </summary>
    private static readonly string[] Mixed = Named("wood_mixed", 4);
    private static readonly string[] Leafy = Named("wood_leafy", 4);
    private static readonly string[] Firs = Named("wood_firs", 3);
    private static readonly string[] Copses = Named("copse", 5);
    private static readonly string[] Alone = Named("tree", 6);
    private static readonly string[] Low = Named("shrubs", 4);
    private const string TallGrass = "tall_grass";

    private enum Kind
    {
        Oak,
        Beech,
        Birch,
        Maple,
        Pine,
        Spruce,
        Bush,
    }

    public static IEnumerable<(string, Action<Iso>)> Pictures()
    {
        for (var i = 0; i < Mixed.Length; i++)
        {
            // The drawing may run after the loop has moved on, and i is one variable for all
            // rounds, so each action gets its own copy.
            var seed = i + 1;
            yield return (
                Mixed[i],
                iso => Wood(iso, seed, 22, 4.7f, [Kind.Oak, Kind.Pine, Kind.Beech, Kind.Spruce, Kind.Birch])
            );
            // A kind named twice comes up twice as often: oak and beech each get a third of the
            // rolls.
            yield return (
                Leafy[i],
                iso =>
                    Wood(iso, seed + 20, 20, 4.7f, [Kind.Oak, Kind.Beech, Kind.Oak, Kind.Birch, Kind.Beech, Kind.Maple])
            );
        }
        for (var i = 0; i < Firs.Length; i++)
        {
            var seed = i + 40;
            yield return (
                Firs[i],
                iso =>
                    Wood(iso, seed, 23, 4.5f, [Kind.Pine, Kind.Spruce, Kind.Pine, Kind.Spruce, Kind.Pine, Kind.Birch])
            );
        }
        Kind[][] copses =
        [
            [Kind.Oak, Kind.Beech, Kind.Bush],
            [Kind.Pine, Kind.Spruce, Kind.Pine, Kind.Bush],
            [Kind.Birch, Kind.Beech, Kind.Birch, Kind.Oak, Kind.Birch, Kind.Maple],
            [Kind.Oak, Kind.Pine, Kind.Birch],
            [Kind.Beech, Kind.Oak, Kind.Bush, Kind.Bush],
        ];
        for (var i = 0; i < copses.Length; i++)
        {
            var (seed, kinds) = (i + 60, copses[i]);
            yield return (Copses[i], iso => Wood(iso, seed, 6, 2.1f, kinds));
        }
        yield return (Alone[0], iso => Tree(iso, Kind.Oak, 0, 0, 1.5f));
        yield return (Alone[1], iso => Tree(iso, Kind.Pine, 0, 0, 1.35f));
        yield return (Alone[2], iso => Pair(iso, Kind.Birch, Kind.Birch));
        yield return (Alone[3], iso => Pair(iso, Kind.Oak, Kind.Bush));
        yield return (Alone[4], iso => Pair(iso, Kind.Spruce, Kind.Pine));
        yield return (Alone[5], iso => Tree(iso, Kind.Beech, 0, 0, 1.35f));
        yield return (Low[0], iso => Shrubs(iso, 1, Hues.Pink, stones: 0));
        yield return (Low[1], iso => Shrubs(iso, 2, null, stones: 2));
        yield return (Low[2], iso => Shrubs(iso, 2, Hues.Lamp, stones: 0));
        yield return (Low[3], iso => Shrubs(iso, 3, Hues.Snow, stones: 1));
        yield return (TallGrass, Grasses);
    }

    /// <summary>What stands on one of the forest's places, which is also told apart by its number.</summary>
    public static string? PictureAt(LandPlan plan, Vector2 at, int number)
    {
        // Larger pictures need more room. At a depth of 0.3, a room of 3.5 gives a whole wood and
        // 2.5 a copse, while 1 falls through to the rules for the meadows.
        var (room, depth) = (plan.Room(at), plan.Woodedness(at));
        // The number must not be negative, or the remainder could index below the table.
        string Pick(string[] pictures) => pictures[number % pictures.Length];
        if (room < 0.4f)
            return null;
        if (depth > 0 && room > 3.2f)
            return Pick(
                plan.WoodAt(at) switch
                {
                    0 => Mixed,
                    1 => Firs,
                    _ => Leafy,
                }
            );
        if (depth > -0.25f && room > 1.8f)
            return Pick(Copses);
        // Elsewhere trees keep together, and leave the meadows to grass and a few bushes.
        var isLush = MathF.Sin(at.X * 0.11f) + MathF.Sin(at.Y * 0.13f + at.X * 0.05f) > 0.1f;
        // Arms are tried from the top. Seven numbers in a row share a case, while Pick still
        // varies the picture: 15 gives 15 / 7 % 6 = 2, which on lush ground picks copse_0 with a
        // room of 2.5 and tree_3 with 1.5, and elsewhere tall grass.
        return (number / 7 % 6) switch
        {
            < 3 when isLush && room > 2 => Pick(Copses),
            < 5 when isLush && room > 1 => Pick(Alone),
            0 when room > 1 => Pick(Alone),
            1 => Pick(Low),
            _ => TallGrass,
        };
    }

    private static string[] Named(string stem, int count) => [.. Enumerable.Range(0, count).Select(i => $"{stem}_{i}")];

    /// <summary>Trees that keep a little room for each other, the tall ones within.</summary>
    private static void Wood(Iso iso, int seed, int count, float radius, Kind[] kinds)
    {
        var dice = new Random(seed);
        // Five thin blots, from 1.35 down to 0.87 of the radius, lie on each other, so the shade
        // deepens towards the middle.
        for (var ring = 0; ring < 5; ring++)
            iso.Floor.At(0, 0, radius * (1.35f - ring * 0.12f), seed + ring).Shape(GroundArt.Blot, Floor, 0);
        var spots = new List<Vector2>();
        // The square root spreads the tries evenly over the disc; without it they would crowd in
        // the middle. For the first spot all tries score 0, and the first of them is taken.
        while (spots.Count < count)
        {
            // Of a few places the one farthest from all the others.
            var tries = Enumerable
                .Range(0, 8)
                .Select(_ => Shapes.Polar(dice.Range(0, MathF.Tau), MathF.Sqrt(dice.Range(0, 1)) * radius))
                .ToList();
            spots.Add(tries.MaxBy(at => spots.Count == 0 ? 0 : spots.Min(other => Vector2.Distance(at, other))));
        }
        // Farthest first, so that nearer trees cover those behind. The rolls below follow this
        // order too.
        foreach (var at in spots.OrderByDescending(at => at.X + at.Y))
        {
            // 0 at the rim and 1 in the middle. With a radius of 4.7, what stands more than about
            // 4.1 out is made a bush one time in three.
            var within = 1 - at.Length() / radius;
            var kind = within < 0.12f && dice.Next(3) == 0 ? Kind.Bush : kinds[dice.Next(kinds.Length)];
            Tree(iso, kind, at.X, at.Y, dice.Range(1.02f, 1.28f) + within * 0.2f);
        }
    }

    private static void Pair(Iso iso, Kind back, Kind front)
    {
        Tree(iso, back, 0.5f, 0.6f, 1.3f);
        Tree(iso, front, 0.2f, -0.7f, 1.1f);
    }

    private static void Tree(Iso iso, Kind kind, float x, float z, float size)
    {
        // Birch, maple and beech are the oak in other colours, and a kind without a case of its
        // own would come out as a plain oak.
        switch (kind)
        {
            case Kind.Pine:
                iso.Pine(x, z, size);
                break;
            case Kind.Spruce:
                iso.Pine(x, z, size * 0.86f, Spruce);
                break;
            case Kind.Bush:
                iso.Bush(x, z, size * 1.3f);
                break;
            default:
                iso.Oak(
                    x,
                    z,
                    size,
                    kind switch
                    {
                        Kind.Birch => Birch,
                        Kind.Maple => Maple,
                        Kind.Beech => Beech,
                        _ => Hues.Leaf,
                    }
                );
                break;
        }
    }

    /// <summary>
    /// Bushes take the places from the first on and stones from the last back, so neither may
    /// exceed three. With two of each they share the middle place, where the stone is moved back
    /// and, being drawn first, goes behind the bush.
    /// </summary>
    private static void Shrubs(Iso iso, int bushes, Color? blossom, int stones)
    {
        (float X, float Z)[] places = [(0.5f, 0.6f), (-0.5f, 0.3f), (0.4f, -0.5f)];
        for (var i = 0; i < stones; i++)
            iso.Rock(places[2 - i].X + 0.3f, places[2 - i].Z + 0.4f, 0.5f - i * 0.12f, 0.5f - i * 0.1f, Hues.Granite);
        for (var i = 0; i < bushes; i++)
            iso.Bush(places[i].X, places[i].Z, 1.5f - i * 0.2f, i == 0 ? blossom : null);
    }

    private static void Grasses(Iso iso)
    {
        for (var i = 0; i < 14; i++)
            iso.Upright(iso.Dice.Range(-1.3f, 1.3f), iso.Dice.Range(-1.3f, 1.3f), 0, iso.Dice.Range(0.28f, 0.45f))
                .Shape(GroundArt.Tuft, i % 3 == 0 ? Color.Hex(0xB7C65A) : Hues.Leaf.Lit(0.1f), 0);
    }
}
