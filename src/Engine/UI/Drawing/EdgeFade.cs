using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// Lets a scroll view's content fade out where the view cuts it. The ground behind is painted over it in thin strips,
/// which spares a layer.
/// </summary>
internal sealed class EdgeFade : Graphic
{
    private const float Length = 24;
    private const float PixelsPerStrip = 2;

    public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
    {
        if (Node.Parent?.Get<ScrollView>() is not { } view || view.Range == Vector2.Zero)
            return;
        var (before, after) = (Strength(view.Position), Strength(view.Range - view.Position));
        if (before + after == Vector2.Zero || GroundOf(view.Node) is not { } ground)
            return;
        var padding = view.Widget.Padding;
        box = new(
            box.Left + padding.Left,
            box.Top + padding.Top,
            box.Right - padding.Right,
            box.Bottom - padding.Bottom
        );
        var behind = Renderer.ToSkia(ground.Widget.RectIn(Node));
        var strips = Math.Clamp((int)(Length * canvas.TotalMatrix.ScaleX / PixelsPerStrip), 4, 12);
        for (var strip = 0; strip < strips; strip++)
        {
            var (from, to) = (Length * strip / strips, Length * (strip + 1) / strips);
            var share = 1 - (strip + 0.5f) / strips;
            Paint(box with { Top = box.Top + from, Bottom = box.Top + to }, before.Y * share);
            Paint(box with { Top = box.Bottom - to, Bottom = box.Bottom - from }, after.Y * share);
            Paint(box with { Left = box.Left + from, Right = box.Left + to }, before.X * share);
            Paint(box with { Left = box.Right - to, Right = box.Right - from }, after.X * share);
        }

        void Paint(SKRect strip, float alpha)
        {
            if (alpha > 0)
                ground.DrawPart(canvas, behind, strip, brush with { Alpha = brush.Alpha * alpha });
        }
    }

    /// <summary>Grows with what is cut off, so that the fade doesn't pop up.</summary>
    private static Vector2 Strength(Vector2 cut) => Vector2.Clamp(cut / Length, Vector2.Zero, Vector2.One);

    /// <summary>What lies right behind the view, unless more shows through it.</summary>
    private static Background? GroundOf(Node? node)
    {
        for (; node != null; node = node.Parent)
            foreach (var graphic in node.Widget.Graphics)
                if (graphic is Background { Enabled: true, Alpha: > 0 } ground)
                    return ground.IsSolidWithin ? ground : null;
        return null;
    }
}
