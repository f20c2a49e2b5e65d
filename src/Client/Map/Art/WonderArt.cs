/*
 * Paints the wonders on a caller's Iso, each inside a yard of 6 cells measured from a corner. The
 * yard comes first, then blocks and props roughly from high x and z to low, so that later pieces
 * cover those behind. Abbey and Temple take their stone from Style's stages, and the camp borrows
 * its tower from SiteArt.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>The wonders, on 6 x 6 cells.</summary>
internal static class WonderArt
{
    /// <summary>
    /// Read once, when the class is initialised, so Style.Stages must be filled by then, up to
    /// index 5 for Marble.
    /// </summary>
    private static readonly Material Limestone = Style.Stages[4].Stone;
    private static readonly Material Marble = Style.Stages[5].Stone;
    private static readonly Color Stained = Color.Hex(0x7FC4F0);

    public static void SmugglersCamp(Iso iso)
    {
        iso.Yard(6, Hues.Earth);
        iso.Rock(4.6f, 4.6f, 1.4f, 3, Hues.Granite);
        iso.Pine(2.6f, 5.5f, 1.2f);
        iso.Rock(5.2f, 2.9f, 0.8f, 1.6f, Hues.Granite);
        iso.Box(2.2f, 2.9f, 2.3f, 1.7f, 1.1f, Material.Stone)
            .OnRight(wall => wall.Archway(0.5f, 0.9f, 0.95f, Hues.Lamp))
            .Storey(0.9f, Material.Planks, 0.14f)
            .Windows(2, 3, 0.2f)
            .GableLeft(Material.Tiles(Hues.Teal), 1.2f, Hues.Beam, Emblem.Coin)
            .Flag(Hues.Purple, 1);
        SiteArt.Watchtower(iso, 0.8f, 5.1f, Hues.Teal);
        iso.Crane(5.2f, 1.6f, 2.2f, 0.9f, Material.Planks);
        iso.Tent(1.1f, 3.1f, 0.75f, 0.7f, Material.Striped(Hues.Purple), Hues.Gold);
        iso.Tent(3.9f, 1.1f, 0.75f, 0.7f, Material.Striped(Hues.Red), Hues.Gold);
        iso.Fire(2.3f, 1.9f, 0, 1.5f);
        iso.Crate(0.5f, 1.5f, 0.55f);
        // Smaller and raised to 0.5, so that it sits on the first crate, whose size is 0.55.
        iso.Crate(0.55f, 1.55f, 0.42f, 0.5f);
        iso.Barrel(0.6f, 1.1f, 1.4f);
        iso.Cart(2.2f, 0.4f, Hues.Gold);
        iso.Chest(1.3f, 0.6f);
        iso.Heap(0.7f, 0.5f, 0.35f, Hues.Gold);
    }

    public static void Abbey(Iso iso)
    {
        var roof = Material.Tiles(Hues.Purple.Lit(-0.1f));
        iso.Yard(6, Material.Masonry(Hues.Granite.Lit(0.15f)));
        iso.Patch(0.4f, 0.4f, 1.7f, 3, Hues.Grass.Lit(0.08f));
        iso.Box(0.7f, 3.9f, 1.9f, 1.5f, 1.5f, Limestone)
            .OnLeft(wall => wall.Window(0.5f, 0.4f, 0.9f, Stained))
            .OnRight(wall => wall.Columns(4, Hues.Cream))
            .GableLeft(roof, 1, Hues.Cream);
        // Starts at 2.5, which is 0.1 inside the wing that ends at 2.6, so no gap shows between
        // them. The tower begins exactly where this block ends, at 2.5 + 2 = 4.5.
        iso.Box(2.5f, 1.7f, 2, 3.8f, 2.2f, Limestone)
            .OnLeft(wall => wall.Windows(4, 0.9f, 0.95f, Stained))
            .OnRight(wall => wall.Door(0.5f, 0.8f, 1.2f).Badge(Emblem.Wheel, 0.5f, 1.75f, 0.36f))
            .GableRight(roof, 1.5f, Hues.Cream);
        iso.Box(4.5f, 1.2f, 1.15f, 1.15f, 3.1f, Limestone)
            .Windows(1, 1, 1.5f, 0.7f)
            .Storey(1, Limestone, 0.08f)
            .OnLeft(wall => wall.Archway(0.5f, 0.5f, 0.75f))
            .OnRight(wall => wall.Archway(0.5f, 0.5f, 0.75f))
            .Hip(roof, 2.1f, Hues.Gold)
            .Finial(Hues.Gold);
        iso.Oak(0.8f, 2.8f, 0.8f, Hues.Pink);
        iso.Fountain(1.3f, 1.3f, 0.5f, Hues.Cream);
        iso.Statue(4.3f, 0.6f, Hues.Gold, Hues.Cream);
        iso.Statue(2.6f, 0.6f, Hues.Gold, Hues.Cream);
    }

    public static void Temple(Iso iso)
    {
        iso.Yard(6, Material.Masonry(Hues.Cream.Darker(0.1f)));
        // Comes before the steps because it spans 5.1 to 5.7 and they reach 5.2, so they have to
        // cover its near corner.
        Obelisk(iso, 5.4f, 5.4f);
        var steps = iso.Box(0.8f, 0.8f, 4.4f, 4.4f, 0.25f, Marble)
            .Storey(0.25f, Marble, -0.25f)
            .Storey(0.25f, Marble, -0.25f);
        var hall = steps
            .Storey(1.8f, Hues.Slate, -0.25f)
            .OnLeft(wall => wall.Columns(6, Hues.Cream))
            .OnRight(wall => wall.Archway(0.5f, 1, 1.4f, Hues.Lamp).Columns(6, Hues.Cream))
            .Storey(0.3f, Marble, 0.15f)
            .Storey(0.1f, Hues.Gold, 0.06f)
            .Storey(0.1f, Hues.Cream, -0.12f);
        // Stands on the hall's roof: three steps of 0.25, the 1.8 hall and 0.5 of trim put
        // hall.Top at 3.05. Its middle, 3, is also that of the base, which runs from 0.8 to 5.2.
        iso.Tower(3, 3, 1.15f, 0.7f, Marble, hall.Top)
            .Windows(0.55f, 4)
            .Dome(Material.Tiles(Hues.Gold), 1.4f)
            .Finial(Hues.Gold);
        Obelisk(iso, 0.45f, 5.4f);
        Obelisk(iso, 5.4f, 0.45f);
        iso.Brazier(3.8f, 0.45f);
        iso.Brazier(2.2f, 0.45f);
    }

    /// <summary>
    /// Centred on x and z: 0.45 gives 0.15 to 0.75, just short of the temple's steps at 0.8.
    /// </summary>
    private static void Obelisk(Iso iso, float x, float z) =>
        iso.Box(x - 0.3f, z - 0.3f, 0.6f, 0.6f, 0.3f, Marble)
            .Storey(1.7f, Hues.Cream, -0.12f)
            .Hip(Hues.Gold, 0.6f, Hues.Gold);
}
