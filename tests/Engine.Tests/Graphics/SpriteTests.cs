/*
 * Checks how sprites are found by name and that each is painted only once, whether it stays alone
 * or moves to a shared sheet. TestArt registers the names that the lookup test asks for, and the
 * other tests build their sprites directly.
 */
using System.Numerics;
using SkiaSharp;

namespace Zund.Engine.Tests;

public class SpriteTests
{
    [Fact]
    public void An_atlas_name_wins_and_only_a_failed_get_counts_as_missing()
    {
        // "Other" has no test_dot, so the plain name answers with 10, while "Big" has its own of
        // 20.
        Assert.Equal(10, Sprites.Get("Other", "test_dot")!.Size.X);
        Assert.Equal(20, Sprites.Get("Big", "test_dot")!.Size.X);
        Assert.Equal(7, Sprites.Get("Big", "test_family_7")!.Size.X);
        Assert.False(Sprites.TryGet("test_optional", out _));
        Assert.Null(Sprites.Get("test_absent"));
        // Missing is shared by everything that looks up sprites, hence the filter. test_optional
        // is not in it, because TryGet does not record a failure.
        Assert.Equal(["test_absent"], Sprites.Missing.Where(name => name.StartsWith("test_")));
    }

    [Fact]
    public void A_sprite_is_painted_once_and_keeps_its_border_after_moving_to_a_sheet()
    {
        var paintings = 0;
        var frame = new Sprite(
            "frame",
            new Vector2(32),
            canvas =>
            {
                paintings++;
                canvas.Clear(SKColors.Red);
                canvas.DrawRect(8, 8, 16, 16, new SKPaint { Color = SKColors.Blue });
            },
            new SpriteBorder(8)
        );
        var loose = frame.Region().Image;
        // Collect moves the sprite to a sheet at some point, which shows as a different image. The
        // limit of 1000 makes a sprite that never moves fail below instead of looping forever.
        for (var i = 0; i < 1000 && frame.Region().Image == loose; i++)
            SpriteSheets.Collect();

        using var bitmap = new SKBitmap(200, 100);
        using var target = new SKCanvas(bitmap);
        frame.DrawSliced(target, SKRect.Create(200, 100));

        Assert.NotSame(loose, frame.Region().Image);
        Assert.Equal(1, paintings);
        // The border stays 8 wide, so 0 and 6 are red and 20 is blue. Plain stretching from 32 to
        // 200 would widen it to 50 and make 20 red.
        Assert.Equal(
            [SKColors.Red, SKColors.Red, SKColors.Blue],
            new[] { 0, 6, 20 }.Select(x => bitmap.GetPixel(x, 50))
        );
    }

    [Fact]
    public void A_large_sprite_is_painted_once_and_has_no_seams()
    {
        var paintings = 0;
        var disc = new Sprite(
            "disc",
            new Vector2(512),
            canvas =>
            {
                paintings++;
                canvas.DrawCircle(256, 256, 300, new SKPaint { Color = SKColors.Blue.WithAlpha(128) });
            }
        );

        using var bitmap = SKBitmap.FromImage(disc.Region().Image);

        Assert.Equal(1, paintings);
        // The circle covers the whole column. Pieces that overlapped would give an alpha near 192,
        // and a gap 0.
        Assert.Equal([128], Enumerable.Range(0, 512).Select(y => (int)bitmap.GetPixel(256, y).Alpha).Distinct());
    }

    private sealed class TestArt : ISpriteSource
    {
        public void Register()
        {
            Sprites.Paint("test_dot", 10, _ => { });
            Sprites.Paint("Big/test_dot", 20, _ => { });
            Sprites.Family(
                @"test_family_(\d)",
                match => new Sprite(match.Value, new Vector2(int.Parse(match.Groups[1].Value)), _ => { })
            );
        }
    }
}
