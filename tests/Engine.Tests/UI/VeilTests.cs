/*
 * Stacks dialogs, each over its own black veil, and measures the picture's brightness after every
 * addition. Earlier canvases stay on the stage, so Look sees the veils together, at four dialog
 * places and one spot of bare world.
 */
using SkiaSharp;

namespace Zund.Engine.Tests;

public class VeilTests : WidgetTest
{
    private const int Side = 100;

    [Fact]
    public void TheWorldStaysEquallyBrightBehindAnyNumberOfDialogs()
    {
        Show(Ui.Box(Color.White, radius: 1));
        List<int[]> brightness = [Look()];
        for (var dialog = 0; dialog < 4; dialog++)
        {
            var box = Ui.Box(Color.White, radius: 1).Size(Side).Anchor(Align.BottomLeft, x: dialog * Side);
            Show(Ui.Stack(Ui.Box(Color.Black.WithAlpha(0.7f)).SpanWindow(), box), order: dialog + 1);
            brightness.Add(Look());
        }

        Assert.Equal(255, brightness[0][^1]);
        Assert.All(brightness[1..], seen => Assert.InRange(seen[^1], 105, 109));
        // The first dialog reads 255 on top, 163 under one more and 107 from then on, like the
        // world.
        Assert.Equal([255, 163, 107, 107], brightness.Skip(1).Select(seen => seen[0]), (a, b) => Math.Abs(a - b) < 3);
        Assert.All(Enumerable.Range(0, 4), dialog => Assert.Equal(255, brightness[dialog + 1][dialog]));
    }

    // Of each dialog's place, and last of the world.
    private static int[] Look()
    {
        // At width 1080 a picture pixel equals a layout unit, so place 2 is read at (250, 1870).
        using var picture = SKBitmap.FromImage(Renderer.Snapshot(1080));
        return
        [
            .. Enumerable
                .Range(0, 5)
                .Select(place => (int)picture.GetPixel(place * Side + Side / 2, 1920 - Side / 2).Red),
        ];
    }
}
