using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>The arena's loot, its ruins and its lava.</summary>
internal sealed class ArenaArt : ISpriteSource
{
    private const int Crusts = 6;
    private static readonly Color Crust = Color.Hex(0x5A2018);

    public static void Loot(Iso iso)
    {
        iso.Yard(3, Hues.Earth);
        iso.Tent(2.1f, 2.1f, 0.75f, 0.7f, Material.Striped(Hues.Purple), Hues.Gold);
        iso.Crate(0.5f, 2.1f, 0.55f);
        iso.Crate(0.58f, 2.18f, 0.4f, 0.55f);
        iso.Barrel(2.5f, 0.8f, 1.4f);
        Strongbox(iso, 0.7f, 0.7f);
        iso.Heap(0.4f, 0.35f, 0.3f, Hues.Gold);
    }

    public static void Ruins(Iso iso)
    {
        var stone = Material.Masonry(Hues.Granite.Lit(-0.15f));
        iso.Yard(3, Hues.Soil);
        iso.Tower(2.3f, 2.3f, 0.5f, 1.5f, stone);
        iso.Smoke(2.3f, 2.3f, 1.6f);
        iso.Box(1.1f, 2.2f, 0.75f, 0.35f, 0.9f, stone);
        iso.Box(0.4f, 2.2f, 0.7f, 0.35f, 0.45f, stone);
        iso.Box(2.2f, 1, 0.35f, 0.85f, 0.65f, stone);
        iso.Rock(2.4f, 0.55f, 0.3f, 0.3f, Hues.Granite);
        iso.Fire(0.5f, 1.7f, 0, 1.3f);
        Strongbox(iso, 0.6f, 0.5f);
    }

    public void Register()
    {
        var lava = new Sprite("arena_lava", new(512), GroundArt.FlatPainter(512, Crusts, Lava)) { IsMipmapped = true };
        Sprites.Family(lava.Name, _ => lava, lava.Name);
        for (var type = 1; type <= 3; type++)
            Sprites.Alias($"royale_troop_5_{type}", $"troop_tier_5_{type}");
    }

    private static void Strongbox(Iso iso, float x, float z) =>
        iso.Box(x, z, 1.1f, 0.7f, 0.5f, Hues.Red)
            .OnRight(side => side.Pen.Lines("M.17 0V.5M.93 0V.5M.55 .28V.46", Hues.Gold, 0.1f))
            .Storey(0.16f, Hues.Gold, 0.04f)
            .Storey(0.12f, Hues.Red.Lit(0.15f), -0.09f);

    // Plates of crust adrift on the melt. The pattern repeats, so those beyond the edges are those of the far side.
    private static void Lava(Pen pen)
    {
        pen.Rect(-1, -1, Crusts + 2, Crusts + 2, Color.Hex(0xFFB02E), 0);
        foreach (var (size, color) in ((float, Color)[])[(0.66f, Color.Hex(0xF2661B)), (0.52f, Color.Hex(0xB8321A)), (0.4f, Crust)])
            for (var y = -1; y <= Crusts; y++)
            for (var x = -1; x <= Crusts; x++)
            {
                var dice = new Random((x + Crusts) % Crusts * 37 + (y + Crusts) % Crusts * 1013);
                var (across, up) = (x + (y & 1) * 0.5f + dice.Range(-0.16f, 0.16f), y + dice.Range(-0.16f, 0.16f));
                pen.At(across, up, size * dice.Range(0.6f, 1.15f), dice.Range(0, MathF.Tau)).Shape(GroundArt.Blot, color, 0);
            }
    }
}
