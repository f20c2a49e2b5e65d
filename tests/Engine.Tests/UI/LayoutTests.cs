/*
 * Checks where the layout puts widgets, how labels break and shrink, and what is drawn of views
 * that clip. Most tests show a tree on a screen of 1080 by 1920 and compare left, bottom, width
 * and height by AssertAt, with y growing upwards. Changes made after Show are mostly measured
 * without a frame in between, so reading a size must bring the layout up to date. Tests of fading,
 * clipping and digits render a picture instead and look at its pixels, whose rows count downwards.
 */
namespace Zund.Engine.Tests;

public class LayoutTests : WidgetTest
{
    private const string Sentence = "The quick brown fox jumps over the lazy dog, and then jumps back again.";

    [Fact]
    public void AColumnStretchesSharesAndSkipsHiddenChildren()
    {
        Node head = Ui.Stack().Height(100),
            hidden = Block(50, 50).Hidden(),
            third = Ui.Spacer(),
            rest = Ui.Stack().Grow(2);
        var foot = Block(200, 50).Align(Align.Right);
        Show(Ui.Column(10, head, hidden, third, rest, foot).Pad(0, 20, 80, 10));

        // The padding leaves 1000 by 1890. Less 100, 50 and three gaps of 10, there are 1710 to
        // share 1 to 2: 570 and 1140.
        AssertAt(head, 0, 1800, 1000, 100);
        AssertAt(third, 0, 1220, 1000, 570);
        AssertAt(rest, 0, 70, 1000, 1140);
        AssertAt(foot, 800, 10, 200, 50);

        // The new child takes its 50 and one more gap, which leaves 1650, or 550 and 1100. It
        // doesn't stretch but stands in the middle.
        hidden.SetActive(true);
        AssertAt(hidden, 475, 1740, 50, 50);
        AssertAt(rest, 0, 70, 1000, 1100);
    }

    [Theory]
    [InlineData(400, 600)]
    [InlineData(1500, 380)]
    [InlineData(4000, 300)]
    public void ALeadTakesWhatAShortListLeavesUpToItsReach(float rows, float expected)
    {
        var lead = Ui.Stack().Height(300).ReachTo(600);
        var list = Ui.Scroll(Ui.Stack().Height(rows));
        Show(Ui.Column(40, lead, list));

        // 1880 are left beside the gap. A list of 400 would leave 1480, which the reach limits to
        // 600; one of 1500 leaves 380; one of 4000 leaves too little, so the lead keeps its own
        // 300.
        AssertAt(lead, 0, 1920 - expected, 1080, expected);
        AssertAt(list, 0, 0, 1080, 1920 - 40 - expected);
    }

    [Fact]
    public void ContentFadesIntoTheGroundOnlyWhereTheViewCutsIt()
    {
        var view = Ui.Scroll(Ui.Box(Color.White).Height(4000));
        Show(Ui.Stack(view).Background(Color.Black));
        // At the start nothing is cut off above, so only the bottom edge fades.
        Assert.Equal((true, true, false), Look());

        view.ScrollTo(new Vector2(0, 500));
        Assert.Equal((false, true, false), Look());

        view.ScrollToEnd();
        Assert.Equal((false, true, true), Look());

        // Whether the top edge, the middle and the bottom edge show the content in full.
        (bool, bool, bool) Look()
        {
            using var picture = Renderer.Snapshot(1080);
            using var pixels = picture.PeekPixels();
            return (IsWhite(0), IsWhite(960), IsWhite(1919));

            bool IsWhite(int y) => pixels.GetPixelColor(540, y).Red > 250;
        }
    }

    [Theory]
    [InlineData(400, 400, 0)]
    [InlineData(400, 400, 45)]
    [InlineData(400, 100, 90)]
    public void RoundCornersAreCutOffHoweverTheBoxIsTurned(float width, float height, float degrees)
    {
        var cut = Ui.Stack(Ui.Box(Color.White).Size(600)).Size(width, height).Clip(200).Rotate(degrees);
        Show(Ui.Stack(cut.Anchor(Align.Center)).Background(Color.Black));

        using var picture = Renderer.Snapshot(1080);
        using var pixels = picture.PeekPixels();
        // The point 195 from the middle is still inside, both in the circle and at the tip of the
        // upright bar. So the radius of 200 must shrink to half the shorter side, here 50, instead
        // of spoiling the shape.
        Assert.True(IsWhite(0, 0) && IsWhite(0, 195) && IsWhite(0, -195));
        // (135, 135) is 191 from the middle and inside the circle, (150, 150) is 212 and outside.
        Assert.Equal(width == height, IsWhite(135, 135));
        Assert.False(IsWhite(150, 150) || IsWhite(0, 205) || (width > height && IsWhite(60, 0)));

        bool IsWhite(int x, int y) => pixels.GetPixelColor(540 + x, 960 + y).Red > 250;
    }

    [Theory]
    [InlineData("01d 04:19:00", "01d 04:18:59", false)]
    [InlineData("Ends in:\n10:00", "Ends in:\n09:59", false)]
    [InlineData("10:00", "1a:00", true)]
    [InlineData("[ff0000]10", "[ff9900]11", true)]
    public void OtherDigitsNeedNoShapingAndLookAsIfShaped(string before, string after, bool isShaped)
    {
        var label = Ui.Label(before).FontSize(90);
        Show(label);
        var old = Pixels();
        // A running total for all labels, so only its growth says anything.
        var shapings = Label.ShapeCount;

        label.Text = after;
        var changed = Pixels();

        // A digit for a digit keeps the shaped text. A letter in place of a digit or another
        // colour in the markup needs a new shaping.
        Assert.Equal(isShaped, Label.ShapeCount > shapings);
        (label.Text, label.Text) = ("", after);
        // Emptying the label and setting the text again forces a full shaping, whose picture must
        // match that of the shortcut byte for byte.
        Assert.Equal(Pixels(), changed);
        Assert.NotEqual(old, changed);

        static byte[] Pixels()
        {
            using var picture = Renderer.Snapshot(270);
            return picture.PeekPixels().GetPixelSpan().ToArray();
        }
    }

    [Fact]
    public void NoWordIsLeftAloneOnTheLastLine()
    {
        var (last, before) = (Sentence.LastIndexOf(' ') + 1, Sentence.LastIndexOf("back", StringComparison.Ordinal));
        var label = Ui.Label(Sentence);
        var box = Ui.Column(label);
        Show(box.Align(Align.Center));
        var strays = 0;
        for (var width = 500; width < 900; width += 10)
        {
            box.Width(width);
            // A plain layout of the same width shows what would happen without the care the label
            // takes.
            var plain = new TextLayout(Sentence, label.Style, width);
            // A last word that starts at the left edge stands alone on its line.
            strays += plain.BoxesOf(last, last + 1)[0].Left < 1 ? 1 : 0;
            Assert.Equal(label.BoxOf(before, before + 1).Y, label.BoxOf(last, last + 1).Y);
            // Pulling a word down must not cost an extra line.
            Assert.Equal(plain.LineCount, label.LineCount);
        }
        // Proves that some of the widths did leave the word alone in the plain layout; otherwise
        // the loop would have tested nothing.
        Assert.True(strays > 0);
    }

    [Fact]
    public void NoChineseLetterIsLeftAloneOnTheLastLine()
    {
        const string text = "城堡等级决定城市规模和出征上限，以及盟友可帮助您的次数。";
        var label = Ui.Label(text);
        var box = Ui.Column(label);
        Show(box.Align(Align.Center));
        for (var width = 400; width < 900; width += 10)
        {
            box.Width(width);
            // Compares the third last char with the full stop, so at least two letters must stand
            // before it on the last line.
            Assert.Equal(label.BoxOf(text.Length - 3, text.Length - 2).Y, label.BoxOf(text.Length - 1, text.Length).Y);
        }
    }

    [Fact]
    public void AWrappedLabelSizesItsRowAndItsDialog()
    {
        var (text, price) = (Ui.Label("Short").Grow(), Ui.Label("1,000"));
        var dialog = Ui.Column(Ui.Row(Block(100, 10), text, price)).Pad(20).Width(600).Align(Align.Center);
        Show(dialog);
        // Taken while the label has one line, as the measure for the wrapped text below.
        var line = text.Widget.Height;

        text.Text = Sentence;

        Assert.True(text.LineCount > 2);
        // The lines and twice the padding of 20. The row grows with its label and the dialog with
        // its row.
        Assert.Equal(text.LineCount * line + 40, dialog.Widget.Height, 1f);
        Assert.Equal((1, false), (price.LineCount, text.Overflows));
        // The block, the text and the price fill the inner width of 600 less 40.
        Assert.Equal(560, 100 + text.Widget.Width + price.Widget.Width, 0.1f);
    }

    [Fact]
    public void InACrowdedRowTheWidestGivesWay()
    {
        var (wide, narrow) = (Ui.Label(Sentence), Ui.Label("Level 2"));
        Show(Ui.Row(wide, narrow).Width(500));

        // The short label keeps its natural width, and only the long one wraps.
        Assert.Equal(1, narrow.LineCount);
        Assert.Equal(500, wide.Widget.Width + narrow.Widget.Width, 0.1f);
    }

    [Fact]
    public void ADialogGrowsWithItsListUntilTheScreenIsFull()
    {
        var rows = Ui.Column(Block(10, 300));
        var scroll = Ui.Scroll(rows);
        var dialog = Ui.Column(Block(10, 100), scroll).Width(800).Align(Align.Center);
        Show(dialog);
        AssertAt(dialog, 140, 760, 800, 400);

        rows.With(Block(10, 2000));
        AssertAt(dialog, 140, 0, 800, 1920);
        // The content is 2300 high, and 1920 less the head of 100 leaves a view of 1820.
        Assert.Equal(480, scroll.Range.Y);
    }

    [Fact]
    public void AGridOrdersByNameAndFollowsARename()
    {
        var cells = new[] { "b", "a", "Z" }.Select(name => Ui.Stack().Height(100).Named(name)).ToArray();
        Show(Ui.Grid(2, 80, cells).SortByName());
        // The order is a, b, Z, without regard to case, so "b" stands second in the first row. A
        // column is (1080 - 80) / 2 wide.
        AssertAt(cells[0], 580, 1820, 500, 100);
        AssertAt(cells[2], 0, 1640, 500, 100);

        cells[0].Name = "_";
        // "_" sorts before the letters, and the rename alone must bring the cell to the front.
        AssertAt(cells[0], 0, 1820, 500, 100);
    }

    [Fact]
    public void AnchorsFloatAndKeepTheirOffsetOnACompactCanvas()
    {
        var badge = Block(40, 20).Anchor(Align.TopRight, -10, -10);
        var bar = Ui.Stack().Height(100).Anchor(Align.Bottom).FillWidth();
        Show(Ui.Column(badge, bar).Pad(50), designWidth: Canvas.Compact);
        // The compact canvas is scaled by 1.5: 40 by 20 becomes 60 by 30, and the offset of 10
        // becomes 15. An anchored child ignores the padding and takes no place in the column.
        AssertAt(badge, 1005, 1875, 60, 30);
        AssertAt(bar, 0, 0, 1080, 150);
        // Position is the top right corner here, as the widget hangs from it.
        Assert.Equal(new Vector3(1065, 1905, 0), badge.Position);

        badge.Widget.AnchorMin = badge.Widget.AnchorMax = new Vector2(0.5f, 1);
        // The offset still holds: 540 - 15 is the right edge, less the width of 60.
        AssertAt(badge, 465, 1875, 60, 30);
    }

    [Fact]
    public void ANodeMovedByCodeStaysThereUnlessAStackOwnsIt()
    {
        var (free, stacked) = (Block(10, 10), Block(10, 10));
        Show(Ui.Stack(free, Ui.Column(stacked)));

        free.Position = stacked.Position = new Vector3(100, 200, 0);
        free.Size(20);
        stacked.Size(20);

        // The free node keeps the point it was moved to as its middle when it grows. The column
        // puts its child back where its order demands.
        AssertAt(free, 90, 190, 20, 20);
        AssertAt(stacked, 530, 1900, 20, 20);
    }

    [Fact]
    public void AHiddenWindowCanBeMeasured()
    {
        var text = Ui.Label(Sentence);
        Show(Ui.Column(text).Width(400).Align(Align.Top).Hidden());

        // Reading the width lays out a tree that isn't visible, so a window can be fitted before
        // it opens.
        Assert.Equal(400, text.Widget.Width);
        Assert.True(text.LineCount > 1);
    }

    [Fact]
    public void EdgesFollowAnyNode()
    {
        var (leader, follower) = (Block(100, 100).Anchor(Align.BottomLeft, 50, 50), Block(10, 30));
        var canvas = Show(Ui.Stack(leader), designWidth: Canvas.Compact);
        follower.Add(
            new EdgeAnchors
            {
                Left = new(leader, 1, 5),
                Right = new(canvas, 1),
                Top = new(leader, 0),
            }
        );
        Show(follower);
        AssertAt(follower, 230, 45, 850, 30);

        leader.Offset(50, 250);
        // The leader belongs to another canvas, and the follower catches up with it in the next
        // frame.
        Frame();
        AssertAt(follower, 230, 345, 850, 30);
    }

    [Fact]
    public void TextShrinksBeforeItOverflows()
    {
        var natural = Ui.Label("Reinforcements").Widget.Size;
        bool Overflows(Label label, float share) => label.Size(natural.X * share, natural.Y).Overflows;

        // The text can shrink to 0.8 of its width but not to half of it. With an ellipsis it is
        // cut there and so doesn't overflow.
        Assert.False(Overflows(Ui.Label("Reinforcements"), 0.8f));
        Assert.True(Overflows(Ui.Label("Reinforcements"), 0.5f));
        Assert.True(Overflows(Ui.Label("Reinforcements").OneLine(), 0.5f));
        Assert.False(Overflows(Ui.Label("Reinforcements").Ellipsis(), 0.5f));
    }

    [Fact]
    public void AnIdleFrameDoesNoLayoutNoShapingAndNoAllocation()
    {
        var rows = Enumerable
            .Range(0, 30)
            .Select(i =>
                Ui.Row(Ui.Image("icon_shield"), Ui.Label(Sentence).Grow(), Ui.Label($"{i}").OneLine())
                    .Background(Color.Grey)
                    .OnClick(() => { })
            );
        var scroll = Ui.Scroll(Ui.Column(8).With(rows));
        Show(
            Ui.Column(
                Ui.Field().Do(field => field.Text = "Ada"),
                scroll,
                Ui.List(out var list, 50, () => Ui.Label(), (row, i) => row.Text = $"{i}")
            )
        );
        (list.Count, scroll.Progress) = (100, 0.5f);
        // Rests on the rows, so that finding what is under the pointer is part of the measured
        // frames.
        Input.MovePointer(new Vector2(500, 1500));
        // By then the memory of where the controls were has all the room it needs.
        Frames(60);
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(270, 480));
        var canvas = surface.Canvas;
        (long, long, long) Run()
        {
            for (var i = 0; i < 10; i++)
            {
                Frame();
                Renderer.Draw(canvas, 270, 480);
            }
            // Totals and not differences: equal results of two runs mean that the second added
            // nothing to any of them.
            return (Widget.ArrangeCount, Label.ShapeCount, GC.GetAllocatedBytesForCurrentThread());
        }

        // The left run comes first and takes the cost of first drawings, so only the second is
        // measured.
        var (before, after) = (Run(), Run());

        Assert.Equal(before, after);
        Assert.Empty(Logged);
    }
}
