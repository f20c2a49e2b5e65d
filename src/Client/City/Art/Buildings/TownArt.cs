namespace tovo.City.Art;

/// <summary>Where the townsfolk live, drink and keep their goods.</summary>
internal static class TownArt
{
    private static readonly Color Shingle = Color.Hex(0x9A5B36);
    private static readonly Color Wine = Color.Hex(0xA8354F);

    public static void House(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, style.Roof(Hues.Clay));
        iso.Yard(3, style.Yard);
        // The far corner holds an oak up to stage 2, stands empty at stage 3 and gets the round
        // tower from stage 4, so the two never share the spot.
        if (stage <= 2)
            iso.Oak(2.5f, 2.3f, 0.85f);
        if (stage == 1)
            iso.LogPile(2.15f, 0.8f, 0.7f, 2);
        if (stage >= 4)
            iso.Tower(2.35f, 2.35f, 0.45f, style.Grow(1.5f, 2.3f), style.Stone)
                .Windows(0.65f)
                .Cone(roof, 1.2f)
                .Finial(style.Trim);
        // This side wing takes over from the log pile at stage 2. Its walls jump from 0.85 to 1.4
        // at stage 5 instead of growing step by step.
        if (stage >= 2)
            iso.Box(2, 1, 0.8f, 1.1f, stage >= 5 ? 1.4f : 0.85f, style.Lower)
                .OnRight(wall => wall.Windows(1))
                .GableLeft(roof, 0.6f, style.Trim);

        var house = iso.Box(0.5f, 0.75f, 1.55f, 1.85f, 1, style.Lower)
            .OnRight(wall => wall.Door(0.32f, color: stage >= 3 ? Hues.Teal : null).Window(0.75f, 0.3f))
            .OnLeft(wall => wall.Windows(2).FlowerBox(0.27f, 0.28f).FlowerBox(0.73f, 0.28f));
        // Reassigning house makes the dormers, gable and chimney below sit on the upper storey. At
        // stages 1 and 2 they sit on the ground-floor box.
        if (stage >= 3)
            house = house.Storey(0.85f, style.Upper, 0.1f).Windows(2, 2, 0.15f);
        house
            .Dormers(stage is 3 or 4 ? 1 : 0)
            .GableRight(roof, style.Grow(0.95f, 1.2f), style.Trim)
            .Chimney(1.12f, 2.15f, 0.1f);
        // The turret starts at height 0.95, just under the top of the 1-high ground floor, and is
        // centred on that box's corner (0.5, 0.75), so it juts out from the upper wall.
        if (stage >= 5)
            iso.Tower(0.5f, 0.75f, 0.3f, stage == 6 ? 1.3f : 0.9f, style.Stone, 0.95f)
                .Windows(0.6f)
                .Cone(roof, 0.85f, 0.1f)
                .Finial(style.Trim);

        if (stage == 6)
            iso.Fountain(2.45f, 0.5f, 0.36f, style.Stone.Color);
        else if (stage >= 4)
            iso.Bush(2.5f, 0.55f, 1.2f, Hues.Red);
        else
            iso.Fence(stage == 1 ? Hues.Wood : Hues.Cream, new(2.8f, 0.9f), new(2.8f, 0.2f), new(1.6f, 0.2f));
        iso.Bush(0.3f, 0.4f, 0.9f, Hues.Pink);
    }

    public static void Storehouse(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, style.Roof(Shingle));
        iso.Yard(3, style.Yard);
        // The rear silo comes a stage later than the side one, which replaces a crate at stage 2.
        // The rear one is issued first because it stands deeper in the yard.
        if (stage >= 3)
            Silo(2.35f, 2.35f, style.Grow(1.4f, 2.8f));
        if (stage >= 2)
            Silo(2.5f, 1.15f, style.Grow(0.9f, 2));
        else
            iso.Crate(2.15f, 1, 0.55f);
        // Integer division sets the counts: stage / 2 + 1 gives 1, 2, 2, 3, 3, 4 windows for
        // stages 1 to 6, and stage / 3 gives no dormer at stages 1 and 2, one at 3 to 5 and two at
        // 6.
        iso.Box(0.3f, 0.95f, 1.75f, 1.85f, style.Grow(1.1f, 1.75f), stage <= 2 ? Material.Planks : style.Lower)
            .OnLeft(wall => wall.Windows(stage / 2 + 1, style.Grow(0.4f, 0.95f), 0.28f, Hues.Gloom))
            .OnRight(BarnDoors)
            .Dormers(stage / 3)
            .GableRight(roof, 0.95f, style.Trim, stage >= 4 ? Emblem.Shield : null);

        iso.Barrel(2.65f, 0.5f);
        iso.Barrel(2.25f, 0.4f);
        iso.Sack(1.85f, 0.45f);
        if (stage >= 5)
            iso.Chest(1.1f, 0.15f);
        iso.Crate(0.2f, 0.5f, 0.4f);
        iso.Crate(0.25f, 0.1f);
        if (stage >= 3)
            iso.Crate(0.23f, 0.45f, 0.34f, 0.36f);

        // It captures stage, roof and style, so both silos change together: planks up to stage 3
        // and stone from 4, with an iron band that turns to the trim at stage 5.
        void Silo(float x, float z, float height) =>
            iso.Tower(x, z, 0.47f, height, stage <= 3 ? Material.Planks : style.Stone)
                .Windows(0.6f, 1, 0.26f)
                .Storey(0.08f, stage >= 5 ? style.Trim : Hues.Iron, 0.03f)
                .Dome(roof, 0.45f)
                .Finial(style.Trim);
    }

    public static void Tavern(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, style.Roof(Wine));
        var upper = stage == 1 ? style.Upper : Material.Timbering;
        iso.Yard(3, style.Yard);
        if (stage >= 5)
            iso.Box(1.9f, 1.9f, 0.85f, 0.85f, style.Grow(1, 3), style.Stone)
                .Storey(0.7f, upper)
                .Windows(1, 1, 0.15f)
                .Hip(roof, 1.1f, style.Trim)
                .Flag(Hues.Gold, 0.5f);
        var inn = iso.Box(0.45f, 1.15f, 2.25f, 1.55f, 1.05f, style.Lower)
            .OnLeft(wall => wall.Windows(2))
            .OnRight(wall => wall.Archway(0.28f, 0.48f, 0.72f, Hues.Lamp).Window(0.6f, 0.3f).Window(0.84f, 0.3f));
        // From stage 2 the inn becomes its upper storey, which is what the dormers, gable and
        // chimney are then built on.
        if (stage >= 2)
            inn = inn.Storey(style.Grow(0.6f, 1), upper, 0.12f).Windows(2, 3, 0.12f);
        inn.Dormers(stage is 2 or 3 ? 2 : 0).GableLeft(roof, 1.1f, style.Trim, Emblem.Mug).Chimney(2.2f, 1.75f, 0.12f);
        // The front bay is 0.45 deep and starts at z 0.7, so it ends at 1.15, exactly where the
        // inn's front wall begins. Move the two together. Dormers stop at stage 3, before this
        // bay's own gable appears.
        if (stage >= 4)
            iso.Box(1.75f, 0.7f, 0.9f, 0.45f, 1.7f, upper)
                .OnRight(wall => wall.Windows(1).Windows(1, 1.05f))
                .GableRight(roof, 0.6f, style.Trim);
        if (stage >= 3)
            iso.Awning(0.55f, 0.7f, 1.1f, 0.45f, 0.85f, Material.Striped(Hues.Green));
        iso.Sign(2.8f, 0.3f, Emblem.Mug, 1.25f, 0.36f);
        iso.Barrel(2.2f, 0.35f, 1.1f);
        iso.Barrel(1.8f, 0.3f);
        // A table: a thin leg 0.25 high with a wide 0.06 top makes 0.31, which is the height given
        // to Upright below for the two mugs. Change one and the mugs float or sink.
        iso.Tower(0.55f, 0.45f, 0.06f, 0.25f, Hues.Beam).Storey(0.06f, Hues.Wood, 0.24f);
        iso.Upright(0.55f, 0.45f, 0.31f)
            .Rect(-0.15f, -0.03f, 0.1f, 0.14f, Hues.Gold)
            .Rect(0.05f, 0, 0.1f, 0.14f, Hues.Cream);
    }

    public static void BuildersHut(Iso iso, Style style)
    {
        var stage = style.Stage;
        iso.Yard(2, style.Yard);
        // Up to stage 2 the stage itself is passed as the log pile's last argument, so the pile
        // changes with it. The crane takes its place from stage 3.
        if (stage >= 3)
            iso.Crane(1.75f, 0.9f, style.Grow(1.2f, 2.1f), 0.6f, Hues.Cream);
        else
            iso.LogPile(1.45f, 0.55f, 0.7f, stage);
        var hut = iso.Box(0.25f, 0.6f, 1.15f, 1.2f, stage >= 4 ? 0.85f : 0.95f, style.Lower)
            .OnLeft(wall => wall.Windows(1))
            .OnRight(wall => wall.Door());
        if (stage >= 4)
            hut = hut.Storey(style.Grow(0.3f, 0.85f), style.Upper).Windows(1, 1, 0.08f, 0.32f);
        // The roofed solid is kept because the hammer sign is placed by its middle and its Top.
        // Taken before this call, Top would be that of the walls.
        hut = hut.GableRight(style.Roof(Hues.Flame), 0.8f, style.Trim);
        iso.Sign(hut.MidX, hut.MidZ, Emblem.Hammer, 0.4f, 0.42f, hut.Top);

        iso.Box(1.2f, 0.12f, 0.65f, 0.28f, 0.2f, Material.Logs with { Color = Hues.Sawn });
        iso.Crate(0.12f, 0.12f, 0.3f);
    }

    /// <summary>
    /// The pen is moved to the middle of the wall's foot, so the doors stay centred whatever the
    /// wall's width. The path draws a frame, a cross on each half and the line where the leaves
    /// meet.
    /// </summary>
    private static void BarnDoors(Face wall) =>
        wall
            .Pen.At(wall.Width / 2, 0)
            .Rect(-0.5f, 0, 1, 0.9f, Hues.Red, Pen.Outline)
            .Lines("M-.45 .04H.45V.85H-.45ZL0 .85L.45 .04M-.45 .85L0 .04L.45 .85M0 .04V.85", Hues.Cream, 0.045f);
}
