using SkiaSharp;

namespace tovo.UI;

/// <summary>An engraving in the room that a page's content leaves, as at the end of a chapter.</summary>
public sealed class Tailpiece : Graphic
{
    private const float Margin = 50;
    private const float LeastHeight = 230;

    /// <summary>An empty list's note has a margin of its own, and the picture under it may be smaller.</summary>
    private const float LeastUnderNote = 150;
    private const float MostHeight = 400;

    /// <summary>A page may fill only once the server has answered or its list fades in.</summary>
    private const float Delay = 1;
    private const float FadeTime = 0.4f;

    private static readonly List<(float Top, float Bottom)> Blocks = [];

    private (float Top, float Bottom) _gap;
    private bool _isUnderNote;
    private float _emptyFor;

    private float Height => Math.Min(_gap.Top - _gap.Bottom - (_isUnderNote ? Margin : 2 * Margin), MostHeight);

    public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
    {
        var shown = Math.Clamp((_emptyFor - Delay) / FadeTime, 0, 1);
        if (shown <= 0 || Sprites.Get("tailpiece") is not { } picture)
            return;
        var width = Height * picture.Size.X / picture.Size.Y;
        var middle = -(_gap.Top + _gap.Bottom) / 2 - (_isUnderNote ? Margin / 2 : 0);
        var target = SKRect.Create(box.MidX - width / 2, middle - Height / 2, width, Height);
        picture.Draw(canvas, target, Color.WithAlpha(shown * brush.Alpha));
    }

    protected override void OnLateUpdate()
    {
        _gap = FindGap();
        _emptyFor = Height < (_isUnderNote ? LeastUnderNote : LeastHeight) ? 0 : _emptyFor + Clock.DeltaTime;
    }

    protected override void OnDisabled() => _emptyFor = 0;

    /// <summary>The lowest that holds the picture, if there is one.</summary>
    private (float Top, float Bottom) FindGap()
    {
        Blocks.Clear();
        _isUnderNote = false;
        Collect(Node);
        Blocks.Sort(static (one, other) => other.Top.CompareTo(one.Top));
        var inside = Widget.Padding.Shrink(Widget.Rect);
        Blocks.Add((inside.Y, inside.Y));
        var (edge, gap) = (inside.Top, (0f, 0f));
        foreach (var (top, bottom) in Blocks)
        {
            if (edge - top >= (_isUnderNote ? LeastUnderNote + Margin : LeastHeight + 2 * Margin))
                gap = (edge, top);
            edge = Math.Min(edge, bottom);
        }
        return gap;
    }

    /// <summary>An empty list's note needs the room over it for itself. It may fill the page, with its text in the middle.</summary>
    private void Collect(Node parent)
    {
        for (var i = 0; i < parent.Children.Count; i++)
        {
            var child = parent.Children[i];
            if (!child.Active || child.Get<Panel>() is { Alpha: 0 })
                continue;
            var isNote = child.Name == Theme.EmptyName;
            if (!isNote && child.Get<Image>() == null && child.Get<Label>() == null)
                Collect(child);
            else if ((isNote ? child.Children[^1] : child).Widget.RectIn(Node) is { IsEmpty: false } block)
            {
                Blocks.Add((isNote ? float.MaxValue : block.Top, block.Y));
                _isUnderNote |= isNote;
            }
        }
    }
}
