/*
 * Paints the pictures of the countryside, each as a method that places ready-made things on an Iso
 * scene. Pictures pairs every name with its painter, and nothing is painted until a caller runs
 * the delegate. There is no depth test: what is painted later covers what is there, so scenes go
 * roughly from far to near, and a smaller x + z is nearer to the viewer. Cottage, Peasant, Person
 * and Sheep are shared between scenes, while Fields and Till build the farmland from a list of
 * plots. Random sizes come from the dice of the Iso, so an added or removed draw shifts those that
 * follow in the same picture.
 */
namespace tovo.City.Art;

/// <summary>The sights of the countryside: villages, fields, and people at work.</summary>
internal static class CountryArt
{
    private static readonly Color Wheat = Color.Hex(0xF2C241);
    private static readonly Color Barley = Color.Hex(0xEBD27C);
    private static readonly Color Cabbage = Color.Hex(0x6CBB3C);
    private static readonly Color Flax = Color.Hex(0x8B9FE6);
    private static readonly Color Stubble = Color.Hex(0xD9C46C);
    private static readonly Material RedTiles = Material.Tiles(Color.Hex(0xC9573A));

    private enum Plot
    {
        Wheat,
        Barley,
        Cabbages,
        Flax,
        Tilled,
        Stubble,
    }

    /// <summary>
    /// The three field pictures share one painter and differ only in their plots, each given as x,
    /// z, width, depth and crop, where x and z are the low corner.
    /// </summary>
    public static IEnumerable<(string, Action<Iso>)> Pictures() =>
        [
            ("land_mill", Mill),
            ("land_village", Village),
            ("land_farm", Farm),
            ("land_watermill", Watermill),
            ("land_landing", Landing),
            ("land_boat", Boat),
            ("land_islet", Islet),
            ("land_bridge", Bridge),
            ("land_orchard", Orchard),
            ("land_flock", Flock),
            ("land_wagon", Wagon),
            ("land_ruin", Ruin),
            ("land_stones", StandingStones),
            ("land_woodcutters", Woodcutters),
            (
                "land_fields_0",
                iso =>
                    Fields(
                        iso,
                        false,
                        (0.2f, 0.2f, 5.4f, 4.4f, Plot.Wheat),
                        (-4.4f, 0.2f, 4.2f, 4.4f, Plot.Cabbages),
                        (0.2f, -4.2f, 3.4f, 4, Plot.Tilled),
                        (-4.4f, -4.2f, 4.2f, 4, Plot.Barley)
                    )
            ),
            (
                "land_fields_1",
                iso =>
                    Fields(
                        iso,
                        false,
                        (0.2f, -0.8f, 4.4f, 5.2f, Plot.Barley),
                        (-3.6f, 0.6f, 3.4f, 3.8f, Plot.Flax),
                        (-3.6f, -3.6f, 3.4f, 3.8f, Plot.Wheat)
                    )
            ),
            (
                "land_fields_2",
                iso =>
                    Fields(
                        iso,
                        true,
                        (0.2f, 0.2f, 5, 3.6f, Plot.Stubble),
                        (-4.2f, 0.2f, 4, 3.6f, Plot.Wheat),
                        (-2.6f, -3.8f, 6.4f, 3.6f, Plot.Cabbages)
                    )
            ),
        ];

    /// <summary>Neighbouring plots with grass between them, behind a hedge.</summary>
    private static void Fields(
        Iso iso,
        bool isFenced,
        params (float X, float Z, float Width, float Depth, Plot Plot)[] plots
    )
    {
        // The bounds of all plots together, from which the hedge or fence is placed. For
        // land_fields_0 they are 5.6 and 4.6 at right and back, -4.4 and -4.2 at left and front.
        // At least one plot is needed, as Max and Min throw on an empty list of numbers.
        var (right, back) = (plots.Max(it => it.X + it.Width), plots.Max(it => it.Z + it.Depth));
        var (left, front) = (plots.Min(it => it.X), plots.Min(it => it.Z));
        if (isFenced)
            iso.Fence(
                Hues.Wood,
                new(left - 0.3f, back + 0.2f),
                new(right + 0.2f, back + 0.2f),
                new(right + 0.2f, front)
            );
        // Bushes stand every 0.62 along the back and come before the plots, which are nearer. From
        // 5.6 down to -4.4 that makes 17 of them. With a fence the condition fails at once, so no
        // bush is set and no dice are thrown.
        for (var x = right; x > left && !isFenced; x -= 0.62f)
            iso.Bush(x, back + 0.45f, iso.Dice.Range(0.85f, 1.25f));
        // The farthest plot comes first, so that tall crops in front cover what lies behind. In
        // land_fields_0 the sums are 0.4 for wheat, -4 for the tilled plot, -4.2 for cabbages and
        // -8.6 for barley. Till gets 0.25 less each way, which widens the strip of grass between
        // wheat and cabbages from 0.4 to 0.65.
        foreach (var (x, z, width, depth, plot) in plots.OrderByDescending(it => it.X + it.Z))
            Till(iso, x, z, width - 0.25f, depth - 0.25f, plot);
        // The left hedge is nearer than the plots beside it, so it follows them. Bushes less than
        // 1 from the back corner are pink: with the back at 4.6 those are the two at 4.6 and 3.98.
        for (var z = back; z > front + 1 && !isFenced; z -= 0.62f)
            iso.Bush(left - 0.45f, z, iso.Dice.Range(0.85f, 1.2f), z > back - 1 ? Hues.Pink : null);
    }

    private static void Till(Iso iso, float x, float z, float width, float depth, Plot plot)
    {
        // Tilled and stubble plots are built up here from simple shapes, while anything else falls
        // to the default case and is left to Iso.Field.
        switch (plot)
        {
            case Plot.Tilled:
                iso.Patch(x, z, width, depth, Hues.Soil.Lit(0.08f));
                // Each furrow is a dark line with a thinner light one 0.12 behind it, like a lit
                // ridge. Rows stop 0.2 short of the back edge, so the light line still stays at
                // least 0.08 inside the plot.
                for (var row = z + 0.3f; row < z + depth - 0.2f; row += 0.36f)
                    iso.Floor.Line(new(x + 0.25f, row), new(x + width - 0.25f, row), Hues.Soil.Lit(-0.25f), 0.1f)
                        .Line(
                            new(x + 0.25f, row + 0.12f),
                            new(x + width - 0.25f, row + 0.12f),
                            Hues.Soil.Lit(0.3f),
                            0.06f
                        );
                Peasant(iso, x + width * 0.4f, z + depth * 0.5f, Hues.Blue.Lit(0.1f));
                break;
            case Plot.Stubble:
                iso.Patch(x, z, width, depth, Stubble);
                // Places are shares of the plot, so the stacks spread with its size. They are
                // listed from far to near: in land_fields_2 the plot is 4.75 by 3.35 after
                // trimming, and the first stack lands near x 3.9, z 2.5.
                foreach (
                    var (across, along) in ((float, float)[])
                        [(0.78f, 0.7f), (0.3f, 0.74f), (0.55f, 0.35f), (0.15f, 0.25f)]
                )
                    iso.Haystack(x + width * across, z + depth * along, 0.26f);
                Peasant(iso, x + width * 0.35f, z + depth * 0.4f, Hues.Red.Lit(0.1f));
                break;
            default:
                // Of the named plots only Cabbages can reach the last arm here. A new kind added
                // to Plot would also be sown as cabbage until it gets an arm of its own.
                var crop = plot switch
                {
                    Plot.Wheat => Wheat,
                    Plot.Barley => Barley,
                    Plot.Flax => Flax,
                    _ => Cabbage,
                };
                iso.Field(x, z, width, depth, crop, isGrain: plot is Plot.Wheat or Plot.Barley);
                break;
        }
    }

    private static void Mill(Iso iso)
    {
        // Bare earth has to come before all else, since it would cover whatever was already
        // standing there. The rest runs roughly from far to near, from a sum of 1.6 for the first
        // haystack to -2.6 for the peasant.
        iso.Patch(-2.1f, -2.1f, 4.4f, 4, Hues.Earth);
        iso.Haystack(1.9f, -0.3f, 0.45f);
        iso.Haystack(1.5f, -1.2f, 0.5f);
        Cottage(iso, -0.4f, 1.2f, Material.Thatch);
        RuralArt.Windmill(iso, Style.Stages[3], 0.1f, 0.1f);
        iso.Cart(0.3f, -1.6f, Hues.Straw);
        iso.Sack(-0.2f, -1.2f);
        iso.Sack(-0.5f, -1.4f);
        iso.Bush(-1.7f, -0.6f, 1.5f, Hues.Pink);
        Peasant(iso, -0.9f, -1.7f, Hues.Cream);
    }

    /// <summary>
    /// The point given is the low corner of the house, not its middle. The flag changes footprint,
    /// windows and gable together: a long house is 1.3 by 1.9 with its gable on the right, another
    /// 1.6 by 1.2 with its gable on the left. The chimney follows the footprint, at 0.78 and 1.14
    /// from the corner of a long one.
    /// </summary>
    private static void Cottage(Iso iso, float x, float z, Material roof, bool isLong = false)
    {
        var (width, depth) = isLong ? (1.3f, 1.9f) : (1.6f, 1.2f);
        var walls = iso.Box(x, z, width, depth, 0.75f, Material.Timbering)
            .OnLeft(wall => wall.Windows(isLong ? 2 : 1))
            .OnRight(wall => wall.Door(0.32f).Window(0.75f, 0.28f));
        (isLong ? walls.GableRight(roof, 0.75f, Hues.Beam) : walls.GableLeft(roof, 0.75f, Hues.Beam)).Chimney(
            x + width * 0.6f,
            z + depth * 0.6f,
            0.28f
        );
    }

    private static void Village(Iso iso)
    {
        // The polygon doubles back on itself: its second and fourth corners are only 0.28 apart,
        // less than the stroke of 0.7, so its two sides merge into a single track.
        iso.Floor.Stroke(
            Shapes.Polygon(new(-5.2f, -5.2f), new(-2.4f, -2.8f), new(-0.6f, 0.2f), new(-2.6f, -2.6f)),
            Color.Hex(0xC4AA76),
            0.7f
        );
        // The village green has the colour of the track and is laid over its end, so the two join
        // without an edge.
        iso.Patch(-1.5f, -1.5f, 3, 3, Color.Hex(0xC4AA76));
        iso.Oak(3.4f, 3.2f, 1.5f);
        Cottage(iso, -0.8f, 3, RedTiles);
        Chapel(iso, 1.6f, 1.5f);
        Cottage(iso, 3.2f, -1.6f, Material.Thatch, isLong: true);
        iso.Fence(Hues.Wood, new(4.9f, -2), new(4.9f, -3.6f), new(3, -3.6f));
        iso.Field(3.2f, -3.4f, 1.5f, 1.3f, Cabbage, isGrain: false);
        iso.Oak(-2.4f, 3.4f, 1.2f, Color.Hex(0x8DB53C));
        Well(iso, 0, 0.2f);
        Cottage(iso, -3.6f, 0.8f, Material.Thatch, isLong: true);
        Peasant(iso, -1, 0.3f, Hues.Red);
        Cottage(iso, 0.6f, -3.4f, RedTiles);
        Peasant(iso, 0.4f, -1, Hues.Teal);
        iso.Barrel(2.4f, -3);
        iso.Bush(-3.9f, 0.4f, 1.2f, Hues.Pink);
        iso.Cart(-1.9f, -1, Hues.Straw);
        iso.Bush(0.3f, -3.7f, 1.1f, Hues.Snow);
    }

    private static void Chapel(Iso iso, float x, float z)
    {
        var stone = Material.Masonry(Color.Hex(0xD8CBB0));
        // The nave goes first because the tower stands in front of it. The tower starts at z - 0.3
        // and is 0.9 deep, so it ends at z + 0.6, just where the nave begins; move one and the
        // other must follow.
        iso.Box(x, z + 0.6f, 1.3f, 1.9f, 1, stone)
            .OnLeft(wall => wall.Windows(3, 0.3f, 0.5f))
            .GableRight(Material.Tiles(Hues.Slate), 0.85f, Hues.Beam);
        iso.Box(x + 0.2f, z - 0.3f, 0.9f, 0.9f, 2.1f, stone)
            .OnLeft(wall => wall.Window(0.5f, 1.45f, 0.4f, Hues.Gloom))
            .OnRight(wall => wall.Door(0.5f, 0.42f, 0.62f).Window(0.5f, 1.45f, 0.4f, Hues.Gloom))
            .Hip(Material.Tiles(Hues.Slate), 1.5f, Hues.Gold)
            .Finial(Hues.Gold);
    }

    private static void Well(Iso iso, float x, float z)
    {
        // Built from the bottom up: the stone ring, then water at the height of its rim, then
        // posts and roof.
        iso.Tower(x, z, 0.34f, 0.34f, Material.Stone);
        iso.Level(0.34f).Disc(x, z, 0.24f, Hues.Water.Lit(-0.3f), 0);
        // One post adds to x what it takes from z and the other does the reverse, so both are as
        // deep in the scene as the well and show on either side of it. The roof starts at 0.9 and
        // hides their tops at 0.95.
        iso.Post(x + 0.24f, z - 0.24f, 0.95f, width: 0.05f);
        iso.Post(x - 0.24f, z + 0.24f, 0.95f, width: 0.05f);
        iso.Upright(x, z, 0.9f).Shape("M-.52 0L-.34 .3H.34L.52 0Z", Hues.Straw, 0.04f);
    }

    private static void Farm(Iso iso)
    {
        // The yard is laid first, then the oak and the barn at the back, and the small things in
        // front of them last.
        iso.Patch(-2.4f, -2.2f, 4.8f, 4.2f, Hues.Earth);
        iso.Oak(2.4f, 2, 1.35f);
        iso.Box(-0.6f, 0.6f, 2.4f, 1.5f, 1, Material.Boards(Color.Hex(0xA9533A)))
            .OnLeft(wall => wall.Window(0.5f, 0.35f))
            .OnRight(wall => wall.Archway(0.5f, 0.9f, 0.72f))
            .GableLeft(Material.Thatch, 0.95f, Hues.Beam);
        Cottage(iso, -2.2f, -0.7f, RedTiles);
        iso.Haystack(1.7f, -1.1f, 0.5f);
        iso.LogPile(0.5f, -1.6f, 0.8f, 3);
        iso.Fence(Hues.Wood, new(2.5f, -0.4f), new(2.5f, -2.3f), new(-0.4f, -2.3f));
        Peasant(iso, -0.3f, -1.2f, Hues.Green);
        Sheep(iso, 1.2f, -1.8f, -1);
    }

    private static void Watermill(Iso iso)
    {
        iso.Patch(-1, -1.5f, 3.2f, 3, Hues.Earth);
        iso.Oak(2.2f, 0.8f, 1.3f);
        var house = iso.Box(-0.9f, -0.9f, 1.9f, 1.7f, 0.7f, Material.Stone)
            .Storey(0.75f, Material.Timbering)
            .Windows(2, 2)
            .GableRight(RedTiles, 0.95f, Hues.Beam);
        // The chimney is set on what the chain of walls and roof returns, so the house has to be
        // finished first.
        house.Chimney(0.2f, 0.3f, 0.3f);
        // The wheel turns in the river, beyond the left wall.
        var wheel = iso.Upright(-1.05f, 0.15f, 0.42f, 0.98f).Within(new Matrix3x2(0.72f, -0.46f, 0, 1, 0, 0));
        // The pen is squeezed to 0.72 across and slanted by -0.46, while heights stay as they are,
        // so the round wheel appears turned along the left wall.
        Emblem.Wheel.Draw(wheel);
        // Ten paddles stand 0.6283 radians apart, a tenth of a full turn. They use the same
        // slanted pen as the wheel and so lie in its plane.
        for (var i = 0; i < 10; i++)
        {
            var (at, end) = (Shapes.Polar(i * 0.6283f, 0.86f), Shapes.Polar(i * 0.6283f, 1.18f));
            wheel.Rod(at, end, Hues.Wood, 0.06f);
        }
        iso.Sack(0.4f, -1.3f);
        iso.Sack(0.7f, -1.2f);
        iso.Bush(-0.3f, -1.5f, 1.1f);
    }

    private static void Landing(Iso iso)
    {
        iso.Patch(-1.3f, -1.3f, 2.9f, 2.7f, Color.Hex(0xD2B97F));
        // The pier runs left on the screen, out into the lake.
        for (var i = 0; i < 4; i++)
            iso.Screen.Rod(new(-1.6f - i * 0.85f, -0.35f), new(-1.6f - i * 0.85f, 0.12f), Hues.Beam, 0.09f);
        // These are measures on the screen, not on the ground. The deck is painted after the piles
        // because it has to hide their heads, which reach 0.12 while the deck begins at 0.
        iso.Screen.Rect(-4.4f, 0, 3.9f, 0.42f, Hues.Sawn.Darker(0.08f), 0.045f);
        // Twelve seams part the deck into thirteen planks of 0.3. The loop leaves out 0 and 13,
        // which would fall on the ends of the deck at -4.4 and -0.5.
        for (var i = 1; i < 13; i++)
            iso.Screen.Line(new(-4.4f + i * 0.3f, 0.02f), new(-4.4f + i * 0.3f, 0.4f), Hues.Beam.WithAlpha(0.55f));
        // The hut comes after the pier and so covers the part that runs in behind it.
        iso.Box(-0.5f, -0.5f, 1.6f, 1.3f, 0.8f, Material.Planks)
            .OnLeft(wall => wall.Door(0.5f))
            .OnRight(wall => wall.Window(0.5f, 0.3f))
            .GableLeft(Material.Thatch, 0.8f, Hues.Beam);
        // Fish hang out to dry.
        iso.Post(1.7f, -1.1f, 0.75f, width: 0.05f);
        iso.Post(0.4f, -1.1f, 0.75f, width: 0.05f);
        // The pole lies at 0.72, just under the tops of the posts at 0.75. The fish hang down from
        // 0.68 at x 0.6 to 1.52, which keeps them between the posts at 0.4 and 1.7.
        iso.Beam(new(0.4f, 0.72f, -1.1f), new(1.7f, 0.72f, -1.1f), Hues.Wood, 0.04f);
        for (var i = 0; i < 5; i++)
            iso.Upright(0.6f + i * 0.23f, -1.1f, 0.68f)
                .Shape("M0 0Q-.1 -.14 0 -.28L-.06 -.36H.06L0 -.28Q.1 -.14 0 0Z", Hues.Steel);
        iso.Barrel(-0.7f, -0.9f);
        Peasant(iso, -1.1f, -0.2f, Hues.Blue);
    }

    private static void Islet(Iso iso)
    {
        // No ground is laid here; the islet is made only of what grows and lies on it.
        iso.Pine(0.8f, 0.8f, 1.15f);
        iso.Oak(0.2f, 0.9f, 1.15f, Color.Hex(0x8DB53C));
        iso.Oak(0.9f, -0.3f, 1.1f);
        iso.Rock(-0.9f, 0.8f, 0.34f, 0.3f, Hues.Granite);
        iso.Oak(0, 0, 0.95f);
        iso.Bush(-0.7f, 0.1f, 1.4f, Hues.Snow);
        iso.Bush(0.3f, -0.8f, 1.3f);
    }

    private static void Boat(Iso iso)
    {
        // Painted on the screen from below upwards: a gleam on the water, the hull, then the
        // darker inside.
        iso.Screen.Oval(0, -0.05f, 1.15f, 0.3f, Hues.Water.Lit(0.4f).WithAlpha(0.6f), 0)
            .Shape("M-1 .32Q-.7 -.12 0 -.12Q.7 -.12 1 .32Q0 .1 -1 .32Z", Hues.Beam.Lit(0.12f), 0.05f)
            .Shape("M-1 .32Q0 .5 1 .32Q0 .1 -1 .32Z", Hues.Beam.Lit(-0.2f), 0.03f);
        // Calls Person directly, because Peasant would also lay a shadow on the ground. He follows
        // the hull so that he shows in front of its inside, and the rod comes last.
        Person(iso.Screen.At(-0.15f, 0.18f), Hues.Red, Hues.Straw);
        iso.Screen.Line(new(0.05f, 0.5f), new(0.95f, 1), Hues.Beam, 0.04f)
            .Line(new(0.95f, 1), new(1.15f, -0.1f), Hues.Snow, 0.02f);
    }

    /// <summary>It carries a road that runs across the screen.</summary>
    private static void Bridge(Iso iso)
    {
        var stone = Material.Masonry(Color.Hex(0xC9BFAC));
        // Along this direction x gains what z loses, so x + z stays the same and the road runs
        // level across the screen. The other vector, back, leads straight away from the viewer.
        var across = new Vector3(Iso.Slant, 0, -Iso.Slant);
        var back = new Vector3(0.62f, 0, 0.62f);
        // The with expression binds before the plus and replaces the height of the side vector;
        // across has none, so the point ends up exactly at y.
        Vector3 At(float along, float y, Vector3 side) => across * along + side with { Y = y };
        // The height of the road: 0.62 in the middle and almost nothing at the ends, as 3.7
        // squared is 13.69 and gives about 0.0005. Stations beyond 3.7 would sink below the
        // ground.
        float Hump(float along) => 0.62f * (1 - along * along / 13.7f);
        float[] stations = [-3.7f, -2.8f, -1.9f, -0.95f, 0, 0.95f, 1.9f, 2.8f, 3.7f];
        // Goes along the foot from left to right and back along the top from right to left.
        // Without the reversal the outline would cross itself.
        Vector3[] Wall(Vector3 side, float foot, float parapet) =>
            [
                At(-3.7f, foot, side),
                At(3.7f, foot, side),
                .. stations.Reverse().Select(along => At(along, Hump(along) + parapet, side)),
            ];
        // The far wall, the road and the near wall follow in this order, so the near parapet hides
        // the edge of the road and the road hides the foot of the far wall.
        iso.Surface(stone, Wall(back, 0, 0.3f));
        // Far edge from left to right, then near edge from right to left, which closes the strip
        // without a twist.
        iso.Screen.Polygon(
            Color.Hex(0xCDB587),
            0,
            [
                .. stations.Select(along => Iso.Project(At(along, Hump(along), back))),
                .. stations.Reverse().Select(along => Iso.Project(At(along, Hump(along), -back))),
            ]
        );
        // This foot lies at -0.25, below that of the far wall.
        var near = iso.Surface(stone, Wall(-back, -0.25f, 0.3f));
        // The arches lie 1.35 to either side of 3.7, half the wall's length of 7.4. Each opening
        // is 1.7 wide, which leaves a pier of 1 between them. The pen is stretched for each, and a
        // light rim, the dark opening and a strip of water are laid over one another.
        foreach (var (middle, width) in ((float, float)[])[(2.35f, 1.7f), (5.05f, 1.7f)])
            near.Pen.Within(new Matrix3x2(width, 0, 0, 0.66f, middle, 0))
                .Shape("M-.6 0V.5C-.6 1.24 .6 1.24 .6 .5V0Z", stone.Color.Lit(0.3f), Pen.Outline)
                .Shape("M-.5 0V.5C-.5 1.1 .5 1.1 .5 .5V0Z", Color.Hex(0x245E80), 0.02f)
                .Shape("M-.5 0V.16H.5V0Z", Color.Hex(0x3F98C6), 0);
        // The end posts come last to cover the ends of the near wall. Their foot is projected
        // first and the rest drawn flat on the screen, so they stay upright.
        foreach (var end in (float[])[-3.7f, 3.7f])
        {
            var at = Iso.Project(At(end, 0, -back));
            iso.Screen.At(at.X, at.Y)
                .Rect(-0.2f, -0.3f, 0.4f, 0.75f, stone.Color.Lit(0.06f), Pen.Outline)
                .Rect(-0.27f, 0.4f, 0.54f, 0.14f, stone.Color.Lit(0.3f), Pen.Outline);
        }
    }

    private static void Orchard(Iso iso)
    {
        iso.Patch(-2.7f, -2.1f, 5.4f, 4.2f, Color.Hex(0x92C052));
        // Only the two far sides of the fence are set here. The near sides must wait until the
        // trees stand, or the trees would cover them.
        iso.Fence(Hues.Wood, new(-2.8f, 2.2f), new(2.8f, 2.2f), new(2.8f, -2.2f));
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 4; column++)
        {
            // Counts down from the far right corner, so that nearer trees come later: x runs from
            // 2.05 to -2 and z from 1.45 to -1.35.
            var (x, z) = (2.05f - column * 1.35f, 1.45f - row * 1.4f);
            iso.Oak(x, z, 0.72f, Color.Hex(0x6FA83C));
            // Apples are hung right after their own tree, so a nearer tree can still hide them.
            // Each takes two throws of the dice.
            for (var apple = 0; apple < 6; apple++)
                iso.Upright(x, z, 0.72f)
                    .Disc(iso.Dice.Range(-0.42f, 0.42f), iso.Dice.Range(-0.08f, 0.52f), 0.05f, Hues.Red, 0);
        }
        Peasant(iso, -0.9f, -1.5f, Hues.Pink);
        iso.Fence(Hues.Wood, new(-2.8f, 2.2f), new(-2.8f, -2.2f));
        iso.Fence(Hues.Wood, new(2.8f, -2.2f), new(-0.6f, -2.2f));
    }

    private static void Flock(Iso iso)
    {
        // Listed roughly from far to near, so new sheep belong where their x + z fits. The third
        // value is the way a sheep faces.
        foreach (
            var (x, z, way) in ((float, float, int)[])
                [
                    (1.7f, 0.7f, 1),
                    (0.4f, 1.6f, -1),
                    (1.1f, -0.2f, -1),
                    (0.2f, 0.6f, 1),
                    (-0.8f, 1.5f, 1),
                    (0.5f, -1, 1),
                    (-0.6f, 0.3f, -1),
                    (-1.5f, 0.8f, -1),
                    (-0.3f, -0.8f, -1),
                ]
        )
            Sheep(iso, x, z, way);
        Peasant(iso, -1.4f, -0.7f, Hues.Teal);
        // The crook is drawn from the same spot as the peasant, so both must move together.
        iso.Upright(-1.4f, -0.7f).Lines("M.28 0V.85Q.28 1 .4 .95", Hues.Beam, 0.05f);
        iso.Upright(-0.9f, -1.5f)
            .Lines("M-.12 0V.12M.12 0V.12", Hues.Ink, 0.05f)
            .Shape("M-.2 .12H.16L.2 .3L.32 .34L.3 .22L.2 .2L.14 .26H-.16L-.3 .4Z", Hues.Beam);
    }

    /// <summary>
    /// The way must be 1 or -1, since it is used as a horizontal scale: -1 mirrors the sheep, other
    /// values stretch it and 0 flattens it. The shadow lies outside that scale.
    /// </summary>
    private static void Sheep(Iso iso, float x, float z, int way)
    {
        iso.Shadow(x, z, 0.28f, 0.3f);
        iso.Upright(x, z)
            .Within(Matrix3x2.CreateScale(way, 1))
            .Lines("M-.15 0V.2M.15 0V.2", Hues.Ink, 0.07f)
            .Shape(
                "M-.25 .15Q-.45 .3 -.25 .45Q-.15 .62 0 .52Q.2 .62 .28 .42Q.42 .25 .22 .15Q0 .04 -.25 .15Z",
                Hues.Snow.Lit(0.3f),
                0.04f
            )
            .Oval(0.33f, 0.32f, 0.11f, 0.09f, Hues.Iron);
    }

    private static void Wagon(Iso iso)
    {
        iso.Shadow(0.5f, -0.5f, 0.9f, 0.2f);
        // The animal at (0.9, -0.9) and the wagon at (-0.2, 0.2) both have a sum of 0, so they
        // stand side by side on the screen. The wagon follows, so that its shaft crosses in front
        // of the animal.
        iso.Upright(0.9f, -0.9f)
            .Lines("M-.35 0V.3M-.22 0V.3M.3 0V.3M.42 0V.3", Hues.Beam.Lit(-0.2f), 0.09f)
            .Shape(
                "M-.5 .28Q-.52 .62 -.3 .64H.4L.55 .8L.82 .72L.86 .55L.62 .5L.52 .28Q0 .16 -.5 .28Z",
                Color.Hex(0xB98256),
                0.045f
            )
            .Lines("M.6 .78L.56 .94M.7 .76L.76 .92", Hues.Cream, 0.05f);
        iso.Upright(-0.2f, 0.2f)
            .Rod(new(0.6f, 0.36f), new(1.2f, 0.42f), Hues.Beam, 0.05f)
            .Shape("M-.72 .3H.72L.64 .55H-.64Z", Hues.Wood, 0.045f)
            .Shape("M-.66 .55C-.7 1.3 .7 1.3 .66 .55Z", Hues.Cream, 0.05f)
            .Lines("M-.3 .56Q-.34 1 -.2 1.08M.3 .56Q.34 1 .2 1.08", Hues.Beam.WithAlpha(0.5f));
        // The wheels come last, over the body of the wagon, and are the shared emblem at a quarter
        // of its size.
        foreach (var x in (float[])[-0.42f, 0.42f])
            Emblem.Wheel.Draw(iso.Upright(-0.2f, 0.2f).At(x, 0.22f, 0.25f));
    }

    private static void Ruin(Iso iso)
    {
        var stone = Material.Masonry(Color.Hex(0xB5AD9C));
        iso.Oak(1.9f, 1.5f, 1.2f, Color.Hex(0x8DB53C));
        iso.Rampart(new(-0.6f, 2.2f), new(1.2f, 2.2f), 0.4f, 0.7f, stone);
        iso.Tower(0.3f, 0.6f, 0.85f, 1.9f, stone).Windows(1.2f, 1, 0.5f);
        // The dark disc lies at 1.9, the height of the tower, and makes it look hollow. If the
        // tower changes its height, this and the broken rim must change too.
        iso.Level(1.9f).Disc(0.3f, 0.6f, 0.62f, Hues.Gloom.Lit(0.12f), 0.03f);
        // The near half of its rim has fallen.
        iso.Upright(0.3f, 0.6f, 1.9f)
            .Shape(
                "M-.86 0L-.84 .62L-.6 .5L-.5 .86L-.2 .72L-.1 .46L.2 .5L.3 .3L.62 .34L.84 .1V0Q0 .62 -.86 0Z",
                stone.Color.Lit(0.05f),
                0.05f
            );
        // The fallen rocks take the colour of the masonry, so they pass for pieces of the tower.
        iso.Rock(-0.9f, -0.4f, 0.3f, 0.3f, stone.Color);
        iso.Rock(0.9f, -0.9f, 0.36f, 0.3f, stone.Color);
        iso.Bush(-0.5f, -0.6f, 1.5f);
        iso.Rock(0, -1.2f, 0.2f, 0.2f, stone.Color);
    }

    private static void StandingStones(Iso iso)
    {
        iso.Floor.Disc(0, 0, 2.1f, Color.Hex(0xA9C65C, 0.7f), 0);
        for (var i = 0; i < 9; i++)
        {
            // Fans out from half a turn, to either side by turns: the places run 4.5, 3.5, 5.5,
            // 2.5, 6.5 and so on to 8.5, in ninths of a turn. Each of the nine places comes up
            // once.
            var at = Iso.Around(0, 0, 1.9f, 0, (4.5f + (i % 2 == 0 ? i : -i - 1) * 0.5f) * MathF.Tau / 9);
            // The seventh stone is left out, which leaves a gap in the ring at 7.5 ninths. Stones
            // 1, 4 and 7 are lower than the others, 0.9 against 1.35.
            if (i != 6)
                iso.Rock(at.X, at.Z, 0.26f, i % 3 == 1 ? 0.9f : 1.35f, Color.Hex(0xA9AAA6));
        }
        iso.Rock(0, 0, 0.5f, 0.3f, Color.Hex(0xB9B8B0));
    }

    private static void Woodcutters(Iso iso)
    {
        iso.Patch(-2, -2, 4, 4, Hues.Earth.Lit(-0.05f));
        iso.Pine(2, 1.8f, 1.3f);
        Cottage(iso, 0, 0.6f, Material.Thatch);
        foreach (var (x, z) in ((float, float)[])[(-1.7f, 1.6f), (-1.1f, 0.7f), (-1.8f, -0.2f), (1.9f, -0.9f)])
        {
            // A stump is a short tower with a pale disc on top. The disc is 0.04 narrower than the
            // trunk, so a rim of bark shows, and its level must equal the height of the tower.
            iso.Tower(x, z, 0.19f, 0.2f, Material.Boards(Hues.Beam));
            iso.Level(0.2f).Disc(x, z, 0.15f, Hues.Sawn, 0);
        }
        iso.LogPile(0.6f, -1.5f, 1.2f, 4);
        Peasant(iso, -0.7f, -0.9f, Hues.Red);
        // The axe has its own pen at the peasant's spot, so whoever moves him must move it as
        // well.
        iso.Upright(-0.7f, -0.9f)
            .Rod(new(0.2f, 0.3f), new(0.42f, 0.8f), Hues.Sawn, 0.03f)
            .Shape("M.34 .74L.56 .84L.52 .64Z", Hues.Steel);
    }

    private static void Peasant(Iso iso, float x, float z, Color clothes)
    {
        // The shadow comes first, since he stands on it.
        iso.Shadow(x, z, 0.14f, 0.5f);
        Person(iso.Upright(x, z), clothes, Hues.Straw);
    }

    /// <summary>
    /// Drawn from the feet at 0 up to the hat at 0.8, each part lapping over the one before: the
    /// coat hides the tops of the legs, and the hat the top of the head.
    /// </summary>
    private static void Person(Pen pen, Color clothes, Color hat) =>
        pen.Lines("M-.07 0V.16M.07 0V.16", Hues.Beam, 0.07f)
            .Shape("M-.17 .12L-.11 .46Q0 .54 .11 .46L.17 .12Z", clothes, 0.035f)
            .Lines("M-.12 .42L-.2 .24M.12 .42L.2 .24", Color.Hex(0xEFC39A), 0.06f)
            .Disc(0, 0.58f, 0.11f, Color.Hex(0xF3CBA4), 0.03f)
            .Shape("M-.2 .62H.2L.1 .68L.04 .8H-.04L-.1 .68Z", hat, 0.03f);
}
