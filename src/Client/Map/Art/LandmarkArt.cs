/*
 * Paints four landmarks whose ground is centred on the origin, so coordinates run to both sides of
 * zero. Each lays its ground first and then builds from the far side, where x + z is large, to the
 * near one, because later pieces cover earlier ones. Trilithon, Menhir and Target are shared or
 * repeated parts that keep to the same order.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>The landmarks, drawn round the origin.</summary>
internal static class LandmarkArt
{
    private static readonly Color Moss = Color.Hex(0x6F9A3E);
    private static readonly Color Light = Color.Hex(0xBFEFFF);
    private static readonly Color Stone = Hues.Granite.Lit(0.05f);

    /// <summary>One oak that towers over the wood, with the outlaws' camp at its foot.</summary>
    public static void Sherwood(Iso iso)
    {
        iso.Patch(-1.7f, -1.7f, 3.4f, 3.4f, Hues.Earth);
        iso.Pine(0.6f, 2, 0.95f);
        iso.Pine(2, 0.6f, 0.9f);
        iso.Oak(-0.7f, 1.9f, 0.95f, Moss);
        iso.Oak(1.9f, -0.7f, 0.95f, Moss);
        // At more than twice the size of the other oaks, this one comes after the trees behind it
        // and before the camp, which would otherwise vanish under its crown.
        iso.Oak(0.45f, 0.45f, 2);
        iso.Tent(-1.15f, 0.75f, 0.42f, 0.35f, Hues.Green, Hues.Gold);
        Target(iso, 0.7f, -1.15f);
        iso.Fire(-0.75f, -0.75f, 0, 1.2f);
        iso.Bush(-1.5f, -0.2f);
        iso.Bush(-0.2f, -1.5f);
    }

    /// <summary>A white castle on an island in a lake.</summary>
    public static void Camelot(Iso iso)
    {
        var (stone, roof) = (Material.Masonry(Hues.Cream), Material.Tiles(Hues.Red));
        // Each smaller disc leaves a ring of the one below: 0.15 of shore, 0.45 of deep water and
        // 0.13 of shallows round the island.
        iso.Floor.Disc(0, 0, 2.35f, Hues.Sawn, 0)
            .Disc(0, 0, 2.2f, Hues.Water, Pen.Outline)
            .Disc(0, 0, 1.75f, Hues.Water.Lit(0.25f), 0)
            .Disc(0, 0, 1.62f, Hues.Grass, Pen.Outline);
        // The far tower and the two far walls come before the keep, and the side towers, near
        // walls and front tower after it. The near walls are lower, 0.75 against 0.9, and so hide
        // less of the keep.
        iso.Tower(1.05f, 1.05f, 0.34f, 2.3f, stone).Windows(0.5f).Cone(roof, 1.1f).Flag(Hues.Gold);
        iso.Rampart(new(-1, 1), new(1, 1), 0.3f, 0.9f, stone);
        iso.Rampart(new(1, 1), new(1, -1), 0.3f, 0.9f, stone);
        iso.Box(-0.35f, -0.35f, 1, 1, 1.9f, stone)
            .OnLeft(wall => wall.Windows(2, 1.2f))
            .OnRight(wall => wall.Windows(2, 1.2f))
            .Hip(roof, 1.1f, Hues.Gold)
            .Flag(Hues.Gold, 0.9f);
        iso.Tower(-1.05f, 1.05f, 0.34f, 1.6f, stone).Windows(0.5f).Cone(roof, 1).Finial(Hues.Gold);
        iso.Tower(1.05f, -1.05f, 0.34f, 1.6f, stone).Windows(0.5f).Cone(roof, 1).Finial(Hues.Gold);
        iso.Rampart(new(-1, 1), new(-1, -1), 0.3f, 0.75f, stone);
        iso.Rampart(new(-1, -1), new(1, -1), 0.3f, 0.75f, stone);
        // The flag is painted from inside the battlements' callback because its height, top.Top,
        // is known only there.
        iso.Tower(-1.05f, -1.05f, 0.4f, 1.35f, stone)
            .Banner(0.2f, Hues.Red)
            .Battlements(top => iso.Flag(-1.05f, -1.05f, 0.9f, Hues.Gold, top.Top));
    }

    /// <summary>The sword that only the rightful king can draw from its rock.</summary>
    public static void Excalibur(Iso iso)
    {
        iso.Floor.Disc(0, 0, 1.9f, Light.WithAlpha(0.25f), 0)
            .Disc(0, 0, 1.5f, Hues.Granite.Lit(0.1f), Pen.Outline)
            .Disc(0, 0, 1.25f, Hues.Grass.Lit(0.1f), Pen.Fine);
        iso.Rock(1.15f, 1.15f, 0.4f, 0.5f, Hues.Granite);
        iso.Rock(0.2f, 0.2f, 0.95f, 1.15f, Hues.Slate.Lit(0.25f));
        // The pen starts at height 1 on a rock 1.15 high, so the blade overlaps the stone by 0.15.
        // The pale discs come first and glow behind the sword. Guard, grip and pommel stack
        // upwards from 1.2, and the guard covers the last 0.05 of the blade, leaving no gap
        // between them.
        iso.Upright(0.2f, 0.2f, 1)
            .Disc(0, 0.9f, 1.05f, Light.WithAlpha(0.3f), 0)
            .Disc(0, 0.9f, 0.65f, Light.WithAlpha(0.35f), 0)
            .Shape("M-.12 0V1.25H.12V0Q0 -.08 -.12 0Z", Hues.Snow, Pen.Outline)
            .Shape("M0 -.02V1.25H.12V0Z", Hues.Steel, 0)
            .Shape("M-.46 1.2H.46V1.38H-.46Z", Hues.Gold, Pen.Outline)
            .Shape("M-.07 1.38H.07V1.74H-.07Z", Hues.Red, Pen.Outline)
            .Disc(0, 1.84f, 0.13f, Hues.Gold, Pen.Outline);
        iso.Brazier(-0.75f, 0.95f, flame: Light);
        iso.Brazier(0.95f, -0.75f, flame: Light);
        iso.Bush(-0.7f, -0.3f, 1.1f, Hues.Snow);
        iso.Bush(-0.1f, -0.95f, 0.9f, Hues.Snow);
    }

    /// <summary>A ring of standing stones, some of which still bear their lintels.</summary>
    public static void Stonehenge(Iso iso)
    {
        iso.Floor.Disc(0, 0, 1.95f, Hues.Grass.Lit(-0.12f), 0).Disc(0, 0, 1.8f, Hues.Grass.Lit(0.12f), 0);
        // The far stones of the ring come first, and the flat slab in the middle covers their feet
        // before the near stones are set.
        Trilithon(iso, -0.55f, 1.1f, isAcross: true);
        Trilithon(iso, 1.1f, -0.55f, isAcross: false);
        Menhir(iso, -1.45f, 0.55f, 0.9f);
        Menhir(iso, 0.55f, -1.45f, 0.9f);
        iso.Box(-0.3f, -0.2f, 0.8f, 0.5f, 0.26f, Stone.Lit(0.1f));
        iso.Rock(-1.15f, -0.55f, 0.36f, 0.34f, Stone);
        Menhir(iso, -0.75f, -1.2f, 0.5f);
        iso.Bush(-1.5f, -0.05f, 0.7f);
    }

    private static void Trilithon(Iso iso, float x, float z, bool isAcross)
    {
        // The second stone stands 0.85 along x or along z. Either way its x + z is the larger, so
        // it is painted first.
        var span = isAcross ? new Vector2(0.85f, 0) : new Vector2(0, 0.85f);
        Menhir(iso, x + span.X, z + span.Y, 1.1f);
        Menhir(iso, x, z, 1.1f);
        // The lintel rests at 1.1, the height of both stones, and juts out 0.07 on each side.
        // Lengthways the stones take up 0.85 + 0.4 = 1.25, and with twice 0.07 that makes the 0.54
        // + 0.85 = 1.39 used here.
        iso.Box(x - 0.07f, z - 0.07f, 0.54f + span.X, 0.54f + span.Y, 0.27f, Stone.Lit(0.12f), 1.1f);
    }

    /// <summary>
    /// The point given is the stone's corner nearest the viewer, not its middle.
    /// </summary>
    private static void Menhir(Iso iso, float x, float z, float height) => iso.Box(x, z, 0.4f, 0.4f, height, Stone);

    /// <summary>
    /// The legs meet at 0.5, the centre of the three discs, which cover the joint.
    /// </summary>
    private static void Target(Iso iso, float x, float z) =>
        iso.Upright(x, z)
            .Lines("M-.2 0L0 .5L.2 0", Hues.Beam, 0.07f)
            .Disc(0, 0.5f, 0.3f, Hues.Cream, Pen.Outline)
            .Disc(0, 0.5f, 0.2f, Hues.Red, 0)
            .Disc(0, 0.5f, 0.09f, Hues.Gold, 0);
}
