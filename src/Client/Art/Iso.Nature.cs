/*
 * Draws grounds, crops, trees, bushes and smoke from their place on the ground, x and z, with y as
 * height. Ground covers go on the Floor pen, while plants stand on Upright or Screen pens and so
 * face the viewer. Later paint covers earlier paint, so the methods work from back to front, and
 * callers have to place whole objects in that order too. Oak and Bush share Foliage, which builds
 * leafy crowns from the clump tables with AddClump, and Field lays its soil with Patch.
 */
using SkiaSharp;

namespace tovo.City.Art;

internal sealed partial class Iso
{
    /// <summary>
    /// Each entry is x, height and radius for a tree of size 1. The widest clump, in the middle,
    /// comes last and so laps over the rest.
    /// </summary>
    private static readonly Vector3[] OakCrown =
    [
        new(0.05f, 1.78f, 0.42f),
        new(-0.42f, 1.48f, 0.4f),
        new(0.47f, 1.42f, 0.39f),
        new(0.36f, 1, 0.37f),
        new(-0.4f, 1.02f, 0.37f),
        new(-0.02f, 1.24f, 0.44f),
    ];

    private static readonly Vector3[] BushCrown =
    [
        new(0, 0.3f, 0.2f),
        new(0.17f, 0.15f, 0.17f),
        new(-0.15f, 0.14f, 0.18f),
    ];

    /// <summary>The trodden or paved ground that a building of some footprint stands on.</summary>
    public void Yard(float size, Material material) => Patch(0.08f, 0.08f, size - 0.16f, size - 0.16f, material);

    public void Patch(float x, float z, float width, float depth, Material material)
    {
        var isPaved = material.Pattern != Pattern.Plain;
        var outline = new Vector2[40];
        for (var i = 0; i < outline.Length; i++)
        {
            var way = Shapes.Polar(i * MathF.Tau / outline.Length);
            // Raising both parts of a circle point to a small power pushes it out towards a
            // square: at 45 degrees 0.707 becomes 0.96 when paved and 0.90 when not. The power
            // needs positive input, so CopySign puts the quadrant back afterwards.
            var squared = Vector2.CopySign(
                new(
                    MathF.Pow(Math.Abs(way.X), isPaved ? 0.12f : 0.3f),
                    MathF.Pow(Math.Abs(way.Y), isPaved ? 0.12f : 0.3f)
                ),
                way
            );
            var fray = isPaved ? 1 : Dice.Range(0.97f, 1.01f);
            outline[i] = new Vector2(x, z) + (squared * fray + Vector2.One) * new Vector2(width, depth) / 2;
        }
        // The rim is stroked before the cover, which then paints over its inner half.
        Floor.Stroke(
            Shapes.Polygon(outline),
            isPaved ? material.Color.Lit(-0.35f) : material.Color.WithAlpha(0.35f),
            isPaved ? 0.09f : 0.14f
        );
        Cover(Floor, material, outline, 0);
        for (var i = 0; !isPaved && i < width * depth * 3; i++)
            Floor.Oval(
                x + width * Dice.Range(0.12f, 0.88f),
                z + depth * Dice.Range(0.12f, 0.88f),
                Dice.Range(0.03f, 0.12f),
                0.05f,
                material.Color.Lit(Dice.Range(-0.16f, 0.22f)),
                0
            );
    }

    public void Oak(float x, float z, float size, Color? leaves = null)
    {
        var pen = Upright(x, z, 0, size);
        Shadow(x + 0.1f * size, z - 0.1f * size, 0.52f * size, size);
        pen.Shape(
            "M-.24 -.05Q-.1 .15 -.12 .9H.12Q.1 .15 .24 -.05Q0 -.14 -.24 -.05Z",
            Hues.Beam.Lit(0.08f),
            Pen.Outline
        );
        // Lowered by 0.14 and drawn after the trunk, so that the crown hides the trunk's top.
        Foliage(pen.At(0, -0.14f), OakCrown, leaves ?? Hues.Leaf);
    }

    public void Pine(float x, float z, float size, Color? needles = null)
    {
        var (pen, color) = (Upright(x, z, 0, size), needles ?? Hues.Fir);
        Shadow([.. Circle(x, z, 0.48f * size, 0.2f, 10), new(x, 3 * size, z)]);
        pen.Rect(-0.09f, -0.05f, 0.18f, 0.5f, Hues.Beam, Pen.Outline);
        // Upper tiers are narrower and shorter, and each hangs over the one below: the first spans
        // heights 0.42 to 1.42, and the second already starts at 0.87.
        for (var tier = 0; tier < 4; tier++)
            pen.Within(
                    new Matrix3x2(0.68f - tier * 0.125f, 0, 0, 1 - tier * 0.08f, 0, 0.42f + tier * 0.45f),
                    tier * 0.03f
                )
                .Cluster(
                    SKPath.ParseSvgPathData(
                        "M0 1Q-.4 .35 -1 .06L-.62 .03L-.5 -.12L-.2 -.04L0 -.2L.2 -.04L.5 -.12L.62 .03L1 .06Q.4 .35 0 1Z"
                    ),
                    color.Lit(-0.22f),
                    color.Darker(0.68f),
                    0.04f
                )
                .Shape("M0 1Q-.4 .35 -1 .06L-.62 .03L-.5 -.12L-.2 -.04L0 -.2L.12 .05L.3 .1Z", color, 0)
                .Shape("M0 1Q-.4 .35 -.92 .09L-.55 .14L-.42 .04L-.25 .25Z", color.Lit(0.22f), 0);
    }

    public void Bush(float x, float z, float size = 1, Color? blossom = null, Color? leaves = null)
    {
        var pen = Upright(x, z, 0, size);
        Shadow(x, z, 0.24f * size, 0.3f);
        Foliage(pen, BushCrown, leaves ?? Hues.Leaf);
        for (var i = 0; blossom is { } color && i < 6; i++)
            pen.Disc(Dice.Range(-0.22f, 0.22f), Dice.Range(0.08f, 0.4f), 0.045f, color, 0);
    }

    /// <summary>Rows of a crop along x, on tilled soil.</summary>
    public void Field(float x, float z, float width, float depth, Color crop, bool isGrain)
    {
        Patch(x, z, width, depth, Hues.Soil);
        // Starts at the far row so that nearer plants cover it. A grain field 1 deep has rows at
        // 0.8, 0.53 and 0.26, and one of less than 0.3 has none.
        for (var row = z + depth - 0.2f; row > z + 0.1f; row -= isGrain ? 0.27f : 0.33f)
        {
            using SKPathBuilder plants = new(),
                tips = new();
            for (var along = x + width - 0.18f; along > x + 0.12f; along -= isGrain ? 0.11f : 0.29f)
            {
                var foot = Project(along, row);
                var (half, height) = isGrain ? (0.06f, Dice.Range(0.32f, 0.43f)) : (0.12f, 0.2f);
                plants.AddOval(new SKRect(foot.X - half, foot.Y - 0.03f, foot.X + half, foot.Y + height));
                tips.AddOval(
                    new SKRect(foot.X - half * 0.8f, foot.Y + height * 0.45f, foot.X + half * 0.5f, foot.Y + height)
                );
            }
            Screen
                .Cluster(plants.Detach(), crop.Darker(0.14f), crop.Darker(0.6f), 0.025f)
                .Draw(tips.Detach(), crop.Lit(0.35f), 0);
        }
    }

    public void Smoke(float x, float z, float y) =>
        Upright(x, z, y)
            .Disc(0.03f, 0.14f, 0.09f, Hues.Snow.WithAlpha(0.8f), 0)
            .Disc(0.14f, 0.32f, 0.13f, Hues.Snow.WithAlpha(0.6f), 0)
            .Disc(0.33f, 0.5f, 0.16f, Hues.Snow.WithAlpha(0.35f), 0);

    /// <summary>Leafy clumps, each (x, y, radius), from the back to the front.</summary>
    private void Foliage(Pen pen, Vector3[] clumps, Color color)
    {
        using var crown = new SKPathBuilder();
        foreach (var clump in clumps)
            AddClump(crown, clump, 1, 0);
        pen.Cluster(crown.Detach(), color.Lit(-0.33f), color.Darker(0.7f), 0.045f);
        // Both lighter layers of a clump are laid before the next clump, which lets front clumps
        // cover the highlights behind them.
        foreach (var clump in clumps)
        foreach (var (size, shift, light) in ((float, float, float)[])[(0.8f, 0.14f, -0.04f), (0.45f, 0.36f, 0.2f)])
        {
            AddClump(crown, clump, size, shift);
            // High clumps and those to the left get more light: the oak's top clump gains about
            // 0.02, while the one at x 0.47 loses about 0.05.
            pen.Draw(crown.Detach(), color.Lit(light + (clump.Y * 0.4f - clump.X - 0.5f) * 0.13f), 0);
        }
    }

    private void AddClump(SKPathBuilder path, Vector3 clump, float size, float shift)
    {
        const int Lobes = 7;
        var centre = new Vector2(clump.X - shift * clump.Z * 0.7f, clump.Y + shift * clump.Z);
        var (radius, turn) = (clump.Z * size, Dice.Range(0, 1));
        // Lobes meet at 0.9 of the radius, and their handles at 1.32 pull each curve out to about
        // 1.07 midway. Lobe 7 lies a full turn on from lobe 0, so the outline ends where it began.
        Vector2 Rim(float lobe, float reach) => centre + Shapes.Polar(turn + lobe * MathF.Tau / Lobes, radius * reach);
        path.MoveTo(Rim(0, 0.9f).X, Rim(0, 0.9f).Y);
        for (var i = 0; i < Lobes; i++)
        {
            var (bulge, end) = (Rim(i + 0.5f, 1.32f), Rim(i + 1, 0.9f));
            path.QuadTo(bulge.X, bulge.Y, end.X, end.Y);
        }
        path.Close();
    }
}
