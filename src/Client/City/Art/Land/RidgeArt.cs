/*
 * Draws three hillsides as named pictures, whose names LandPlan lists among its sights. Pictures
 * only pairs a name with a drawing action. Ridge does the work: it first rolls a row of steps from
 * left to right, each with a top and a foot, and then paints from them in layers, from the shade
 * up to the fallen stones. Later layers cover earlier ones, so their order matters.
 */
using SkiaSharp;

namespace tovo.City.Art;

/// <summary>The steep sides of hills, seen from below: rock in ledges under an edge of turf.</summary>
internal static class RidgeArt
{
    private static readonly Color Stone = Color.Hex(0xB3A68F);
    private static readonly Color Turf = Color.Hex(0x8CBD4B);

    public static IEnumerable<(string, Action<Iso>)> Pictures() =>
        [
            ("land_ridge_0", iso => Ridge(iso, 3, 27, 3.3f)),
            ("land_ridge_1", iso => Ridge(iso, 8, 18, 2.8f)),
            ("land_ridge_2", iso => Ridge(iso, 14, 11, 2.1f)),
        ];

    private static void Ridge(Iso iso, int seed, float length, float height)
    {
        // A fixed seed gives the same ridge each time; one roll more or fewer shifts all that
        // follow.
        var dice = new Random(seed);
        var steps = new List<(float X, float Top, float Foot)>();
        for (var x = -length / 2; x < length / 2; x += dice.Range(0.45f, 1.05f))
        {
            var share = x / length + 0.5f;
            var top =
                0.9f * MathF.Sin(share * 7 + seed) + 0.5f * MathF.Sin(share * 15 + seed) + dice.Range(-0.12f, 0.12f);
            // The sine is 0 at the left end and 1 in the middle, so the ridge rises out of flat
            // ground. With a height of 3.3 the middle drops by 2.4 to 3.6.
            var drop = height * MathF.Pow(MathF.Sin(MathF.PI * share), 0.7f) * dice.Range(0.72f, 1.1f);
            steps.Add((x, top, top - drop));
        }
        // The random strides stop short of the right end, so a last step without height closes the
        // ridge there.
        steps.Add((length / 2, steps[^1].Top - 0.1f, steps[^1].Top - 0.1f));

        Vector2 Top(int i) => new(steps[i].X, steps[i].Top);
        Vector2 Foot(int i) => new(steps[i].X, steps[i].Foot);
        var all = Enumerable.Range(0, steps.Count).ToList();

        // The shade at its foot.
        iso.Screen.Polygon(
            Color.Hex(0x1B2A24, 0.17f),
            0,
            [
                .. all.Select(Foot),
                .. all.AsEnumerable()
                    .Reverse()
                    .Select(i => Foot(i) - new Vector2(-0.5f, 0.25f + (Top(i) - Foot(i)).Y * 0.22f)),
            ]
        );
        Vector2[] face = [.. all.Select(Foot), .. all.AsEnumerable().Reverse().Select(Top)];
        iso.Screen.Cluster(Shapes.Polygon(face), Stone.Lit(-0.2f), outline: Pen.Outline * 0.8f);
        for (var i = 0; i + 1 < steps.Count; i++)
        {
            var light =
                (i % 3) switch
                {
                    0 => 0.16f,
                    1 => -0.02f,
                    _ => -0.24f,
                } + dice.Range(-0.05f, 0.05f);
            var (left, right) = (dice.Range(0.42f, 0.62f), dice.Range(0.42f, 0.62f));
            var (ledgeLeft, ledgeRight) = (
                Vector2.Lerp(Top(i), Foot(i), left),
                Vector2.Lerp(Top(i + 1), Foot(i + 1), right)
            );
            // Leaning right opens a sliver at the facet's left side, where the darker face painted
            // before shows through; leaning left covers a little of the facet before.
            var lean = new Vector2(dice.Range(-0.16f, 0.16f), 0);
            iso.Screen.Polygon(Stone.Lit(light), 0, Top(i), Top(i + 1), ledgeRight, ledgeLeft + lean)
                .Polygon(Stone.Lit(light - 0.16f), 0, ledgeLeft + lean, ledgeRight, Foot(i + 1), Foot(i))
                .Line(ledgeLeft + lean, ledgeRight, Stone.Lit(light + 0.3f), 0.07f)
                .Line(Top(i), ledgeLeft + lean, Hues.Ink.WithAlpha(0.28f), 0.035f);
        }

        using var turf = new SKPathBuilder();
        // Turf hangs by turns 0.12 and 0.42 deep, but less where the rock is under 1 high: at 0.5
        // the longer one hangs 0.21. So it can't reach below the foot.
        var lip = all.Select(i =>
                Top(i) - new Vector2(0, i % 2 == 0 ? 0.12f : 0.42f) * Math.Min(1, (Top(i) - Foot(i)).Y)
            )
            .ToList();
        turf.AddPolygon([.. lip, .. all.AsEnumerable().Reverse().Select(i => Top(i) + Vector2.UnitY * 0.14f)]);
        iso.Screen.Cluster(turf.Detach(), Turf, Hues.Leaf.Darker(0.35f), 0.03f);
        for (var i = 1; i < steps.Count - 1; i += 2)
            iso.Screen.At(steps[i].X, steps[i].Top + 0.05f, dice.Range(0.2f, 0.34f))
                .Shape(GroundArt.Tuft, Hues.Leaf, 0);

        // Fallen stones and bushes break the line of the foot.
        for (var i = 1; i < steps.Count - 1; i += 2)
        {
            var foot = Foot(i);
            // Turns a point on the screen back into the ground's x and z, which Bush and Rock
            // take: half their sum is the height on the screen. A foot at (0, -2) gives -2 for
            // both.
            var (x, z) = (foot.Y + foot.X * Iso.Slant, foot.Y - foot.X * Iso.Slant);
            if (dice.Next(3) == 0)
                iso.Bush(x, z, dice.Range(1, 1.7f));
            else
                iso.Rock(x, z, dice.Range(0.2f, 0.5f), dice.Range(0.2f, 0.5f), Stone);
        }
    }
}
