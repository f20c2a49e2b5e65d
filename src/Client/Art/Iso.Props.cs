/*
 * Draws the smaller furnishings of a scene, from battlements, fences and stacks to carts, stalls
 * and cranes. Solid parts come from helpers such as Box, Tower and Beam, while flat figures are
 * painted on an Upright pen at a point in space, with y as height. Overlap follows the order of
 * the calls, so far parts, those with a larger x or z, are drawn first, and callers must do the
 * same between props. Larger props are put together from smaller ones: Stall hands its goods to
 * Shelter as an action, and Shelter ends with Awning.
 */
namespace tovo.City.Art;

internal sealed partial class Iso
{
    /// <summary>
    /// Fakes a block with three flat shapes: the first fills the whole outline and stays visible as
    /// the left side, then the darker right side and the paler top go over it.
    /// </summary>
    public void Merlon(float x, float z, float y, float size, Color color) =>
        Upright(x, z, y, size)
            .Polygon(
                color.Lit(0.12f),
                0.04f,
                new(-0.7f, 0),
                new(0, -0.5f),
                new(0.7f, 0),
                new(0.7f, 1),
                new(0, 1.5f),
                new(-0.7f, 1)
            )
            .Polygon(color.Lit(-0.33f), 0, new(0, -0.42f), new(0.62f, 0.02f), new(0.62f, 0.95f), new(0, 0.5f))
            .Polygon(color.Lit(0.42f), 0, new(0, 0.5f), new(0.6f, 0.98f), new(0, 1.4f), new(-0.6f, 0.98f));

    /// <summary>
    /// Height is counted from y, so a post of height 1 at y 0.5 ends at 1.5.
    /// </summary>
    public void Post(float x, float z, float height, Color? color = null, float width = 0.08f, float y = 0) =>
        Beam(new(x, y, z), new(x, y + height, z), color ?? Hues.Wood, width);

    public void Flag(float x, float z, float height, Color color, float y = 0)
    {
        Post(x, z, height, Hues.Beam, 0.025f, y);
        Upright(x, z, y + height)
            .Shape("M0 0C.2 .1 .35 -.12 .66 -.02L.5 -.17L.64 -.35C.35 -.42 .2 -.24 0 -.34Z", color, 0.04f)
            .Shape("M.24 0L.38 -.04V-.35L.24 -.32Z", color.Lit(-0.22f), 0)
            .Disc(0, 0.05f, 0.05f, Hues.Gold);
    }

    public void Finial(float x, float z, float y, Color color) =>
        Upright(x, z, y).Shape("M-.05 0L0 .42L.05 0Z", color).Disc(0, 0.08f, 0.09f, color);

    /// <summary>A rail fence through points on the ground, given from the back to the front.</summary>
    public void Fence(Color color, params ReadOnlySpan<Vector2> points)
    {
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            foreach (var y in (float[])[0.13f, 0.29f])
                Beam(new(from.X, y, from.Y), new(to.X, y, to.Y), color, 0.03f);
            // Rounds up so that posts are at most 0.5 apart: a span of 1.2 has three gaps of 0.4
            // and four posts. Neighbouring points must differ, since a span of 0 makes post / gaps
            // 0 / 0.
            var gaps = MathF.Ceiling(Vector2.Distance(from, to) / 0.5f);
            for (var post = 0; post <= gaps; post++)
                Post(
                    float.Lerp(from.X, to.X, post / gaps),
                    float.Lerp(from.Y, to.Y, post / gaps),
                    0.37f,
                    color,
                    0.055f
                );
        }
    }

    /// <summary>A row of sharpened stakes, given from its far end.</summary>
    public void Palisade(Vector2 from, Vector2 to, float height)
    {
        // Measured on the screen, because a stake is 0.22 wide there whichever way the row runs,
        // so no gaps open between stakes. A length of 1 gives five gaps of 0.2 and six stakes. The
        // two ends must differ, or i / gaps is 0 / 0.
        var gaps = MathF.Ceiling(Vector2.Distance(Project(from.X, from.Y), Project(to.X, to.Y)) / 0.22f);
        for (var i = 0; i <= gaps; i++)
        {
            var (at, top) = (Vector2.Lerp(from, to, i / gaps), height * Dice.Range(0.9f, 1.05f));
            Upright(at.X, at.Y)
                .Polygon(
                    Hues.Wood.Lit(Dice.Range(-0.12f, 0.1f)),
                    0.04f,
                    new(-0.11f, 0),
                    new(0, -0.05f),
                    new(0.11f, 0),
                    new(0.11f, top - 0.2f),
                    new(0, top),
                    new(-0.11f, top - 0.2f)
                )
                .Polygon(Hues.Sawn, 0, new(0.08f, top - 0.19f), new(0, top - 0.04f), new(-0.08f, top - 0.19f))
                .Rect(0.03f, 0, 0.07f, top - 0.2f, Hues.Gloom.WithAlpha(0.22f), 0);
        }
        // One shadow serves the whole row, with the plain height in place of each stake's own.
        Shadow(
            new Vector3(from.X, 0, from.Y),
            new(to.X, 0, to.Y),
            new(from.X, height, from.Y),
            new(to.X, height, to.Y)
        );
    }

    public void Barrel(float x, float z, float size = 1)
    {
        // Shadow takes world units, so size is multiplied in here, whereas the pen below scales
        // its shapes by itself.
        Shadow(x, z, 0.16f * size, 0.4f * size);
        Upright(x, z, 0, size)
            .Shape("M-.15 0Q0 -.16 .15 0Q.23 .18 .15 .38H-.15Q-.23 .18 -.15 0Z", Hues.Wood, 0.04f)
            .Shape("M.05 -.06L.14 0Q.22 .18 .14 .38H.05Z", Hues.Wood.Lit(-0.3f), 0)
            .Lines("M-.17 .1Q0 -.04 .17 .1M-.18 .26Q0 .12 .18 .26", Hues.Iron, 0.035f)
            .Oval(0, 0.38f, 0.15f, 0.09f, Hues.Sawn);
    }

    public void Crate(float x, float z, float size = 0.36f, float y = 0)
    {
        var crate = Box(x, z, size, size, size * 0.9f, Hues.Sawn.Darker(0.1f), y);
        // The pen is scaled to the crate's side, so the frame is in fractions of it. After Z the
        // path is back at its start, from where the last line runs as a diagonal brace.
        foreach (var side in (Face[])[crate.Left, crate.Right])
            side.Pen.At(0, 0, size).Lines("M.1 .1H.9V.8H.1ZL.9 .8", Hues.Beam);
    }

    public void Sack(float x, float z, Color? content = null)
    {
        Shadow(x, z, 0.15f, 0.3f);
        Upright(x, z)
            .Shape("M-.12 .3C-.3 0 -.15 -.08 0 -.08C.15 -.08 .3 0 .12 .3Z", Hues.Cream.Darker(0.1f), 0.04f)
            .Oval(0, 0.3f, 0.14f, 0.09f, content ?? Hues.Straw);
    }

    public void Chest(float x, float z)
    {
        // The open lid stands behind the box and rises above it, so it is drawn first.
        Box(x, z + 0.26f, 0.46f, 0.07f, 0.55f, Hues.Red.Darker(0.2f));
        Box(x, z, 0.46f, 0.28f, 0.25f, Hues.Beam)
            .Right.Pen.Glowing.Lines("M.08 0V.25M.38 0V.25M.23 .12V.2", Hues.Gold, 0.05f);
        Heap(x + 0.23f, z + 0.14f, 0.19f, Hues.Gold, 0.25f);
    }

    /// <summary>A pile of coins, ore or fruit.</summary>
    public void Heap(float x, float z, float radius, Color color, float y = 0)
    {
        var pen = Upright(x, z, y, radius)
            .Shape("M-1 0Q-.4 1.1 0 1.1Q.4 1.1 1 0Q0 -.9 -1 0Z", color.Darker(0.15f), 0.04f);
        for (var i = 0; i < 9; i++)
        {
            // Lumps higher up spread less, which keeps them within the dome: at 0.85 the factor is
            // 0.32, and at 0 it is 1.
            var up = Dice.Range(-0.15f, 0.85f);
            pen.Oval(Dice.Range(-0.7f, 0.55f) * (1 - up * 0.8f), up, 0.2f, 0.14f, color.Lit(Dice.Range(0, 0.6f)), 0);
        }
    }

    public void Haystack(float x, float z, float radius = 0.3f) =>
        Lathe(
            x,
            z,
            Material.Thatch,
            [new(radius, 0), new(radius * 0.85f, radius), new(radius * 0.4f, radius * 1.75f), new(0.01f, radius * 2)]
        );

    /// <summary>Logs stacked in a pyramid, with their cut ends to the right.</summary>
    public void LogPile(float x, float z, float length, int rows)
    {
        const float Girth = 0.27f;
        Shadow(
            new Vector3(x, 0, z),
            new(x, 0, z + length),
            new(x + rows * Girth, 0.5f, z),
            new(x + rows * Girth, 0.5f, z + length)
        );
        for (var row = 0; row < rows; row++)
        for (var i = rows - row - 1; i >= 0; i--)
        {
            // Each row has one log fewer and starts half a log further in. With three rows the
            // lowest lie at 0.135, 0.405 and 0.675 along x, the next at 0.27 and 0.54. The random
            // shift makes the cut ends uneven.
            var end = new Vector3(x + (i + 0.5f + row * 0.5f) * Girth, 0.11f + row * 0.19f, z + Dice.Range(0, 0.08f));
            Beam(end, end + Vector3.UnitZ * length, Hues.Beam.Lit(Dice.Range(0.05f, 0.22f)), 0.19f);
            Upright(end.X, end.Z, end.Y).Disc(0, 0, 0.115f, Hues.Sawn).Disc(0, 0, 0.05f, Hues.Wood, 0);
        }
    }

    public void Cart(float x, float z, Color load)
    {
        var cart = Box(x, z, 0.6f, 0.4f, 0.26f, Material.Boards(Hues.Beam.Lit(0.15f)), 0.12f);
        Heap(cart.MidX, cart.MidZ, 0.27f, load, cart.Top);
        // Wheels of radius 0.13 centred on the body's foot at 0.12 just reach the ground.
        cart.Right.Badge(Emblem.Wheel, 0.2f, 0, 0.13f).Badge(Emblem.Wheel, 0.8f, 0, 0.13f);
    }

    /// <summary>
    /// The colour passed in changes the glow and the outer flame, while the core stays Lamp.
    /// </summary>
    public void Fire(float x, float z, float y, float size = 1, Color? color = null) =>
        Upright(x, z, y, size)
            .Disc(0, 0.16f, 0.3f, (color ?? Hues.Lamp).WithAlpha(0.22f), 0)
            .Shape("M0 -.04C-.25 0 -.14 .2 -.08 .3L-.03 .2L.03 .44C.1 .25 .27 0 0 -.04Z", color ?? Hues.Flame)
            .Shape("M0 0C-.12 .02 -.05 .14 .01 .22C.05 .12 .12 .02 0 0Z", Hues.Lamp, 0);

    public void Brazier(float x, float z, float y = 0, Color? flame = null)
    {
        Upright(x, z, y).Shape("M-.1 0L-.03 .1V.3L-.17 .46H.17L.03 .3V.1L.1 0Z", Hues.Iron, 0.04f);
        Fire(x, z, y + 0.46f, 0.9f, flame);
    }

    public void Lantern(float x, float z, Color? glow = null)
    {
        Post(x, z, 0.8f, Hues.Iron, 0.03f);
        Upright(x, z, 0.8f)
            .Disc(0, 0.1f, 0.22f, (glow ?? Hues.Lamp).WithAlpha(0.3f), 0)
            .Shape("M-.06 0L-.1 .2H.1L.06 0Z", glow ?? Hues.Lamp)
            .Shape("M-.13 .2L0 .32L.13 .2Z", Hues.Iron);
    }

    public void Sign(float x, float z, Emblem emblem, float height = 1, float size = 0.3f, float y = 0)
    {
        Post(x, z, height, Hues.Beam, 0.05f, y);
        // Size becomes the emblem's radius, and its centre sits on the top of the post.
        emblem.Draw(Upright(x, z, y + height, size));
    }

    public void Fountain(float x, float z, float radius, Color stone)
    {
        Tower(x, z, radius, 0.16f, stone);
        Level(0.16f).Disc(x, z, radius - 0.09f, Hues.Water).Disc(x, z, radius * 0.45f, Hues.Water.Lit(0.4f), 0);
        Tower(x, z, 0.06f, 0.3f, stone, 0.16f, taper: 2.6f);
        // The column starts at the water, 0.16, and is 0.3 high, so the jet starts at 0.46.
        Upright(x, z, 0.46f, radius * 2)
            .Lines("M0 0V.25M0 .1Q-.2 .5 -.3 -.25M0 .1Q.2 .5 .3 -.25", Hues.Water.Lit(0.65f), 0.05f);
    }

    /// <summary>A knight with a raised sword, on a plinth.</summary>
    public void Statue(float x, float z, Color color, Color plinth)
    {
        Box(x - 0.2f, z - 0.2f, 0.4f, 0.4f, 0.3f, plinth);
        Upright(x, z, 0.3f)
            .Rod(new(0.22f, 0.55f), new(0.24f, 1.1f), color, 0.04f)
            .Shape("M-.15 0L-.1 .3L-.17 .6H.25V.5L.1 .45L.15 0H.04L0 .2L-.04 0Z", color, 0.04f)
            .Disc(0, 0.7f, 0.11f, color.Lit(0.25f), 0.04f)
            .Oval(-0.14f, 0.38f, 0.11f, 0.16f, color.Lit(0.3f));
    }

    public void Tent(float x, float z, float radius, float height, Material cloth, Color pennant)
    {
        var wall = Tower(x, z, radius, height, cloth);
        wall.Facing(0.25f, height).Pen.At(0, 0, height).Shape("M-.35 0Q-.1 .4 0 .95Q.1 .4 .35 0Z", Hues.Gloom);
        wall.Cone(cloth, radius * 1.55f, 0.08f).Flag(pennant, 0.45f);
    }

    /// <summary>A cloth that slopes down to the right from a wall at <paramref name="z"/> + <paramref name="depth"/>.</summary>
    public void Awning(float x, float z, float width, float depth, float y, Material cloth)
    {
        Vector3[] corners =
        [
            new(x, y, z),
            new(x + width, y, z),
            new(x + width, y + depth * 0.4f, z + depth),
            new(x, y + depth * 0.4f, z + depth),
        ];
        Shadow(corners);
        // The valance hangs 0.13 below the front edge, which is at y. The rear edge lies 0.4 of
        // the depth higher, 0.28 for a depth of 0.7.
        Surface(cloth, corners[0] with { Y = y - 0.13f }, corners[1] with { Y = y - 0.13f }, corners[1], corners[0]);
        Surface(cloth, corners);
    }

    /// <summary>An open shed roof on four posts; <paramref name="inside"/> draws what stands under it.</summary>
    public void Shelter(float x, float z, float width, float depth, float height, Material roof, Action? inside = null)
    {
        // The rear posts are longer than the front ones because the roof rises to the back. They
        // and the contents are drawn before the front posts, which stand nearer.
        Post(x + width - 0.06f, z + depth - 0.06f, height, width: 0.05f);
        Post(x + 0.06f, z + depth - 0.06f, height + depth * 0.35f, width: 0.05f);
        inside?.Invoke();
        Post(x + width - 0.06f, z + 0.06f, height, width: 0.05f);
        Post(x + 0.06f, z + 0.06f, height, width: 0.05f);
        Awning(x, z, width, depth, height, roof);
    }

    public void Stall(float x, float z, Material cloth, Color goods) =>
        Shelter(
            x,
            z + 0.15f,
            1.05f,
            0.7f,
            0.95f,
            cloth,
            () =>
            {
                // The counter begins 0.15 in front of the roof's edge, and the heaps lie on its
                // top at 0.3.
                Box(x + 0.1f, z, 0.85f, 0.5f, 0.3f, Material.Planks);
                Heap(x + 0.72f, z + 0.2f, 0.19f, goods, 0.3f);
                Heap(x + 0.32f, z + 0.2f, 0.19f, goods.Lit(0.25f), 0.3f);
            }
        );

    /// <summary>A wooden hoist whose jib swings out to the right, with a load on its rope.</summary>
    public void Crane(float x, float z, float height, float reach, Material load)
    {
        Vector3 top = new(x, height, z),
            tip = new(x + reach * 0.3f, height + 0.45f, z - reach);
        Beam(new(x, 0, z + 0.45f), top with { Y = height * 0.55f }, Hues.Wood, 0.06f);
        Post(x, z, height + 0.1f, width: 0.11f);
        Beam(top with { Y = height * 0.55f }, Vector3.Lerp(top, tip, 0.6f), Hues.Wood, 0.06f);
        // A share of -0.3 carries the line on past the mast, so the jib sticks out behind by 30%
        // of its forward length.
        Beam(Vector3.Lerp(top, tip, -0.3f), tip, Hues.Sawn, 0.09f);
        // The load's foot is at height + 0.45 - 1.1, so the crane must be higher than 0.65 to hold
        // it off the ground.
        Box(tip.X - 0.17f, tip.Z - 0.17f, 0.34f, 0.34f, 0.26f, load, tip.Y - 1.1f);
        // The rope's 0.84 is the drop of 1.1 less the load's height of 0.26, so the three have to
        // change together.
        Screen.Line(Project(tip), Project(tip) - Vector2.UnitY * 0.84f, Hues.Ink, 0.04f);
        Emblem.Wheel.Draw(Upright(x, z, 0.5f, 0.26f));
    }
}
