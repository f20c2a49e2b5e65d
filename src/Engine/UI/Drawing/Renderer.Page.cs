using SkiaSharp;

namespace Zund.Engine;

// A page hides the middle of the window. The HUD and a still of the world show beside it, in its shade.
public static partial class Renderer
{
    private static readonly SKPaint Shade = new() { Color = new SKColor(0x12, 0x0C, 0x08) };
    private static readonly WorldPicture World = new();

    /// <summary>Whether a page or a dialog lies in the middle of the window.</summary>
    public static bool ShowsPage =>
        Widget.CountVeils() > 0 || Canvas.Sorted.Exists(shown => Cover.On(shown, Screen.Page) != null);

    private static SKSizeI Pixels => new((int)_picture.Width, (int)_picture.Height);

    private static void DrawBesidePage(SKCanvas canvas, WorldPainter painter, int from, int page, float dim)
    {
        Shade.Color = Shade.Color.WithAlpha((byte)(dim * byte.MaxValue));
        var (window, hidden) = (Screen.Size, Screen.Page);
        // Plain clips are quicker to paint through than one with a hole.
        DrawSide(Rect.FromCorners(Vector2.Zero, window with { X = hidden.X }));
        DrawSide(Rect.FromCorners(new Vector2(hidden.Right, 0), window));
        DrawSide(Rect.FromCorners(new Vector2(hidden.X, 0), new Vector2(hidden.Right, hidden.Y)));
        DrawSide(Rect.FromCorners(new Vector2(hidden.X, hidden.Top), new Vector2(hidden.Right, window.Y)));

        void DrawSide(Rect side)
        {
            if (side.IsEmpty)
                return;
            var state = canvas.Save();
            canvas.ClipRect(SKRect.Create(side.X, window.Y - side.Top, side.Width, side.Height));
            if (from < 0 && canvas != Nowhere)
                World.DrawSoftly(Device(canvas), Pixels, painter);
            // What stands in the world would be sharp on soft ground.
            for (var i = Math.Max(0, from); i < page; i++)
                if (Canvas.Sorted[i].Projection == null)
                    Draw(canvas, Canvas.Sorted[i].Widget, side);
            Device(canvas).DrawRect(0, 0, _picture.Width, _picture.Height, Shade);
            canvas.RestoreToCount(state);
        }
    }

    // Where the page fills the window the world is drawn straight to it.
    private static void DrawWorldBehindAll(SKCanvas canvas, WorldPainter painter)
    {
        if (canvas == Nowhere || Screen.Size == Screen.PageSize)
        {
            Camera.DrawAll(canvas, painter);
            return;
        }
        var state = canvas.Save();
        World.Draw(Device(canvas), Pixels, painter);
        canvas.RestoreToCount(state);
    }

    /// <summary>On a canvas of the picture's own size.</summary>
    internal static void DrawWorld(SKCanvas canvas, WorldPainter painter)
    {
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        ScaleToScreen(canvas);
        Camera.DrawAll(canvas, painter);
    }

    private static SKCanvas Device(SKCanvas canvas)
    {
        canvas.SetMatrix(_picture.Matrix);
        return canvas;
    }
}
