/*
 * Checks lists, grids and scroll views, one delegate for each component name. The checks fill a
 * list with rows of known height, scroll, drag or pinch it, and compare positions, sizes or alpha.
 * Scroll position 0 is the start of a list, and the content of 5000 units is taller than the
 * screen, so there is room to move away from it. Layout and fading may follow a frame late, hence
 * the frames let through before measuring.
 */
namespace Zund.Client.Tests.UI;

public partial class SmallComponentTests
{
    private static Dictionary<string, Action<Play>> ListChecks() =>
        new()
        {
            [nameof(UICustomGridList)] = game =>
            {
                // Twenty rows of equal name are enough to upset an unstable sort, which can keep a
                // handful in order by luck.
                var twins = Enumerable.Range(0, 20).Select(_ => new Node("b").Height(40)).ToList();
                var first = new Node("a").Height(100);
                game.Show(Node.With<UICustomGridList>().With(twins).With(first));
                // The row "a" was added last but must lie on top. Y is its lower edge, so the
                // twins start there and step down by 40 each, in the order they were added.
                Assert.Equal(
                    twins.Select((_, index) => first.Widget.ScreenRect.Y - 40 * index),
                    twins.Select(row => row.Widget.ScreenRect.Top)
                );
            },
            [nameof(UIGridHeight)] = game =>
            {
                var grid = Node.With<UIGridHeight>().With(new Node(), new Node(), new Node());
                grid.cellHeight = 70.5f;
                game.Show(Ui.Column(grid));
                // Three rows of 70.5 make 211.5, and the sum is cut to 211; cutting each row first
                // would give 210.
                Assert.Equal((211, 1080), (grid.Widget.Size.Y, grid.Node.Children[0].Widget.Size.X));
                // One taller child raises the height of all three cells, so the grid becomes 3 *
                // 100 and not the sum of differing rows.
                grid.Node.Children[1].Height(100);
                Assert.Equal(300, grid.Widget.Size.Y);
            },
            [nameof(WidgetAnchorsCoroutine)] = game =>
            {
                var row = new Node().Height(5000);
                var list = Ui.Scroll(Node.With<UICustomGridList>().With(row));
                game.Show(list);
                list.ScrollToEnd();
                // Starting from the far end makes the jump back to the row's top visible; from the
                // start the check would pass without any work done.
                new WidgetAnchorsCoroutine(list).Start(row);
                game.Frames();
                Assert.Equal(0, list.Position.Y);
            },
            [nameof(ContainerScrollFader)] = game =>
            {
                var list = LongList();
                var title = Box().Add(new ContainerScrollFader(list)).Node;
                game.Show(Ui.Stack(list, title));
                // The title is clear at the start and half opaque at 35.5. A scroll of 100 lies
                // past the end of the ramp, where alpha stays at 1.
                Assert.Equal([0, 0.5f, 1], new[] { 0, 35.5f, 100 }.Select(AlphaAt).ToList());

                float AlphaAt(float y)
                {
                    list.ScrollTo(new Vector2(0, y));
                    game.Frames();
                    return title.Require<Panel>().Alpha;
                }
            },
            [nameof(ResetScrollViewOnEnable)] = game =>
            {
                var list = LongList().OpensAtStart();
                game.Show(list);
                list.ScrollToEnd();
                list.SetActive(false);
                // Only the switch from inactive to active may bring the list back to its start.
                list.SetActive(true);
                Assert.Equal(0, list.Position.Y);
            },
            [nameof(SuperScrollListWrapper.InternalGrid)] = game =>
            {
                var list = Node.With<SuperScrollListWrapper>();
                game.Show(Ui.Scroll(list));
                var grid = list.Grid;
                grid.arrangement = SuperScrollListWrapper.InternalGrid.Arrangement.Horizontal;
                (grid.cellWidth, grid.cellHeight, grid.pivot) = (100, -50, Align.Center);
                list.SetRefreshCallback((_, _) => { });
                list.SpawnNewList(() => new Node("Cell"), 3, 0);
                grid.Reposition(list);
                game.Frames();
                // Three cells 100 apart around the middle of a 1080 wide screen have centres at
                // 540 - 100, 540 and 540 + 100. The negative cell height has no part in the
                // horizontal positions.
                Assert.Equal([440, 540, 640], grid.GetChildList(list).Select(cell => cell.Widget.ScreenRect.Center.X));
            },
            [nameof(UIDoubleDragScrollView)] = game =>
            {
                var list = LongList();
                var handle = Box().BlocksInput().Add(new UIDoubleDragScrollView { scrollView = list });
                // A sideways drag on the handle must not move the vertical list; the upward one
                // below does, and the range allows for some of its 300 units being lost.
                game.Show(Ui.Column(list, handle)).Drag("Box", new Vector2(300, 0));
                Assert.Equal(0, list.Position.Y);
                game.Drag("Box", new Vector2(0, 300));
                Assert.InRange(list.Position.Y, 200, 320);

                // Hiding it ends no drag but its own.
                game.DragAndHold(Screen.Rect.Center, Screen.Rect.Center + new Vector2(0, 200));
                handle.SetActive(false);
                Assert.True(list.IsDragging);
            },
            [nameof(UIPinchToScale)] = game =>
            {
                var list = LongList().Size(400, 300).Anchor(Align.Center);
                // Without smoothing the scale is reached at once, so no waiting is needed before
                // it is read.
                var pinch = list.Node.Add(new UIPinchToScale(list) { smoothingSpeed = 0 });
                game.Show(list).Pinch(Screen.Rect.Center, 100, 900);
                // Spreading from 100 to 900 asks for nine times the size, but the scale stops at
                // 2, and 400 by 300 becomes 800 by 600.
                Assert.Equal((2, new Vector2(800, 600)), (pinch.ScaleAmount, list.Widget.Size));
            },
        };
}
