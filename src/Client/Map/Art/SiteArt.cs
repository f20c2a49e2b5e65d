/*
 * Paints map sites onto an Iso that the caller supplies, and keeps nothing between calls. Village
 * and Fort lay out yards of 4 and 5 cells measured from a corner, while Rune and Lair are centred
 * on the origin and so use negative coordinates. Pieces come roughly from high x and z to low, so
 * that nearer ones cover those behind them, and a new piece has to take its place in that order.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>Villages, runes, and where monsters and bandits live.</summary>
internal static class SiteArt
{
    private static readonly Color Magic = Color.Hex(0x7FE7FF);
    /// <summary>
    /// Also colours the walls of Watchtower, so a change shows in the smugglers' camp as well as in
    /// the lair and the fort.
    /// </summary>
    private static readonly Color Tarred = Color.Hex(0x5A4032);

    public static void Village(Iso iso)
    {
        iso.Yard(4, Hues.Earth);
        iso.Oak(3.4f, 3.4f, 1.1f);
        // Cottage brings walls, windows and a door but no roof, so the caller has to add one.
        Cottage(iso, 0.5f, 2.4f).GableRight(Material.Thatch, 0.85f, Hues.Beam).Chimney(0.75f, 3, 0.25f);
        Cottage(iso, 2.4f, 1.9f).GableLeft(Material.Tiles(Hues.Clay), 0.85f, Hues.Beam);
        Cottage(iso, 2.4f, 0.3f).GableLeft(Material.Thatch, 0.8f, Hues.Beam);
        iso.Fountain(1.4f, 1.35f, 0.38f, Hues.Granite);
        iso.Haystack(0.45f, 1.55f);
        iso.Fence(Hues.Wood, new(0.15f, 1.1f), new(0.15f, 0.15f), new(1.3f, 0.15f));
    }

    public static void Rune(Iso iso)
    {
        // Each smaller disc covers the middle of the one before: 0.7 over 0.8 leaves a Magic ring
        // 0.1 wide.
        iso.Floor.Disc(0, 0, 1.3f, Magic.WithAlpha(0.2f), 0)
            .Disc(0, 0, 1.05f, Hues.Granite.Lit(0.1f), Pen.Outline)
            .Disc(0, 0, 0.8f, Magic.Lit(-0.25f), 0)
            .Disc(0, 0, 0.7f, Hues.Granite.Lit(0.2f), 0);
        Menhir(iso, 0.6f, 0.6f, 1.25f);
        Menhir(iso, -0.5f, 0.75f, 0.85f);
        Menhir(iso, 0.75f, -0.5f, 0.85f);
        iso.Upright(0, 0, 0.3f).Disc(0, 0, 0.6f, Magic.WithAlpha(0.3f), 0);
        // The lines are in the wall's own units: 0.12 and 0.63 lie 0.12 from either end of the
        // 0.75 width, and 0.36 is the full height. Resizing the box means redrawing them.
        var chest = iso.Box(-0.45f, -0.35f, 0.75f, 0.5f, 0.36f, Hues.Purple)
            .OnRight(side => side.Pen.Glowing.Lines("M.12 0V.36M.63 0V.36M.37 .2V.32", Hues.Gold, 0.07f));
        chest.Storey(0.16f, Hues.Gold, 0.03f).Storey(0.08f, Hues.Purple.Lit(0.15f), -0.07f);
    }

    /// <summary>Low, so that the monster which wanders round it stands out.</summary>
    public static void Lair(Iso iso)
    {
        iso.Patch(-1.3f, -1.3f, 2.6f, 2.6f, Hues.Soil.Lit(0.12f));
        iso.Upright(0, 1.2f)
            .Shape("M-.14 0L-.06 .7L-.5 1.15L-.02 .9L.08 1.5L.12 .85L.55 1.1L.14 .62L.18 0Z", Tarred, Pen.Outline);
        iso.Rock(0.55f, 0.45f, 0.85f, 1, Hues.Slate.Lit(0.15f));
        // Drawn after the big rock and over it, which makes the dark shape look like an opening.
        iso.Upright(0.05f, -0.05f).Shape("M-.38 0Q-.36 .62 0 .64Q.36 .62 .38 0Q0 -.12 -.38 0Z", Hues.Gloom);
        iso.Rock(1, -0.6f, 0.3f, 0.3f, Hues.Slate.Lit(0.2f));
        Emblem.Skull.Draw(iso.Upright(-0.8f, 0.2f, 0.15f, 0.2f));
        iso.Upright(-0.3f, -0.8f).Rod(new(-0.18f, 0), new(0.18f, 0.1f), Hues.Cream, 0.05f);
    }

    public static void Fort(Iso iso, SpecialEventType season)
    {
        // An event without an arm of its own gets the last one. The roof colour goes to the hall,
        // the tent and both towers alike.
        var (ground, roof, banner) = season switch
        {
            SpecialEventType.Christmas or SpecialEventType.winter => (Hues.Snow, Hues.Snow, Hues.Blue),
            SpecialEventType.Halloween => (Hues.Slate, Hues.Flame, Hues.Purple),
            SpecialEventType.ThanksGiving => (Hues.Straw, Hues.Clay, Hues.Gold),
            SpecialEventType.Chinese => (Hues.Earth, Hues.Red, Hues.Gold),
            SpecialEventType.easter => (Hues.Grass.Lit(0.2f), Hues.Pink, Hues.Teal),
            _ => (Hues.Soil.Lit(0.15f), Color.Hex(0x8C2B26), Hues.Gloom),
        };
        iso.Yard(5, ground);
        iso.Palisade(new(4.5f, 4.5f), new(0.5f, 4.5f), 1.1f);
        iso.Palisade(new(4.5f, 4.5f), new(4.5f, 0.5f), 1.1f);
        // Details go on the storey added last: the archway on the 1.7 high ground floor, the badge
        // and windows on the logs above it.
        iso.Box(2.3f, 2.3f, 1.7f, 1.7f, 1.7f, Material.Boards(Tarred))
            .OnRight(wall => wall.Archway(0.5f, 0.6f, 0.9f, Hues.Flame))
            .Storey(0.9f, Material.Logs, 0.18f)
            .OnLeft(wall => wall.Badge(Emblem.Skull, 0.5f, 0.35f, 0.42f))
            .OnRight(wall => wall.Windows(2, 0.15f))
            .Hip(Material.Tiles(roof), 1.3f, Hues.Beam)
            .Flag(banner, 1);
        iso.Tent(1.45f, 2.2f, 0.55f, 0.5f, Material.Striped(roof), banner);
        iso.Fire(2.4f, 1.3f, 0, 1.6f);
        Watchtower(iso, 0.5f, 4.5f, roof);
        Watchtower(iso, 4.5f, 0.5f, roof);
        // The near walls wait until the towers are drawn, and start at 4 because a tower at 4.5
        // reaches down to 4.15.
        iso.Palisade(new(0.5f, 4), new(0.5f, 0.5f), 1);
        // Together with the piece that starts at 1.8 this leaves a gate 1.3 wide, with a sign at
        // either side.
        iso.Palisade(new(4, 0.5f), new(3.1f, 0.5f), 1);
        iso.Sign(3, 0.4f, Emblem.Skull, 1.4f);
        iso.Palisade(new(1.8f, 0.5f), new(0.5f, 0.5f), 1);
        iso.Sign(1.9f, 0.4f, Emblem.Skull, 1.4f);
    }

    /// <summary>
    /// Takes the middle of the tower, whereas Box takes a corner: 4.5 gives 4.15 to 4.85.
    /// </summary>
    public static void Watchtower(Iso iso, float x, float z, Color roof) =>
        iso.Box(x - 0.35f, z - 0.35f, 0.7f, 0.7f, 1.3f, Material.Boards(Tarred))
            .Storey(0.55f, Material.Logs, 0.12f)
            .Windows(1, 1, 0.08f, 0.3f)
            .Hip(Material.Tiles(roof), 0.7f, Hues.Beam);

    private static Block Cottage(Iso iso, float x, float z) =>
        iso.Box(x, z, 1.25f, 1.15f, 0.8f, Material.Timbering)
            .OnLeft(wall => wall.Windows(1, 0.25f))
            .OnRight(wall => wall.Door(0.5f, 0.4f, 0.55f));

    private static void Menhir(Iso iso, float x, float z, float size)
    {
        iso.Shadow(x, z, 0.22f * size, size);
        iso.Upright(x, z, 0, size)
            .Shape("M-.24 0L-.27 .7L-.1 1.1L.16 1.02L.27 .6L.22 0Q0 -.1 -.24 0Z", Hues.Slate.Lit(0.25f), Pen.Outline)
            .Shape("M.1 -.04L.14 1L.25 .6L.2 0Z", Hues.Slate, 0)
            .Lines("M-.1 .25V.85L.06 .7L-.1 .55L.06 .3", Magic, 0.06f);
    }
}
