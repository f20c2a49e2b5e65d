/*
 * Draws the arena's loot, ruins and lava in code. Loot and Ruins build their scenes on an Iso and
 * share the chest from Strongbox. Register adds the lava's sprite, with Lava as its painter, and
 * WarmUp looks that sprite up by name, so Register has to run first. Lava scatters points with
 * Seed and cuts a polygon round each with Plate, in such a way that the picture repeats without a
 * seam.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>The arena's loot, its ruins and its lava.</summary>
internal sealed class ArenaArt : ISpriteSource
{
    /// <summary>Enough for any window, so that what was made ahead is never made again.</summary>
    private const float LavaScale = 1.4f;

    /// <summary>
    /// How many cells the lava has along each side before it repeats. It must stay even, because
    /// Seed shifts odd rows by half a cell and row 6 has to match row 0.
    /// </summary>
    private const int Crusts = 6;
    /// <summary>
    /// Each plate's outline is probed in this many directions, 9 degrees apart.
    /// </summary>
    private const int PlateCorners = 40;
    private static readonly Color Crust = Color.Hex(0x4E211C);
    private static readonly Color Ember = Color.Hex(0x9A2E18);

    public static void Loot(Iso iso)
    {
        iso.Yard(3, Hues.Earth);
        iso.Tent(2.1f, 2.1f, 0.75f, 0.7f, Material.Striped(Hues.Purple), Hues.Gold);
        iso.Crate(0.5f, 2.1f, 0.55f);
        iso.Crate(0.58f, 2.18f, 0.4f, 0.55f);
        iso.Barrel(2.5f, 0.8f, 1.4f);
        Strongbox(iso, 0.7f, 0.7f);
        iso.Heap(0.4f, 0.35f, 0.3f, Hues.Gold);
    }

    public static void Ruins(Iso iso)
    {
        var stone = Material.Masonry(Hues.Granite.Lit(-0.15f));
        iso.Yard(3, Hues.Soil);
        iso.Tower(2.3f, 2.3f, 0.5f, 1.5f, stone);
        iso.Smoke(2.3f, 2.3f, 1.6f);
        iso.Box(1.1f, 2.2f, 0.75f, 0.35f, 0.9f, stone);
        iso.Box(0.4f, 2.2f, 0.7f, 0.35f, 0.45f, stone);
        iso.Box(2.2f, 1, 0.35f, 0.85f, 0.65f, stone);
        iso.Rock(2.4f, 0.55f, 0.3f, 0.3f, Hues.Granite);
        iso.Fire(0.5f, 1.7f, 0, 1.3f);
        Strongbox(iso, 0.6f, 0.5f);
    }

    /// <summary>Begins with the lava, which takes longest of all that a match opens with.</summary>
    public static void WarmUp()
    {
        Sprites.Get("arena_lava")!.WarmUp(LavaScale);
        Sprites.Get("map_grass")!.WarmUp();
        MapArt.WarmUp();
    }

    public void Register()
    {
        Sprites.Add(
            new Sprite("arena_lava", new(512), GroundArt.FlatPainter(512, Crusts, Lava))
            {
                FinestScale = LavaScale,
                IsMipmapped = true,
            }
        );
        // Ties royale_troop_5_1 to troop_tier_5_1, and so on up to 3, so these names need no
        // drawings of their own.
        for (var type = 1; type <= 3; type++)
            Sprites.Alias($"royale_troop_5_{type}", $"troop_tier_5_{type}");
    }

    private static void Strongbox(Iso iso, float x, float z) =>
        iso.Box(x, z, 1.1f, 0.7f, 0.5f, Hues.Red)
            .OnRight(side => side.Pen.Lines("M.17 0V.5M.93 0V.5M.55 .28V.46", Hues.Gold, 0.1f))
            .Storey(0.16f, Hues.Gold, 0.04f)
            .Storey(0.12f, Hues.Red.Lit(0.15f), -0.09f);

    // Plates of crust adrift on the melt. The pattern repeats, so those beyond the edges are those of the far side.
    private static void Lava(Pen pen)
    {
        // The melt goes down first, one cell beyond each edge, and shows wherever the plates leave
        // a gap.
        pen.Rect(-1, -1, Crusts + 2, Crusts + 2, Color.Hex(0xFFC23C), 0);
        // A grid of 10 by 10 points from -2 to 7, for cells 0 to 5: i = 37 gives x = 5 and y = 1.
        // The two extra cells on each side give the plates at the edge their neighbours; without
        // them they would not fit those across the seam.
        var seeds = Enumerable
            .Range(0, (Crusts + 4) * (Crusts + 4))
            .Select(i => Seed(i % (Crusts + 4) - 2, i / (Crusts + 4) - 2))
            .ToList();
        foreach (var seed in seeds)
        {
            // Halfway to a point 2 away is 1, the most that Plate lets an outline reach, so
            // farther points have little to cut. The list holds the seed itself too, but its
            // distance of zero fails Plate's test for a positive dot product, which also avoids a
            // division by zero.
            var near = seeds.FindAll(other => Vector2.Distance(other, seed) < 2);
            // The shade is drawn from the wrapped x, so a plate at -0.6 and its copy at 5.4 both
            // give 540 and get the same colour. Rounding absorbs small float differences between
            // the two.
            var heat = new Random((int)MathF.Round((seed.X + Crusts) % Crusts * 100)).Range(0, 1);
            // Each polygon has a wider margin than the one before and lies inside it, which leaves
            // glowing rims round a dark crust. The smallest margin, 0.015 on either side, leaves a
            // crack of 0.03 between neighbours.
            pen.Polygon(Color.Hex(0xF5761C), 0, Plate(seed, near, 0.015f))
                .Polygon(Color.Hex(0xD2401A), 0, Plate(seed, near, 0.05f))
                .Polygon(Color.Lerp(Crust, Ember, heat), 0, Plate(seed, near, 0.09f))
                .Polygon(Color.Lerp(Crust, Ember, heat).Lit(-0.18f), 0, Plate(seed, near, 0.19f));
        }
    }

    private static Vector2 Seed(int x, int y)
    {
        // The dice are seeded from the wrapped cell, so x = -1 and x = 5 both count as 5 and get
        // the same jitter. The seam depends on this.
        var dice = new Random((x + Crusts) % Crusts * 7919 + (y + Crusts) % Crusts * 104_729);
        dice.Next();
        return new(x + (y & 1) * 0.5f + dice.Range(-0.3f, 0.3f), y + dice.Range(-0.3f, 0.3f));
    }

    /// <summary>The ground that is nearer to a seed than to any other, less a margin.</summary>
    private static Vector2[] Plate(Vector2 seed, List<Vector2> seeds, float margin) =>
        [
            .. from corner in Enumerable.Range(0, PlateCorners)
            let way = Shapes.Polar(corner * MathF.Tau / PlateCorners, 1)
            let reach = seeds
                .Select(other => other - seed)
                .Where(apart => Vector2.Dot(apart, way) > 0)
                .Select(apart => (apart.Length() / 2 - margin) * apart.Length() / Vector2.Dot(apart, way))
                .Append(1)
                .Min()
            select seed + way * Math.Max(0, reach),
        ];
}
