/*
 * Paints six resource fields, each on a yard of 3 cells that is laid first so that the rest covers
 * it. A larger x + z lies farther from the viewer, and what is painted later covers what is there,
 * so the pieces run roughly from the far corner towards the origin. The two mines with a timbered
 * mouth share Adit, and Crystals grows silver or gold out of rocks that are already painted.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>The resource fields, on 3 x 3 cells. Each is known by its shape and its one strong colour.</summary>
internal static class FieldArt
{
    private static readonly Color Wheat = Color.Hex(0xF2C241);
    private static readonly Color Chalk = Color.Hex(0xE2DED2);
    private static readonly Color Ironstone = Color.Hex(0x5E5862);
    private static readonly Color Rust = Color.Hex(0xC8683A);
    private static readonly Color Silver = Color.Hex(0xE4F0FA);
    private static readonly Color BlueStone = Color.Hex(0x7F93B3);
    private static readonly Color Sandstone = Color.Hex(0xB98550);

    public static void Farmland(Iso iso)
    {
        iso.Yard(3, Hues.Earth);
        RuralArt.Windmill(iso, Style.Stages[2], 2.35f, 2.3f);
        // The two fields meet without overlapping: this one covers z from 1.6 to 2.9, and the next
        // ends at 0.12 + 1.45 = 1.57. Both stop at 2.9, inside the yard's 3.
        iso.Field(0.12f, 1.6f, 1.6f, 1.3f, Wheat, isGrain: true);
        iso.Field(0.95f, 0.12f, 1.95f, 1.45f, Wheat, isGrain: true);
        iso.Haystack(0.5f, 1.05f, 0.36f);
        iso.Sack(0.55f, 0.35f);
        iso.Sack(0.28f, 0.45f);
    }

    public static void Timber(Iso iso)
    {
        iso.Yard(3, Hues.Earth);
        iso.Pine(2.5f, 2.5f, 1.1f);
        iso.Pine(1.5f, 2.7f, 0.85f);
        iso.LogPile(1.45f, 0.35f, 1.5f, 5);
        iso.LogPile(0.25f, 1.35f, 1.2f, 4);
        Stump(iso, 0.95f, 0.4f);
        // The axe is drawn with the upright pen that Stump returns, so its coordinates count from
        // the foot of this stump.
        Stump(iso, 0.35f, 0.55f)
            .Rod(new(0.05f, 0.3f), new(-0.38f, 0.8f), Hues.Sawn, 0.06f)
            .Shape("M-.12 .2L.2 .22L.26 .48L.02 .46Z", Hues.Steel, 0.04f);
    }

    public static void Quarry(Iso iso)
    {
        var cut = Material.Masonry(Chalk);
        iso.Yard(3, Color.Hex(0xC4B99E));
        // The cut face steps down towards the viewer, with heights of 1.5, 0.95, 0.75 and 0.4, so
        // each block leaves the top of the one behind in sight.
        iso.Box(1.5f, 1.5f, 1.3f, 1.3f, 1.5f, cut);
        iso.Box(0.6f, 1.7f, 0.9f, 1.1f, 0.95f, cut);
        iso.Box(1.7f, 0.8f, 1.1f, 0.7f, 0.75f, cut);
        iso.Box(0.95f, 1.05f, 0.7f, 0.6f, 0.4f, cut);
        iso.Crane(2.6f, 0.6f, 1.7f, 0.6f, Chalk);
        iso.Rock(0.35f, 1.3f, 0.28f, 0.3f, Chalk);
        iso.Box(1.25f, 0.2f, 0.45f, 0.45f, 0.34f, Chalk);
        iso.Box(0.35f, 0.3f, 0.7f, 0.5f, 0.36f, Chalk).Storey(0.3f, Chalk, -0.08f);
    }

    public static void IronMine(Iso iso)
    {
        iso.Yard(3, Hues.Soil.Lit(0.1f));
        iso.Rock(1.9f, 2, 1.1f, 1.5f, Ironstone);
        iso.Rock(0.8f, 2.2f, 0.65f, 0.9f, Ironstone.Lit(0.06f));
        iso.Rock(2.45f, 1.05f, 0.55f, 0.8f, Ironstone);
        // Each vector holds ground x, height and ground z: the first puts a lump of ore at (1.4,
        // 2), 1.05 up the rock face. The big rocks must come first, or they would cover the ore.
        foreach (var at in (Vector3[])[new(1.4f, 1.05f, 2), new(2.1f, 1, 1.45f), new(0.65f, 0.5f, 1.9f)])
            iso.Rock(at.X, at.Z, 0.2f, 0.22f, Rust, at.Y);
        Adit(iso, Hues.Steel.Darker(0.25f));
        iso.Heap(0.45f, 0.6f, 0.42f, Rust);
    }

    public static void SilverMine(Iso iso)
    {
        iso.Yard(3, Color.Hex(0xA9AFB8));
        iso.Rock(2, 2, 0.9f, 1, BlueStone);
        // The pen starts at 0.7, below the rock's top at 1, so the crystals seem to grow out of
        // it; the smaller rocks keep the same rule.
        Crystals(iso.Upright(2, 2, 0.7f, 1.35f), Silver);
        iso.Rock(0.8f, 2.1f, 0.6f, 0.55f, BlueStone);
        Crystals(iso.Upright(0.8f, 2.1f, 0.35f, 0.85f), Silver);
        iso.Rock(2.2f, 0.8f, 0.55f, 0.5f, BlueStone);
        Crystals(iso.Upright(2.2f, 0.8f, 0.3f, 0.8f), Silver);
        iso.Cart(0.95f, 0.5f, Silver);
        iso.Heap(0.45f, 0.6f, 0.36f, Silver);
    }

    public static void GoldMine(Iso iso)
    {
        iso.Yard(3, Hues.Earth);
        iso.Rock(1.9f, 2, 1.05f, 1.3f, Sandstone);
        Crystals(iso.Upright(1.9f, 2, 1, 0.95f), Hues.Gold);
        iso.Rock(0.75f, 2.2f, 0.6f, 0.8f, Sandstone);
        Adit(iso, Hues.Gold);
        iso.Heap(2.4f, 0.6f, 0.5f, Hues.Gold);
        iso.Heap(0.45f, 0.65f, 0.45f, Hues.Gold);
    }

    /// <summary>A mine's timbered mouth, with a cart on its rails.</summary>
    private static void Adit(Iso iso, Color load)
    {
        // The rails at x 1.22 and 1.58 centre on 1.4, the middle of the archway. They run to z
        // 1.2, a little past the wall at 1.1, and the box painted next hides their ends.
        iso.Floor.Lines("M1.1 .2H1.7M1.1 .5H1.7M1.1 .8H1.7", Hues.Beam, 0.09f)
            .Lines("M1.22 .05V1.2M1.58 .05V1.2", Hues.Steel, 0.05f);
        iso.Box(0.9f, 1.1f, 1, 0.45f, 0.9f, Material.Logs)
            .OnRight(wall => wall.Archway(0.5f, 0.72f, 0.8f))
            .Storey(0.14f, Hues.Wood);
        iso.Cart(1.15f, 0.2f, load);
    }

    private static Pen Stump(Iso iso, float x, float z)
    {
        iso.Tower(x, z, 0.22f, 0.24f, Hues.Beam.Lit(0.1f));
        // The sawn face lies at 0.24, the height of the trunk below it, and has to move with that
        // height.
        iso.Level(0.24f).Disc(x, z, 0.2f, Hues.Sawn, 0).Disc(x, z, 0.08f, Hues.Wood, 0);
        return iso.Upright(x, z);
    }

    private static void Crystals(Pen pen, Color color)
    {
        // The upright middle crystal is the largest and comes last, so it overlaps the two that
        // lean away from it. The second shape darkens the right half of each.
        foreach (
            var (x, size, turn) in ((float, float, float)[])[(-0.2f, 0.7f, 0.5f), (0.2f, 0.75f, -0.55f), (0, 1, -0.05f)]
        )
            pen.At(x, 0, size, turn)
                .Shape("M-.14 0L-.2 .75L0 1.05L.2 .75L.14 0Q0 -.08 -.14 0Z", color, Pen.Outline)
                .Shape("M0 -.02V1L.17 .74L.12 0Z", color.Lit(-0.25f), 0);
    }
}
