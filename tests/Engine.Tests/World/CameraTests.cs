/*
 * Checks the camera's projection, ray casting and the drawing of quads, fog and ribbons against
 * computed positions and pixels. Aim places a camera so that the world's origin is in the middle
 * of the view, Solid adds plain coloured quads, and PixelAt renders a small snapshot to read one
 * colour. Expected values therefore follow from the geometry of each scene, and changing a
 * distance, size or angle means working them out again.
 */
using SkiaSharp;

namespace Zund.Engine.Tests;

public class CameraTests : StageTest
{
    private static readonly Color Blue = new(0, 0, 1);

    [Fact]
    public void TheCityViewPutsXUpRightAndZUpLeft()
    {
        var camera = Aim(orthographic: true, new Vector3(45, 45, 0), distance: 100);
        // A half height of 9.6 units over 1920 pixels makes 100 pixels a unit. X then runs 100 ×
        // cos 45° = 70.71 to the side and 100 × sin 45° × sin 45° = 50 up.
        camera.OrthographicSize = 9.6f;
        Near(new Vector2(540 + 70.71f, 960 + 50), camera.WorldToScreen(Vector3.UnitX));
        Near(new Vector2(540 - 70.71f, 960 + 50), camera.WorldToScreen(Vector3.UnitZ));
        Near(new Vector2(540, 960 + 70.71f), camera.WorldToScreen(Vector3.UnitY));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void ARayThroughAPointsPixelMeetsThatPoint(bool orthographic, bool mirrored)
    {
        Screen.Mirrored = mirrored;
        var camera = Aim(orthographic, new Vector3(60, 20, 0), distance: 4);
        camera.FieldOfView = 135;
        // The point lies on the ground, where AtHeight can find it again, and about 0.7 units
        // right of the view's middle, so that mirroring must carry it to the left half.
        var point = new Vector3(1.5f, 0, 2);
        var pixel = camera.WorldToScreen(point);
        Assert.Equal(mirrored, pixel.X < 540);
        Assert.Equal(0, Vector3.Distance(point, camera.ScreenToRay(pixel.AsVector2()).AtHeight()!.Value), 0.001);
        // WorldToScreen returns the depth in Z, and ScreenToWorld needs that depth to pick one
        // point along the ray.
        Assert.Equal(0, Vector3.Distance(point, camera.ScreenToWorld(pixel.AsVector2(), pixel.Z)), 0.001);
        Screen.Mirrored = false;
    }

    [Fact]
    public void ARayHitsTheNearestTurnedBoxOfItsLayer()
    {
        var far = Box(z: 10, "Item");
        var near = Box(z: 5, "Item");
        Box(z: 2, "Ground");
        // A box of side 1 reaches 0.5 sideways, but 0.71 once turned by 45 degrees, so a ray at x
        // = 0.6 misses before the turn and hits after it.
        var ray = new Ray(new Vector3(0.6f, 0, 0), Vector3.UnitZ);
        Assert.Null(BoxCollider.Raycast(ray));
        far.LocalEulerAngles = near.LocalEulerAngles = new Vector3(0, 45, 0);
        Assert.Same(near, BoxCollider.Raycast(ray, layer: "Item")?.Node);
        near.SetActive(false);
        Assert.Same(far, BoxCollider.Raycast(ray, layer: "Item")?.Node);
    }

    [Fact]
    public void QuadsSortByOrderThenFromFarToNear()
    {
        Aim(orthographic: true, Vector3.Zero, distance: 10);
        // The camera stands at z = -10 and looks along +Z, so red at -1 is nearer than blue at 0
        // and covers it until blue gets a higher order.
        Solid<Quad>(Color.Red, size: 1).Node.LocalPosition = new Vector3(0, 0, -1);
        var behind = Solid<Quad>(Blue, size: 1);
        Assert.Equal(SKColors.Red, PixelAt(0.5f, 0.5f));
        behind.Order = 1;
        Assert.Equal(SKColors.Blue, PixelAt(0.5f, 0.5f));
    }

    [Fact]
    public void APictureThatFailedLeavesNothingInTheNext()
    {
        Aim(orthographic: true, Vector3.Zero, distance: 10).Background = Blue;
        var shown = Solid<Quad>(Color.Red, size: 10);
        // Order 1 draws it after the red quad, so the picture already holds red when the exception
        // comes. The next picture must show none of it.
        var failing = new Node("Failing", Stage.Root).Add(new Failing { Order = 1 });
        PixelAt(0.5f, 0.5f);
        Assert.Single(Logged);
        shown.Node.SetActive(false);
        failing.Node.SetActive(false);
        Assert.Equal(SKColors.Blue, PixelAt(0.5f, 0.5f));
    }

    [Fact]
    public void GroundThatPassesBehindTheEyeEndsAtTheHorizonAndShowsThroughTheFogsHoles()
    {
        // Pitch 30 at distance 4 puts the eye 2 above the ground, and the wide view looks down
        // past the vertical, so part of the ground in view lies behind the eye.
        var camera = Aim(orthographic: false, new Vector3(30, 0, 0), distance: 4);
        (camera.FieldOfView, camera.Background) = (135, Color.White);
        var ground = Solid<Quad>(Color.Red, size: 1000);
        var fog = Solid<Fog>(Blue, size: 1000);
        fog.Order = 1;
        foreach (var level in new[] { ground, fog, Solid<FogMask>(Color.White, size: 3) })
            level.Node.LocalEulerAngles = new Vector3(90, 0, 0);

        // The first pixel is above the horizon, the second looks at the origin through the mask's
        // hole, and the third meets the ground near the eye's foot, outside the 3 unit mask.
        Assert.Equal(
            [SKColors.White, SKColors.Red, SKColors.Blue],
            new[] { PixelAt(0.5f, 0.1f), PixelAt(0.5f, 0.5f), PixelAt(0.5f, 0.95f) }
        );
    }

    [Fact]
    public void TextureCoordinatesRunUpwardsAndRepeat()
    {
        Aim(orthographic: true, Vector3.Zero, distance: 10);
        var quad = Solid<Quad>(Color.White, size: 10);
        quad.Sprite = RedOverBlue();
        // Frames count from the top, so frame 1 of two rows is the blue lower half, stretched over
        // the whole quad.
        quad.ShowFrame(1, columns: 1, rows: 2);
        Assert.Equal(SKColors.Blue, PixelAt(0.5f, 0.3f));
        // Two repeats over a view 10 units high make each copy half the picture: red down to 0.25,
        // blue to 0.5, then red again.
        quad.Uv = new Rect(0, 0, 2, 2);
        Assert.Equal(
            [SKColors.Red, SKColors.Blue, SKColors.Red],
            new[] { PixelAt(0.4f, 0.1f), PixelAt(0.4f, 0.4f), PixelAt(0.4f, 0.6f) }
        );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ACopyOnARibbonThatMeetsABendLiesStraightAcrossItIfItIsToStayWhole(bool whole)
    {
        Aim(orthographic: true, new Vector3(90, 0, 0), distance: 10).Background = Color.White;
        var ribbon = new Node("Ribbon", Stage.Root).Add(
            new Ribbon
            {
                Sprite = RedOverBlue(),
                TileLength = 2,
                Width = 0.4f,
                KeepsCopiesWhole = whole,
            }
        );
        // The path is 6 long and turns after 3, so the middle of the three copies covers 2 to 4
        // and meets the bend.
        ribbon.Points.AddRange([new(-3, 0, 0), new(0, 0, 0), new(0, 0, 3)]);

        // A whole copy cuts from (-1, 0) to (0, 1), through (-0.5, 0.5); a bent one follows the
        // corner and covers (-0.2, 0). The outer two points lie on straight copies either way.
        Assert.Equal([true, whole, !whole, true], new[] { At(-1.5f, 0), At(-0.5f, 0.5f), At(-0.2f, 0), At(0, 2) });

        // The view is 5.625 by 10 units. Looking straight down, Z runs up the picture while
        // fractions run down, hence the minus.
        static bool At(float x, float z) => PixelAt(0.5f + x / 5.625f, 0.5f - z / 10) != SKColors.White;
    }

    [Theory]
    [InlineData(30, 20, 95, 0.05f)]
    [InlineData(30, 20, 95, 3)]
    [InlineData(70, 45, 135, 0.05f)]
    [InlineData(55, 0, 60, 0.05f)]
    public void EndlessGroundShowsAtEachPixelWhatTheRayThroughItMeets(float pitch, float yaw, float view, float near)
    {
        const float side = 2000;
        const float stripe = 2;
        var camera = Aim(orthographic: false, new Vector3(pitch, yaw, 0), distance: 4);
        (camera.FieldOfView, camera.Near, camera.Background) = (view, near, Color.White);
        var ground = Solid<Quad>(Color.White, side);
        (ground.Sprite, ground.Uv) = (RedOverBlue(), new Rect(0, 0, side / stripe / 2, side / stripe / 2));
        ground.Node.LocalEulerAngles = new Vector3(90, 0, 0);

        using var picture = SKBitmap.FromImage(Renderer.Snapshot(108));
        var pixels =
            from y in Enumerable.Range(0, picture.Height)
            from x in Enumerable.Range(0, picture.Width)
            let expected = Expected(new Vector2(x + 0.5f, picture.Height - y - 0.5f) * 10)
            where expected != null
            select picture.GetPixel(x, y) == expected;
        Assert.InRange(pixels.Average(right => right ? 1 : 0), 0.99, 1);

        // Null for the distance, where the stripes are finer than the pixels, and for their blurred edges.
        SKColor? Expected(Vector2 pixel) =>
            camera.ScreenToRay(pixel).AtHeight() is not { } point || camera.WorldToScreen(point).Z < near
                ? SKColors.White
            : point.Length() > 10 || Math.Abs(Math.IEEERemainder(point.Z, stripe)) < 0.2 ? null
            : MathF.Floor(point.Z / stripe) % 2 == 0 ? SKColors.Blue
            : SKColors.Red;
    }

    /// <summary>
    /// Red on top and blue below makes a flipped or shifted texture visible.
    /// </summary>
    private static Sprite RedOverBlue() =>
        new(
            "red over blue",
            new Vector2(64),
            canvas =>
            {
                canvas.Clear(SKColors.Blue);
                canvas.DrawRect(0, 0, 64, 32, new SKPaint { Color = SKColors.Red });
            }
        );

    private static Camera Aim(bool orthographic, Vector3 degrees, float distance)
    {
        var camera = Stage.Root.AddChild(Node.With<Camera>());
        camera.Orthographic = orthographic;
        // The turn comes first, because the position is derived from Forward: the camera backs
        // away from the origin along its own line of sight.
        camera.Node.LocalEulerAngles = degrees;
        camera.Node.Position = -camera.Node.Forward * distance;
        return camera;
    }

    private static Node Box(float z, string layer) =>
        new Node("Box", Stage.Root) { Layer = layer, LocalPosition = new Vector3(0, 0, z) }
            .Add<BoxCollider>()
            .Node;

    /// <summary>
    /// The type parameter lets Fog and FogMask be set up like an ordinary quad.
    /// </summary>
    private static Quad Solid<T>(Color color, float size)
        where T : Quad, new() =>
        new Node("Quad", Stage.Root).Add(
            new T
            {
                IsSolid = true,
                Color = color,
                Size = new Vector2(size),
            }
        );

    /// <summary>
    /// Both fractions must stay below 1, as 1 would index one past the last pixel. Half and half
    /// reads (54, 96).
    /// </summary>
    private static SKColor PixelAt(float fromLeft, float fromTop)
    {
        using var picture = SKBitmap.FromImage(Renderer.Snapshot(108));
        return picture.GetPixel((int)(fromLeft * picture.Width), (int)(fromTop * picture.Height));
    }

    private static void Near(Vector2 expected, Vector3 actual) =>
        Assert.Equal(0, Vector2.Distance(expected, actual.AsVector2()), 0.05);

    private sealed class Failing : WorldGraphic
    {
        internal override void Draw(WorldPainter painter) => throw new InvalidOperationException();
    }
}
