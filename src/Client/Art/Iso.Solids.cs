/*
 * Builds the solid bodies of the picture from corners in world coordinates and paints them through
 * Screen. Each shape hands its corners to Shadow, which only stores a hull for LayShadows to paint
 * later, while the body itself is drawn at once. Flat sides go to Surface or Facet, which leave
 * out those turned away from the viewer. Round bodies go through Lathe, which lays an outlined
 * silhouette, then lit strips, then the courses from LayRings. Later paint covers earlier paint,
 * so the order of steps inside a method matters.
 */
using SkiaSharp;

namespace tovo.City.Art;

internal sealed partial class Iso
{
    private const int Facets = 20;

    public Block Box(float x, float z, float width, float depth, float height, Material material, float y = 0)
    {
        Vector3[] low = [new(x, y, z + depth), new(x, y, z), new(x + width, y, z), new(x + width, y, z + depth)];
        var high = Array.ConvertAll(low, corner => corner with { Y = y + height });
        // The footprint is added at height 0 even when the box stands higher, so the shadow
        // reaches down to the ground.
        Shadow([.. low.Select(corner => corner with { Y = 0 }), .. high]);
        // The bare colour converts to a plain material, so the top carries no pattern.
        Surface(material.Color, high[1], high[2], high[3], high[0]);
        var left = Surface(material, low[0], low[1], high[1], high[0]);
        var right = Surface(material, low[1], low[2], high[2], high[1]);
        return new Block(this, x, z, width, depth, y + height, material, left, right);
    }

    /// <summary>
    /// The radius is that of the foot; the returned Round holds the tapered one, so that whatever
    /// is stacked next fits the top.
    /// </summary>
    public Round Tower(float x, float z, float radius, float height, Material material, float y = 0, float taper = 1)
    {
        Lathe(x, z, material, [new(radius, y), new(radius * taper, y + height)]);
        Level(y + height).Disc(x, z, radius * taper, material.Color.Lit(0.1f), Pen.Outline);
        return new Round(this, x, z, radius * taper, y + height, material);
    }

    /// <summary>A battlemented wall between two points on the ground, given from its far or its left end.</summary>
    public void Rampart(Vector2 from, Vector2 to, float thickness, float height, Material stone)
    {
        var way = Vector2.Normalize(to - from);
        // Half the thickness, at right angles to the wall. The two ends must differ, or the
        // direction is NaN.
        var side = new Vector2(way.Y, -way.X) * thickness / 2;
        Vector2[] plan = [from + side, to + side, to - side, from - side];
        var low = Array.ConvertAll(plan, at => new Vector3(at.X, 0, at.Y));
        var high = Array.ConvertAll(low, at => at with { Y = height });
        Shadow([.. low, .. high]);
        for (var i = 0; i < 4; i++)
            Surface(stone, low[i], low[(i + 1) % 4], high[(i + 1) % 4], high[i]);
        Surface(stone.Color.Lit(-0.22f), high);

        var count = MathF.Round(Vector2.Distance(from, to) / 0.52f);
        // Shifts the merlons from the centre line towards the edge with the smaller x + z, which
        // is nearer the viewer, stopping 0.12 short of it: a thickness of 0.6 gives 0.3 - 0.12 =
        // 0.18.
        var nearEdge = side * (1 - 0.24f / thickness) * (side.X + side.Y > 0 ? -1 : 1);
        for (var i = 0; i < count; i++)
        {
            var at = Vector2.Lerp(from, to, (i + 0.5f) / count) + nearEdge;
            Merlon(at.X, at.Y, height, 0.22f, stone.Color);
        }
    }

    /// <summary>A turned shape, from its profile of (radius, height) points, bottom first.</summary>
    public void Lathe(float x, float z, Material material, Vector2[] profile)
    {
        var rings = Array.ConvertAll(profile, point => Circle(x, z, point.X, point.Y, Facets));
        var seen = Array.ConvertAll(rings, ring => Array.ConvertAll(ring, Project));
        Shadow(rings.SelectMany(ring => ring));
        using var silhouette = new SKPathBuilder();
        // One hull for each pair of neighbouring rings keeps a waist in the profile, which a
        // single hull round them all would fill.
        for (var i = 1; i < seen.Length; i++)
            silhouette.AddPolygon(Shapes.Hull([.. seen[i - 1], .. seen[i]]));
        Screen.Cluster(silhouette.Detach(), material.Color.Lit(-0.08f), outline: Pen.Outline * 0.8f);

        var rise = profile[^1] - profile[0];
        // The outward normal of the straight line from the first profile point to the last, as
        // (radius, height); it lights the whole strip, however curved the profile.
        var lean = Vector2.Normalize(new Vector2(rise.Y, -rise.X));
        // Works from back to front, one facet on each side at a time. A straight tower has lean.Y
        // = 0 and starts at 4, drawing facets 4 and 15 down to 0 and 19, the front half. A roof
        // that narrows by 0.99 over a rise of 1 has lean.Y near 0.7 and starts at 9, so all 20 are
        // drawn.
        for (var step = lean.Y > 0.1f ? Facets / 2 - 1 : Facets / 4 - 1; step >= 0; step--)
            foreach (var facet in (int[])[step, Facets - 1 - step])
            {
                // Stripes are two facets wide, and 20 facets hold five cream and five coloured
                // ones, so the pattern closes without a seam.
                var color = material.Pattern == Pattern.Stripes && facet / 2 % 2 == 0 ? Hues.Cream : material.Color;
                var light = LightOn(Around(0, 0, lean.X, lean.Y, (facet + 0.5f) * MathF.Tau / Facets));
                Vector2[] strip =
                [
                    .. seen.Select(ring => ring[facet]),
                    .. seen.Select(ring => ring[(facet + 1) % Facets]).Reverse(),
                ];
                Screen.Polygon(color.Lit(light), 0, strip);
            }
        if (material.Cell != Vector2.Zero)
            LayRings(x, z, material, profile);
    }

    /// <summary>A rough boulder or crag.</summary>
    public void Rock(float x, float z, float radius, float height, Color color, float y = 0)
    {
        const int Sides = 7;
        var turn = Dice.Range(0, 1);
        // Takes two numbers from the shared Dice for every corner, so a change in sides or rings
        // also alters whatever uses Dice afterwards.
        Vector3[] Ring(float reach, float level, float twist) =>
            [
                .. Enumerable
                    .Range(0, Sides)
                    .Select(i =>
                        Around(
                            x,
                            z,
                            radius * reach * Dice.Range(0.88f, 1.1f),
                            y + height * level * Dice.Range(0.88f, 1.1f),
                            (i + turn + twist) * MathF.Tau / Sides
                        )
                    ),
            ];
        // Level 0 keeps the foot exactly at y. The other levels lie far enough apart that the dice
        // cannot swap them: 0.42 * 1.1 = 0.46 stays below 0.58 * 0.88 = 0.51.
        Vector3[][] rings = [Ring(1, 0, 0), Ring(0.92f, 0.42f, 0.25f), Ring(0.66f, 0.58f, 0), Ring(0.46f, 0.92f, 0.2f)];
        Shadow(rings.SelectMany(ring => ring));
        using var silhouette = new SKPathBuilder();
        for (var level = 1; level < rings.Length; level++)
            silhouette.AddPolygon(Shapes.Hull([.. rings[level - 1].Concat(rings[level]).Select(Project)]));
        Screen.Cluster(silhouette.Detach(), color, outline: Pen.Outline * 0.9f);
        for (var level = 0; level < rings.Length - 1; level++)
        for (var i = 0; i < Sides; i++)
        {
            var (low, high, next) = (rings[level], rings[level + 1], (i + 1) % Sides);
            Facet(color, low[i], low[next], high[next], high[i]);
        }
        Screen.Polygon(color.Lit(0.3f), 0, Array.ConvertAll(rings[^1], Project));
    }

    private void Facet(Color color, params Vector3[] corners)
    {
        var seen = Array.ConvertAll(corners, Project);
        // The cross product of the diagonals is positive only for corners that run anticlockwise
        // on the screen, so faces turned away are dropped.
        if (Shapes.Cross(seen[2] - seen[0], seen[3] - seen[1]) <= 0)
            return;
        // The four corners need not lie in one plane, so the diagonals supply an average normal.
        var normal = Vector3.Normalize(Vector3.Cross(corners[3] - corners[1], corners[2] - corners[0]));
        Screen
            .Polygon(color.Lit(LightOn(normal) * 1.15f), 0, seen)
            .Stroke(Shapes.Polygon(seen), Hues.Ink.WithAlpha(0.22f), 0.025f);
    }

    private void LayRings(float x, float z, Material material, Vector2[] profile)
    {
        using var courses = new Courses(material, Dice);
        // Counts on through all sections of the profile, so that the stagger of odd rows is not
        // broken where two sections meet.
        var row = 0;
        for (var i = 1; i < profile.Length; i++)
        {
            var (from, rise) = (profile[i - 1], profile[i] - profile[i - 1]);
            var rows = Math.Max(1, MathF.Round(rise.Length() / material.Cell.Y));

            // A surface that leans inwards shows more than its front half.
            var reach = MathF.Acos(Math.Clamp(Slant * rise.X / Math.Max(rise.Y, 0.001f), -1, 1));
            for (var j = 0; j < rows; j++, row++)
            {
                var (low, high) = (from + rise * j / rows, from + rise * (j + 1) / rows);
                // Cell width divided by radius is an angle: 0.44 at radius 1.1 gives 0.4. The cap
                // keeps wide cells, such as logs, bending round the wall.
                var step = Math.Min(material.Cell.X / low.X, 0.9f);
                // Odd rows start half a cell early, and the clamping below cuts the end cells off
                // at the visible edge.
                for (var angle = -reach - row % 2 * step / 2; angle < reach; angle += step)
                {
                    var (left, right) = (Math.Max(angle, -reach), Math.Min(angle + step, reach));
                    courses.Add(On(low, left), On(low, right), On(high, right), On(high, left));
                }
            }
        }
        courses.Draw(Screen);

        Vector2 On(Vector2 ring, float angle) => Project(Around(x, z, ring.X, ring.Y, angle));
    }
}
