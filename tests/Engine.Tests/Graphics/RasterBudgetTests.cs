/*
 * Checks what becomes of painted sprites: which are dropped when RasterBudget is exceeded, whether
 * many at once land intact, and how little a quad paints. Painters that count or note their calls
 * show when a sprite had to be painted again. Limit and Bytes are static and shared between tests,
 * so a changed limit is put back before the assertions, where a failure could leave it behind.
 */
using System.Numerics;
using SkiaSharp;

namespace Zund.Engine.Tests;

public class RasterBudgetTests : StageTest
{
    [Fact]
    public void Over_the_budget_what_is_out_of_sight_goes_and_is_painted_again_when_needed()
    {
        var paintings = new int[2];
        var (seen, unseen) = (Counting(0), Counting(1));
        var limit = RasterBudget.Limit;
        unseen.Region();
        RunFrames(() => seen.Region());
        // A hundred rounds out of sight cost it nothing while the budget holds, so the count stays
        // at 1.
        unseen.Region();
        Assert.Equal([1, 1], paintings);

        // Nothing fits now, yet the sprite drawn in every round must stay. Only the unseen one
        // goes.
        RasterBudget.Limit = 0;
        RunFrames(() => seen.Region());
        RasterBudget.Limit = limit;

        // One sprite is left: 300 × 300 pixels of 4 bytes, 360,000 in all.
        Assert.Equal(300 * 300 * 4, RasterBudget.Bytes);
        Assert.Equal(300, unseen.Region().Image.Width);
        Assert.Equal([1, 2], paintings);

        Sprite Counting(int index) => new("test", new Vector2(300), _ => paintings[index]++);
    }

    [Fact]
    public void Over_the_budget_what_was_seen_last_stays_the_longest()
    {
        List<string> painted = [];
        var (seen, earlier, later) = (Noting("seen"), Noting("earlier"), Noting("later"));
        var limit = RasterBudget.Limit;
        earlier.Region();
        RunFrames(() => later.Region());
        RunFrames(() => seen.Region());

        // Room for two of the three. "earlier" was last drawn before the other two, so it alone
        // goes and is painted again below.
        RasterBudget.Limit = 2 * 300 * 300 * 4;
        RunFrames(() => seen.Region());
        RasterBudget.Limit = limit;
        painted.Clear();
        later.Region();
        earlier.Region();

        Assert.Equal(["earlier"], painted);

        Sprite Noting(string name) => new(name, new Vector2(300), _ => painted.Add(name));
    }

    [Fact]
    public void Of_many_sprites_that_appear_at_once_each_finds_its_place()
    {
        RunFrames(() => { });
        var before = RasterBudget.Bytes;
        // Every fourth sprite is 600 wide, 15 of the 60; the others measure 21 to 79.
        var sprites = Enumerable.Range(0, 60).Select(i => Red(i % 4 == 0 ? 600 : 20 + i)).ToList();
        sprites.ForEach(sprite => sprite.Region());

        RunFrames(() => sprites.ForEach(sprite => sprite.Region()));

        Assert.True(RasterBudget.Bytes - before >= 15 * 600 * 600 * 4);
        Assert.All(sprites, sprite => Assert.Equal(SKColors.Red, MiddleOf(sprite.Region())));

        static Sprite Red(float side) => new("red", new Vector2(side), canvas => canvas.Clear(SKColors.Red));

        static SKColor MiddleOf(SpriteRegion region)
        {
            // The image may be a sheet shared with other sprites, so the middle is taken from the
            // region's Source and not from the image.
            using var picture = SKBitmap.FromImage(region.Image);
            return picture.GetPixel((int)region.Source.MidX, (int)region.Source.MidY);
        }
    }

    [Fact]
    public void A_quad_rasterises_only_the_piece_of_a_sheet_that_it_shows()
    {
        List<(int, int)> painted = [];
        var sheet = SpritePieces.Sheet(
            "sheet",
            columns: 5,
            rows: 24,
            new Vector2(200, 100),
            (canvas, column, row) =>
            {
                painted.Add((column, row));
                canvas.Clear(SKColors.Red);
                canvas.DrawRect(100, 0, 100, 100, new SKPaint { Color = SKColors.Blue });
            }
        );
        Stage.Root.AddChild(Node.With<Camera>()).Node.LocalPosition = new Vector3(0, 0, -5);
        // With 5 columns a cell is 0.2 wide, so 0.7 lies halfway through column 3 and a width of
        // 0.1 shows its right half, the blue one. 17/24 is the top of row 17.
        new Node("Figure", Stage.Root).Add(new Quad { Sprite = sheet, Uv = new Rect(0.7f, 17 / 24f, 0.1f, 1 / 24f) });

        using var picture = SKBitmap.FromImage(Renderer.Snapshot(90));

        Assert.Equal(SKColors.Blue, picture.GetPixel(45, 80));
        Assert.Equal([(3, 17)], painted);
    }

    [Fact]
    public void A_figure_that_turns_shows_its_last_picture_until_the_new_one_is_painted()
    {
        using var mayPaint = new ManualResetEventSlim();
        using var frame = new SKBitmap(90, 160);
        Stage.Root.AddChild(Node.With<Camera>()).Node.LocalPosition = new Vector3(0, 0, -5);
        var front = new Sprite("front", new Vector2(50), canvas => canvas.Clear(SKColors.Red));
        var figure = new Node("Figure", Stage.Root).Add(new Quad { Sprite = front, Lingers = true });
        Assert.Equal(SKColors.Red, Middle());

        figure.Sprite = new Sprite("back", new Vector2(50), Paint);
        // The new sprite's painter is still blocked, so this draw has to come back with the old
        // picture.
        Assert.Equal(SKColors.Red, Middle());
        mayPaint.Set();
        // Each try draws a new frame, because the picture changes only when drawn again after the
        // painting is done.
        Assert.True(SpinWait.SpinUntil(() => Middle() == SKColors.Blue, TimeSpan.FromSeconds(10)));

        void Paint(SKCanvas canvas)
        {
            // Painting must happen away from the drawing thread: if Draw waited for it, the test
            // would hang here, since the event is set only after that draw.
            mayPaint.Wait();
            canvas.Clear(SKColors.Blue);
        }

        SKColor Middle()
        {
            using var canvas = new SKCanvas(frame);
            Renderer.Draw(canvas, frame.Width, frame.Height);
            return frame.GetPixel(45, 80);
        }
    }

    /// <summary>
    /// Each round draws and then collects, as a frame would. What the action asks for counts as
    /// seen in every round, and everything else grows older by a hundred.
    /// </summary>
    private static void RunFrames(Action draw)
    {
        for (var i = 0; i < 100; i++)
        {
            draw();
            SpriteSheets.Collect();
        }
    }
}
