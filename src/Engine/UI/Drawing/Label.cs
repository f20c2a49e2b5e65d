using SkiaSharp;

namespace Zund.Engine;

/// <summary>Text that wraps to its box's width, asks for the height it needs, and shrinks a little if it gets less.</summary>
public class Label : Graphic
{
    private const float ShrinkStep = 0.05f;

    /// <summary>How much of the font size a line may stick out by; that much is empty space around the letters.</summary>
    private const float Slack = 0.3f;

    private string _text = "";
    private Func<string>? _wording;
    private TextStyle _style = TextStyle.Default;
    private TextAlign _shapedAlign;
    private TextLayout? _unwrapped;
    private (float Width, Fit Fit)? _forWidth;
    private (Vector2 Size, Fit Fit)? _forBox;

    static Label() => Localization.LanguageChanged += TranslateAll;

    /// <summary>How many texts labels have shaped so far; it stands still while nothing changes.</summary>
    public static long ShapeCount { get; private set; }

    /// <summary>Setting it unbinds the <see cref="Term"/>.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get => _text;
        set
        {
            Term = null;
            if (value != _text && value != null && TryRenumber(value))
                _text = value;
            else
                Reshape(ref _text, value ?? "");
        }
    }

    /// <summary>Shows the term's text, also after a change of language.</summary>
    public string? Term
    {
        get;
        set
        {
            (field, _wording) = (value, null);
            Translate();
        }
    }

    /// <summary>Setting it also sets the <see cref="Graphic.Color"/>.</summary>
    public TextStyle Style
    {
        get => _style with { Color = Color };
        set
        {
            Color = value.Color;
            Reshape(ref _style, value with { Color = Color.White });
        }
    }

    public float FontSize
    {
        get => _style.Size;
        set => Style = Style with { Size = value };
    }

    /// <summary>Null is left in a row or column and centred elsewhere, unless the style or an alignment says otherwise.</summary>
    public Align? TextAlignment { get; set; }

    /// <summary>0 for any number.</summary>
    public int MaxLines
    {
        get;
        set => Reshape(ref field, value);
    }

    /// <summary>How far the text may shrink to fit; 1 for not at all.</summary>
    public float MinScale
    {
        get;
        set => Reshape(ref field, value);
    } = 0.7f;

    /// <summary>Wraps into lines of about equal length, so that no word is left alone on the last.</summary>
    public bool IsBalanced
    {
        get;
        set => Reshape(ref field, value);
    }

    /// <summary>Text that is cut short with "…" is meant to be, and is no overflow.</summary>
    public bool Ellipsis { get; set; }

    /// <summary>The text as it is read, without markup.</summary>
    public string PlainText => Unwrapped.PlainText;

    /// <summary>The size of the text as printed in its box.</summary>
    public Vector2 TextSize => Fitted.Size;

    public int LineCount => Fitted.Layout.LineCount;

    /// <summary>How far the text has shrunk to fit; 1 for not at all.</summary>
    public float FitScale => Fitted.Scale;

    /// <summary>Whether some of the text is left out.</summary>
    public bool IsCutShort => Fitted.Layout.Truncated;

    /// <summary>Where the text is printed, in the node's space.</summary>
    public Rect TextRect
    {
        get
        {
            var corner = Area.Min + (Area.Size - TextSize) * Placement;
            return Rect.FromCorners(corner, corner + TextSize);
        }
    }

    /// <summary>Whether the text does not fit its box even when shrunk.</summary>
    public virtual bool Overflows => _text.Length > 0 && !Fits(Fitted, Area.Size);

    private protected Rect Area => Widget.Padding.Shrink(Widget.Rect);

    private protected TextLayout Unwrapped
    {
        get
        {
            if (_shapedAlign != LineAlign)
                (_shapedAlign, _unwrapped, _forWidth, _forBox) = (LineAlign, null, null, null);
            return _unwrapped ??= Shape(float.PositiveInfinity, 0);
        }
    }

    private protected Vector2 Placement => (TextAlignment ?? DefaultAlignment).Fraction();

    private Fit Fitted => FitIn(Area.Size);
    private TextAlign LineAlign => (TextAlign)(int)(Placement.X * 2);

    private Align DefaultAlignment
    {
        get
        {
            if (_style.Align != TextAlign.Left)
                return _style.Align == TextAlign.Center ? Align.Center : Align.Right;
            var parent = Node.Parent?.Widget;
            if (Widget.IsAnchored)
                return Align.Center;
            if (parent?.Layout is Row)
                return Align.Left;
            return Widget.Alignment ?? parent?.ChildAlignment ?? (parent?.Layout is Column ? Align.Left : Align.Center);
        }
    }

    /// <summary>For a text that is set once but is no plain term: it is made anew when shown, so in the current language.</summary>
    public Label Worded(Func<string> wording)
    {
        Text = wording();
        _wording = wording;
        return this;
    }

    public override float NaturalWidth() => MathF.Ceiling(Unwrapped.Width);

    public override float HeightFor(float width) =>
        MaxLines == 1 && Unwrapped.LineCount == 1 ? Unwrapped.Height : FitWidth(width).Size.Y;

    /// <summary>The target of the [url=…] under a point in screen pixels, if any.</summary>
    public string? UrlAt(Vector2 screenPoint)
    {
        var (fit, point) = (Fitted, Widget.ToLocal(screenPoint));
        var corner = Corner(Renderer.ToSkia(Area), fit.Size);
        return fit.Layout.UrlAt((new Vector2(point.X, -point.Y) - corner) / fit.Scale);
    }

    /// <summary>Where a stretch of the <see cref="PlainText"/> is printed, in the node's space; its first line if it wraps.</summary>
    public Rect BoxOf(int from, int to)
    {
        var fit = Fitted;
        var (corner, box) = (Corner(Renderer.ToSkia(Area), fit.Size), fit.Layout.BoxesOf(from, to).FirstOrDefault());
        var (min, max) = (new Vector2(box.Left, box.Top), new Vector2(box.Right, box.Bottom));
        return Rect.FromCorners(
            (corner + min * fit.Scale) * new Vector2(1, -1),
            (corner + max * fit.Scale) * new Vector2(1, -1)
        );
    }

    public override void Draw(SKCanvas canvas, SKRect box, Brush brush)
    {
        if (_text.Length == 0)
            return;
        var fit = FitIn(new Vector2(box.Width, box.Height));
        var corner = Corner(box, fit.Size);
        canvas.Translate(corner.X, corner.Y);
        if (brush.Flipped)
            canvas.Scale(-1, 1, fit.Size.X / 2, 0);
        canvas.Scale(fit.Scale);
        fit.Layout.Draw(canvas, Vector2.Zero, brush.Alpha * (brush.Grey ? 0.75f : 1), Color);
    }

    protected override void OnEnabled() => Translate();

    private protected Vector2 Corner(SKRect box, Vector2 size) =>
        new(box.Left + (box.Width - size.X) * Placement.X, box.Top + (box.Height - size.Y) * (1 - Placement.Y));

    private protected Fit FitWidth(float width)
    {
        _ = Unwrapped;
        if (_forWidth is not { } known || Math.Abs(known.Width - width) > 0.01f)
            _forWidth = known = (width, Shrink(new Vector2(width, float.PositiveInfinity)));
        return known.Fit;
    }

    private static void TranslateAll()
    {
        foreach (var label in Stage.Root.GetAllInChildren<Label>())
            label.Translate();
    }

    private void Translate()
    {
        if ((Term != null ? Localization.Get(Term) : _wording?.Invoke()) is { } text)
            Reshape(ref _text, text);
    }

    private bool TryRenumber(string text) =>
        _unwrapped?.TryRenumber(text) == true
        && _forWidth?.Fit.Layout.TryRenumber(text) != false
        && _forBox?.Fit.Layout.TryRenumber(text) != false;

    private void Reshape<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        (setting, _unwrapped, _forWidth, _forBox) = (value, null, null, null);
        Node?.Widget.Invalidate();
    }

    private TextLayout Shape(float width, int maxLines)
    {
        ShapeCount++;
        return new TextLayout(_text, _style with { Align = _shapedAlign }, width, maxLines);
    }

    private Fit FitIn(Vector2 size)
    {
        var fit = FitWidth(size.X);
        if (fit.Size.Y <= size.Y + _style.Size * Slack)
            return fit;
        if (_forBox is not { } known || Vector2.Distance(known.Size, size) > 0.01f)
            _forBox = known = (size, Shrink(size));
        return known.Fit;
    }

    private Fit Shrink(Vector2 size)
    {
        var whole = Unwrapped;
        for (var scale = 1f; ; scale -= ShrinkStep)
        {
            var last = scale < MinScale + ShrinkStep / 2 || scale < 2 * ShrinkStep;
            var unbroken = whole.Width * scale <= size.X + 0.5f && (MaxLines == 0 || whole.LineCount <= MaxLines);
            if (!unbroken && MaxLines == 1 && !last)
                continue;
            var fit = new Fit(unbroken ? whole : Shape(size.X / scale, MaxLines), scale);
            if (last || (!fit.Layout.Truncated && Fits(fit, size)))
                return fit with { Layout = IsBalanced ? Narrowest(fit.Layout) : WithoutStray(fit.Layout) };
        }
    }

    /// <summary>
    /// Moves a word or two down where the last line would hold only one, and keeps hyphenated words and Japanese phrases
    /// whole where it can. What a player wrote is left alone.
    /// </summary>
    private TextLayout WithoutStray(TextLayout layout)
    {
        if (layout.BadBreaks == 0 || layout.Truncated || !_style.Markup || layout.PlainText.Contains('\n'))
            return layout;
        var (best, widestWord) = (layout, WidestWord(layout));
        for (var width = layout.Width * 0.94f; width >= Math.Max(widestWord, layout.Width * 0.7f); width *= 0.94f)
        {
            var narrower = Shape(width, 0);
            if (narrower.LineCount != layout.LineCount)
                break;
            if (narrower.BadBreaks < best.BadBreaks)
                best = narrower;
            if (best.BadBreaks == 0)
                break;
        }
        return best;
    }

    private float WidestWord(TextLayout layout) => _style.Size * 0.7f * layout.LongestWord;

    private TextLayout Narrowest(TextLayout layout)
    {
        if (layout.LineCount < 2 || layout.Truncated)
            return layout;
        var (widest, widestWord) = (layout, WidestWord(layout));
        for (var step = layout.Width / 4; step > _style.Size / 2; step /= 2)
        {
            var width = layout.Width - step;
            if (width >= widestWord && Shape(width, 0) is var narrower && narrower.LineCount == layout.LineCount)
                layout = narrower;
        }
        for (var width = layout.Width; Flaws(layout) > 0 && width < widest.Width; width += _style.Size / 2)
            if (Shape(width, 0) is var wider && Flaws(wider) < Flaws(layout))
                layout = wider;
        return Flaws(widest) < Flaws(layout) ? widest : layout;

        static int Flaws(TextLayout lines) => 2 * lines.BadBreaks + (lines.HasGap ? 1 : 0);
    }

    private bool Fits(Fit fit, Vector2 size) =>
        fit.Size.Y <= size.Y + _style.Size * Slack && (Ellipsis || !(fit.Layout.Truncated || SplitsWord(fit.Layout)));

    // Players' texts may break anywhere.
    private bool SplitsWord(TextLayout layout) => layout.LineCount > 1 && _style.Markup && layout.SplitsWord;

    private protected readonly record struct Fit(TextLayout Layout, float Scale)
    {
        public Vector2 Size => Layout.Size * Scale;
    }
}
