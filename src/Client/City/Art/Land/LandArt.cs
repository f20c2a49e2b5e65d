/*
 * Paints the land around a town, either as one small picture of the whole or as a grid of pieces
 * that Piece makes on demand and keeps. Both ways end in Paint, which lays the meadow, tones,
 * grass, roads, water and landmarks in that order, each over the last. Neighbouring pieces are
 * painted separately yet must match at their seams, so whatever is random comes from a fixed seed
 * or from the place itself. Places are in cells from the town's middle with y up, and ground
 * shapes are flattened by LandPlan.Foreshortening. Register offers the small picture under its
 * name.
 */
using SkiaSharp;

namespace tovo.City.Art;

/// <summary>
/// The ground of the whole countryside, with all that stands still on it. It is painted in pieces, each when it comes
/// near the view.
/// </summary>
internal sealed class LandArt : ISpriteSource
{
    /// <summary>
    /// With the side of 32 cells this makes a land of 320 by 192, and Paint, the tones and CornerOf
    /// all take the town to be at its middle.
    /// </summary>
    public const int Columns = 10;
    public const int Rows = 6;

    /// <summary>The side of a piece as the camera sees it, in cells.</summary>
    public const float PieceSide = 32;

    /// <summary>Pieces overlap by this much, so that no seam shows.</summary>
    public const float Overlap = 0.1f;

    /// <summary>
    /// A piece with its overlap is 32.1 cells wide and so 513.6 units; the finest scale becomes 40
    /// / 16 = 2.5.
    /// </summary>
    private const float PixelsPerUnit = 16;
    private const float FinestPixels = 40;

    /// <summary>One that rasters come in, or the next larger would be made and not be kept.</summary>
    private const float RoughScale = 0.25f;

    /// <summary>What is strewn over the ground is drawn patch by patch.</summary>
    private const float PatchSide = 12;

    private static readonly Color Meadow = Color.Hex(0x7DB045);

    private static readonly (Color Color, float Strength)[] Tones =
    [
        (Color.Hex(0xA6C858), 0.5f),
        (Color.Hex(0x5E9A3E), 0.42f),
        (Color.Hex(0x93BE4E), 0.5f),
        (Color.Hex(0x6BA648), 0.45f),
        (Color.Hex(0xB9C968), 0.3f),
    ];

    private static readonly Color[] Petals =
    [
        Hues.Cream,
        Hues.Lamp,
        Hues.Cream,
        Color.Hex(0xE2705A),
        Color.Hex(0xB79BE0),
        Hues.Pink,
    ];

    /// <summary>
    /// Holds each piece once it is asked for, and nothing here removes one. It is a plain
    /// dictionary, so calls to Piece must not run at the same time.
    /// </summary>
    private static readonly Dictionary<(int Size, int Column, int Row), Sprite> Pieces = [];

    /// <summary>
    /// Must stay below Tones, because static fields are set in the order they are written and
    /// ScatterTones reads the length of that array.
    /// </summary>
    private static readonly List<(Vector2 At, float Radius, int Tone)> Spots = ScatterTones();

    private static float SeenWidth => Columns * PieceSide;
    private static float SeenHeight => Rows * PieceSide;

    public void Register()
    {
        // Pixels to a cell, far fewer than for the pieces, as the whole land goes into one picture
        // of 1920 by 1152.
        const float Scale = 6;
        Sprites.Family(
            @"land_(\d+)",
            match => new Sprite(
                match.Value,
                new Vector2(SeenWidth, SeenHeight) * Scale,
                canvas =>
                {
                    canvas.Scale(Scale);
                    Paint(
                        canvas,
                        int.Parse(match.Groups[1].Value),
                        -SeenWidth / 2,
                        SeenHeight / 2,
                        SeenWidth,
                        SeenHeight
                    );
                }
            ),
            "land_32"
        );
    }

    /// <summary>A piece of the land round a town of that size. Rows count from the bottom.</summary>
    public static Sprite Piece(int size, int column, int row)
    {
        // The size is part of the key because the plan differs with it. Making the sprite only
        // stores the delegate here; the painting is in the delegate.
        if (!Pieces.TryGetValue((size, column, row), out var piece))
            Pieces[(size, column, row)] = piece = new Sprite(
                $"land_{size}[{column},{row}]",
                new Vector2((PieceSide + Overlap) * PixelsPerUnit),
                canvas =>
                {
                    canvas.Scale(PixelsPerUnit);
                    var corner = CornerOf(column, row);
                    // Paint wants the upper left corner while CornerOf gives the lower left, so
                    // the height is added. The overlap therefore reaches out to the right and
                    // upwards.
                    Paint(
                        canvas,
                        size,
                        corner.X,
                        corner.Y + PieceSide + Overlap,
                        PieceSide + Overlap,
                        PieceSide + Overlap
                    );
                }
            )
            {
                FinestScale = FinestPixels / PixelsPerUnit,
                DraftScale = RoughScale,
            };
        return piece;
    }

    /// <summary>The lower left corner of a piece, from the town's middle.</summary>
    public static Vector2 CornerOf(int column, int row) =>
        new Vector2(column - Columns / 2f, row - Rows / 2f) * PieceSide;

    /// <summary>Paints what lies right of and below a point. The canvas is in cells, y down.</summary>
    private static void Paint(SKCanvas canvas, int size, float left, float top, float width, float height)
    {
        var plan = LandPlan.For(size);
        canvas.Save();
        // The clip is set before the axes are turned, while the canvas still counts from its own
        // upper left corner.
        canvas.ClipRect(SKRect.Create(width, height));
        // Turns y upwards and then shifts, so the point (left, top) falls on the canvas origin and
        // (left, top - height) on its lower edge. The two steps can't be swapped as they stand.
        canvas.Scale(1, -1);
        canvas.Translate(-left, -top);
        // With y up, the rectangle's Top is the lower edge of the land. It holds the smaller
        // number, as the tests for intersection need.
        var seen = new SKRect(left, top - height, left + width, top);
        var flat = Matrix3x2.CreateScale(1, LandPlan.Foreshortening);
        // The ground pen flattens whatever lies on the land, while the upright one leaves tufts
        // and flowers at their full height.
        var (ground, upright) = (new Pen(canvas, flat), new Pen(canvas, Matrix3x2.Identity));

        // The ground pen will flatten this, so the heights are divided by the same factor first.
        // The margin of 1 keeps the edges of the meadow out of sight.
        ground.Rect(
            left - 1,
            (top - height) / LandPlan.Foreshortening - 1,
            width + 2,
            height / LandPlan.Foreshortening + 2,
            Meadow,
            0
        );
        LayTones(canvas, seen);
        foreach (var patch in PatchesIn(seen))
            Strew(patch, upright);
        // Roads come before water, so a river cuts through a road, and a landmark such as a bridge
        // can then be set over both.
        LayRoads(ground, plan);
        LayWater(ground, plan, canvas);
        foreach (var (picture, at, _) in plan.Landmarks)
        {
            // Landmarks stand upright, so only their place is flattened and not their picture.
            var place = new Vector2(at.X, at.Y * LandPlan.Foreshortening);
            var (middle, side) = CityArt.Frame(picture, Layer.Whole);
            var corner = place + middle - new Vector2(side / 2);
            // A landmark on a seam meets both pieces and is painted in each, where the clip cuts
            // it. One that is wholly outside is skipped.
            if (SKRect.Create(corner.X, corner.Y, side, side).IntersectsWith(seen))
                CityArt.Paint(canvas, picture, place);
        }
        canvas.Restore();
    }

    private static List<(Vector2, float, int)> ScatterTones()
    {
        // The seed is fixed, so the tones are the same on every run. Another order of draws, or
        // another number of tones, would scatter them anew.
        var dice = new Random(11);
        var spots = new List<(Vector2, float, int)>();
        for (var i = 0; i < 520; i++)
            spots.Add(
                (
                    new(dice.Range(-SeenWidth, SeenWidth) / 2, dice.Range(-SeenHeight, SeenHeight) / 2),
                    dice.Range(4, 15),
                    dice.Next(Tones.Length)
                )
            );
        return spots;
    }

    private static void LayTones(SKCanvas canvas, SKRect seen)
    {
        foreach (var (at, radius, tone) in Spots)
            Breathe(canvas, seen, at, new Vector2(1.4f, 1) * radius, Tones[tone].Color, Tones[tone].Strength);
    }

    /// <summary>A tone that fades out towards its edge.</summary>
    private static void Breathe(SKCanvas canvas, SKRect seen, Vector2 at, Vector2 reach, Color color, float strength)
    {
        // Tones out of sight are dropped before a shader is made for them.
        if (!SKRect.Create(at.X - reach.X, at.Y - reach.Y, 2 * reach.X, 2 * reach.Y).IntersectsWith(seen))
            return;
        // The gradient is a unit circle that the canvas then stretches to the reach. Beyond its
        // edge the clamp repeats the last, clear colour, so the corners of the square don't show.
        using var shader = SKShader.CreateRadialGradient(
            default,
            1,
            [color.WithAlpha(strength), color.WithAlpha(strength * 0.8f), color.WithAlpha(0)],
            [0, 0.35f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = shader };
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.Scale(reach.X, reach.Y);
        canvas.DrawRect(new SKRect(-1, -1, 1, 1), paint);
        canvas.Restore();
    }

    private static IEnumerable<(int X, int Y)> PatchesIn(SKRect seen)
    {
        // Floor is needed left of and below the middle: -161 / 12 is -13.4, which a bare cast
        // would cut to -13, and the land from -160 to -156 would stay empty.
        for (var x = (int)MathF.Floor((seen.Left - 1) / PatchSide); x * PatchSide < seen.Right + 1; x++)
        for (var y = (int)MathF.Floor((seen.Top - 1) / PatchSide); y * PatchSide < seen.Bottom + 1; y++)
            yield return (x, y);
    }

    /// <summary>Mottles a patch, and has grass and flowers grow on it.</summary>
    private static void Strew((int X, int Y) patch, Pen pen)
    {
        // The seed depends only on the patch, so a patch that lies across a seam comes out alike
        // in both pieces. Each draw below shifts those after it, so none may depend on the piece.
        var dice = new Random(patch.X * 1009 + patch.Y * 31 + 77);
        var corner = new Vector2(patch.X, patch.Y) * PatchSide;
        Vector2 Anywhere() => corner + new Vector2(dice.Range(0, PatchSide), dice.Range(0, PatchSide));

        for (var i = 0; i < 14; i++)
        {
            var at = Anywhere();
            // The matrices apply from left to right: turn, flatten, size, then move. Moving
            // earlier would turn and scale the place as well.
            pen.Within(
                    Matrix3x2.CreateRotation(dice.Range(0, 6))
                        * Matrix3x2.CreateScale(1, 0.6f)
                        * Matrix3x2.CreateScale(dice.Range(0.4f, 1.5f))
                        * Matrix3x2.CreateTranslation(at)
                )
                .Shape(GroundArt.Blot, (i % 2 == 0 ? Color.Hex(0xB4CC62) : Hues.Leaf).WithAlpha(0.13f), 0);
        }
        using SKPathBuilder dark = new(),
            light = new();
        // Every third tuft is light, which makes 16 light and 30 dark. They are gathered in two
        // paths, so that two draws are enough for the patch.
        for (var i = 0; i < 46; i++)
            AddTuft(i % 3 == 0 ? light : dark, Anywhere(), dice.Range(0.17f, 0.32f));
        pen.Draw(dark.Detach(), Hues.Leaf.WithAlpha(0.75f), 0).Draw(light.Detach(), Meadow.Lit(0.25f), 0);

        // Flowers grow in drifts, which run on from patch to patch.
        if (dice.Next(3) > 0)
            return;
        // Only about one patch in three gets this far.
        var (middle, petal) = (Anywhere(), Petals[dice.Next(Petals.Length)]);
        // The upper bound is exclusive, so a drift has 9 to 25 flowers.
        for (var i = dice.Next(9, 26); i > 0; i--)
        {
            // The distance is drawn evenly from 0 to 3.4, which crowds the flowers towards the
            // middle. The factor of 0.55 flattens the drift, as the upright pen doesn't.
            var at = middle + Shapes.Polar(dice.Range(0, MathF.Tau), dice.Range(0, 1) * 3.4f) * new Vector2(1, 0.55f);
            pen.Disc(at.X, at.Y, dice.Range(0.05f, 0.1f), petal, 0);
        }
    }

    /// <summary>
    /// Seven corners make a zigzag of three blades on a base at the given point. The middle blade
    /// is the tallest: a size of 0.3 gives 0.42.
    /// </summary>
    private static void AddTuft(SKPathBuilder path, Vector2 at, float size) =>
        path.AddPolygon(
            at + new Vector2(-0.4f, 0) * size,
            at + new Vector2(-0.7f, 1) * size,
            at + new Vector2(-0.2f, 0.4f) * size,
            at + new Vector2(0, 1.4f) * size,
            at + new Vector2(0.2f, 0.4f) * size,
            at + new Vector2(0.7f, 1.1f) * size,
            at + new Vector2(0.4f, 0) * size
        );

    private static void LayRoads(Pen ground, LandPlan plan)
    {
        var all = plan.Paths.Concat(plan.Roads).ToList();
        // Each colour is laid along every road before the next, narrower one. Done road by road,
        // the verge of one would cut across another where they meet.
        foreach (
            var (more, color) in ((float, Color)[])
                [(0.32f, Color.Hex(0x8FA850, 0.55f)), (0.14f, Color.Hex(0xA89A5C, 0.7f)), (0, Color.Hex(0xC4AA76))]
        )
        foreach (var road in all)
            ground.Draw(road.Outline(more: more), color, 0);
        foreach (var road in all)
            ground.Draw(road.Outline(0.5f), Color.Hex(0xD3BD8B, 0.6f), 0);
        foreach (var road in plan.Roads)
            ground
                .Stroke(road.Line(-0.42f), Hues.Soil.WithAlpha(0.3f), 0.13f)
                .Stroke(road.Line(0.42f), Hues.Soil.WithAlpha(0.3f), 0.13f);
        // All the pebbles are drawn for every piece, even those out of sight. Skipping any would
        // shift the dice, and the seams would no longer match.
        var dice = new Random(5);
        foreach (var road in all)
            for (var i = 0; i < road.Middle.Count; i++)
            {
                // The range goes a little past 1, so some pebbles lie just beyond the edge.
                var at = road.Middle[i] + road.Across(i) * road.HalfAt(i) * dice.Range(-1.15f, 1.15f);
                ground.Oval(
                    at.X,
                    at.Y,
                    dice.Range(0.05f, 0.13f),
                    dice.Range(0.05f, 0.1f),
                    Color.Hex(dice.Next(2) == 0 ? 0xE6D6B0u : 0x9C8354u),
                    0
                );
            }
    }

    /// <summary>In the colours of the moat. Bands along the shore are strokes cut off at it.</summary>
    private static void LayWater(Pen ground, LandPlan plan, SKCanvas canvas)
    {
        // Makes a new copy at each call, so the pen is never handed the plan's own path.
        SKPath Water() => new(plan.Water);
        // A stroke lies half on each side of the shore, so 1.5 reaches 0.75 onto the land. The
        // widest comes first, and the water then covers the inner halves.
        foreach (
            var (width, color) in ((float, Color)[])
                [(1.5f, Color.Hex(0x65903E, 0.8f)), (0.95f, Color.Hex(0xD2B97F)), (0.36f, Color.Hex(0x7C6240))]
        )
            ground.Stroke(Water(), color, width);
        ground.Draw(Water(), Color.Hex(0x3F98C6), 0);
        // Here the clip keeps only the inner halves, so the bands reach 1.3, 0.75 and 0.25 into
        // the water and grow lighter towards the shore.
        ground.Clipped(
            Water(),
            () =>
            {
                foreach (
                    var (width, color) in ((float, Color)[])
                        [(2.6f, Color.Hex(0x48A5CE)), (1.5f, Color.Hex(0x5DB9D6)), (0.5f, Color.Hex(0xA5DDE0))]
                )
                    ground.Stroke(Water(), color, width);
                Ripple(ground, plan);
            }
        );
    }

    private static void Ripple(Pen ground, LandPlan plan)
    {
        var dice = new Random(9);
        using var path = new SKPathBuilder();
        for (var i = 0; i < plan.River.Middle.Count; i++)
        for (var more = 0; more < 2; more++)
        {
            // Staying within 0.8 of the half width starts each ripple inside the river. It may run
            // up to 1.1 to the right, and the clip around the call cuts off what passes the shore.
            var at = plan.River.Middle[i] + plan.River.Across(i) * plan.River.HalfAt(i) * dice.Range(-0.8f, 0.8f);
            path.AddLine(at, at + new Vector2(dice.Range(0.4f, 1.1f), 0));
        }
        ground.Stroke(path.Detach(), Color.Hex(0x8FD3E4, 0.8f), 0.09f);
    }
}
