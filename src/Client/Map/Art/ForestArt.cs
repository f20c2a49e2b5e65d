/*
 * Paints the kinds of forest that the map shows, most of them through Stand, which spreads a
 * number of plants round the origin. The small methods below Crag fit the Plant delegate and turn
 * a common size into one that suits each tree, bush or boulder. A fixed seed for each stand makes
 * it come out the same at each painting.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>Stands of trees, drawn round the origin.</summary>
internal static class ForestArt
{
    private static readonly Color Birch = Color.Hex(0x8DB83F);
    private static readonly Color Maple = Color.Hex(0xDD9A33);
    private static readonly Color Spruce = Color.Hex(0x2B6B50);

    /// <summary>
    /// The place in this list becomes part of the picture's name: the first is map_forest_1 and
    /// Crag, the ninth, is map_forest_9. A new kind belongs at the end, or the later ones change
    /// names.
    /// </summary>
    public static Action<Iso>[] Kinds =>
        [
            iso => Stand(iso, 1, 9, Oak, Oak, Pale),
            iso => Stand(iso, 2, 11, Fir),
            iso => Stand(iso, 3, 10, Oak, Fir, Fir),
            iso => Stand(iso, 4, 4, Pale, Oak, Blossom),
            iso => Stand(iso, 5, 12, Fir, DarkFir),
            iso => Stand(iso, 6, 7, Oak, Autumn, Pale),
            iso => Stand(iso, 7, 5, Fir, Boulder, Boulder),
            iso => Stand(iso, 8, 3, Oak, Blossom, Boulder),
            Crag,
        ];

    private delegate void Plant(Iso iso, float x, float z, float size);

    /// <summary>Plants on a sunflower's spiral, which spaces any number evenly.</summary>
    private static void Stand(Iso iso, int seed, int count, params Plant[] plants)
    {
        // In radians, about 137.5 degrees, the turn from one plant to the next.
        const float GoldenAngle = 2.39996f;
        var dice = new Random(seed);
        // The distance grows with the root of i, from about 0.39 for the first plant to 1.8 for
        // the ninth, give or take 0.1, while sizes shrink outwards. Plants are dealt by i before
        // the sort, so the mix does not depend on depth; at least one must be given. Sorting by
        // falling x + z paints the far ones first.
        var spots =
            from i in Enumerable.Range(0, count)
            let at = Shapes.Polar(seed + i * GoldenAngle, 0.62f * MathF.Sqrt(i + 0.4f) + dice.Range(-0.1f, 0.1f))
            let size = dice.Range(0.8f, 1.05f) - i * 0.015f
            orderby at.X + at.Y descending
            select (at, size, plant: plants[i % plants.Length]);
        foreach (var (at, size, plant) in spots)
            plant(iso, at.X, at.Y, size);
    }

    private static void Crag(Iso iso)
    {
        // Nothing sorts these, so the order of the lines decides what covers what.
        iso.Rock(0.7f, 0.6f, 1.05f, 2, Hues.Granite);
        iso.Pine(-0.6f, 1.5f, 0.8f);
        iso.Rock(-0.5f, 0.45f, 0.7f, 1.05f, Hues.Granite.Lit(0.05f));
        iso.Pine(1.4f, -0.7f, 0.85f);
        iso.Rock(0.35f, -0.6f, 0.55f, 0.65f, Hues.Granite);
        iso.Bush(-0.8f, -0.5f, 1.4f);
    }

    private static void Oak(Iso iso, float x, float z, float size) => iso.Oak(x, z, size * 0.9f);

    private static void Pale(Iso iso, float x, float z, float size) => iso.Oak(x, z, size * 0.8f, Birch);

    private static void Autumn(Iso iso, float x, float z, float size) => iso.Oak(x, z, size * 0.85f, Maple);

    private static void Fir(Iso iso, float x, float z, float size) => iso.Pine(x, z, size * 0.85f);

    private static void DarkFir(Iso iso, float x, float z, float size) => iso.Pine(x, z, size * 0.9f, Spruce);

    private static void Blossom(Iso iso, float x, float z, float size) => iso.Bush(x, z, size * 1.7f, Hues.Pink);

    private static void Boulder(Iso iso, float x, float z, float size) =>
        iso.Rock(x, z, size * 0.42f, size * 0.42f, Hues.Granite);
}
