/*
 * Draws a marketplace, a gold shop and a black market, each as a yard, a main building that
 * changes with style.Stage, and loose goods around it. The main building is held in a local that
 * moves up to each new storey or roof, so signs, flags and domes can be placed from its MidX, MidZ
 * and Top. Most if/else pairs swap a humble prop for a grander one as the stage rises. The
 * marketplace and gold shop take wall materials from the style, while the black market brings its
 * own.
 */
namespace tovo.City.Art;

/// <summary>Where things are bought and sold.</summary>
internal static class TradeArt
{
    private static readonly Color Night = Color.Hex(0x533B85);
    private static readonly Color WitchLight = Color.Hex(0x7DF0B0);

    public static void Marketplace(Iso iso, Style style)
    {
        var (stage, roof) = (style.Stage, style.Roof(Color.Hex(0xE39A2B)));
        iso.Yard(4, style.Yard);
        if (stage == 1)
            iso.Tent(2.9f, 2.9f, 0.85f, 0.75f, Material.Striped(Hues.Flame), Hues.Red);
        else
        {
            // From here hall means whatever is topmost: box, storey, roof, then clock tower. The
            // flag after these steps therefore lands on the highest part at each stage.
            var hall = iso.Box(1.9f, 2.2f, 1.85f, 1.55f, 1.05f, style.Lower).OnLeft(Arcade).OnRight(Arcade);
            if (stage >= 3)
                hall = hall.Storey(0.85f, style.Upper, 0.1f).Windows(2, 3, 0.15f);
            hall = hall.Hip(roof, 1, style.Trim);
            // The clock tower is centred on the hall, as 0.3 is half its width of 0.6. Its foot is
            // 0.35 below the roof's Top, which sinks it into the slopes so that no gap shows under
            // it.
            if (stage >= 4)
                hall = iso.Box(
                        hall.MidX - 0.3f,
                        hall.MidZ - 0.3f,
                        0.6f,
                        0.6f,
                        style.Grow(0.3f, 1.2f),
                        style.Stone,
                        hall.Top - 0.35f
                    )
                    .OnLeft(Clock)
                    .OnRight(Clock)
                    .Hip(roof, 0.7f, style.Trim);
            hall.Flag(Hues.Red);
        }
        iso.Stall(0.3f, 2.75f, Material.Striped(Hues.Blue), Hues.Gold);
        iso.Stall(2.75f, 0.95f, Material.Striped(Hues.Red), Hues.Grass);
        iso.Barrel(3.6f, 0.45f);
        iso.Sack(3.15f, 0.4f, Hues.Red);
        // The middle of the square holds a cart up to stage 3 and a fountain from stage 4, in gold
        // at stage 6.
        if (stage >= 4)
            iso.Fountain(1.75f, 1.55f, 0.5f, stage == 6 ? Hues.Gold : style.Stone.Color);
        else
            iso.Cart(1.6f, 1.2f, Hues.Flame);
        if (stage >= 3)
            iso.Stall(0.2f, 1.35f, Material.Striped(Hues.Green), Hues.Red);
        else
            iso.Crate(0.4f, 1.7f, 0.45f);
        if (stage >= 5)
            iso.Stall(1.5f, 0.1f, Material.Striped(Hues.Purple), Hues.Flame);
        else
            iso.Sack(1.9f, 0.4f);
        iso.Sack(0.85f, 0.4f, Hues.Flame);
        iso.Crate(0.25f, 0.3f);
        iso.Heap(0.43f, 0.48f, 0.17f, Hues.Red, 0.32f);

        static void Arcade(Face wall) =>
            wall.Archway(0.2f, 0.36f, 0.7f).Archway(0.5f, 0.36f, 0.7f).Archway(0.8f, 0.36f, 0.7f);

        // Measured down from the top of the wall, so the clock keeps its distance from the eaves
        // while Grow changes the tower's height.
        static void Clock(Face wall) => wall.Badge(Emblem.Clock, 0.5f, wall.Height - 0.42f, 0.21f);
    }

    /// <summary>A goldsmith's shop, built against the seam that supplies it.</summary>
    public static void GoldShop(Iso iso, Style style)
    {
        // The roof is a fixed green tile that does not pass through style.Roof, so the style has
        // no say in its colour. The band under the dome reuses the same colour.
        var (stage, roof) = (style.Stage, Material.Tiles(Color.Hex(0x2F8A57)));
        iso.Yard(3, style.Yard);
        iso.Rock(2.4f, 1.35f, 0.6f, style.Grow(1.2f, 1.7f), Color.Hex(0x9C8468));
        // Nuggets stuck on the rock, the last value of each being its height above the ground. The
        // third shares the rock's centre and rises through Grow as the rock does, ending at 1.55
        // against 1.7, so it stays near the peak.
        foreach (
            var (x, z, y) in ((float, float, float)[])
                [(2.55f, 0.95f, 0.35f), (2.35f, 1.05f, 0.8f), (2.4f, 1.35f, style.Grow(1.1f, 1.55f))]
        )
            iso.Rock(x, z, 0.17f, 0.22f, Hues.Gold, y);
        var shop = iso.Box(0.35f, 1.05f, 1.55f, 1.65f, 1.1f, style.Lower)
            .OnLeft(wall => wall.Windows(2))
            .OnRight(wall => wall.Door(0.25f).Archway(0.68f, 0.55f, 0.7f, Hues.Lamp));
        if (stage >= 3)
            shop = shop.Storey(style.Grow(0.45f, 0.95f), style.Upper).Windows(2, 2, 0.1f, 0.34f);
        // The shop ends in a dome from stage 5 and in a hip roof before that. Each branch places
        // its own coin sign, since the sign must stand on the Top of whichever was built.
        if (stage >= 5)
        {
            // The thin band becomes the new shop, so the drum of the dome starts from the top of
            // the band and not from the wall below it.
            shop = shop.Storey(0.12f, roof.Color);
            // Grow's lower bound is negative, but only stages 5 and 6 reach this line. Lowering
            // the threshold above would need a new range here.
            var dome = iso.Tower(shop.MidX, shop.MidZ, 0.72f, style.Grow(-0.5f, 0.55f), style.Stone, shop.Top)
                .Dome(Material.Tiles(Hues.Gold), 0.65f);
            iso.Sign(dome.X, dome.Z, Emblem.Coin, 0.4f, 0.34f, dome.Top);
        }
        else
        {
            shop = shop.Hip(roof, 0.95f, Hues.Gold);
            iso.Sign(shop.MidX, shop.MidZ, Emblem.Coin, 0.4f, 0.38f, shop.Top);
        }
        iso.Awning(0.4f, 0.6f, 1.45f, 0.45f, 0.88f, Material.Striped(Hues.Gold.Darker(0.08f)));
        iso.Heap(2.55f, 0.45f, style.Grow(0.26f, 0.4f), Hues.Gold);
        if (stage >= 2)
            iso.Chest(1.65f, 0.15f);
        iso.Sack(0.35f, 0.4f, Hues.Gold);
        if (stage >= 4)
            iso.Heap(0.8f, 0.25f, 0.22f, Hues.Gold);
    }

    public static void BlackMarket(Iso iso, Style style)
    {
        // Only Stage and Grow are read from the style. Its yard, walls, roof and trim are ignored,
        // so a change to those does not show on this building.
        var (stage, cloth, planks) = (
            style.Stage,
            new Material(Night, Pattern.Planks),
            Material.Boards(Color.Hex(0x5C4A48))
        );
        // The ground turns from earth to masonry at stage 3, the same stage at which the den
        // replaces the tent.
        iso.Yard(3, stage < 3 ? Hues.Earth.Lit(-0.25f) : Material.Masonry(Hues.Granite.Lit(-0.3f)));
        if (stage >= 4)
            iso.Tower(2.35f, 2.3f, 0.45f, style.Grow(0.9f, 2.7f), Material.Masonry(Hues.Iron))
                .Windows(0.6f)
                .Onion(Hues.Purple, 1.2f)
                .Finial(Hues.Gold);
        if (stage >= 3)
        {
            var den = iso.Box(0.35f, 1.45f, 1.5f, 1.3f, 1.05f, planks)
                .OnLeft(wall => wall.Windows(2, glass: WitchLight))
                .OnRight(wall => wall.Archway(0.4f, 0.5f, 0.75f));
            // The second storey replaces den so that the gable rises from it. The windows are set
            // again because those above belong to the lower wall.
            if (stage >= 5)
                den = den.Storey(0.7f, planks, 0.12f).OnLeft(wall => wall.Windows(2, 0.1f, glass: WitchLight));
            den.GableRight(Material.Tiles(Night), 1.25f, stage >= 5 ? Hues.Gold : Hues.Purple, Emblem.Skull);
        }
        else
            iso.Tent(1.3f, 1.9f, style.Grow(0.85f, 1.4f), style.Grow(0.8f, 1.6f), cloth, Hues.Gloom);
        if (stage >= 2)
            iso.Stall(1.8f, 0.45f, Material.Striped(Night), WitchLight);
        else
            iso.Crate(2.2f, 0.7f, 0.5f);
        // The skull sign goes at stage 3 because the den's gable then carries the same emblem. A
        // lantern takes its place.
        if (stage <= 2)
            iso.Sign(0.3f, 1, Emblem.Skull, 0.9f, 0.27f);
        else
            iso.Lantern(0.25f, 1, WitchLight);
        iso.Chest(0.95f, 0.3f);
        if (stage == 6)
            iso.Heap(0.4f, 0.4f, 0.3f, Hues.Purple.Lit(0.2f));
        else
            iso.Barrel(0.4f, 0.4f);
    }
}
