/*
 * Draws four civic buildings, each by its own entry point that takes the drawing surface and the
 * style for a stage. Each method lays the yard, then adds parts from the back, at larger x and z,
 * to the front, because later parts cover earlier ones. Stage thresholds add or swap parts, and a
 * cheaper prop often fills the place of a part not yet built. University and Embassy share Portico
 * for their entrances; the other helpers draw a single ornament each.
 */
namespace tovo.City.Art;

/// <summary>The buildings of learning, healing, diplomacy and rest.</summary>
internal static class CivicArt
{
    private static readonly Color Glass = Color.Hex(0x9FE3FF);

    public static void University(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, Material.Tiles(Hues.Purple));
        var height = style.Grow(1.1f, 1.9f);
        iso.Yard(4, style.Yard);
        // The clock tower stands farthest back, so it precedes the wing and the hall that hide its
        // lower walls.
        if (stage >= 4)
            iso.Box(2.9f, 2.2f, 0.85f, 0.85f, style.Grow(1.9f, 3.6f), style.Stone)
                .OnLeft(Clock)
                .OnRight(Clock)
                .Storey(0.1f, style.Trim)
                .Hip(roof, 1.3f, style.Trim)
                .Finial(Hues.Gold);
        // The side wing is kept to 0.8 of the hall's height. At stage 1 an oak fills its plot.
        if (stage >= 2)
            iso.Box(2.5f, 1.1f, 1.25f, 1.1f, height * 0.8f, style.Lower)
                .OnRight(wall => wall.Windows(2, 0.25f, height * 0.35f))
                .Hip(roof, 0.8f, style.Trim);
        else
            iso.Oak(3.3f, 2, 1);
        if (stage >= 3)
            iso.Tower(0.75f, 3.25f, 0.5f, height + 0.7f, style.Stone).Windows(0.7f).Cone(roof, 1.5f).Finial(Hues.Gold);

        // The stored hall includes the thin ledge, so hall.Top below is the ledge's top and the
        // drum rests on it, not inside it.
        var hall = iso.Box(0.7f, 1.15f, 1.9f, 1.9f, height, style.Lower)
            .Windows(3, 3, height * 0.35f, height * 0.35f)
            .Storey(0.14f, style.Stone.Color);
        // Placed by the hall's own middle, so moving or resizing the hall carries the drum, dome
        // and telescope along.
        var drum = iso.Tower(
                hall.MidX,
                hall.MidZ,
                0.82f,
                style.Grow(0.45f, 0.9f),
                stage <= 2 ? Material.Planks : style.Stone,
                hall.Top
            )
            .Windows(style.Grow(0.38f, 0.65f), 4, style.Grow(0.26f, 0.42f));
        // The result is not stored: drum still means the body below the ring, and the telescope is
        // placed 0.3 above that body's top.
        drum.Storey(0.08f, Hues.Gold, 0.06f).Dome(roof, 0.8f).Finial(Hues.Gold);
        // The telescope is laid out along its own x axis, then scaled and turned by 0.6 radians.
        // The thin tube starts at 0.5 and the thick one ends at 0.55, so they overlap, and the
        // lens sits at 0.9, where the thin tube ends.
        iso.Upright(hall.MidX, hall.MidZ, drum.Top + 0.3f)
            .At(0.3f, 0, style.Grow(0.8f, 1.1f), 0.6f)
            .Rect(0, -0.09f, 0.55f, 0.18f, Hues.Gold, 0.04f)
            .Rect(0.5f, -0.14f, 0.4f, 0.28f, Hues.Lamp, 0.04f)
            .Oval(0.9f, 0, 0.06f, 0.14f, Glass);
        Portico(iso, style, 1.05f, 0.6f, 1.2f, height * 0.65f + 0.2f, roof, Emblem.Book);
        if (stage >= 5)
            Globe(iso, 3.2f, 0.55f, style);
        else
            iso.Bush(3.1f, 0.6f, 1.3f, Hues.Snow);
        iso.Bush(0.35f, 1.7f, 1.1f);
        iso.Bush(0.4f, 0.6f, 1.1f, Hues.Pink);

        // Measured down from the wall's top, so the clock stays 0.5 below the eaves as the tower
        // grows.
        static void Clock(Face wall) => wall.Badge(Emblem.Clock, 0.5f, wall.Height - 0.5f, 0.3f);
    }

    public static void Hospital(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, Material.Tiles(Hues.Teal));
        iso.Yard(3, style.Yard);
        // Stage 1 is only a tent and a sign. The bed or bush at the end of the method lies outside
        // this choice and is drawn at each stage.
        if (stage == 1)
        {
            iso.Tent(1.65f, 1.75f, 1.05f, 0.9f, Material.Striped(Hues.Teal), Color.White);
            iso.Sign(2.65f, 0.45f, Emblem.Cross, 1.1f, 0.38f);
        }
        else
        {
            // Timber serves stages 2 and 3, plaster-white masonry the later ones; tower, wing and
            // ward share it so that they match.
            var walls = stage <= 3 ? Material.Timbering : Material.Masonry(Hues.Snow.Lit(0.3f));
            // Both ends of the window range lie 0.7 below those of the wall height, 1.5 - 0.8 and
            // 3.1 - 2.4. Change the pairs together or the window leaves the wall's top.
            if (stage >= 4)
                iso.Box(2, 1.8f, 0.8f, 0.8f, style.Grow(1.5f, 3.1f), walls)
                    .Windows(1, 1, style.Grow(0.8f, 2.4f), 0.45f)
                    .Hip(roof, 1, style.Trim)
                    .Finial(Hues.Gold);
            // Stage 2 has a small tent where the wing will stand.
            if (stage >= 3)
                iso.Box(1.9f, 0.95f, 0.9f, 1, style.Grow(0.7f, 1.3f), walls)
                    .OnRight(wall => wall.Windows(1, glass: Glass))
                    .GableLeft(roof, 0.6f, style.Trim);
            else
                iso.Tent(2.4f, 1.1f, 0.45f, 0.5f, Material.Striped(Hues.Teal), Color.White);
            var height = style.Grow(1, 1.75f);
            iso.Box(0.4f, 0.85f, 1.55f, 1.9f, height, walls)
                .OnLeft(wall => wall.Windows(3, height * 0.3f, height * 0.35f, Glass))
                .OnRight(wall => wall.Door(0.5f, 0.55f, 0.8f, Hues.Teal))
                .GableRight(roof, 1.2f, style.Trim);
            // The cross lies on the left roof slope, so the matrix slants both of its axes instead
            // of leaving it upright. Its z of 1.8 is the middle of the ward, 0.85 + 1.9 / 2, and
            // its height follows the wall's.
            Emblem.Cross.Draw(
                iso.Upright(0.75f, 1.8f, height + 0.65f).Within(new Matrix3x2(0.32f, -0.2f, 0.2f, 0.42f, 0, 0))
            );
            if (stage == 6)
                iso.Fountain(2.4f, 0.48f, 0.38f, Hues.Snow);
            else
                iso.Field(1.8f, 0.12f, 1.05f, 0.65f, Color.Hex(0xA98BDB), isGrain: false);
        }
        if (stage >= 5)
            iso.Bush(0.35f, 0.4f, 1.1f, Hues.Red);
        else
        {
            iso.Box(0.15f, 0.2f, 0.75f, 0.35f, 0.18f, Color.White);
            // The blanket is drawn at 0.18, the height of the bed's box, and covers 0.5 of its
            // 0.75 length, leaving the pillow end white.
            iso.Level(0.18f).Rect(0.15f, 0.2f, 0.5f, 0.35f, Hues.Red);
        }
    }

    public static void Embassy(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, style.Roof(Color.Hex(0x4A9BDB)));
        Color[] nations = [Hues.Red, Hues.Gold, Hues.Green, Hues.Purple, Hues.Blue];
        iso.Yard(4, style.Yard);
        iso.Floor.Rect(1.7f, 0.1f, 0.6f, 1.4f, Hues.Blue);
        // The two pavilions flank the hall. This one, at the larger x, is drawn before the hall
        // and the other after it, as the order of covering demands.
        if (stage >= 4)
            Pavilion(3, 1.6f);
        var hall = iso.Box(0.6f, 1.85f, 2.8f, 1.8f, 1.1f, style.Lower).Windows(3, 5);
        if (stage >= 3)
            hall = hall.Storey(0.1f, style.Trim).Storey(0.9f, style.Upper, -0.07f).Windows(3, 5, 0.15f, 0.45f);
        // The roofed result is kept because the stages below need its top: a flag stands on it, or
        // the lantern tower starts 0.25 lower so that its foot sinks into the roof.
        hall = hall.Hip(roof, 1.05f, style.Trim);
        // Centred on the hall: 0.6 + 2.8 / 2 = 2 and 1.85 + 1.8 / 2 = 2.75.
        if (stage >= 5)
            iso.Tower(2, 2.75f, style.Grow(0, 0.55f), 0.75f, style.Stone, hall.Top - 0.25f)
                .Windows(0.55f, 3)
                .Onion(stage == 6 ? Hues.Gold : roof.Color, 1.15f)
                .Flag(Hues.Blue, 0.55f);
        else
            hall.Flag(Hues.Blue, 0.9f);
        // The porch rises from 1 to 1.6 at stage 3, the same stage that gives the hall its second
        // storey.
        Portico(iso, style, 1.3f, 1.3f, 1.4f, stage >= 3 ? 1.6f : 1, roof, Emblem.Shield);
        if (stage >= 4)
            Pavilion(0.25f, 1.6f);
        // Stage 1 shows three flags, stage 2 four, and from stage 3 the array's length caps them
        // at five. The first three stand at x 3.75, 3.2 and 2.65 and the others at 1.05 and 0.45,
        // which keeps the blue carpet between 1.7 and 2.3 clear.
        for (var i = 0; i < Math.Min(stage + 2, nations.Length); i++)
            iso.Flag(i < 3 ? 3.75f - i * 0.55f : 2.85f - i * 0.6f, 0.3f, style.Grow(1.15f, 1.4f), nations[i]);
        iso.Bush(0.3f, 0.9f, 1, Hues.Snow);

        void Pavilion(float x, float z) =>
            iso.Box(x, z, 0.75f, 0.75f, style.Grow(1.4f, 2.3f), style.Stone)
                .Windows(1, 1, 0.35f)
                .Windows(1, 1, 1.2f)
                .Hip(roof, 0.9f, style.Trim)
                .Finial(Hues.Gold);
    }

    public static void Graveyard(Iso iso, Style style)
    {
        var (stage, stone) = (style.Stage, Material.Masonry(Color.Lerp(style.Stone.Color, Hues.Slate, 0.22f)));
        iso.Yard(3, Color.Hex(0x5E8248));
        iso.Patch(1.5f, 0.1f, 0.6f, 1.9f, Hues.Granite);
        // Only the two far sides are fenced here; the near sides wait until the end so that they
        // cover the graves.
        iso.Fence(Hues.Iron, new(0.15f, 2.85f), new(2.85f, 2.85f), new(2.85f, 0.15f));
        if (stage >= 5)
            iso.Box(2.15f, 1.75f, 0.7f, 0.7f, style.Grow(0.4f, 2.1f), stone)
                .Windows(1, 1, style.Grow(-0.3f, 1.4f), 0.45f)
                .Hip(Material.Tiles(Hues.Slate), 1, style.Trim)
                .Finial(Hues.Gold);
        // Integer division gives the chapel one window at stages 2 and 3, two at 4 and 5, and
        // three at 6. Stage 1 has a small monument instead.
        if (stage >= 2)
            iso.Box(1.2f, 1.7f, 1.15f, 1.05f, style.Grow(0.7f, 1.35f), stone)
                .OnLeft(wall => wall.Windows(stage / 2, 0.25f, 0.4f, Glass))
                .OnRight(wall => wall.Archway(0.5f, 0.45f, 0.68f).Columns(2, Hues.Granite))
                .GableRight(Material.Tiles(Hues.Slate), 0.75f, stage >= 5 ? style.Trim : Hues.Granite, Emblem.Skull);
        else
            iso.Box(1.7f, 1.9f, 0.55f, 0.55f, 0.25f, stone)
                .Storey(0.8f, stone.Color, -0.12f)
                .Hip(stone.Color, 0.35f, Hues.Granite);
        iso.Upright(0.55f, 2.3f, 0, style.Grow(1, 1.25f))
            .Shape(
                "M-.18 0Q-.02 .4 -.1 .75L-.5 1.05L-.55 1.4L-.42 1.1L-.08 .95L-.05 1.3L-.2 1.65L.05 1.35L.08 1L.35 1.2L.4 1.55L.45 1.2L.65 1.15L.38 1.08L.1 .75Q.08 .3 .2 0Z",
                Hues.Beam.Lit(-0.2f),
                0.04f
            );
        // The far row is listed before the near one, since the list order is the drawing order.
        // The index also picks the kind of stone and the grave that becomes a statue, so
        // reordering changes both.
        Vector2[] graves =
        [
            new(2.45f, 1.3f),
            new(1.1f, 1.35f),
            new(0.5f, 1.4f),
            new(2.45f, 0.65f),
            new(1.1f, 0.65f),
            new(0.5f, 0.7f),
        ];
        foreach (var (i, at) in graves.Index())
        {
            iso.Floor.Oval(at.X, at.Y - 0.22f, 0.15f, 0.22f, Hues.Soil, 0);
            // From stage 4 a statue replaces the stone at index 3, 2.45 by 0.65. The matrix for
            // the others slants only their width, so they follow the ground's direction but stay
            // upright.
            if (stage >= 4 && i == 3)
                iso.Statue(at.X, at.Y, stage == 6 ? Hues.Gold : Hues.Snow, stone.Color);
            else
                Headstone(iso.Upright(at.X, at.Y).Within(new Matrix3x2(0.9f, 0.35f, 0, 1, 0, 0)), i);
        }
        iso.Fence(Hues.Iron, new(0.15f, 2.85f), new(0.15f, 0.15f), new(1.4f, 0.15f));
        if (stage >= 3)
            iso.Lantern(1.4f, 0.15f, Glass);
    }

    /// <summary>
    /// Kinds 1 and 4 leave a remainder of 1 and become crosses; the rest are rounded slabs with two
    /// lines of writing.
    /// </summary>
    private static void Headstone(Pen pen, int kind)
    {
        if (kind % 3 == 1)
            pen.Shape("M-.06 0V.3H-.19V.42H-.06V.58H.06V.42H.19V.3H.06V0Z", Hues.Steel, 0.04f);
        else
            pen.Shape("M-.17 0V.28C-.17 .52 .17 .52 .17 .28V0Z", Hues.Steel.Lit(-0.08f), 0.04f)
                .Lines("M-.08 .28H.08M-.08 .17H.08", Hues.Slate);
    }

    /// <summary>
    /// The porch stands on a plinth 0.1 high that juts out 0.1 at each side and 0.2 in front. The
    /// door stays 0.2 below the wall's height and at most 0.9 high: a height of 1 gives 0.8, and
    /// 1.6 gives 0.9.
    /// </summary>
    private static void Portico(
        Iso iso,
        Style style,
        float x,
        float z,
        float width,
        float height,
        Material roof,
        Emblem emblem
    )
    {
        iso.Box(x - 0.1f, z - 0.2f, width + 0.2f, 0.7f, 0.1f, style.Stone.Color);
        iso.Box(x, z, width, 0.55f, height, style.Stage == 1 ? Hues.Wood : Hues.Cream, 0.1f)
            .OnRight(wall =>
                wall.Door(0.5f, 0.45f, Math.Min(height - 0.2f, 0.9f))
                    .Columns(style.Stage >= 3 ? 4 : 2, style.Stage == 1 ? Hues.Sawn : Color.White)
            )
            .GableRight(roof, 0.65f, style.Trim, emblem);
    }

    private static void Globe(Iso iso, float x, float z, Style style)
    {
        iso.Tower(x, z, 0.26f, 0.3f, style.Stone.Color, taper: 0.6f);
        // The centre at 0.68 less the radius of 0.33 puts the ball's lowest point at 0.35, just
        // above the 0.3 stand.
        iso.Upright(x, z, 0.68f)
            .Disc(0, 0, 0.33f, Hues.Water, Pen.Outline)
            .Shape("M-.22 .15Q-.05 .32 .05 .12T-.08 -.18Q-.2 -.05 -.22 .15M.12 0Q.3 .05 .22 -.18Z", Hues.Grass, 0)
            .Lines("M-.25 .34C.45 .62 .62 -.3 .05 -.4", Hues.Gold, 0.06f);
    }
}
