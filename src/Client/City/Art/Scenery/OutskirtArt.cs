/*
 * Paints the scenery sprites outside the city wall as sequences of calls on an Iso canvas.
 * Pictures pairs sprite names with painting methods, and nothing is drawn until a caller runs the
 * delegate. Larger x and z lie further from the viewer, so most methods draw high coordinates
 * first and let nearer things cover them. Lilies is a picture of its own and also part of Pond,
 * while Rushes takes a position and serves only as a helper for Pond and Reeds.
 */
namespace tovo.City.Art;

/// <summary>The countryside between the trench and the forest.</summary>
internal static class OutskirtArt
{
    public static IEnumerable<(string, Action<Iso>)> Pictures() =>
        [
            ("outskirt_wayside", Wayside),
            ("outskirt_pond", Pond),
            ("outskirt_pasture", Pasture),
            ("outskirt_camp", Camp),
            ("outskirt_meadow", Meadow),
            ("outskirt_reeds", Reeds),
            ("outskirt_lilies", Lilies),
        ];

    /// <summary>Where the road leaves the gate.</summary>
    private static void Wayside(Iso iso)
    {
        iso.Fence(Hues.Wood, new(1.4f, -1.2f), new(1.6f, -3));
        iso.Post(-1.1f, -2, 1);
        // Shares the post's foot but sits 0.85 up, just under the top of the post, and comes
        // second so that the board covers the wood.
        iso.Upright(-1.1f, -2, 0.85f).Shape("M-.25 .12H.3L.45 0L.3 -.12H-.25Z", Hues.Sawn, 0.04f);
        iso.Bush(-1.2f, -2.7f, 1.1f, Hues.Snow);
    }

    private static void Pond(Iso iso)
    {
        const string Shore = "M-1 0C-1 .6 -.5 .8 0 .65S1 .8 1.05 .1S.6 -.75 .1 -.7S-1 -.7 -1 0Z";
        // One outline is laid five times from largest to smallest, so each layer leaves a rim of
        // the one before: 2.2 against 2 shows a strip of sand, then soil, then paler water towards
        // the deep middle.
        foreach (
            var (size, color) in ((float, Color)[])
                [
                    (2.2f, Color.Hex(0xD2B97F)),
                    (2, Hues.Soil),
                    (1.92f, Hues.Water.Lit(0.5f)),
                    (1.8f, Hues.Water.Lit(0.1f)),
                    (1.25f, Hues.Water),
                ]
        )
            iso.Floor.At(0, 0, size).Shape(Shore, color, 0);
        Lilies(iso);
        iso.Oak(1.9f, 1.7f, 1.15f);
        iso.Rock(-1.5f, 1.4f, 0.4f, 0.35f, Hues.Granite);
        Rushes(iso, 1.7f, -0.7f);
        Rushes(iso, -1.8f, -0.3f);
        iso.Upright(0.2f, -0.7f)
            .Shape("M-.3 .15Q-.25 -.08 0 -.06Q.25 -.06 .2 .12L.14 .36H.06L.07 .13Q-.1 .08 -.3 .15Z", Color.White)
            .Shape("M.16 .42L.32 .36L.16 .33Z", Hues.Flame, 0)
            .Disc(0.11f, 0.38f, 0.075f, Color.White);
    }

    private static void Pasture(Iso iso)
    {
        iso.Patch(-2, -1.6f, 4, 3.2f, Color.Hex(0x93BD52));
        // Only the two far sides go in here; the near sides follow after the sheep, so that the
        // flock stands inside the fence.
        iso.Fence(Hues.Wood, new(-2, 1.6f), new(2, 1.6f), new(2, -1.6f));
        iso.Haystack(1.3f, 0.95f, 0.45f);
        // The sheep are listed from far to near, with x + z falling from 0.7 to -1. A way of -1
        // mirrors the drawing, moving the head from 0.33 to -0.33.
        foreach (
            var (x, z, way) in ((float, float, int)[])
                [(-0.2f, 0.9f, 1), (1, -0.5f, -1), (-1.2f, 0.3f, -1), (-0.3f, -0.7f, 1)]
        )
        {
            iso.Shadow(x, z, 0.28f, 0.3f);
            iso.Upright(x, z)
                .Within(Matrix3x2.CreateScale(way, 1))
                .Lines("M-.15 0V.2M.15 0V.2", Hues.Ink, 0.07f)
                .Shape(
                    "M-.25 .15Q-.45 .3 -.25 .45Q-.15 .62 0 .52Q.2 .62 .28 .42Q.42 .25 .22 .15Q0 .04 -.25 .15Z",
                    Hues.Snow.Lit(0.3f),
                    0.04f
                )
                .Oval(0.33f, 0.32f, 0.11f, 0.09f, Hues.Iron);
        }
        iso.Fence(Hues.Wood, new(-2, 1.6f), new(-2, -1.6f));
        iso.Fence(Hues.Wood, new(2, -1.6f), new(-2, -1.6f));
    }

    private static void Camp(Iso iso)
    {
        iso.Patch(-1.5f, -1.4f, 3, 2.8f, Hues.Earth);
        iso.Tent(0.3f, 0.7f, 0.7f, 0.6f, Material.Striped(Hues.Blue), Hues.Gold);
        iso.Cart(0.7f, -0.9f, Hues.Straw);
        iso.Barrel(-0.9f, 0.6f);
        iso.Heap(-0.5f, -0.6f, 0.22f, Hues.Iron);
        iso.Fire(-0.5f, -0.6f, 0.08f, 1.2f);
    }

    private static void Meadow(Iso iso)
    {
        iso.Bush(0.7f, 0.6f, 1.6f, Hues.Pink);
        iso.Rock(-0.4f, 0.6f, 0.4f, 0.35f, Hues.Granite);
        iso.Bush(0.6f, -0.4f, 1.1f);
        // Every third flower takes the lamp colour, which makes 5 of the 14, and the rest are red.
        for (var i = 0; i < 14; i++)
            iso.Upright(iso.Dice.Range(-1.5f, 0.2f), iso.Dice.Range(-1.3f, 0.1f))
                .Line(default, new(0, 0.14f), Hues.Fir)
                .Disc(0, 0.17f, 0.06f, i % 3 == 0 ? Hues.Lamp : Hues.Red.Lit(0.15f), 0);
    }

    private static void Reeds(Iso iso)
    {
        iso.Rock(0.3f, 0.2f, 0.26f, 0.2f, Hues.Granite);
        Rushes(iso, -0.1f, 0);
    }

    private static void Lilies(Iso iso)
    {
        // The turn is derived from x, so the notches of the pads point different ways: 0.2 gives
        // 1.8 and -0.25 gives -2.25.
        foreach (
            var (x, z, size) in ((float, float, float)[])
                [(0.2f, 0.25f, 0.24f), (-0.25f, 0.1f, 0.18f), (0.1f, -0.22f, 0.15f)]
        )
            iso.Floor.At(x, z, size, x * 9)
                .Shape("M0 0L1 .25C.6 1.4 -1 1.1 -1 0S.6 -1.4 1 -.25Z", Hues.Leaf.Lit(0.2f), 0);
        // The blossom rests on the first and largest pad, so it has to move with that entry.
        iso.Floor.Disc(0.2f, 0.28f, 0.09f, Hues.Pink, 0);
    }

    private static void Rushes(Iso iso, float x, float z) =>
        iso.Upright(x, z)
            .Shape(
                "M-.2 0L-.36 .45L-.12 .18L-.1 .62L0 .2L.14 .68L.13 .17L.38 .42L.2 0Q0 -.08 -.2 0Z",
                Hues.Fir.Lit(0.12f),
                0.02f
            )
            .Lines("M-.1 .5L-.11 .66M.13 .56L.15 .72", Hues.Beam, 0.08f);
}
