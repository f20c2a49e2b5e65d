/*
 * Paints tree groups, a slab of turf, a road cell and building scaffolds on an Iso canvas.
 * Pictures lists the named sprites, while Road and Scaffold are called directly by other code,
 * Scaffold because it also needs a footprint size. The tree groups are arranged around the origin,
 * but Road, Turf and Scaffold grow from a corner at 0, 0. Low x and z are nearest the viewer, so
 * far things are drawn first.
 */
namespace tovo.City.Art;

/// <summary>What stands round and between the buildings.</summary>
internal static class SceneryArt
{
    private static readonly Color Birch = Color.Hex(0x86B03A);
    private static readonly Color Maple = Color.Hex(0xDB9A2E);

    public static IEnumerable<(string, Action<Iso>)> Pictures() =>
        [
            ("tree_group_0", Wood),
            ("tree_group_1", Firs),
            ("tree_group_2", Grove),
            ("tree_group_3", Crag),
            ("TileBase_6x6", Turf),
        ];

    public static void Road(Iso iso)
    {
        // Wider than its cell, so that neighbours join up although each is laid a little askew.
        iso.Floor.Cluster(
            Shapes.Polygon(new(0, 0), new(1, 0), new(1, 1), new(0, 1)),
            Color.Hex(0xB39D76),
            Color.Hex(0xB39D76),
            0.06f
        );
        // Nine stones sit in thirds of the cell, each shifted by at most a tenth of a third. The
        // first column's centres thus fall between 0.133 and 0.2.
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
            iso.Floor.At(
                    (column + 0.5f + iso.Dice.Range(-0.1f, 0.1f)) / 3,
                    (row + 0.5f + iso.Dice.Range(-0.1f, 0.1f)) / 3,
                    0.145f,
                    iso.Dice.Range(-0.25f, 0.25f)
                )
                .Shape("M-1 0Q-1 1 0 1T1 0T0 -1T-1 0Z", Color.Hex(0xD6C8A8).Lit(iso.Dice.Range(-0.08f, 0.25f)), 0);
    }

    /// <summary>A slab of ground for a building to stand on in a menu.</summary>
    private static void Turf(Iso iso)
    {
        // The box of 0.35 and the grass storey of 0.14 add up to 0.49, the height at which the
        // tufts below stand; change them together.
        iso.Box(0, 0, 6, 6, 0.35f, Material.Masonry(Hues.Soil)).Storey(0.14f, Hues.Grass, 0.06f);
        for (var i = 0; i < 36; i++)
            iso.Upright(iso.Dice.Range(0.3f, 5.6f), iso.Dice.Range(0.3f, 5.6f), 0.49f, 0.16f)
                .Shape(GroundArt.Tuft, Hues.Leaf, 0);
    }

    private static void Wood(Iso iso)
    {
        // Keep the trees in falling order of x + z, here 2.8 down to -1, or a far crown would
        // cover a near one.
        iso.Pine(1.5f, 1.3f, 1.31f);
        iso.Oak(-0.3f, 1.8f, 1.19f);
        iso.Oak(1.7f, -0.6f, 1.07f, Birch);
        iso.Oak(0, 0, 1.31f);
        iso.Pine(-1.4f, 0.7f, 0.94f);
        iso.Bush(0.2f, -1.2f, 1.5f);
    }

    private static void Firs(Iso iso)
    {
        iso.Pine(1.2f, 1.4f, 1.39f);
        iso.Pine(-0.3f, 1.7f, 1.11f);
        iso.Pine(1.6f, -0.3f, 1.19f, Hues.Fir.Lit(0.08f));
        iso.Pine(0, 0.1f, 1.31f);
        iso.Pine(0.4f, -1.3f, 0.82f, Hues.Fir.Lit(0.12f));
        iso.Rock(-1.1f, 0.2f, 0.35f, 0.3f, Hues.Granite);
    }

    private static void Grove(Iso iso)
    {
        iso.Oak(0.2f, 1.3f, 1.15f, Birch);
        iso.Oak(0.9f, -0.4f, 1.23f, Maple);
        iso.Bush(-0.8f, 0.4f, 1.5f, Hues.Pink);
        iso.Bush(-0.3f, -0.7f, 1.2f, Hues.Snow);
    }

    private static void Crag(Iso iso)
    {
        iso.Pine(0.6f, 1.3f, 1.11f);
        iso.Rock(0.4f, 0, 1, 1.1f, Hues.Granite);
        iso.Rock(-0.7f, 0.4f, 0.55f, 0.5f, Hues.Granite);
        iso.Bush(0.5f, -1.1f, 1.4f);
        iso.Rock(-0.4f, -0.7f, 0.3f, 0.25f, Hues.Granite);
    }

    /// <summary>Staging along the two near sides of a footprint, to be drawn over the building.</summary>
    public static void Scaffold(Iso iso, int size)
    {
        const float Edge = 0.1f;
        // There is one bay per cell, so size must be at least 1 because At divides by it. A size
        // of 2 gives a height of 1.5.
        var (height, bays) = (1.1f + size * 0.2f, size);
        foreach (var way in (Vector3[])[Vector3.UnitZ, Vector3.UnitX])
        {
            // Turns a bay number and a fraction of the height into a point on the current side;
            // bay 0 is the near corner that both sides share.
            Vector3 At(int bay, float y) => new Vector3(Edge, y * height, Edge) + way * (size - 2 * Edge) * bay / bays;
            var length = size - 2 * Edge;
            iso.Box(
                Edge,
                Edge,
                Math.Max(way.X * length, 0.32f),
                Math.Max(way.Z * length, 0.32f),
                0.05f,
                Hues.Sawn,
                height * 0.55f
            );
            // Odd bays swap their ends, so braces zigzag: bay 0 rises from post 0 to post 1, and
            // bay 1 rises from post 2 to the same post 1. They end at 0.55, where the platform
            // lies.
            for (var bay = bays - 1; bay >= 0; bay--)
                iso.Beam(At(bay + bay % 2, 0.05f), At(bay + 1 - bay % 2, 0.55f), Hues.Wood, 0.035f);
            iso.Beam(At(0, 0.88f), At(bays, 0.88f), Hues.Wood, 0.045f);
            for (var bay = bays; bay >= 0; bay--)
                iso.Beam(At(bay, 0), At(bay, 1), Hues.Sawn.Darker(0.1f), 0.065f);
        }
        // Rungs stop below 0.6 of the height, so a height of 1.5 gets three, at 0.25, 0.5 and
        // 0.75. The rails follow and cover their ends.
        for (var rung = 0.25f; rung < height * 0.6f; rung += 0.25f)
            iso.Beam(new(0.55f, rung, 0), new(0.9f, rung, 0), Hues.Sawn, 0.03f);
        iso.Post(0.9f, 0, height * 0.7f, width: 0.04f);
        iso.Post(0.55f, 0, height * 0.7f, width: 0.04f);
        iso.Flag(size - Edge, Edge, 0.45f, Hues.Flame, height);
    }
}
