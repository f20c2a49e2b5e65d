/*
 * Checks lists, grids, tables, anchors and small interface helpers against exact numbers. A
 * scenario starts a blank game, builds the control from nodes, shows it where layout depends on
 * the screen, and compares positions, heights or texts with values worked out by hand. Several
 * layout scenarios share Filled, whose children are 40 high, so that number returns in their sums.
 * The expected rectangles rest on a screen of 1080 by 1920 with y counted upwards from the bottom.
 */
namespace Zund.Client.Tests.UI;

public class ListAndLayoutTests
{
    [Scenario]
    public void FiveThousandRowsScrollWithAFixedNumberOfLiveOnes()
    {
        var clicked = -1;
        using var game = Play.Blank();
        var list = Node.With<SuperScrollListWrapper>();
        game.Show(Theme.Page(null, Ui.Scroll(list).Named("List")));
        // Rows are made without an index and reused while scrolling, so the text has to be set
        // here each time a row takes on another index.
        list.SetRefreshCallback((row, index) => row.GetInChildren<Label>()!.Text = $"Row {index}.");
        list.SetClickCallback((_, index) => clicked = index);
        list.SpawnNewList(() => Ui.Button(Theme.CardRow(Theme.Body())), 5000, progress: 0);

        game.ShouldShow("Row 0.").Drag("List", new Vector2(0, 800)).Wheel("List", -40).Wait(1).ShouldNotShow("Row 0.");
        list.SetProgress(1);
        game.Tap("Row 4999.");
        Assert.Equal(4999, clicked);
        // Only the rows near the view exist, however long the list: 10 to 15 nodes stand in for
        // 5000 rows.
        Assert.InRange(list.Node.ChildCount, 10, 15);
    }

    [Scenario]
    public void RowsOffTheScreenRestAndKeepTheirRoom()
    {
        using var game = Play.Blank();
        var rows = Enumerable.Range(0, 50).Select(_ => new Node("Row").Height(200)).ToList();
        var optimizer = Ui.Column().With(rows).Add<ContainerLoadOptimizer>();
        var view = Ui.Scroll(optimizer);
        game.Show(view).Frames(3);
        view.ScrollToEnd();
        game.Frames();
        // Fifty rows of 200 make 10,000. The range stays at that less the screen height, so rows
        // that were switched off must still take up their room.
        Assert.Equal((false, true, 10_000 - Screen.Height), (rows[0].Active, rows[^1].Active, view.Range.Y));
        // Clearing the cache switches the resting rows on again, in their old order.
        optimizer.ClearExistingCachedObjects();
        Assert.Equal(rows, optimizer.Node.Children.Where(row => row.Active));
    }

    /// <summary>
    /// Cells are 100 by 50. In the first case five cells at three a line make two lines: x starts
    /// half of 300 left of the origin, and the lines lie 25 above and below it. The last cell is
    /// second in its line, so x is -150 + 100 = -50. A perLine of 0 keeps all cells on one line.
    /// </summary>
    [Scenarios]
    [InlineData("MiddleCenter", 3, 5, -150, 25, -50, -25)]
    [InlineData("TopRight", 0, 3, -300, 0, -100, 0)]
    [InlineData("BottomLeft", 2, 4, 0, 50, 100, 0)]
    public void APivotGridHangsFromItsOrigin(
        string pivot,
        int perLine,
        int count,
        int firstX,
        int firstY,
        int lastX,
        int lastY
    )
    {
        using var game = Play.Blank();
        var grid = Filled<UIGridPivot>(count, childWidth: 10);
        (grid.pivot, grid.maxPerLine, grid.cellWidth, grid.cellHeight) = (
            Enum.Parse<UIGridPivot.Pivot>(pivot),
            perLine,
            100,
            50
        );
        game.Show(grid);
        Assert.Equal(new Vector3(firstX, firstY, 0), grid.Node.Children[0].LocalPosition);
        Assert.Equal(new Vector3(lastX, lastY, 0), grid.Node.Children[^1].LocalPosition);
    }

    [Scenario]
    public void WrappingGridsSizeThemselvesAndSurviveCellsWiderThanThey()
    {
        using var game = Play.Blank();
        // Two cells of 250 fit into 600, so five need three lines of 40. Cells of 900 fit nowhere,
        // yet each must still get a line of its own instead of dividing by zero or looping.
        Assert.Equal(3 * 40, Filled<UIGridWrappingHeight>(5, childWidth: 250).HeightFor(600));
        Assert.Equal(5 * 40, Filled<UIGridWrappingHeight>(5, childWidth: 900).HeightFor(600));
        Assert.Equal(200, Filled<UIGridWrappingHeightNoUpdate>(5, childWidth: 10).HeightFor(600));
        Assert.Equal(2 * 200, Filled<UIGridWrapping>(6, childWidth: 185).HeightFor(600));
        Assert.Equal(
            2 * 200,
            Filled<UIGridWrappingHeightNoUpdate>(5, childWidth: 10).Do(grid => grid.maxPerLine = 2).HeightFor(600)
        );
        // Three cells in two columns make two rows. The padding of 10 counts above and below each
        // cell, so a row is 10 + 40 + 10 = 60 high.
        Assert.Equal(
            2 * 60,
            Filled<UITablePivot>(3, childWidth: 10)
                .Do(table => (table.columns, table.padding) = (2, new Vector2(10)))
                .HeightFor(600)
        );
    }

    [Scenario]
    public void AnAnchorPresetKeepsTheSizeAndCanMoveTheBoxToItsCorner()
    {
        using var game = Play.Blank();
        var box = new Node().Size(200, 100);
        game.Show(Ui.Stack(box));
        box.Widget.ApplyAnchorPreset(Align.Center, alsoSetPivot: false, alsoSetPosition: false);
        box.Widget.SetPivot(Align.BottomLeft);
        // Changing the pivot must not move the box: it stays centred at (1080 - 200) / 2 = 440 and
        // (1920 - 100) / 2 = 910.
        Assert.Equal(new Rect(440, 910, 200, 100), box.Widget.ScreenRect);
        box.Widget.ApplyAnchorPreset(Align.BottomRight, alsoSetPivot: true, alsoSetPosition: true);
        Assert.Equal(new Rect(880, 0, 200, 100), box.Widget.ScreenRect);
    }

    [Scenario]
    public void ANumberFieldKeepsWithinItsSlider()
    {
        using var game = Play.Blank();
        var slider = Theme.Slider().Do(it => (it.Max, it.Value) = (50, 7));
        var field = Ui.Field().Named("Amount");
        // Each helper sits on one control and holds the other, so a change passes both ways. Text
        // that is no number falls back to the slider's 7, and 900 is cut to its Max of 50.
        field.Node.Add(new InputFieldWithSliderHelper(slider));
        slider.Node.Add(new SliderWithInputFieldHelper(field));
        game.Show(Ui.Column(field, slider)).Type("Amount", "many").Press(Key.Enter);
        Assert.Equal("7", field.Text);
        game.Type("Amount", "900").Press(Key.Enter);
        Assert.Equal(("50", 50), (field.Text, slider.Value));
    }

    [Scenario]
    public void AStoppedTimerStillEndsTheWaitUnderWay()
    {
        using var game = Play.Blank();
        var calls = 0;
        var timer = new tovo.UI.Timer(1, repeat: true, () => calls++);
        Stage.Root.Add<Panel>().StartRoutine(timer.Start());
        game.Wait(1.5);
        timer.Stop();
        game.Wait(3);
        // One call comes at 1 second, before the stop. The wait then running still ends with a
        // call at 2 seconds, but no third follows.
        Assert.Equal(2, calls);
    }

    [Scenario]
    public void ATableIsCentredOnTheAxisAskedForAndKeptWithinItsPanel()
    {
        using var game = Play.Blank();
        var centred = Filled<UITablePivot>(3, childWidth: 100).Anchor(Align.BottomLeft, 10, 500);
        centred.Node.Add<CenterUITable>();
        var kept = Filled<UITablePivot>(3, childWidth: 100).Anchor(Align.BottomLeft, -70, 200);
        (kept.keepWithinPanel, kept.hideInactive, kept.Node.Children[0].Active) = (true, false, false);
        game.Show(Ui.Stack(centred, kept).Clip()).Frames();

        // Centring changes x alone, to (1080 - 300) / 2 = 390. The other table hangs 70 over the
        // left edge and is pushed back to 0.
        Assert.Equal(new Rect(390, 500, 300, 40), centred.Widget.ScreenRect);
        Assert.Equal(new Rect(0, 200, 300, 40), kept.Widget.ScreenRect);
    }

    [Scenario]
    public void ATallScreenConfinesTheCameraToABand()
    {
        using var game = Play.Blank();
        var camera = new Node("Camera", Stage.Root).Add<Camera>();
        camera.Node.Add(new NGUIFillPanels { ScreenSize = new Vector2(1080, 2340) });
        camera.Node.Add(new NGUIResizeCanvas(camera));
        game.Frames();
        // A view 1920 high on a screen of 2340 takes 1920 / 2340 = 0.8205 of it, and the rest is
        // split evenly, 0.0897 below and above.
        Assert.Equal((0.0897, 0.8205), (Math.Round(camera.Viewport.Y, 4), Math.Round(camera.Viewport.Height, 4)));
    }

    [Scenario]
    public void APictureTakesItsMarkersPlaceInALabel()
    {
        using var game = Play.Blank();
        var label = Theme.Body();
        var inlay = label.Node.Add(new Test_ReplaceTextWithImage(label, "icon_coin", "food_l"));
        inlay.AssignText();
        inlay.updateNGUIText();
        game.Show(Theme.Page(null, label)).ShouldNotShow("$i");

        // The word after the picture serves as a ruler: its left edge must lie 0 to 30 to the
        // right of the picture, so the two neither overlap nor drift apart.
        var word = label.PlainText.IndexOf("for");
        Assert.InRange(label.BoxOf(word, word + 3).X - game.Find("icon_coin").Widget.RectIn(label).Right, 0, 30);
    }

    /// <summary>
    /// Returns the layout itself, not its node, so that callers can set its properties or ask
    /// HeightFor without showing it.
    /// </summary>
    private static T Filled<T>(int count, float childWidth)
        where T : Layout, new() =>
        Node.With<T>().With(Enumerable.Range(0, count).Select(_ => new Node().Size(childWidth, 40)));
}
