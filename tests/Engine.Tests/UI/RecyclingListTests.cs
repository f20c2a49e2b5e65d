/*
 * Drives a recycling list through frames and pointer input and checks where its rows end up on
 * screen. Show lays the list out, Count or ScrollTo changes it, and a further Frame settles the
 * rows before Items is read.
 */
namespace Zund.Engine.Tests;

public class RecyclingListTests : WidgetTest
{
    /// <summary>
    /// Heights repeat between 60 and 299: row 0 is 60, row 7 is 60 + 259 % 240 = 79.
    /// </summary>
    private readonly List<float> _heights = [.. Enumerable.Range(0, 500).Select(i => 60f + i * 37 % 240)];

    [Fact]
    public void ARefreshLeavesRowsInTheirSlotsAndAHeldTapStanding()
    {
        var tapped = "";
        Show(Ui.List(out var list, 200, Row, (row, index) => row.Name = $"Row {index}"));
        list.Count = 6;
        var slots = list.Items.ToDictionary();

        // Height 1620 is 300 below the top of the 1920 view, inside row 1, which spans 200 to 400.
        Input.MovePointer(new Vector2(500, 1620));
        Input.PressPointer();
        Frame();
        list.Refresh();
        Input.ReleasePointer();
        Frame();
        (list.Count, list.Count) = (0, 6);

        Assert.Equal("Row 1", tapped);
        Assert.Equal(slots, list.Items);

        Node Row() => new Node().OnClick(() => tapped = Control.Current!.Node.Name);
    }

    [Theory]
    [InlineData(20, 1920f / 9)]
    [InlineData(9, 200)]
    public void LinesStretchUntilWholeOnesFillTheView(int count, float length)
    {
        // Nine whole lines of 200 fit into 1920, so 20 rows stretch to 213.3; nine rows fill just
        // 1800 and keep 200.
        Show(Ui.List(out var list, 200, () => new Node("Row"), (_, _) => { }));
        (list.ShortestLine, list.Count) = (200, count);
        Frame();
        Frame();
        Assert.Equal(length, list.Items[0].Widget.ScreenRect.Height, 0.1f);
    }

    [Fact]
    public void UnevenRowsTouchAndDoNotJumpAsEarlierOnesAreMeasured()
    {
        var list = Uneven();
        list.ScrollTo(300);
        Frame();
        AssertAt(list.Items[300], 0, Screen.Height - _heights[300], Screen.Width, _heights[300]);

        for (var step = 1; step <= 10; step++)
        {
            list.View.Position -= new Vector2(0, 100);
            Frame();
            Assert.Equal(Screen.Height - step * 100, list.Items[300].Widget.ScreenRect.Top, 0.1f);
        }
        // Sorted by index, since neighbours in the dictionary need not be neighbours on screen.
        var boxes = list.Items.OrderBy(item => item.Key).Select(item => item.Value.Widget.ScreenRect).ToList();
        Assert.All(boxes.Zip(boxes.Skip(1)), pair => Assert.Equal(pair.First.Y, pair.Second.Top, 0.1f));
        Assert.InRange(list.Pool.Count, 8, 30);
    }

    private RecyclingList Uneven()
    {
        Show(Ui.UnevenList(out var list, 100, () => new Node(), (row, index) => row.Height(_heights[index])));
        list.Count = _heights.Count;
        Frame();
        return list;
    }
}
