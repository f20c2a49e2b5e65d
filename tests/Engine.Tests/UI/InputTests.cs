/*
 * Checks what the pointer, the wheel and the keys do to controls, from hit testing to scrolling,
 * sliders and fields. A test shows a tree of widgets, sends input through Input and lets frames
 * run; callbacks write to _events, whose order and content are then compared. Target makes a node
 * that logs its name when clicked, and ClickAfter clicks after a given pause. The pause matters,
 * as several tests check that a click is ignored when what lies under the pointer has just
 * changed.
 */
namespace Zund.Engine.Tests;

public class InputTests : WidgetTest
{
    private static readonly Vector2 Middle = Screen.Size / 2;

    private readonly List<string> _events = [];

    [Fact]
    public void TheHighestCanvasIsHitWhateverTheTreeOrder()
    {
        var top = Show(Target("top").Size(100), order: 5);
        // "nested" sorts at 9 and so beats the canvas of order 5, though its own canvas has only
        // order 1.
        Show(Ui.Stack(Target("low"), Target("nested").Size(50).SortAt(9)), order: 1);

        // The half widths are 25, 50 and the whole screen, so each step to the right leaves one
        // target behind.
        Assert.Equal(
            ["nested", "top", "low"],
            new[] { 0, 40, 200 }.Select(x => HitTest.At(Middle + new Vector2(x, 0))?.Name)
        );

        // Now below the canvas of order 1, which fills the screen.
        top.Order = 0;
        Assert.Equal("low", HitTest.At(Middle + new Vector2(40, 0))?.Name);
    }

    [Fact]
    public void PanelsClipFadeDisableAndLetThrough()
    {
        // The child is 600 high but the panel clips it to 200, from 860 to 1060, so the tap at
        // 1100 falls through to "back".
        var panel = Ui.Stack(Target("front").Size(600)).Size(200).Clip().Require<Panel>();
        Show(Ui.Stack(Target("back"), panel));

        Tap(540, 960);
        Tap(540, 1100);
        // A panel that is not interactable still stops the tap: neither "front" nor "back" hears
        // it, which is why five taps give four events.
        panel.Interactable = false;
        // 60 frames are 1.2 seconds, long enough that the tap isn't taken for one aimed at what
        // was there before.
        Frames(60);
        Tap(540, 960);
        panel.BlocksInput = false;
        Frames(60);
        Tap(540, 960);
        (panel.Interactable, panel.BlocksInput, panel.Alpha) = (true, true, 0);
        Frames(60);
        Tap(540, 960);

        Assert.Equal(["front", "back", "back", "back"], _events);
    }

    [Fact]
    public void OnlyTheSecondHalfOfADoubleClickMissesWhatCostsNothing()
    {
        // The click handler captures the variable before the button exists, so it must be declared
        // and set first.
        Button dialog = null!;
        Node Row(string name) => Target(name).Height(200);
        var (first, second) = (Row("first"), Row("second"));
        Show(Ui.Stack(Ui.Column(first, second), dialog = Ui.Button(Ui.Stack(), () => dialog.SetActive(false))));
        Frames(60);

        // Hits the dialog, which lies over both rows and closes itself.
        ClickAfter(0, 1800);
        // Lands on "first", which the dialog covered until a moment ago, and is dropped as the
        // second half of a double click. The same click once more counts.
        ClickAfter(0.2, 1800);
        Assert.Empty(_events);
        ClickAfter(0.2, 1800);
        ClickAfter(0.02, 1600);
        // With "first" gone, "second" moves up under 1800. The click there counts although it
        // comes at once, as it doesn't follow the closing of a dialog.
        first.SetActive(false);
        ClickAfter(0.02, 1800);
        Assert.Equal(["first", "second", "second"], _events);
    }

    [Fact]
    public void AClickCostsNothingThatItWasNotMeantFor()
    {
        // Stake tells what a click on the button puts at risk. All three buttons fill the screen,
        // so the last active one lies on top.
        Node Pay(string name, Stake stake) => Target(name).Do(node => node.Require<Button>().Stake = stake);
        var (buy, other, question) = (
            Pay("buy", Stake.Payment),
            Pay("other", Stake.Payment).Hidden(),
            Pay("answer", Stake.Decision).Hidden()
        );
        Show(Ui.Stack(buy, other, question));
        Frames(60);

        // A row of clicks pays for one thing, as often as it goes on.
        ClickAfter(0, 900);
        // Clicking the same button again quickly is allowed and pays twice.
        ClickAfter(0.1, 900);
        other.SetActive(true);
        // "other" now covers "buy". These clicks come about a second apart and continue the row
        // that began on "buy", so none of them pays for "other".
        for (var i = 0; i < 4; i++)
            ClickAfter(1, 900);
        Assert.Equal(["buy", "buy"], _events);
        // Only after this longer pause does a click begin a new row.
        ClickAfter(1.3, 900);
        Assert.Equal("other", _events[^1]);

        // But it may answer a question, unless that comes too late to be read, also while the pointer is on its way.
        question.SetActive(true);
        // Dropped, as the question has been visible for only 0.4 seconds. The next click comes
        // about a second after it appeared and answers it.
        ClickAfter(0.4, 900);
        ClickAfter(0.6, 900);
        Assert.Equal(["buy", "buy", "other", "answer"], _events);
        question.SetActive(false);
        Frames(60);
        question.SetActive(true);
        // The pointer comes from another place and there is no row of clicks to continue, yet 0.1
        // seconds are still too short to have read the question.
        ClickAfter(0.1, 1500);
        Assert.Equal(4, _events.Count);
        ClickAfter(0.6, 1500);
        Assert.Equal(5, _events.Count);
    }

    [Fact]
    public void HonestClicksCountHoweverQuickTheyAre()
    {
        var column = Ui.Column();
        // Destroys the rows and builds new ones of the same names and places, with another number
        // on them. A click must count on such a row as if it had been there all along.
        void Fill(int count)
        {
            column.DestroyChildren();
            column.With(Enumerable.Range(0, 40).Select(i => Row($"{i}", count)));
        }
        Node Row(string name, int count) =>
            Ui.Row(Ui.Label($"{count}"))
                .Height(200)
                .Named(name)
                .OnClick(() =>
                {
                    _events.Add(name);
                    Fill(count - 1);
                });
        var view = Ui.Scroll(column);
        Fill(9);
        Show(view);
        Frames(60);

        // Each click fills the list anew.
        Array.ForEach<float>([1800, 1800, 1800, 1400, 1800], y => ClickAfter(0.05, y));
        // Rows are 200 high from 1920 down, so 1800 lies in row 0 and 1400 in row 2.
        Assert.Equal(["0", "0", "0", "2", "0"], _events);

        Input.TurnWheel(-6);
        Frames(10);
        ClickAfter(0.02, 1800);
        // The row under the pointer depends on how far the wheel has carried the list by then,
        // hence a range.
        Assert.InRange(int.Parse(_events[^1]), 3, 6);

        // It bobs, and now and then leaves the pointer on its rim.
        var chest = Target("chest").Size(200);
        Show(Ui.Stack(chest).Background(Color.Grey), order: 2);
        // The upper rim moves between 85 and 115 above the middle while the pointer rests at 98,
        // so the chest slips out from under it whenever the offset falls below -2.
        for (var i = 0; i < 80; i++)
        {
            chest.Widget.Offset = new Vector2(0, 15 * MathF.Sin(i));
            Input.MovePointer(Middle + new Vector2(0, 98));
            Frame();
        }
        // The rim is back at 100, two units beyond the pointer.
        chest.Widget.Offset = default;
        ClickAfter(0.02, Middle.Y + 98);
        Assert.Equal("chest", _events[^1]);
    }

    [Fact]
    public void MirroringAndWorldCanvasesMoveTheHitsToo()
    {
        Show(Target("corner").Size(100).Anchor(Align.BottomLeft));
        // The projection makes 100 pixels of a world unit and the canvas 0.01 world units of its
        // own, so the sign keeps its size of 200 around (500, 1000).
        Ui.WorldCanvas(new Magnifier(), 0.01f, Target("sign").Size(200)).In(Stage.Root).Node.Position = new Vector3(
            5,
            10,
            0
        );
        Screen.Mirrored = true;

        // The corner has moved to the right edge, so only the tap at 1030 finds it.
        Tap(50, 50);
        Tap(1030, 50);
        // The sign reaches from 400 to 600, even on a mirrored screen: 590 hits and 610 misses.
        Tap(590, 1090);
        Tap(610, 1090);

        Assert.Equal(["corner", "sign"], _events);
    }

    [Fact]
    public void ADragScrollsTheViewThatRunsItsWayAndIsNoClick()
    {
        var strip = Ui.ScrollSideways(Target("card").Size(3000, 1500));
        var page = Ui.Scroll(Ui.Column(strip, Block(10, 3000)));
        Show(page);

        // Mostly sideways, so the strip takes it and the page stays. The frames of rest keep a
        // fling from adding to the distance.
        Drag(Middle, new Vector2(-200, 20), restFrames: 20);
        Drag(Middle, new Vector2(20, 300), restFrames: 20);
        Assert.Equal(
            (new Vector2(200, 0), new Vector2(0, 300)),
            (Vector2.Round(strip.Position), Vector2.Round(page.Position))
        );
        Assert.Empty(_events);

        // Too short to be a drag, so it counts as a click.
        Drag(Middle, new Vector2(5, 5));
        Assert.Equal(["card"], _events);
    }

    [Fact]
    public void AFlingCoastsAndTheEndsSpringBack()
    {
        var view = Ui.Scroll(Block(10, 5000));
        Show(view);

        // Pulls the content down past its start, where the position turns negative until the
        // spring brings it back to 0.
        Drag(Middle, new Vector2(0, -300));
        Assert.True(view.Position.Y < 0);
        Frames(100);
        Assert.Equal(0, view.Position.Y);

        // Without a rest before the release the view coasts on, well beyond the 200 that were
        // dragged.
        Drag(Middle, new Vector2(0, 200));
        Frames(200);
        Assert.InRange(view.Position.Y, 400, 1500);

        // Far more than is left to scroll, so the view must settle exactly at its end.
        Input.TurnWheel(-100);
        Frames(100);
        Assert.Equal(1, view.Progress);
    }

    [Fact]
    public void ALongListKeepsOnlyWhatIsInSight()
    {
        var view = Ui.List(out var list, 100, () => Ui.Label(), (cell, index) => cell.Text = $"{index}", columns: 2);
        list.Count = 10_001;
        Show(view);

        view.ScrollToEnd();
        Frame();
        // With two columns the last of 10,001 items stands alone in the left one, at the bottom of
        // the screen.
        AssertAt(list.Items[10_000], 0, 0, 540, 100);
        Assert.All(list.Items, item => Assert.Equal($"{item.Key}", item.Value.Require<Label>().Text));
        // 1920 units show parts of 20 rows of 100. The last row has one cell, which makes 39; a
        // few more may be kept in reserve.
        Assert.InRange(list.Node.ChildCount, 39, 46);

        list.Count = 3;
        Frame();
        AssertAt(list.Items[2], 0, 1720, 540, 100);
        // Cells no longer needed may remain as children, but only as inactive ones.
        Assert.Equal(3, list.Node.Children.Count(cell => cell.Active));
    }

    [Fact]
    public void ListenersAreUniqueAndCanLeaveMidClick()
    {
        var button = Ui.Button(Ui.Stack());
        void Second() => _events.Add("second");
        void First()
        {
            _events.Add(Control.Current == button ? "first" : "stranger");
            button.Clicked.Remove(Second);
        }
        // First is added twice and runs once. It removes Second while the click is being handed
        // round, and Second must then no longer be called.
        Array.ForEach<Action>([First, First, Second], button.Clicked.Add);
        Show(button);

        // Both edges within one frame.
        Input.MovePointer(Middle);
        Input.PressPointer();
        Input.ReleasePointer();
        Frames(2);

        Assert.Equal(["first"], _events);
    }

    [Fact]
    public void TogglesAndSlidersReportAtStartAndOnEveryChange()
    {
        var group = new ToggleGroup();
        Toggle Tab(string name) => Ui.Toggle(null, null, on => _events.Add($"{name} {on}"), group).Grow();
        var slider = Ui.Slider(Ui.Stack(), Ui.Box(Color.Red), Block(80, 80), value => _events.Add($"{value}"));
        (slider.Max, slider.Step) = (10, 1);
        // The first three events come from showing the widgets: even a value set silently is
        // reported once at the start.
        Show(Ui.Column(Tab("a").Do(tab => tab.SetSilently(true)), Tab("b"), slider));

        // Hits tab "b", and the group turns "a" off before "b" goes on. The second tap changes
        // nothing, as the chosen tab stays on.
        Tap(500, 500);
        Tap(500, 500);
        Tap(350, 40);
        // Limited to Max, hence the event "10".
        slider.Value = 99;

        Assert.Equal(["a True", "b False", "0", "a False", "b True", "3", "10"], _events);
    }

    [Fact]
    public void AFieldEditsWholeCharactersWithinItsLimitAndKeepsEscape()
    {
        var field = Ui.Field(limit: 8);
        field.Submitted.Add(_events.Add);
        Input.Escaped += () => _events.Add("back");
        Show(field);
        Clipboard.Text = "[b]\n12😀";

        Tap(500, 500);
        Input.Type("a😀z");
        // Left steps over z, Backspace removes the whole emoji, and the paste goes between a and
        // z. Its line feed becomes a blank and its emoji no longer fits: "a[b] 12z" has 8 chars
        // already.
        Array.ForEach([Key.Left, Key.Backspace, Key.Paste, Key.Enter], Input.PressKey);
        Frame();
        Tap(500, 500);
        // The first Escape only ends the editing; the second finds no field that wants it and goes
        // back.
        Array.ForEach([Key.Escape, Key.Escape], Input.PressKey);
        Frames(2);

        Assert.Equal(["a[b] 12z", "back"], _events);
        Assert.Equal("a[b] 12z", field.Label.PlainText);
    }

    [Fact]
    public void WhoTypesKeepsHisTextAndANumberIsSelectedWhole()
    {
        var field = Ui.Field(kind: FieldKind.Digits);
        // A listener that corrects the text, as code does that limits an amount.
        field.Changed.Add(text => field.SetSilently(text == "99" ? "50" : text));
        Show(field);
        field.SetSilently("5000");

        Tap(500, 500);
        Frames(60);
        Tap(500, 500);
        Input.Type("9");
        Frame();
        // Comes from outside while the user types and must not disturb him: the next 9 makes "99",
        // which the listener then turns into "50". After Enter the same call takes effect.
        field.SetSilently("120");
        Input.Type("9");
        Frame();
        Assert.Equal("50", field.Text);
        Input.PressKey(Key.Enter);
        Frame();
        field.SetSilently("120");
        Assert.Equal("120", field.Text);
    }

    [Fact]
    public void OnlyWhoHasMovedASliderToItsEndHasChosenAll()
    {
        var slider = Ui.Slider(Ui.Stack(), Ui.Box(Color.Red), Block(80, 80));
        (slider.Min, slider.Max, slider.Step) = (1, 1, 1);
        Show(slider);

        // The value stood at Max only because there was no choice, so it doesn't follow the new
        // one.
        slider.SetMaxSilently(5);
        Assert.Equal(1, slider.Value);
        Tap(1070, 960);
        Assert.Equal(5, slider.Value);
        // The user has moved to the end by now, so the value stays at Max, down to 3 and up to 9.
        slider.SetMaxSilently(3);
        slider.SetMaxSilently(9);
        Assert.Equal(9, slider.Value);
    }

    /// <summary>
    /// Waits, then presses and releases within one frame. The two frames after it deliver the
    /// click, so clicks in a row lie 0.04 seconds further apart than the pause given.
    /// </summary>
    private void ClickAfter(double seconds, float y)
    {
        Frames((int)Math.Round(seconds / 0.02));
        Input.MovePointer(new Vector2(540, y));
        Input.PressPointer();
        Input.ReleasePointer();
        Frames(2);
    }

    private Node Target(string name) => new Node(name).OnClick(() => _events.Add(name));

    private sealed class Magnifier : ICanvasProjection
    {
        /// <summary>
        /// Drops the depth and treats each point as visible, so expected places can be worked out
        /// in the head.
        /// </summary>
        public bool TryProject(Vector3 world, out Vector2 screen)
        {
            screen = new Vector2(world.X, world.Y) * 100;
            return true;
        }
    }
}
