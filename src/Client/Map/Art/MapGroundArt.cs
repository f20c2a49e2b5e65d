/*
 * Paints the flat pictures of the map: grass, moor, clearings, a pool, battle ground, the ground
 * of a wonder, clouds and the hole in the fog. Register ties each name to its painter, and has to
 * run before WarmUp, which counts on finding the clouds by name. The painters build on two basic
 * marks: Blot, a squashed shape drawn with a pen, and Glow, an oval that fades out on the canvas.
 * Grass, moor and clouds repeat, so their marks go through Copies to match at opposite edges.
 * Random numbers come from fixed seeds, which keeps each picture the same at each painting.
 */
using SkiaSharp;
using tovo.City.Art;

namespace tovo.Map;

/// <summary>What lies flat on the map, and the clouds over it.</summary>
internal sealed class MapGroundArt : ISpriteSource
{
    /// <summary>The side of the grass picture on the ground, in world units.</summary>
    public const float GrassRepeat = 11;

    /// <summary>
    /// Canvas units to a side. Moor, Clouds and the fog hole reckon with the whole of it, the
    /// battle ground with half.
    /// </summary>
    private const float Side = 512;
    /// <summary>
    /// Serves both WarmUp and the sprite's finest scale, so the clouds are made ahead at the very
    /// scale that they are shown at best.
    /// </summary>
    private const float CloudScale = 2;

    private static readonly Color Dry = Color.Hex(0xC2C168);
    private static readonly Color Lush = Color.Hex(0x4C8F45);
    private static readonly Color CloudShade = Color.Hex(0xB6C3DC);
    private static readonly Color CloudLight = Color.Hex(0xFBF8F1);

    /// <summary>Begins with the clouds: they take longer than all else that the map opens with.</summary>
    public static void WarmUp() => Sprites.Get("map_clouds")!.WarmUp(CloudScale);

    public void Register()
    {
        Sprites.Add(
            new Sprite("map_grass", new(Side), GroundArt.FlatPainter(Side, GrassRepeat, Grass)) { IsMipmapped = true }
        );
        Soft("map_moor", 0.5f, Moor);
        Sprites.Add(new Sprite("map_clouds", new(Side), Clouds) { FinestScale = CloudScale, IsKept = true });
        // The picture is 2 units wide, and At(1, 1) moves the origin to its middle, so the painter
        // works from -1 to 1.
        GroundArt.Flat("map_mud_1", 128, 2, pen => Clearing(pen.At(1, 1), Hues.Soil.Lit(0.2f)));
        GroundArt.Flat("map_mud_2", 128, 2, pen => Clearing(pen.At(1, 1), Hues.Earth));
        GroundArt.Flat("map_mud_3", 128, 2, pen => Mere(pen.At(1, 1)));
        // Half the usual side, 256; TroddenEarth takes its middle from the same constant, and the
        // two must change together.
        Sprites.Paint("battle_ground", Side / 2, TroddenEarth);
        GroundArt.Flat("map_wonder_ground", Side, 2, pen => Sanctuary(pen.At(1, 1)));
        Soft("map_fog_hole", 0.25f, canvas => Glow(canvas, new(Side / 2), new(Side / 2), Color.White, core: 0.2f));
    }

    /// <summary>
    /// For pictures made of Glow alone: with no hard edge in them, a coarse raster costs them
    /// little.
    /// </summary>
    private static void Soft(string name, float finestScale, Action<SKCanvas> paint) =>
        Sprites.Add(new Sprite(name, new(Side), paint) { FinestScale = finestScale });

    private static void Grass(Pen pen)
    {
        // One run of dice serves all the layers, so a changed count or an extra throw in one moves
        // everything scattered after it.
        var dice = new Random(5);
        // The base reaches 1 unit past the picture on each side, so no edge is left bare.
        pen.Rect(-1, -1, GrassRepeat + 2, GrassRepeat + 2, Color.Hex(0x86AE4C), 0);
        // Layers go from broad and faint to small and strong, so that tufts and flowers stay sharp
        // on top.
        Scatter(34, 1.5f, (spot, i) => Blot(spot, (i % 2 == 0 ? Dry : Lush).WithAlpha(0.09f)));
        Scatter(110, 0.32f, (spot, i) => Blot(spot, (i % 2 == 0 ? Dry : Lush).WithAlpha(0.17f)));
        Scatter(150, 0.13f, (spot, i) => spot.Shape(GroundArt.Tuft, i % 3 == 0 ? Dry : Lush.WithAlpha(0.7f), 0));
        Scatter(
            14,
            0.22f,
            (spot, i) =>
            {
                // Petals stand 2.2 radians apart, close to a third of a turn. With i from 0 to 13,
                // five flowers take the lamp colour and nine the cream.
                for (var petal = 0; petal < 3; petal++)
                    spot.At(0, 0, 1, petal * 2.2f).Disc(0.6f, 0, 0.17f, i % 3 == 0 ? Hues.Lamp : Hues.Cream, 0);
            }
        );

        // The painter is handed the index and not the dice: a throw inside it would differ from
        // copy to copy and show as a seam.
        void Scatter(int count, float size, Action<Pen, int> draw)
        {
            for (var i = 0; i < count; i++)
            {
                // Thrown once before the loop, so that all copies of a mark have one size. The
                // reach below uses the full size, which leaves a margin: for 1.5 it is 2.25, and a
                // blot at x = 1 comes again at x = 12.
                var scale = size * dice.Range(0.6f, 1);
                foreach (var at in Wrapped(dice, GrassRepeat, size * 1.5f))
                    draw(pen.At(at.X, at.Y, scale), i);
            }
        }
    }

    private static void Moor(SKCanvas canvas)
    {
        var dice = new Random(11);
        for (var i = 0; i < 70; i++)
        {
            // The radius is also the reach for copies, as Glow paints nothing beyond it. A patch
            // of radius 50 at x = 500 crosses the edge at 512 and comes in again at x = -12.
            var radius = dice.Range(30, 70);
            foreach (var at in Wrapped(dice, Side, radius))
                Glow(
                    canvas,
                    at,
                    new(radius, radius * 0.7f),
                    i % 2 == 0 ? Dry.WithAlpha(0.42f) : Lush.WithAlpha(0.4f),
                    0.2f
                );
        }
    }

    // Heaps of puffs from the back to the front, each lit from the upper left.
    private static void Clouds(SKCanvas canvas)
    {
        // Heaps sit on a jittered grid of 10 by 10, with odd rows moved half a step: cell 37 is
        // column 7 of row 3 and starts from x = 7.5 steps. The number of rows has to be even, or
        // the last row and the repeated first one would not alternate.
        const int Rows = 10;
        const float Step = Side / Rows;
        var dice = new Random(2);
        // Fills the whole canvas first, so that gaps between heaps show cloud and not the map.
        canvas.DrawColor(Color.Lerp(CloudShade, CloudLight, 0.3f));
        // Copies are made before the sort, so one that comes in over an edge takes its place among
        // its new neighbours by its own y. The reach of 1.6 radii covers the widest part of a
        // heap, its shade at 1.4.
        var heaps =
            from cell in Enumerable.Range(0, Rows * Rows)
            let at = new Vector2(
                cell % Rows + cell / Rows % 2 * 0.5f + dice.Range(-0.3f, 0.3f),
                cell / Rows + dice.Range(-0.4f, 0.4f)
            )
            let radius = Step * dice.Range(0.75f, 1.15f)
            from copy in Copies(at * Step, Side, radius * 1.6f)
            orderby copy.Y
            select (copy, radius, seed: cell);
        // Each copy gets fresh dice from the seed of its cell; shared dice would shape the two
        // halves of a heap differently at the seam.
        foreach (var (at, radius, seed) in heaps)
            Heap(canvas, at, radius, new Random(seed));
    }

    private static void Heap(SKCanvas canvas, Vector2 at, float radius, Random dice)
    {
        const int Lobes = 8;
        var squash = new Vector2(1, 0.68f);
        // Eight puffs on a flattened ring, with a ninth and larger one in the middle. A puff
        // strays by at most 0.7 of the step to the next, so two never share an angle. The list has
        // to be fixed here: it is walked twice below, and a lazy query would throw the dice again.
        var puffs = Enumerable
            .Range(0, Lobes)
            .Select(i => at + Shapes.Polar((i + dice.Range(0, 0.7f)) * MathF.Tau / Lobes, radius * 0.62f) * squash)
            .Select(centre => (centre, size: new Vector2(radius * dice.Range(0.32f, 0.5f))))
            .Append((centre: at, size: new Vector2(radius * 0.6f)))
            .OrderBy(puff => puff.centre.Y)
            .ToList();
        Glow(canvas, at, radius * 1.4f * Vector2.Lerp(squash, Vector2.One, 0.4f), CloudShade.WithAlpha(0.75f), 0.55f);
        // All the bodies come before any light, or the body of a nearer puff would cut off the
        // light on the one behind.
        foreach (var (centre, size) in puffs)
            Glow(canvas, centre, size, Color.Lerp(CloudShade, CloudLight, 0.62f), 0.88f);
        foreach (var (centre, size) in puffs)
        {
            // Light fades down the heap. The middle puff gets 0.8; one at the top of the ring,
            // 0.42 radii higher, would reach 1.22 and is held at 1; one at the bottom gets about
            // 0.38.
            var sunlit = Math.Clamp(0.8f - (centre.Y - at.Y) / radius, 0.3f, 1);
            Glow(canvas, centre - size * new Vector2(0.06f, 0.1f), size * 0.9f, CloudLight.WithAlpha(sunlit), 0.6f);
        }
    }

    private static void Clearing(Pen pen, Color earth)
    {
        // Two see-through layers soften the edge: 0.3 at the rim, and where both lie 1 - 0.7 *
        // 0.35, about 0.75.
        Blot(pen.At(0, 0, 0.88f), earth.WithAlpha(0.3f));
        Blot(pen.At(0.02f, 0, 0.68f), earth.WithAlpha(0.65f));
        foreach (
            var (x, y, size) in ((float, float, float)[])
                [(-0.3f, 0.08f, 0.07f), (0.25f, -0.12f, 0.05f), (0.1f, 0.2f, 0.04f)]
        )
            pen.Oval(x, y, size, size * 0.7f, Hues.Granite, 0.015f);
        pen.At(0.48f, 0.1f, 0.09f).Shape(GroundArt.Tuft, Hues.Leaf, 0);
        pen.At(-0.2f, -0.3f, 0.08f).Shape(GroundArt.Tuft, Hues.Leaf, 0);
    }

    /// <summary>Grass worn down to the earth by many feet, and sound again at the edges.</summary>
    private static void TroddenEarth(SKCanvas canvas)
    {
        // The centre of a canvas that is Side / 2 wide.
        const float Middle = Side / 4;
        var dice = new Random(4);
        Glow(canvas, new(Middle), new(Middle), Hues.Earth.WithAlpha(0.62f), 0.1f);
        for (var i = 0; i < 26; i++)
        {
            // The distance is thrown evenly, so patches crowd towards the middle. The farthest
            // lies 92 from it and reaches 26 more, short of the edge at 128, so nothing needs to
            // wrap.
            var at = new Vector2(Middle) + Shapes.Polar(dice.Range(0, MathF.Tau), dice.Range(0, 0.72f) * Middle);
            Glow(
                canvas,
                at,
                new Vector2(dice.Range(9, 26), dice.Range(6, 15)),
                Hues.Earth.Lit(dice.Range(-0.2f, 0.15f)).WithAlpha(0.4f),
                0.3f
            );
        }
        // With no transform, the scratches and pebbles below are measured in canvas units.
        var pen = new Pen(canvas, Matrix3x2.Identity);
        for (var i = 0; i < 34; i++)
        {
            var at = new Vector2(Middle) + Shapes.Polar(dice.Range(0, MathF.Tau), dice.Range(0, 0.7f) * Middle);
            pen.Line(at, at + new Vector2(dice.Range(4, 11), dice.Range(-2, 2)), Hues.Soil.WithAlpha(0.35f), 1.6f);
        }
        foreach (var (x, y) in ((float, float)[])[(70, 96), (172, 84), (150, 176), (96, 164), (196, 140)])
            pen.Oval(x, y, 4, 2.8f, Hues.Granite, 0.8f);
    }

    private static void Mere(Pen pen)
    {
        // Each blot leaves a rim of the one before: damp grass, bank, dark water and light water.
        // The last is moved a little off centre, which makes the dark rim wider on one side and
        // gives the pool depth.
        Blot(pen.At(0, 0, 0.85f), Lush.WithAlpha(0.35f));
        Blot(pen.At(0, 0, 0.7f), Hues.Earth);
        Blot(pen.At(0, 0, 0.62f), Hues.Water.Lit(-0.25f));
        Blot(pen.At(0, -0.025f, 0.57f), Hues.Water);
        pen.Lines("M-.3 .02H-.08M.05 -.14H.25M0 .16H.14", Hues.Water.Lit(0.6f), 0.025f);
        foreach (var x in (float[])[-0.55f, -0.43f, 0.5f])
            pen.At(x, x * 0.3f, 0.12f).Shape(GroundArt.Tuft, Hues.Fir, 0);
    }

    private static void Sanctuary(Pen pen)
    {
        // Flattens all that follows, so the circles below come out as ovals.
        pen = pen.Within(Matrix3x2.CreateScale(1, 0.78f));
        // Six faint discs, from 0.98 down to 0.68, add up: 0.14 at the outermost rim and about 0.6
        // where all of them overlap.
        for (var ring = 0; ring < 6; ring++)
            pen.Disc(0, 0, 0.98f - ring * 0.06f, Dry.WithAlpha(0.14f), 0);
        // Each pair is a dark disc under a slightly smaller light one, which leaves a thin dark
        // line. Together they make a path from 0.56 in to 0.47, round a lawn.
        pen.Disc(0, 0, 0.56f, Hues.Earth.Lit(-0.12f), 0).Disc(0, 0, 0.545f, Hues.Earth.Lit(0.15f), 0);
        pen.Disc(0, 0, 0.47f, Hues.Earth.Lit(-0.12f), 0).Disc(0, 0, 0.46f, Hues.Grass.Lit(0.12f), 0);
        // Every 15 degrees the pen turns and sets a slab on the path, from 0.478 to 0.538, and a
        // flower just outside it at 0.6. Shades and blossoms alternate, which closes evenly
        // because 24 is even.
        for (var i = 0; i < 24; i++)
            pen.At(0, 0, 1, i * MathF.Tau / 24)
                .Rect(0.478f, -0.055f, 0.06f, 0.11f, Hues.Cream.Lit(i % 2 * -0.1f - 0.05f), 0.002f)
                .Disc(0.6f, 0, 0.022f, Hues.Leaf, 0)
                .Disc(0.6f, 0.003f, 0.011f, i % 2 == 0 ? Hues.Pink : Hues.Lamp, 0);
    }

    /// <summary>Squashed, as the ground is in the pictures that stand on it.</summary>
    private static void Blot(Pen pen, Color color) =>
        pen.Within(Matrix3x2.CreateScale(1, 0.65f)).Shape(GroundArt.Blot, color, 0);

    /// <summary>An oval that is solid out to a share of its radius, and fades from there.</summary>
    private static void Glow(SKCanvas canvas, Vector2 at, Vector2 radius, Color color, float core)
    {
        // The gradient is a circle of radius 1 that this matrix stretches into the oval and moves
        // into place, so core is a share of the radius: 0.2 with a radius of 50 stays solid for
        // 10. It fades to the same colour at zero alpha, which keeps the rim from turning grey.
        var shape = SKMatrix.CreateScaleTranslation(radius.X, radius.Y, at.X, at.Y);
        using var fade = SKShader.CreateRadialGradient(
            default,
            1,
            new SKColor[] { color, color.WithAlpha(0) },
            [core, 1],
            SKShaderTileMode.Clamp,
            shape
        );
        using var paint = new SKPaint { Shader = fade };
        // The rectangle just encloses the oval; its corners lie past the end of the gradient and
        // stay clear.
        canvas.DrawRect(at.X - radius.X, at.Y - radius.Y, 2 * radius.X, 2 * radius.Y, paint);
    }

    /// <summary>
    /// The dice are thrown once for x and once for y, before any copy is made, so the copies lie
    /// exactly one side apart. A mark near a corner crosses two edges and comes back four times.
    /// </summary>
    private static IEnumerable<Vector2> Wrapped(Random dice, float side, float reach) =>
        Copies(new Vector2(dice.Range(0, side), dice.Range(0, side)), side, reach);

    /// <summary>What crosses an edge of a repeating picture comes back in at the opposite one.</summary>
    private static IEnumerable<Vector2> Copies(Vector2 at, float side, float reach) =>
        from x in GroundArt.Copies(at.X, reach, side)
        from y in GroundArt.Copies(at.Y, reach, side)
        select new Vector2(x, y);
}
