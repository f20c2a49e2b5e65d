using SkiaSharp;

namespace Zund.Engine;

/// <summary>Something drawn in a node's box, under the node's children. Derive from it to draw by hand.</summary>
public abstract class Graphic : Component
{
    private static readonly SKPaint SharedPaint = new() { IsAntialias = true };

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    internal virtual Rect Box => Widget.Padding.Shrink(Widget.Box);

    public virtual float NaturalWidth() => 0;

    public virtual float HeightFor(float width) => 0;

    /// <summary>The canvas is in the node's units with y down; the box excludes the padding.</summary>
    public abstract void Draw(SKCanvas canvas, SKRect box, Brush brush);

    /// <summary>Whether a solid part of it lies over the point, in the node's space.</summary>
    internal virtual bool Covers(Vector2 point) => Alpha > 0 && Box.Contains(point);

    /// <summary>A shared paint that fills with one colour.</summary>
    protected static SKPaint Solid(Color color, Brush brush)
    {
        color = brush.Lit(color);
        var luma = 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
        SharedPaint.Color = (brush.Grey ? new Color(luma, luma, luma) : color).WithAlpha(color.A * brush.Alpha);
        return SharedPaint;
    }
}
