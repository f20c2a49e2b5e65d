/*
 * Draws a text field's selection, text and caret, and turns screen points and line steps into text
 * indices. Draw first moves the slide so that the caret fits, and Origin then subtracts it, so
 * IndexAt hits the text where it was last drawn. Text, caret and selection come from the owner;
 * this class keeps only the slide and cached boxes.
 */
using SkiaSharp;

namespace Zund.Engine;

/// <summary>A text field's text: it never shrinks, and slides to keep the caret in sight.</summary>
internal sealed class FieldLabel(TextField owner) : Label
{
    private const float CaretWidth = 3;

    private static readonly Color Marker = Color.Hex(0x3C8CE6, 0.4f);

    private Vector2 _slide;
    /// <summary>
    /// Boxes is null until the first Draw, where the null Layout differs from the real one and
    /// forces a fill.
    /// </summary>
    private (TextLayout? Layout, (int, int) Range, SKRect[] Boxes) _marked;
    private (TextLayout? Layout, int Index, SKRect Box) _caret;

    public override bool Overflows => false;

    private bool Wraps => owner.Kind == FieldKind.Multiline;

    public override float NaturalWidth() => 0;

    public override float HeightFor(float width) => LayoutFor(width).Height;

    public int IndexAt(Vector2 screenPoint)
    {
        var (layout, point) = (LayoutFor(Area.Width), Widget.ToLocal(screenPoint));
        // Local y grows upwards but layout y downwards, hence the negated y.
        return layout.IndexAt(new Vector2(point.X, -point.Y) - Origin(Renderer.ToSkia(Area), layout));
    }

    /// <summary>The index straight above (-1) or below (1) another; the text's start or end where there is no line.</summary>
    public int IndexOnNextLine(int index, int direction)
    {
        var layout = LayoutFor(Area.Width);
        var caret = layout.CaretAt(index);
        // One caret height from the middle lands inside the neighbouring line: middle 30, height
        // 20 and direction -1 give 10.
        var y = caret.MidY + direction * caret.Height;
        return y < 0 ? 0
            : y > layout.Height ? Text.Length
            : layout.IndexAt(new Vector2(caret.Left, y));
    }

    public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
    {
        var layout = LayoutFor(box.Width);
        if (_caret.Layout != layout || _caret.Index != owner.Caret)
            _caret = (layout, owner.Caret, layout.CaretAt(owner.Caret));
        var (caret, room) = (_caret.Box, new Vector2(box.Width - CaretWidth, box.Height));
        // Moves only as far as needed: with room 100 wide, slide 0 and caret at 250, the slide
        // becomes 150; a caret back at 120 then leaves it there.
        _slide = Vector2.Max(
            Vector2.Min(_slide, new Vector2(caret.Left, caret.Top)),
            new Vector2(caret.Left, caret.Bottom) - room
        );
        // Zero is applied last, so text smaller than the room never slides; losing focus returns
        // to the start.
        _slide = owner.IsFocused ? Vector2.Max(Vector2.Zero, Vector2.Min(_slide, layout.Size - room)) : default;

        var origin = Origin(box, layout);
        var state = canvas.Save();
        // Widened so that a caret at the edge isn't cut; set before the flip, which mirrors about
        // the box's middle.
        canvas.ClipRect(SKRect.Inflate(box, CaretWidth, 0));
        if (brush.Flipped)
            canvas.Scale(-1, 1, box.MidX, 0);
        if (_marked.Layout != layout || _marked.Range != owner.Selection)
            _marked = (layout, owner.Selection, layout.BoxesOf(owner.Selection.From, owner.Selection.To));
        foreach (var mark in _marked.Boxes)
            canvas.DrawRect(origin.X + mark.Left, origin.Y + mark.Top, mark.Width, mark.Height, Solid(Marker, brush));
        layout.Draw(canvas, origin, brush.Alpha, Color);
        if (owner.ShowsCaret)
            canvas.DrawRect(origin.X + caret.Left, origin.Y + caret.Top, CaretWidth, caret.Height, Solid(Color, brush));
        canvas.RestoreToCount(state);
    }

    private TextLayout LayoutFor(float width) => Wraps ? FitWidth(width).Layout : Unwrapped;

    /// <summary>
    /// Capping the size at the box keeps alignment from shifting overflowing text; only the slide
    /// moves it.
    /// </summary>
    private Vector2 Origin(SKRect box, TextLayout layout) =>
        Corner(box, Vector2.Min(layout.Size, new Vector2(box.Width, box.Height))) - _slide;
}
