using SkiaSharp;

namespace tovo.UI;

/// <summary>Shows, along its parent's right edge, how far that view has scrolled.</summary>
public sealed class ScrollBar : Graphic
{
    /// <summary>The room it needs beside the content.</summary>
    public const float Width = 16;

    private const float Thickness = 12;
    private const float ShortestThumb = 70;

    public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
    {
        if (Node.Parent?.Get<ScrollView>() is not { Range.Y: > 1 } view)
            return;
        var track = box with { Left = box.Right - Thickness };
        var length = Math.Max(ShortestThumb, box.Height * box.Height / (box.Height + view.Range.Y));
        var top = track.Top + (track.Height - length) * Math.Clamp(view.Progress, 0, 1);
        canvas.DrawRoundRect(SKRect.Inflate(track, -3, 0), 4, 4, Solid(Palette.Outline.WithAlpha(0.2f), brush));
        Sprites
            .Get("scroll_thumb")
            ?.DrawSliced(canvas, track with { Top = top, Bottom = top + length }, Color.WithAlpha(brush.Alpha));
    }
}
