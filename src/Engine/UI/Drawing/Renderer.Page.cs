using SkiaSharp;

namespace Zund.Engine;

// A page hides the middle of the window. The HUD and a still of the world show beside it, in its shade.
public static partial class Renderer
{
    private static readonly SKPaint Shade = new() { Color = new SKColor(0x12, 0x0C, 0x08, 140) };
    private static readonly WorldStill Still = new();

    /// <summary>Until it has been drawn, the veils behind it are left out: its own shade does for them.</summary>
    private static Widget? _pageToCome;

    private static bool IsSpared(Widget widget) => widget.SpansWindow && _pageToCome != null;

    private static void DrawBesidePage(SKCanvas canvas, WorldPainter painter, int from, int page)
    {
        var (state, hidden) = (canvas.Save(), Screen.Page);
        canvas.ClipRect(new SKRect(hidden.X, hidden.Y, hidden.Right, hidden.Top), SKClipOperation.Difference);
        if (from < 0 && canvas != Nowhere)
            DrawStill(canvas, painter);
        // What stands in the world would be sharp on soft ground.
        for (var i = Math.Max(0, from); i < page; i++)
            if (Canvas.Sorted[i].Projection == null)
                Draw(canvas, Canvas.Sorted[i].Widget);
        canvas.SetMatrix(_picture.Matrix);
        canvas.DrawRect(0, 0, _picture.Width, _picture.Height, Shade);
        canvas.RestoreToCount(state);
    }

    private static void DrawStill(SKCanvas canvas, WorldPainter painter)
    {
        canvas.SetMatrix(_picture.Matrix);
        Still.Draw(
            canvas,
            new SKSizeI((int)_picture.Width, (int)_picture.Height),
            still =>
            {
                ScaleToScreen(still);
                Camera.DrawAll(still, painter);
            }
        );
    }
}
