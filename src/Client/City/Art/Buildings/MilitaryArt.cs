/*
 * Draws the barracks, the watchtower and the hall of war. Each entry point picks its parts by
 * stage and paints them from the far corner, at large x and z, to the near one, so the order of
 * statements decides what covers what. Local functions repeat a tower with the sizes and materials
 * of their own building. Watchtower hands its two earliest stages to Lookout and the later ones to
 * Beacon for the top, while the small Pen helpers draw training gear around their own foot point.
 */
namespace tovo.City.Art;

/// <summary>Where the army drills, keeps watch and plans.</summary>
internal static class MilitaryArt
{
    public static void Barracks(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, Material.Tiles(Hues.Red));
        iso.Yard(4, style.Yard);
        iso.Patch(0.5f, 0.4f, 2.4f, 1.8f, Color.Hex(0xDDBE7E));
        // The far right corner holds a palisade until the tower replaces it at stage 3.
        if (stage >= 3)
            Tower(3.35f, 3, style.Grow(2, 3.2f));
        else
            iso.Palisade(new(3.8f, 3.6f), new(3.8f, 0.3f), 0.75f);
        var hall = iso.Box(0.4f, 2.3f, 2.5f, 1.4f, 1.1f, style.Lower)
            .OnLeft(wall => wall.Windows(stage >= 4 ? 2 : 1))
            .OnRight(wall =>
                wall.Door(0.5f, 0.6f, 0.8f)
                    .Badge(Emblem.Shield, 0.2f, 0.5f, 0.22f)
                    .Badge(Emblem.Shield, 0.8f, 0.5f, 0.22f)
            );
        // Reassigned so that the dormers and the roof go on the upper storey when there is one.
        if (stage >= 3)
            hall = hall.Storey(style.Grow(0.5f, 1), style.Upper).Windows(2, 4, 0.12f);
        // Halving gives no dormers at stage 1, one at 2 and 3, and two at 4; the cap keeps stage 6
        // at two rather than three.
        hall.Dormers(Math.Min(stage / 2, 2)).GableLeft(roof, 1, style.Trim, Emblem.Swords).Flag(Hues.Red, 0.8f);

        if (stage <= 2)
        {
            iso.Tent(3.15f, 1.5f, style.Grow(0.55f, 0.9f), 0.6f, Material.Striped(Hues.Red), Hues.Gold);
        }
        else
            iso.Box(2.85f, 0.9f, 0.95f, 1.5f, 1, style.Lower)
                .OnLeft(wall => wall.Archway(0.3f, 0.4f, 0.65f).Archway(0.72f, 0.4f, 0.65f))
                .OnRight(wall => wall.Windows(1))
                .GableRight(roof, 0.65f, style.Trim);
        // Grow starts below zero here, but this branch runs only from stage 5. Lowering the
        // threshold calls for a new range, or the tower may get a height too small for its banner
        // and window.
        if (stage >= 5)
            Tower(3.35f, 0.6f, style.Grow(-0.5f, 1.8f));
        else
            Rack(iso.Upright(3, 0.45f));
        Target(iso.Upright(0.75f, 1.55f));
        if (stage == 6)
            iso.Statue(1.9f, 1.1f, Hues.Gold, style.Stone.Color);
        else
            Dummy(iso.Upright(1.95f, 1));
        if (stage >= 2)
            Dummy(iso.Upright(1.1f, 0.75f));
        // The low wall or fence along the near edges comes last, as it stands in front of the
        // yard's props.
        if (stage >= 4)
        {
            iso.Rampart(new(0.25f, 2.2f), new(0.25f, 0.4f), 0.3f, 0.3f, style.Stone);
            iso.Rampart(new(1.5f, 0.25f), new(0.1f, 0.25f), 0.3f, 0.3f, style.Stone);
        }
        else
            iso.Fence(Hues.Wood, new(0.2f, 2.1f), new(0.2f, 0.2f), new(1.5f, 0.2f));

        // Takes the centre and subtracts half the 0.96 width to get the box's corner. The banner
        // and window hang from the top, so they move up as the height grows.
        void Tower(float x, float z, float height) =>
            iso.Box(x - 0.48f, z - 0.48f, 0.96f, 0.96f, height, style.Stone)
                .OnRight(wall => wall.Banner(0.5f, height - 0.2f, Hues.Red))
                .OnLeft(wall => wall.Windows(1, height - 0.7f))
                .Storey(0.2f, style.Stone, 0.09f)
                .Battlements(top => top.Flag(Hues.Red, 0.9f));
    }

    public static void Watchtower(Iso iso, Style style)
    {
        // Height of the legs or the shaft, without the cabin or parapet added above.
        var height = style.Grow(2, 3.1f);
        iso.Yard(2, style.Yard);
        if (style.Stage <= 2)
            Lookout(iso, style, height);
        else
        {
            // The wide foot is 0.8 high and carries the door. The shaft starts at 0.8 and is
            // height - 0.8 tall, so its top lands at height; a change to the foot must be made in
            // all these places.
            var tower = iso.Tower(1.05f, 1.05f, 0.72f, 0.8f, style.Stone);
            tower.Facing(0.5f, 0.8f).Door(0, 0.4f, 0.6f);
            tower = iso.Tower(1.05f, 1.05f, 0.6f, height - 0.8f, style.Stone, 0.8f, taper: 0.92f)
                .Banner(0.45f, Hues.Blue);
            if (style.Stage >= 4)
                tower.Windows(1.85f);
            // The storey juts out by 0.22 to form the platform. Beacon gets that platform as top
            // and so needs no position of its own.
            tower.Storey(0.35f, style.Stone, 0.22f).Battlements(top => Beacon(top, style));
        }
        iso.Bush(0.3f, 0.55f, 0.9f);
    }

    public static void HallOfWar(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, style.Roof(Color.Hex(0x454A5E)));
        // The later walls are the stage's stone mixed 40% toward iron; the bastions and statue
        // bases reuse it to match the hall.
        var walls = stage <= 2 ? Material.Logs : Material.Masonry(Color.Lerp(style.Stone.Color, Hues.Iron, 0.4f));
        var height = style.Grow(1.25f, 2.1f);
        iso.Yard(4, style.Yard);
        // The two right-hand bastions run from far to near and precede the hall; the one at the
        // left front follows it.
        if (stage >= 5)
            Bastion(3.35f, 3.3f, height + style.Grow(-1, 1.6f));
        if (stage >= 3)
            Bastion(3.35f, 1.5f, height + 0.3f);
        // The dark arch is drawn first and the smaller glowing one over it, which leaves a dark
        // rim. (stage + 1) / 3 gives no dormer at stage 1, one at stages 2 to 4 and two from 5.
        iso.Box(0.85f, 1.2f, 2.2f, 2.5f, height, walls)
            .OnLeft(wall =>
                wall.Banner(0.2f, height - 0.3f, Hues.Red)
                    .Window(0.45f, height - 0.95f, 0.5f, Hues.Flame)
                    .Banner(0.7f, height - 0.3f, Hues.Red)
            )
            .OnRight(wall =>
                wall.Archway(0.5f, 0.85f, 1.1f, Hues.Gloom)
                    .Archway(0.5f, 0.6f, 0.9f, Hues.Flame)
                    .Banner(0.14f, height - 0.15f, Hues.Red)
                    .Banner(0.86f, height - 0.15f, Hues.Red)
            )
            .Dormers((stage + 1) / 3)
            .GableRight(roof, 1.45f, stage >= 5 ? style.Trim : Hues.Red, Emblem.Shield);
        // Centred on the hall, 0.85 + 2.2 / 2 = 1.95, and just in front of its wall at z 1.2. The
        // height is 0.3 above the roof's 1.45.
        var apex = iso.Upright(1.95f, 1.1f, height + 1.75f, style.Grow(0.38f, 0.55f));
        Emblem.Swords.Draw(apex);
        iso.Floor.Rect(1.62f, 0.1f, 0.66f, 1.1f, Hues.Red);
        if (stage >= 4)
            Bastion(0.65f, 1.15f, height * 0.7f);
        else if (stage >= 2)
            Rack(iso.Upright(0.5f, 0.9f));
        // Both places lie 0.7 from the hall's centre line at 1.95, so the pair frames the red
        // carpet; the farther one comes first.
        foreach (var x in (float[])[2.65f, 1.25f])
            if (stage == 6)
                iso.Statue(x, 0.45f, Hues.Gold, walls.Color);
            else
                iso.Brazier(x, 0.45f);
        iso.Flag(3.7f, 0.3f, 1.5f, Hues.Red);

        // Here top is the height of the shaft alone. The fire uses the height handed to the
        // callback, which takes in the parapet storey of 0.22.
        void Bastion(float x, float z, float top) =>
            iso.Tower(x, z, 0.48f, top, walls)
                .Windows(0.7f)
                .Storey(0.22f, walls)
                .Battlements(tower => iso.Fire(x, z, tower.Top, 1.7f));
    }

    /// <summary>
    /// Serves stages 1 and 2: open timber legs first, then a solid stone base. Both end at height,
    /// where the same cabin is set.
    /// </summary>
    private static void Lookout(Iso iso, Style style, float height)
    {
        if (style.Stage == 2)
            iso.Box(0.5f, 0.5f, 1.1f, 1.1f, height, style.Stone)
                .OnRight(wall => wall.Door())
                .OnLeft(wall => wall.Banner(0.5f, height - 0.4f, Hues.Blue));
        else
        {
            // Feet are listed from the farthest corner to the nearest, so index 3 is the one in
            // front of the others.
            Vector3[] feet = [new(1.65f, 0, 1.65f), new(0.45f, 0, 1.65f), new(1.65f, 0, 0.45f), new(0.45f, 0, 0.45f)];
            // Gives the point a share of the way up a leg. The leg's head is its foot moved a
            // quarter of the way to the centre at 1.05 and lifted to height: 1.65 becomes 1.5 and
            // 0.45 becomes 0.6, so the legs lean inward.
            Vector3 Leg(int leg, float share) =>
                Vector3.Lerp(
                    feet[leg],
                    Vector3.Lerp(feet[leg], new(1.05f, 0, 1.05f), 0.25f) with
                    {
                        Y = height,
                    },
                    share
                );
            foreach (var leg in (int[])[0, 1, 2])
                iso.Beam(feet[leg], Leg(leg, 1), Hues.Wood, 0.11f);
            // Only the two sides that meet at the near leg are braced. Each gets two crosses, from
            // 0.1 to 0.5 and from 0.5 to 0.9 of the leg.
            foreach (var leg in (int[])[1, 2])
            foreach (var share in (float[])[0.1f, 0.5f])
            {
                iso.Beam(Leg(leg, share), Leg(3, share + 0.4f), Hues.Beam.Lit(0.15f), 0.05f);
                iso.Beam(Leg(3, share), Leg(leg, share + 0.4f), Hues.Beam.Lit(0.15f), 0.05f);
            }
            // The near leg waits until now so that it covers the ends of the braces.
            iso.Beam(feet[3], Leg(3, 1), Hues.Wood, 0.11f);
        }
        iso.Box(0.4f, 0.4f, 1.3f, 1.3f, 0.85f, style.Upper, height)
            .Windows(2, 2, 0.25f, 0.32f)
            .Hip(style.Roof(Hues.Blue), 0.95f, style.Trim)
            .Flag(Hues.Blue);
    }

    private static void Beacon(Round top, Style style)
    {
        // Stage 3 burns an open fire on the platform. Later stages enclose it in a lantern room,
        // 0.32 narrower than the platform, with a cone on top.
        if (style.Stage == 3)
        {
            top.Iso.Fire(top.X, top.Z, top.Top, 2.4f);
            return;
        }
        var lantern = top.Storey(0.85f, style.Upper with { Pattern = Pattern.Plain }, -0.32f).Windows(0.65f, 3, 0.48f);
        if (style.Stage >= 5)
            lantern = lantern.Storey(0.09f, style.Trim);
        lantern.Cone(style.Roof(Hues.Blue), style.Grow(0.5f, 1.5f)).Flag(Hues.Red, 0.6f);
    }

    /// <summary>
    /// The discs shrink from 0.29 to 0.065 and each covers the middle of the last, which leaves the
    /// rings. The legs go first so that the board hides where they meet.
    /// </summary>
    private static void Target(Pen pen) =>
        pen.Rod(new(-0.2f, 0), new(0, 0.5f), Hues.Wood, 0.04f)
            .Rod(new(0.2f, 0), new(0, 0.5f), Hues.Wood, 0.04f)
            .Disc(0, 0.48f, 0.29f, Hues.Cream, Pen.Outline)
            .Disc(0, 0.48f, 0.2f, Hues.Red, 0)
            .Disc(0, 0.48f, 0.13f, Hues.Cream, 0)
            .Disc(0, 0.48f, 0.065f, Hues.Red, 0);

    private static void Dummy(Pen pen) =>
        pen.Rod(default, new(0, 0.6f), Hues.Beam, 0.05f)
            .Rod(new(-0.27f, 0.5f), new(0.27f, 0.56f), Hues.Wood, 0.05f)
            .Oval(0, 0.42f, 0.13f, 0.19f, Hues.Straw, 0.04f)
            .Disc(0, 0.7f, 0.11f, Hues.Steel, 0.04f)
            .Disc(-0.25f, 0.46f, 0.12f, Hues.Red);

    private static void Rack(Pen pen)
    {
        // Each spear stands 0.18 to the right of the last and 0.08 higher, which makes the row
        // recede. The crossbar rises at nearly the same rate and is drawn last, over the shafts.
        for (var i = -1; i <= 1; i++)
            pen.At(i * 0.18f, i * 0.08f)
                .Rod(default, new(0.04f, 0.75f), Hues.Sawn, 0.025f)
                .Shape("M.04 .68L.1 .78L.05 .98L-.02 .78Z", Hues.Snow);
        pen.Rod(new(-0.3f, 0.25f), new(0.33f, 0.52f), Hues.Beam, 0.05f);
    }
}
