/*
 * Turns the laid-out widget trees into Skia calls, once per frame. The public Draw lays out the
 * canvases and notes the target's matrix and size in _picture; Paint then finds the frontmost
 * canvases that hide the window or its middle, so that nothing wholly behind them is painted. From
 * there a recursive Draw walks each tree, handing matrix, visible area and brush down from parent
 * to child. The scouting passes run the same code on Nowhere, and rely on _picture having been set
 * for the current frame.
 */
using SkiaSharp;

namespace Zund.Engine;

/// <summary>Draws the frame: the world first, then the canvases from back to front.</summary>
public static partial class Renderer
{
    /// <summary>An unattended window is drawn only so often.</summary>
    public const int MostFramesApart = 6;

    /// <summary>Outlines, shadows and badges reach beyond a box by up to this many units.</summary>
    private const float Overhang = 60;

    private static readonly Matrix3x2 FlipY = Matrix3x2.CreateScale(1, -1);

    private static readonly WorldPainter Painter = new();
    private static readonly WorldPainter ScoutsPainter = new();
    /// <summary>
    /// Discards what is drawn but still keeps a matrix and a clip, so whoever uses it must save and
    /// restore as on a real canvas.
    /// </summary>
    private static readonly SKCanvas Nowhere = new SKNoDrawCanvas(short.MaxValue, short.MaxValue);

    /// <summary>
    /// From screen units, with y upwards, to device pixels, with y downwards. Paint sets it before
    /// any widget is drawn, and Enter and RestingScale depend on it.
    /// </summary>
    private static Matrix3x2 _screenToDevice;
    private static (SKMatrix Matrix, float Width, float Height) _picture;

    /// <summary>Hands what has been drawn so far to the graphics driver, which paints it while the rest is worked out.</summary>
    public static Action? Submit { get; set; }

    /// <summary>Set while what hides the world is about to open: the world's art is made meanwhile.</summary>
    public static bool AwaitsWorld { get; set; }

    /// <summary>Readies the art and the text shaper on other threads, ahead of their first use.</summary>
    public static void WarmUp(System.Reflection.Assembly game)
    {
        Task.Run(() => Sprites.Include(game));
        Task.Run(() =>
        {
            foreach (var typeface in Enum.GetValues<Typeface>())
                _ = new TextLayout("Zund [b]Zund[/b]", TextStyle.Default with { Typeface = typeface });
        });
    }

    /// <summary>Draws the picture over (0, 0) to (width, height) of the canvas, and black round it.</summary>
    public static void Draw(SKCanvas canvas, float width, float height)
    {
        SpriteSheets.Collect();
        Canvas.LayOutAll();
        // Must come before the clear below, which paints over the trial strokes. A canvas without
        // a graphics context, such as a snapshot's, uses up none of the trials.
        if (canvas.Context != null && Rehearsal.TryNext(canvas, new Vector2(width, height) / Screen.Size))
            Submit?.Invoke();
        _picture = (canvas.TotalMatrix, width, height);
        RasterQueue.Scout = Scout;
        canvas.Clear(SKColors.Black);
        Paint(canvas, Painter);
        RasterQueue.Scout = null;
    }

    /// <summary>The frame as a picture in memory, without a window: so large that a page would be that wide.</summary>
    public static SKImage Snapshot(int pageWidth) =>
        Snapshot(
            (int)MathF.Round(pageWidth * Screen.Width / Screen.PageWidth),
            (int)MathF.Round(pageWidth * Screen.Height / Screen.PageWidth)
        );

    public static SKImage Snapshot(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        RasterQueue.WaitsForAll = true;
        Draw(surface.Canvas, width, height);
        RasterQueue.WaitsForAll = false;
        return surface.Snapshot();
    }

    internal static SKRect ToSkia(Rect rect) => SKRect.Create(rect.X, -rect.Top, rect.Width, rect.Height);

    /// <summary>Before the graphics context goes.</summary>
    public static void Release() => World.Drop();

    private static void Scout() => Paint(Nowhere, ScoutsPainter);

    private static void ScoutWorld()
    {
        var state = Nowhere.Save();
        Nowhere.SetMatrix(_picture.Matrix);
        ScaleToScreen(Nowhere);
        Camera.DrawAll(Nowhere, ScoutsPainter);
        Nowhere.RestoreToCount(state);
    }

    private static void Paint(SKCanvas canvas, WorldPainter painter)
    {
        var (state, (matrix, width, height)) = (canvas.Save(), _picture);
        canvas.SetMatrix(matrix);
        canvas.ClipRect(SKRect.Create(width, height));
        ScaleToScreen(canvas);
        var m = canvas.TotalMatrix;
        // Turns y over about the window's height: with a height of 1000, a scale of 2 and no
        // offset, y = 1000 lands on pixel 0 and y = 0 on pixel 2000. Skew in the canvas's matrix
        // is not carried over.
        _screenToDevice = new Matrix3x2(m.ScaleX, 0, 0, -m.ScaleY, m.TransX, m.TransY + Screen.Height * m.ScaleY);
        try
        {
            var canvases = Canvas.Sorted;
            // Both are -1 if nothing covers. With front 1 and page 3, canvases 1 and 2 are painted
            // only beside the page, and those from 3 on in full.
            var front = canvases.FindLastIndex(shown => Cover.On(shown, Screen.Rect) != null);
            var page = canvases.FindLastIndex(shown => Cover.On(shown, Screen.Page) != null);
            var cover = page < 0 ? null : Cover.On(canvases[page], Screen.Page);
            // Has to run before any drawing, since it sets the Dim that the shade beside the page
            // and the veils are painted with.
            Veils.Share(cover);
            if (page > front)
            {
                DrawBesidePage(canvas, painter, front, page, cover!.Dim);
                front = page;
            }
            else if (front < 0)
                DrawWorldBehindAll(canvas, painter);
            else if (AwaitsWorld)
                RasterQueue.PrepareFor(ScoutWorld);
            for (var i = Math.Max(0, front); i < canvases.Count; i++)
                if (!canvases[i].IsPartOfWorld)
                    Draw(canvas, canvases[i].Widget);
        }
        catch (Exception error)
        {
            Log.Error(error, "The frame could not be drawn");
        }
        Sprite.RestingScale = 0;
        // Also undoes whatever saves were left open when an exception cut the drawing short.
        canvas.RestoreToCount(state);
    }

    private static void ScaleToScreen(SKCanvas canvas) =>
        canvas.Scale(_picture.Width / Screen.Width, _picture.Height / Screen.Height);

    internal static void Draw(SKCanvas canvas, Widget root) => Draw(canvas, root, Screen.Rect);

    private static void Draw(SKCanvas canvas, Widget root, Rect visible)
    {
        var toScreen = root.ScreenMatrix;
        // Pixels per unit of the root, whatever its rotation: a root at half size on a screen of 2
        // pixels per unit gives 1.
        Sprite.RestingScale = float.Hypot(toScreen.M11, toScreen.M12) * _screenToDevice.M11;
        Draw(canvas, root, toScreen, visible, Inherited(root.Node.Parent));
    }

    /// <summary>
    /// Drawing may start deep in the tree, so the panels above the root are gathered first: two of
    /// alpha 0.5, one within the other, give 0.25.
    /// </summary>
    private static Brush Inherited(Node? node) =>
        node == null ? new Brush(1, false, false) : Under(node.ExistingWidget?.Panel, Inherited(node.Parent));

    private static Brush Under(Panel? panel, Brush brush) =>
        panel == null
            ? brush
            : brush with
            {
                Alpha = brush.Alpha * Math.Min(1, panel.Alpha),
                Grey = brush.Grey || panel.Grey,
            };

    private static void Draw(SKCanvas canvas, Widget widget, Matrix3x2 toScreen, Rect visible, Brush brush)
    {
        // Zero means squashed flat, with nothing to see. The sign comes from the whole chain of
        // matrices, so a mirrored child in a mirrored parent is not flipped.
        var area = toScreen.GetDeterminant();
        if (area == 0 || widget.Panel is { IsInvisible: true })
            return;
        brush = Under(widget.Panel, brush);
        brush = brush with { Grey = brush.Grey || widget.Look == ControlState.Disabled, Flipped = area < 0 };
        // A child in its normal state keeps the look of its parent, so a whole button lights up
        // with its parts.
        if (widget.Look is ControlState.Hovered or ControlState.Pressed)
            brush = brush with { Look = widget.Look };
        if (widget.DrawnScale != 1)
            toScreen = Matrix3x2.CreateScale(widget.DrawnScale, widget.Box.Center) * toScreen;

        var clips = widget.Panel is { Clips: true };
        // Children get the narrowed area too, and a subtree clipped away entirely is skipped.
        if (clips && (visible = visible.Intersect(Widget.Bounds(ClipBox(widget), toScreen))).IsEmpty)
            return;
        var state = clips ? BeginClip(canvas, widget, toScreen) : -1;
        // Only the widget's own graphics are skipped here; children may lie outside its box and
        // are still visited.
        if (widget.Graphics.Length > 0 && Widget.Bounds(Outset(widget.Box), toScreen).Overlaps(visible))
            DrawGraphics(canvas, widget, toScreen, brush);
        var children = widget.Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            // A child with a canvas of its own is left out, as it is not drawn as part of this
            // tree.
            if (children[i] is { Active: true, Widget: { Canvas: null } child })
                Draw(canvas, child, child.LocalMatrix * toScreen, visible, brush);
        }
        // After the children, so that the ring lies over them, but still within the widget's clip.
        if (widget.Node == Navigator.Ringed)
        {
            Enter(canvas, toScreen);
            FocusRing.Draw(canvas, ToSkia(widget.Box), brush.Alpha);
        }
        if (state >= 0)
            canvas.RestoreToCount(state);
    }

    private static Rect WindowIn(Matrix3x2 toScreen) =>
        Matrix3x2.Invert(toScreen, out var fromScreen) ? Widget.Bounds(Screen.Rect, fromScreen) : default;

    private static int BeginClip(SKCanvas canvas, Widget widget, Matrix3x2 toScreen)
    {
        var state = canvas.Save();
        Enter(canvas, toScreen);
        // Needs the matrix from Enter. Skia keeps the clip in device pixels, so later matrix
        // changes do not move it.
        RoundClip.Begin(canvas, ToSkia(ClipBox(widget)), widget.Panel!.ClipRadius);
        return state;
    }

    private static void DrawGraphics(SKCanvas canvas, Widget widget, Matrix3x2 toScreen, Brush brush)
    {
        foreach (var graphic in widget.Graphics)
        {
            // Also keeps the division by Alpha below from meeting zero.
            if (!graphic.Enabled || graphic.Alpha <= 0)
                continue;
            Enter(canvas, toScreen);
            // Dim replaces the inherited alpha, which Veils has already counted. Dividing cancels
            // the graphic's own: Dim 0.4 with alpha 0.8 gives 0.5, and 0.5 × 0.8 is 0.4 again.
            if (widget.SpansWindow)
                graphic.Draw(canvas, ToSkia(WindowIn(toScreen)), brush with { Alpha = widget.Dim / graphic.Alpha });
            else
                graphic.Draw(canvas, ToSkia(graphic.Box), brush);
        }
    }

    private static void Enter(SKCanvas canvas, Matrix3x2 toScreen)
    {
        // Undoes the negated y of ToSkia: a box from y = 10 to 30 is passed as -30 to -10 and
        // flipped back here. The matrix replaces the canvas's own instead of adding to it.
        var m = FlipY * toScreen * _screenToDevice;
        canvas.SetMatrix(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
    }

    /// <summary>
    /// Negative insets make the box grow, here by the panel's overhang.
    /// </summary>
    private static Rect ClipBox(Widget widget) =>
        new Insets(-widget.Panel!.ClipOverhang.X, -widget.Panel.ClipOverhang.Y).Shrink(widget.Box);

    private static Rect Outset(Rect box) => new Insets(-Overhang, -Overhang).Shrink(box);
}
