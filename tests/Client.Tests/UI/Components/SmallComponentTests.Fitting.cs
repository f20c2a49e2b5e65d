/*
 * Checks components that fit cameras, canvases and widgets to the screen, its safe area or their
 * parent, one delegate for each component name. Expected values follow from a screen of 1080 by
 * 1920 whose vertical axis points up, so a rectangle's Y is its lower edge. Several checks replace
 * the screen's safe area, some before the component exists and some after it is showing. Where a
 * component does its work in an update, the check lets frames pass before it measures.
 */
namespace Zund.Client.Tests.UI;

public partial class SmallComponentTests
{
    /// <summary>
    /// Leaves 120 units free at the bottom and 240 at the top, since 120 + 1560 = 1680. The unequal
    /// margins expose a fit that mixes up top and bottom. The delegates read the field only when
    /// they run, so its place among the static initializers does not matter.
    /// </summary>
    private static readonly Rect Notched = new(0, 120, 1080, 1560);

    private static Dictionary<string, Action<Play>> FittingChecks() =>
        new()
        {
            [nameof(BGStretch)] = game =>
            {
                var camera = OnStage().Add(new Camera { Orthographic = true, OrthographicSize = 10 });
                var picture = OnStage().Add(new Quad { Size = new Vector2(5, 10) }).Node;
                picture.Add(new BGStretch(camera));
                game.Frames();
                // Orthographic size is half the height, so the view is 20 high and 20 * 1080 /
                // 1920 = 11.25 wide. The picture of 5 by 10 needs 2.25 across and 2 upwards; each
                // axis is stretched by itself.
                Assert.Equal(new Vector3(2.25f, 2, 1), picture.LocalScale);
            },
            [nameof(CameraPropertyOverrider)] = _ =>
            {
                Screen.SafeArea = Notched;
                var camera = OnStage().Add<Camera>();
                camera.Node.Add<CameraPropertyOverrider>();
                OnStage()
                    .Add(new SafeAreaController { ControlType = SafeAreaController.SafeAreaMethodType.CameraBased });
                // The viewport is in fractions of the screen: 120 / 1920 = 0.0625 and 1560 / 1920
                // = 0.8125.
                Assert.Equal(new Rect(0, 0.0625f, 1, 0.8125f), camera.Viewport);
            },
            [nameof(CanvasPropertyOverrider)] = game =>
            {
                Screen.SafeArea = Notched;
                var inner = new Node().Add(new CanvasPropertyOverrider { additionalSortingOrder = 2 }).Node;
                game.Show(Ui.Stack(inner).SortAt(40).Add<SafeAreaController>());
                // The order is the parent canvas's 40 plus the additional 2.
                Assert.Equal((Notched, 42), (inner.Widget.ScreenRect, inner.Require<Canvas>().Order));
            },
            [nameof(SetCanvasBounds)] = game =>
            {
                var area = new Node().InSafeArea();
                game.Show(area);
                // The safe area changes while the node is already showing, as when a device is
                // turned, and the next frame must follow it.
                Screen.SafeArea = Notched;
                game.Frames();
                Assert.Equal(Notched, area.Widget.ScreenRect);
            },
            [nameof(SetNGUIBounds)] = game =>
            {
                Screen.SafeArea = Notched;
                var area = new Node().Add(new SetNGUIBounds(isIgnoreBottom: true)).Node;
                game.Show(area);
                // With the bottom ignored the area reaches down to 0 but still ends at the safe
                // top, 1680.
                Assert.Equal(new Rect(0, 0, 1080, Notched.Top), area.Widget.ScreenRect);
            },
            [nameof(CheckWidgetStatus)] = game =>
            {
                var (watched, follower) = (Box(), Box().Hidden());
                game.Show(Ui.Stack(watched, follower).Add(new CheckWidgetStatus(watched, follower)));
                Assert.True(follower.Active);
                // The screen is 1080 wide, so an offset of 2000 takes the watched box wholly out
                // of view, and the follower goes with it.
                watched.Offset(2000, 0);
                game.Frames();
                Assert.False(follower.Active);
            },
            [nameof(CropWidgetToFit)] = game =>
            {
                var picture = Box().Anchor(Align.Center).Add<CropWidgetToFit>();
                game.Show(Ui.Stack(picture).Size(300)).Wait(1);
                // The box of 200 by 100 must cover a square of 300, so the larger ratio wins: 300
                // / 100 = 3 gives 600 by 300, and the extra width is cropped. The component then
                // switches itself off.
                Assert.Equal((new Vector2(600, 300), false), (picture.Node.Widget.Size, picture.Enabled));
            },
            [nameof(RectTransformPresetApplyUtils)] = game =>
            {
                var (box, frame) = (Box().Anchor(Align.Center), new Node().Size(600, 400));
                frame.AddChild(box);
                game.Show(Ui.Stack(frame.Anchor(Align.Center)));
                var (inner, before) = (box.Widget, box.Widget.ScreenRect);
                // Moving the pivot alone would shift the box, so SetPivot has to make up for it in
                // the position and leave the rectangle on screen unchanged.
                inner.SetPivot(Align.TopLeft);
                game.Frames();
                Assert.Equal(before, inner.ScreenRect);

                // With pivot and position included, the box lands in the frame's lower right
                // corner and keeps its size.
                inner.ApplyAnchorPreset(Align.BottomRight, alsoSetPivot: true, alsoSetPosition: true);
                game.Frames();
                Assert.Equal(before.Size, inner.ScreenRect.Size);
                Assert.Equal(frame.Widget.LowerRightCorner(true), inner.LowerRightCorner(true));
                Assert.Equal(
                    inner.Center(true),
                    new Vector2(
                        inner.LeftEdgeX(true) + inner.RightEdgeX(true),
                        inner.LowerEdgeY(true) + inner.UpperEdgeY(true)
                    ) / 2
                );
            },
            [nameof(UnityUIResizeCanvas)] = game =>
            {
                var box = Box();
                game.Show(box, Canvas.Compact);
                // The component needs the canvas above the box, which GetInParents can find only
                // after the box has been shown.
                box.Add(new UnityUIResizeCanvas(box.GetInParents<Canvas>()!, box));
                game.Frames(2);
                Assert.Equal(new Vector2(720, 1280), box.Widget.Size);
            },
            [nameof(ScreenCtrl)] = _ =>
            {
                OnStage().Add(new ScreenCtrl(density: 320));
                var scaler = ScreenCtrl.instance!;
                Assert.Equal("200percent/", scaler.ResourcePath);
                // A density of 320 gives a scale of 2, so 100 by 40 becomes 200 by 80. Centred, it
                // starts at (1080 - 200) / 2 = 440 and (1920 - 80) / 2 = 920.
                Assert.Equal(new Rect(440, 920, 200, 80), scaler.ScaledRectCenter(new Rect(0, 0, 100, 40)));
            },
            [nameof(LayoutArranger)] = game =>
            {
                var arranger = OnStage().Add<LayoutArranger>();
                arranger.Layouts.AddRange([new("near", new(Vector3.One)), new("far", new(new Vector3(9)))]);
                arranger.DemoTest("far");
                // An unknown name throws and leaves the earlier choice standing, as the position
                // after the next frame shows.
                Assert.Throws<InvalidOperationException>(() => arranger.DemoTest("nowhere"));
                game.Frames();
                Assert.Equal(new Vector3(9), arranger.Node.LocalPosition);
            },
        };
}
