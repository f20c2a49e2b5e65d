/*
 * Draws a track and thumb from the parent's scroll state and lets a child Grip turn pointer
 * positions back into scroll progress. Both go through ThumbOf, so the thumb is caught just where
 * it is drawn. Each late update enables the grip only while there is something to scroll.
 */
using SkiaSharp;

namespace tovo.UI;

/// <summary>Shows, along its parent's right edge, how far that view has scrolled. Its thumb can be dragged.</summary>
public sealed class ScrollBar : Graphic
{
    /// <summary>The room it needs beside the content.</summary>
    public const float Width = 16;

    /// <summary>The pointer catches it a little way into the content too.</summary>
    private const float Reach = 30;
    private const float Thickness = 12;
    private const float ShortestThumb = 70;

    private Grip _grip = null!;

    /// <summary>
    /// Null when the parent has no ScrollView or its range is 1 or less; drawing and dragging then
    /// do nothing.
    /// </summary>
    private ScrollView? View => Node.Parent?.Get<ScrollView>() is { Range.Y: > 1 } view ? view : null;

    public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
    {
        if (View is not { } view)
            return;
        var track = box with { Left = box.Right - Thickness };
        var (start, length) = ThumbOf(view);
        canvas.DrawRoundRect(SKRect.Inflate(track, -3, 0), 4, 4, Solid(Palette.Outline.WithAlpha(0.2f), brush));
        var thumb = track with { Top = track.Top + start, Bottom = track.Top + start + length };
        Sprites.Get("scroll_thumb")?.DrawSliced(canvas, thumb, Color.WithAlpha(brush.Alpha));
    }

    protected override void OnLateUpdate() => _grip.Enabled = View != null;

    /// <summary>
    /// Spans the parent's full height at its right edge. The widget is as wide as Reach, though
    /// only Thickness of it is drawn.
    /// </summary>
    protected override void OnAttached() =>
        _grip = this.Anchor(Vector2.UnitX, Vector2.One).Pivot(Align.Right).Width(Reach).Node.Add(new Grip(this));

    private (float Start, float Length) ThumbOf(ScrollView view)
    {
        var track = Widget.Height;
        // The thumb's share of the track is the visible share of the content: a track of 600 with
        // a range of 1800 gives 600 * 600 / 2400 = 150. A range of 6000 would give about 55, which
        // is raised to 70.
        var length = Math.Max(ShortestThumb, track * track / (track + view.Range.Y));
        // Clamping keeps the thumb on the track when progress leaves 0 to 1. At 0.5 the thumb of
        // 150 starts at 225.
        return ((track - length) * Math.Clamp(view.Progress, 0, 1), length);
    }

    /// <summary>A press beside the thumb brings its middle there.</summary>
    private sealed class Grip(ScrollBar bar) : Control
    {
        /// <summary>
        /// How far below the thumb's top the pointer holds it, kept through the drag so that the
        /// thumb doesn't jump.
        /// </summary>
        private float _heldAt;

        public override void OnPointerDown(PointerEvent pointer)
        {
            if (bar.View is not { } view)
                return;
            var (start, length) = bar.ThumbOf(view);
            _heldAt = FromTop(pointer) - start;
            if (_heldAt < 0 || _heldAt > length)
                _heldAt = length / 2;
            // Moves at once, which brings the thumb under a press beside it; a press on the thumb
            // leaves it in place.
            OnDrag(pointer);
        }

        public override bool TakesDrag(PointerEvent pointer) => bar.View != null;

        public override void OnDrag(PointerEvent pointer)
        {
            // The reverse of ThumbOf's start. The floor of 1 avoids dividing by zero when the
            // thumb fills the track.
            if (bar.View is { } view)
                view.Progress = (FromTop(pointer) - _heldAt) / Math.Max(1, Widget.Height - bar.ThumbOf(view).Length);
        }

        /// <summary>
        /// Local Y grows upwards, so this turns it into a distance down from the top.
        /// </summary>
        private float FromTop(PointerEvent pointer) => Widget.Rect.Top - Widget.ToLocal(pointer.Position).Y;
    }
}
