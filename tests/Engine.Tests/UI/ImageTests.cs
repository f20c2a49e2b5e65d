/*
 * Checks a partly filled box by looking at the pixels near its four corners. A white box of 100
 * stands in the bottom left corner of the canvas and is rendered, and the names of the lit corners
 * are joined in the order in which the fill reaches them.
 */
using SkiaSharp;

namespace Zund.Engine.Tests;

public class ImageTests : WidgetTest
{
    // The corners lie an eighth of a turn from twelve o'clock, then each a quarter further.
    [Theory]
    [InlineData(0.1f, FillDirection.Clockwise, "")]
    [InlineData(0.2f, FillDirection.Clockwise, "top right")]
    [InlineData(0.5f, FillDirection.Clockwise, "top right, bottom right")]
    [InlineData(0.8f, FillDirection.Clockwise, "top right, bottom right, bottom left")]
    [InlineData(0.9f, FillDirection.Clockwise, "top right, bottom right, bottom left, top left")]
    [InlineData(0.2f, FillDirection.Anticlockwise, "top left")]
    [InlineData(0.7f, FillDirection.Anticlockwise, "top left, bottom left, bottom right")]
    public void A_ring_shows_its_share_of_a_turn(float share, FillDirection direction, string corners)
    {
        Show(Ui.Box(Color.White).Filled(share, direction).Size(100).Anchor(Align.BottomLeft));

        // At a width of 1080 one pixel is one unit of the canvas. Pixel rows count downwards and
        // the layout upwards, hence 1920 - Y below.
        using var picture = SKBitmap.FromImage(Renderer.Snapshot(1080));
        (string Name, int X, int Y)[] places =
            direction == FillDirection.Clockwise
                ? [("top right", 90, 90), ("bottom right", 90, 10), ("bottom left", 10, 10), ("top left", 10, 90)]
                : [("top left", 10, 90), ("bottom left", 10, 10), ("bottom right", 90, 10), ("top right", 90, 90)];
        Assert.Equal(
            corners,
            string.Join(", ", places.Where(at => picture.GetPixel(at.X, 1920 - at.Y).Red > 128).Select(at => at.Name))
        );
    }
}
