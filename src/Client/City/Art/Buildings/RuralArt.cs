/*
 * Draws the farm, lumber camp, iron mine and quarry, one entry point each, plus the props that
 * only they use. The parts are painted in order from the back of the square to the front, so a
 * moved part may need a new place in the sequence as well. The stage both swaps materials and
 * trades simple props for larger works, such as a haystack for a windmill. Helpers take the spot
 * from their caller, so the position of a windmill, headframe or furnace is set in the entry
 * point.
 */
namespace tovo.City.Art;

/// <summary>Where food, wood, iron and stone come from.</summary>
internal static class RuralArt
{
    private static readonly Color Wheat = Color.Hex(0xF2C241);
    private static readonly Color Cabbage = Color.Hex(0x6CBB3C);
    private static readonly Color Moss = Color.Hex(0x3F7F45);
    private static readonly Color Ironstone = Color.Hex(0x7B6F73);
    private static readonly Color Ore = Color.Hex(0x8EA6C2);
    private static readonly Color Chalk = Color.Hex(0xD2CEC2);

    public static void Farm(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, style.Roof(Hues.Red));
        iso.Yard(3, Hues.Earth);
        // The windmill takes over the haystack's place at stage 3, behind the barn and fields.
        if (stage >= 3)
            Windmill(iso, style, 2.3f, 2.2f);
        else
            iso.Haystack(2.35f, 2.35f, style.Grow(0.42f, 0.9f));
        // Stage 1 and stages 4 and up use the style's lower wall, while 2 and 3 are timbered
        // whatever the style says.
        var barn = iso.Box(
                0.3f,
                1.75f,
                1.2f,
                1.05f,
                style.Grow(0.75f, 1.2f),
                stage == 1 ? style.Lower
                    : stage <= 3 ? Material.Timbering
                    : style.Lower
            )
            .OnLeft(wall => wall.Windows(1, 0.2f))
            .OnRight(wall => wall.Door(0.5f, 0.5f, 0.6f))
            .GableRight(roof, 0.75f, style.Trim);
        if (stage >= 4)
            barn.Chimney(0.6f, 2.35f, 0.25f);
        // Stage 1 sows one wheat field across the front. Afterwards it is split at about x 1.1,
        // and the left bed changes colour at stage 5.
        if (stage == 1)
            iso.Field(0.15f, 0.15f, 2.7f, 1.35f, Wheat, isGrain: true);
        else
        {
            iso.Field(1.1f, 0.12f, 1.8f, 1.45f, Wheat, isGrain: true);
            iso.Field(0.12f, 0.12f, 0.95f, 1.35f, stage >= 5 ? Hues.Flame : Cabbage, isGrain: false);
        }
        // Its foot is at height 0.2 and it follows the field in order, so it stands among the
        // wheat rather than behind it.
        if (stage <= 2)
            Scarecrow(iso.Upright(2.1f, 0.9f, 0.2f));
        if (stage >= 4)
            iso.Fence(stage == 4 ? Hues.Wood : Hues.Cream, new(0.08f, 1.5f), new(0.08f, 0.08f), new(1, 0.08f));
        if (stage == 6)
            iso.Cart(2.2f, 0.1f, Hues.Flame);
    }

    public static void LumberCamp(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, style.Roof(Moss));
        iso.Yard(3, Hues.Earth);
        iso.Pine(2.55f, 2.55f, style.Grow(1.05f, 1.4f));
        iso.Pine(2.7f, 1.7f, style.Grow(0.8f, 1.05f));
        // Only the width along x grows; the logs of the ground floor give way to stone at stage 4.
        var mill = iso.Box(0.35f, 1.5f, style.Grow(1.25f, 1.7f), 1.25f, 0.9f, stage <= 3 ? Material.Logs : style.Stone)
            .OnLeft(wall => wall.Windows(1))
            .OnRight(wall => wall.Door(0.4f));
        // The stored mill moves on to the upper storey, so the roof, flag and wheel below refer to
        // that storey when it exists.
        if (stage >= 3)
            mill = mill.Storey(style.Grow(0.35f, 0.9f), Material.Logs).Windows(1, 2, 0.08f, 0.3f);
        mill = mill.GableRight(roof, 0.9f, style.Trim, stage >= 2 ? Emblem.Saw : null);
        if (stage == 6)
            mill.Flag(Hues.Green);
        // The wheel hangs at -0.4 on the wall of the upper storey, which exists from stage 3. That
        // is below the storey's foot, so it lies over the 0.9-high ground floor.
        if (stage >= 4)
            mill.Left.Badge(Emblem.Wheel, 0.5f, -0.4f, 0.55f);
        if (stage >= 5)
            iso.Crane(2.3f, 1.4f, 1.7f, 0.7f, Material.Logs);
        iso.LogPile(1.75f, 0.2f, 0.95f, stage == 1 ? 3 : 4);
        // Stage 1 has an axe in a stump: the pale disc is laid at 0.24, the stump's height, as its
        // cut face. The return skips the saw bench, which takes the same spot later.
        if (stage == 1)
        {
            iso.Tower(0.7f, 0.65f, 0.24f, 0.24f, Material.Boards(Hues.Beam));
            iso.Level(0.24f).Disc(0.7f, 0.65f, 0.2f, Hues.Sawn, 0);
            iso.Upright(0.7f, 0.65f, 0.26f)
                .Rod(new(0.02f, 0.12f), new(0.4f, 0.42f), Hues.Sawn, 0.04f)
                .Shape("M-.14 -.02L.1 -.04L.14 .2L.02 .26Z", Hues.Steel);
            return;
        }
        iso.Box(0.25f, 0.45f, 1.2f, 0.45f, 0.28f, Material.Planks);
        // The log's axis lies at 0.38, 0.1 above the bench top at 0.28. The blade is drawn last,
        // so it shows in front of the log.
        iso.Beam(new(0.95f, 0.38f, 0.68f), new(1.55f, 0.38f, 0.68f), Hues.Beam.Lit(0.2f), 0.2f);
        Emblem.Saw.Draw(iso.Upright(0.65f, 0.65f, 0.5f, 0.3f));
    }

    public static void IronMine(Iso iso, Style style)
    {
        var stage = style.Stage;
        iso.Yard(3, Hues.Earth.Lit(-0.2f));
        iso.Rock(1.9f, 2, 1.05f, style.Grow(1.6f, 2.1f), Ironstone);
        // Each triple is x, z and then height, unlike a Vector3. The chips are set against the
        // main rock just drawn, so they must follow it.
        foreach (
            var (x, z, y) in ((float, float, float)[])[(1.35f, 1.9f, 1), (2.1f, 1.35f, 0.9f), (1.75f, 1.65f, 1.4f)]
        )
            iso.Rock(x, z, 0.16f, 0.2f, Ore, y);
        // Its base is 0.25 to 0.3 below the rock's peak at the two ends of the growth ranges, 1.6
        // - 1.35 and 2.1 - 1.8. Keep the ranges in step or the frame floats.
        if (stage >= 3)
            Headframe(iso, style, 1.9f, 2, style.Grow(1.35f, 1.8f));
        iso.Rock(0.8f, 2.15f, 0.7f, style.Grow(0.9f, 1.3f), Ironstone.Lit(0.06f));
        // A boulder holds the furnace's place until stage 4.
        if (stage >= 4)
            Furnace(iso, style, 2.45f, 0.8f);
        else
            iso.Rock(2.45f, 1.1f, 0.5f, 0.75f, Ironstone);
        // Sleepers go down before the rails. The rails run to z 1.3, past the portal's front at
        // 1.1, so the portal drawn next hides their ends and the track seems to enter it. Their
        // middle, x 1.4, is the portal's middle too.
        iso.Floor.Lines("M1.1 .2H1.7M1.1 .45H1.7M1.1 .7H1.7M1.1 .95H1.7", Hues.Beam, 0.08f)
            .Lines("M1.22 .1V1.3M1.58 .1V1.3", Hues.Steel, 0.04f);
        var portal = iso.Box(0.9f, 1.1f, 1, 0.55f, 0.95f, stage <= 3 ? Material.Logs : style.Stone)
            .OnRight(wall => wall.Archway(0.5f, 0.68f, 0.8f));
        if (stage == 1)
            portal.Storey(0.14f, Hues.Wood);
        else
            portal.GableRight(style.Roof(Hues.Slate), 0.55f, style.Trim);
        if (stage >= 2)
            iso.Cart(1.15f, 0.2f, Ore);
        if (stage <= 3)
            iso.Heap(2.4f, 0.45f, 0.36f, Ore);
        iso.Lantern(0.65f, 1.05f);
        iso.Heap(0.45f, 0.5f, style.Grow(0.25f, 0.45f), Ore);
    }

    public static void Quarry(Iso iso, Style style)
    {
        var (stage, cut) = (style.Stage, Material.Masonry(Chalk));
        iso.Yard(3, Color.Hex(0xB9A681));
        iso.Rock(2.1f, 2.1f, 0.9f, style.Grow(1.4f, 2.3f), Chalk.Lit(-0.08f));
        // The office has a window only on the left wall, since its right wall holds the door.
        // Before stage 4 the place is bare rock.
        if (stage >= 4)
            iso.Box(0.25f, 1.85f, 1, 0.95f, style.Grow(0.3f, 1.4f), style.Lower)
                .Windows(1, 0, 0.3f)
                .OnRight(wall => wall.Door())
                .Hip(style.Roof(Color.Hex(0x6C93BD)), 0.8f, style.Trim)
                .Finial(style.Trim);
        else
            iso.Rock(0.95f, 2.25f, 0.68f, style.Grow(0.8f, 1.6f), Chalk.Lit(-0.05f));
        // The three cut blocks step down toward the viewer, the last two at 0.5 and 0.32, and go
        // from back to front so that each step covers the foot of the one behind.
        iso.Box(1.4f, 1.4f, 1.1f, 0.6f, style.Grow(0.7f, 1.15f), cut);
        iso.Box(1.9f, 0.95f, 0.8f, 0.45f, 0.5f, cut);
        iso.Box(1.3f, 0.95f, 0.55f, 0.45f, 0.32f, cut);
        if (stage >= 2)
            iso.Crane(2.55f, 0.8f, style.Grow(1.3f, 2.1f), 0.7f, Hues.Cream);
        else
            Emblem.Hammer.Draw(iso.Upright(1.55f, 1.15f, 0.6f, 0.3f));
        // Counts down so that the block farthest along x comes first. Stage 1 gives two blocks,
        // stage 2 three, and from stage 3 the cap keeps it at four, at x 2.05, 1.65, 1.25 and
        // 0.85.
        for (var i = Math.Min(stage, 3); i >= 0; i--)
            iso.Box(0.85f + i * 0.4f, 0.2f, 0.36f, 0.42f, 0.28f, Hues.Cream);
        // Rests on the row at 0.28, its height, and spans x 1.25 to 1.75, across the joint between
        // the second and third blocks. It needs the full row beneath it, which stage 3 provides.
        if (stage >= 3)
            iso.Box(1.25f, 0.2f, 0.5f, 0.42f, 0.28f, Hues.Cream, 0.28f);
        if (stage >= 5)
            iso.Statue(0.45f, 0.85f, stage == 6 ? Hues.Gold : Chalk, Chalk);
        else
            iso.Rock(0.45f, 0.9f, 0.3f, 0.3f, Chalk);
        iso.Bush(0.35f, 0.35f, 0.9f);
    }

    /// <summary>
    /// x and z are the tower's centre. The sails hang 0.5 in front of it and 0.2 above the wall
    /// top, and the matrix slants them to lie along the front of the mill.
    /// </summary>
    public static void Windmill(Iso iso, Style style, float x, float z)
    {
        var height = style.Grow(0.8f, 2.1f);
        iso.Tower(x, z, 0.58f, height, style.Stage == 3 ? Material.Planks : style.Stone, taper: 0.72f)
            .Cone(style.Roof(Hues.Red), 0.8f)
            .Finial(style.Trim);
        var hub = iso.Upright(x - 0.2f, z - 0.5f, height + 0.2f, style.Grow(0.8f, 1.15f))
            .Within(new Matrix3x2(0.92f, 0.18f, 0, 1, 0, 0));
        // The sails are a quarter turn apart. The added 0.6 radians keeps them off the upright
        // cross: the first two stand at 0.6 and about 2.17.
        for (var i = 0; i < 4; i++)
            hub.At(0, 0, 1, 0.6f + i * MathF.PI / 2)
                .Shape("M0 .22H.26L.34 1.1H0Z", Hues.Snow.Lit(0.2f), 0.045f)
                .Lines("M0 .45H.28M0 .67H.3M0 .89H.32", Hues.Wood)
                .Rod(default, new(0, 1.15f), Hues.Beam, 0.03f);
        // Comes after the sails so that it covers the point where their rods meet.
        hub.Disc(0, 0, 0.1f, style.Trim);
    }

    /// <summary>
    /// Pole, coat, head and hat overlap in that order, so the coat hides the pole and the hat's
    /// brim covers the top of the head.
    /// </summary>
    private static void Scarecrow(Pen pen) =>
        pen.Rod(default, new(0, 0.7f), Hues.Beam, 0.04f)
            .Shape("M-.32 .62H.32V.5H.12L.15 .22H-.15L-.12 .5H-.32Z", Hues.Blue, 0.04f)
            .Disc(0, 0.73f, 0.11f, Hues.Cream)
            .Shape("M-.22 .78H.22L.08 .85L0 1L-.08 .85Z", Hues.Beam);

    /// <summary>
    /// The legs' feet are 0.15 and 0.1 below y, which sinks them into the rock. The wheel is drawn
    /// between the two legs, so one passes behind it and the other in front.
    /// </summary>
    private static void Headframe(Iso iso, Style style, float x, float z, float y)
    {
        var top = new Vector3(x, y + 0.85f, z);
        iso.Beam(new(x + 0.35f, y - 0.15f, z - 0.3f), top, Hues.Wood);
        Emblem.Wheel.Draw(iso.Upright(x, z, top.Y, 0.36f));
        iso.Beam(new(x - 0.35f, y - 0.1f, z + 0.25f), top, Hues.Wood);
        if (style.Stage >= 5)
            iso.Flag(x, z, 0.85f, Hues.Slate.Lit(0.2f), top.Y);
    }

    private static void Furnace(Iso iso, Style style, float x, float z)
    {
        var brick = Material.Masonry(Hues.Clay.Darker(0.15f));
        var kiln = iso.Tower(x, z, 0.45f, 0.65f, brick);
        // The smaller, brighter arch is painted over the larger one, giving the fire a hot centre.
        kiln.Facing(0, 0.65f).Archway(0, 0.36f, 0.42f, Hues.Flame).Archway(0, 0.2f, 0.24f, Hues.Lamp);
        // Starts at the kiln's top and keeps the rim in the stored result, so the fire burns above
        // the rim. The range begins below zero and suits this method only because its caller waits
        // until stage 4.
        var stack = iso.Tower(x, z, 0.36f, style.Grow(-0.3f, 1.5f), brick, kiln.Top, taper: 0.55f)
            .Storey(0.1f, style.Stage >= 5 ? style.Trim : Hues.Iron, 0.05f);
        iso.Fire(x, z, stack.Top);
    }
}
