using SkiaSharp;

namespace tovo.Construction;

/// <summary>A line that runs down, across at a given height, and down again. Points count from the box's top middle.</summary>
public sealed class BranchLine(Vector2 start, float turn, Vector2 end) : Graphic
{
    private const float Thickness = 10;

    public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
    {
        var paint = Solid(Color, brush);
        Stretch(start, start with { Y = turn });
        Stretch(start with { Y = turn }, end with { Y = turn });
        Stretch(end with { Y = turn }, end);

        void Stretch(Vector2 from, Vector2 to)
        {
            var rect = new SKRect(from.X, from.Y, to.X, to.Y).Standardized;
            rect.Offset(box.MidX, box.Top);
            rect.Inflate(Thickness / 2, Thickness / 2);
            canvas.DrawRoundRect(rect, Thickness / 2, Thickness / 2, paint);
        }
    }
}
