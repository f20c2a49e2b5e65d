/*
 * Draws the editor's items from boxes, towers and flat upright shapes, one method for each
 * picture, which EditorItems refers to by kind. Coordinates are in tiles from the footprint's
 * corner, and where a method lays a yard, its size equals the item's size in EditorItems. Pieces
 * are mostly drawn from the high x and z corner towards the low one, because what is painted later
 * covers what is already there. The methods keep no state besides the shared colours, so they can
 * run in any order.
 */
namespace tovo.City.Art;

/// <summary>The things of the offline editor that the game's own city has no building for.</summary>
internal static class EditorArt
{
    /// <summary>Where the tower's archer stands.</summary>
    private const float Platform = 1.35f;

    private static readonly Color Elixir = Color.Hex(0xE055C8);
    private static readonly Color Glass = Color.Hex(0xCDE9F2);
    private static readonly Color Emerald = Color.Hex(0x3ED08A);

    public static void Boat(Iso iso)
    {
        // The yard's 3 must match the boat's size in EditorItems, or the water would not fill the
        // footprint.
        iso.Yard(3, Hues.Water);
        // The planks span x 2.3 to 2.85 and z 0.2 to 2.7, a strip along one edge that stays inside
        // the three tiles; the barrel's centre falls on it.
        iso.Box(2.3f, 0.2f, 0.55f, 2.5f, 0.12f, Material.Planks);
        iso.Barrel(2.58f, 2.2f);
        // One pen draws the whole boat back to front: mast, flag and sail first, then the hull,
        // whose outline hides the foot of the mast, and last the discs along its side.
        iso.Upright(1.3f, 1.3f)
            .Rod(new(0, 0.2f), new(0, 2.5f), Hues.Beam, 0.06f)
            .Shape("M0 2.55L.55 2.42L0 2.28Z", Hues.Red)
            .Shape("M-.7 2.15H.7Q1.05 1.5 .7 .85H-.7Q-.4 1.5 -.7 2.15Z", Hues.Cream, Pen.Outline)
            .Shape("M-.2 2.15H.25Q.58 1.5 .25 .85H-.2Q.1 1.5 -.2 2.15Z", Hues.Red, 0)
            .Shape(
                "M-1.35 .85Q-1.1 .42 -.6 .42H.6Q1.1 .42 1.45 .95Q1.35 -.3 .5 -.3H-.6Q-1.3 -.3 -1.35 .85Z",
                Hues.Wood,
                Pen.Outline
            )
            .Lines("M-1.2 .25Q0 0 1.25 .28M-1 -.05Q0 -.2 1.02 -.04", Hues.Beam)
            .Disc(-0.5f, 0.3f, 0.16f, Hues.Gold)
            .Disc(0, 0.28f, 0.16f, Hues.Blue)
            .Disc(0.5f, 0.3f, 0.16f, Hues.Gold);
    }

    public static void Camp(Iso iso)
    {
        iso.Yard(4, Hues.Earth);
        // The large tent is at the far corner and comes first. The two small ones mirror each
        // other across the diagonal, at (1.1, 3.2) and (3.2, 1.1).
        iso.Tent(3.1f, 3.1f, 0.7f, 0.75f, Material.Striped(Hues.Red), Hues.Gold);
        iso.Tent(1.1f, 3.2f, 0.55f, 0.6f, Material.Striped(Hues.Blue), Hues.Red);
        iso.Tent(3.2f, 1.1f, 0.55f, 0.6f, Material.Striped(Hues.Blue), Hues.Red);
        iso.Brazier(1.8f, 1.8f);
        iso.Crate(0.3f, 2);
        iso.Barrel(2.2f, 0.45f);
    }

    public static void Cannon(Iso iso)
    {
        // There is no yard here. The slab leaves a margin of 0.1 on each side of the two tiles
        // (0.1 + 1.8 = 1.9), and its height of 0.2 is the base that the gun's pen starts from.
        iso.Box(0.1f, 0.1f, 1.8f, 1.8f, 0.2f, Material.Stone);
        var gun = iso.Upright(1, 1, 0.2f);
        gun.Shape("M-.85 -.1L-.1 .55H.35L.2 .1L-.6 -.2Z", Hues.Wood, Pen.Outline);
        // The barrel is drawn around its own origin and tilted as a whole by the last argument,
        // 0.35, so its parts can be changed without working out the slope.
        gun.At(0, 0.58f, 1, 0.35f)
            .Disc(-0.68f, 0, 0.1f, Hues.Iron)
            .Shape("M-.4 .27L.9 .18V-.18L-.4 -.27C-.75 -.27 -.75 .27 -.4 .27Z", Hues.Iron, Pen.Outline)
            .Lines("M-.35 .15L.8 .09", Hues.Steel, 0.05f)
            .Rect(0.82f, -0.24f, 0.15f, 0.48f, Hues.Gold)
            .Rect(0.2f, -0.25f, 0.09f, 0.5f, Hues.Gold);
        // The wheel comes after the carriage and barrel so that it covers them.
        Emblem.Wheel.Draw(gun.At(0.05f, 0.12f, 0.4f));
        gun.Disc(0.72f, -0.08f, 0.13f, Hues.Gloom).Disc(0.55f, -0.22f, 0.13f, Hues.Gloom);
    }

    public static void Tower(Iso iso)
    {
        iso.Yard(2, Hues.Earth);
        // The shaft ends 0.2 below Platform, at 1.15, so a change to Platform moves the tower's
        // height with it.
        iso.Tower(1, 1, 0.62f, Platform - 0.2f, Material.Stone, taper: 0.9f)
            .Banner(0.15f, Hues.Green, 0.7f)
            .Battlements();
    }

    public static void ElixirCollector(Iso iso)
    {
        iso.Yard(3, Hues.Earth);
        iso.Box(1.7f, 1.7f, 1, 1, 1, Material.Stone)
            .OnRight(wall => wall.Door())
            .GableRight(Material.Tiles(Hues.Purple), 0.6f, Hues.Beam);
        iso.Tower(1, 1.4f, 0.55f, 0.3f, Material.Stone);
        // The flask starts at 0.3, the height of the stone base under it. At scale 0.7 its 2.3
        // units reach up to about 1.91, just under the pipe, which starts at 2.
        Flask(iso.Upright(1, 1.4f, 0.3f, 0.7f));
        iso.Upright(1, 1.4f)
            .Rod(new(0, 2), new(0.95f, 1.5f), Hues.Clay, 0.09f)
            .Rod(new(0.95f, 1.5f), new(0.95f, 0.5f), Hues.Clay, 0.09f);
        iso.Barrel(1.95f, 0.95f, 1.3f);
    }

    public static void ElixirStorage(Iso iso)
    {
        iso.Yard(3, Hues.Earth);
        iso.Tower(1.5f, 1.5f, 1.05f, 0.3f, Material.Stone);
        // The same flask at scale 1.15 starts at 0.15, half the height of the base, and so reaches
        // about 2.8.
        Flask(iso.Upright(1.5f, 1.5f, 0.15f, 1.15f));
        iso.Barrel(2.55f, 0.4f);
    }

    public static void GoldMine(Iso iso)
    {
        iso.Yard(3, Hues.Earth);
        // Rocks first, then the planked entrance, then the cart and heap in front, so that each
        // covers the foot of what is behind it.
        iso.Rock(2, 2, 0.95f, 1.6f, Hues.Granite);
        iso.Rock(0.9f, 2.1f, 0.65f, 0.9f, Hues.Granite);
        iso.Box(1.3f, 1.05f, 1.1f, 0.5f, 0.95f, Material.Planks).OnRight(wall => wall.Archway(0.5f, 0.7f, 0.8f));
        iso.Cart(1.6f, 0.35f, Hues.Gold);
        iso.Heap(0.65f, 0.9f, 0.45f, Hues.Gold);
    }

    public static void GoldStorage(Iso iso)
    {
        iso.Yard(3, Material.Stone);
        // The heap is drawn in the callback because it takes its place and height from the
        // finished roof: the middle of the box at height 0.75.
        iso.Box(0.6f, 0.8f, 2, 1.9f, 0.75f, Material.Stone)
            .OnRight(wall => wall.Badge(Emblem.Coin, 0.5f, 0.38f))
            .Battlements(top => iso.Heap(top.MidX, top.MidZ, 0.85f, Hues.Gold, top.Top));
        iso.Chest(1.9f, 0.2f);
        iso.Sack(0.5f, 0.4f, Hues.Gold);
    }

    public static void Gems(Iso iso)
    {
        iso.Rock(1, 1, 0.8f, 0.35f, Hues.Granite);
        // The two side crystals lean by opposite amounts, and the upright one comes last to stand
        // in front of them. Each gets a full outline and then a lighter left half as its lit face.
        foreach (
            var (x, size, lean) in (ReadOnlySpan<(float, float, float)>)
                [(-0.3f, 0.75f, 0.5f), (0.3f, 0.85f, -0.5f), (0, 1.15f, 0)]
        )
            iso.Upright(1, 1, 0.1f)
                .At(x, 0, size, lean)
                .Shape("M-.18 0L-.27 .9L0 1.25L.27 .9L.18 0L0 -.08Z", Emerald, Pen.Outline)
                .Shape("M-.16 .02L-.24 .89L0 1.2V-.04Z", Emerald.Lit(0.45f), 0);
    }

    public static void Windmill(Iso iso)
    {
        iso.Yard(2, Hues.Earth);
        RuralArt.Windmill(iso, Style.Stages[3], 1, 1.1f);
        iso.Sack(1.6f, 0.3f);
    }

    /// <summary>
    /// The flask runs from about 0 to 2.3 in the pen's units. Glass and liquid are arcs around the
    /// same centre, near y 0.85, with radii 0.86 and 0.78, which leaves a rim of glass about 0.08
    /// wide. The liquid is cut off at y 1.1, where it is 0.74 wide to each side, so the oval of its
    /// surface has that same half width; change these numbers together.
    /// </summary>
    private static void Flask(Pen pen) =>
        pen.Shape("M-.22 2.1V1.68A.86 .86 0 1 1 .22 1.68V2.1Z", Glass, Pen.Outline)
            .Shape("M-.74 1.1A.78 .78 0 1 1 .74 1.1Z", Elixir, 0)
            .Oval(0, 1.1f, 0.74f, 0.17f, Elixir.Lit(0.35f), 0)
            .Oval(-0.42f, 0.65f, 0.1f, 0.2f, Color.White, 0)
            .Rect(-0.3f, 2.05f, 0.6f, 0.25f, Hues.Wood);
}
