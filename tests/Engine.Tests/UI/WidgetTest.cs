/*
 * Gives widget tests a canvas to show content on, simulated pointer gestures and a check of screen
 * rectangles. The helpers run frames themselves, so a test can assert as soon as they return.
 */
namespace Zund.Engine.Tests;

public abstract class WidgetTest : StageTest
{
    protected Canvas Show(Node content, int order = 0, float designWidth = Canvas.Full)
    {
        var canvas = Ui.Canvas(order, designWidth).With(content).In(Stage.Root);
        Frame();
        return canvas;
    }

    protected static Node Block(float width, float height) => Ui.Stack().Size(width, height);

    protected static void AssertAt(IHasNode widget, float x, float y, float width, float height)
    {
        var rect = widget.Node.Widget.ScreenRect;
        Assert.Equal(
            new Rect(x, y, width, height),
            new Rect(Round(rect.X), Round(rect.Y), Round(rect.Width), Round(rect.Height))
        );
    }

    protected void Tap(float x, float y) => Drag(new Vector2(x, y), Vector2.Zero);

    /// <summary>
    /// Moves in five equal steps with a frame after each: by 100 gives 20, 40, 60, 80, 100. The
    /// rest frames pass while the pointer is still pressed.
    /// </summary>
    protected void Drag(Vector2 from, Vector2 by, int restFrames = 0)
    {
        Input.MovePointer(from);
        Input.PressPointer();
        Frame();
        for (var i = 1; i <= 5; i++)
        {
            Input.MovePointer(from + by * i / 5);
            Frame();
        }
        Frames(restFrames);
        Input.ReleasePointer();
        Frame();
    }

    private static float Round(float value) => MathF.Round(value, 1);
}
