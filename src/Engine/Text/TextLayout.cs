using System.Text.RegularExpressions;
using SkiaSharp;
using Topten.RichTextKit;

namespace Zund.Engine;

/// <summary>
/// A text shaped and broken into lines once, then cheap to draw. It never changes: keep it until the text, style or
/// width does. Positions are measured from its top left corner, y down; the block is as wide as its longest line.
/// </summary>
public sealed partial class TextLayout
{
    /// <summary>Text laid out again at its own measured width must not wrap over a rounding error.</summary>
    private const float WrapTolerance = 0.5f;

    /// <summary>The share of the block's width under which a last line looks forgotten.</summary>
    private const float ShortLine = 0.3f;

    /// <summary>The share under which any earlier line looks broken too soon.</summary>
    private const float GappyLine = 0.72f;

    /// <summary>A forgotten last line is worse than a few phrases that go on in the next line.</summary>
    private const int StrayWeight = 4;

    private const float ReadableBrightness = 0.36f;

    private const char FirstEastAsian = '\u2E80';

    // The shaper shares its fonts and buffers across the process, so the lock has to be as wide.
    private static readonly object Gate = typeof(TextBlock);

    // A block is many times the size of the glyphs that come out of it, so only a text with a caret keeps one.
    private static readonly TextBlock SharedBlock = new();

    [ThreadStatic]
    private static SKPaint? _paint;

    private (string Text, float MaxWidth, int MaxLines, bool Ellipsis) _source;
    private readonly Piece[] _pieces;
    private TextBlock? _block;

    /// <param name="maxLines">0 for any number.</param>
    /// <param name="ellipsis">Whether text cut short by <paramref name="maxLines"/> ends in "…".</param>
    public TextLayout(
        string? text,
        TextStyle style,
        float maxWidth = float.PositiveInfinity,
        int maxLines = 0,
        bool ellipsis = true
    )
    {
        Style = style;
        _source = (text?.Replace("\r", "") ?? "", maxWidth, maxLines, ellipsis);
        var runs = Runs();
        PlainText = runs is [var only] ? only.Text : string.Concat(runs.Select(run => run.Text));
        lock (Gate)
        {
            var looks = Shape(SharedBlock, runs);
            Size = new Vector2(PlainText.Length > 0 ? SharedBlock.MeasuredWidth : 0, SharedBlock.MeasuredHeight);
            (LineCount, Truncated) = (SharedBlock.LineCount, SharedBlock.Truncated);
            EndsShort = LineCount > 1 && SharedBlock.Lines[^1].Width < Size.X * ShortLine;
            HasGap =
                LineCount > 2
                && SharedBlock.Lines.SkipLast(1).Any(line => line.Width < Size.X * GappyLine)
                && !PlainText.Contains('\n');
            SplitsWord = LineCount > 1 && SharedBlock.Lines.Skip(1).Any(StartsInsideWord);
            BadBreaks =
                (EndsShort ? StrayWeight : 0) + (LineCount > 1 ? SharedBlock.Lines.Skip(1).Count(SplitsPhrase) : 0);
            _pieces =
            [
                .. SharedBlock.Lines.SelectMany(line => line.Runs).Where(IsVisible).Select(run => ToPiece(run, looks)),
            ];
        }
    }

    public TextStyle Style { get; }

    /// <summary>The text without its markup; caret indices count its chars.</summary>
    public string PlainText { get; private set; }
    public Vector2 Size { get; }
    public float Width => Size.X;
    public float Height => Size.Y;
    public int LineCount { get; }

    /// <summary>Whether the limit on lines cut some text off.</summary>
    public bool Truncated { get; }

    /// <summary>Whether little more than a word is left for the last line.</summary>
    public bool EndsShort { get; }

    /// <summary>Whether a line before the last is much shorter than the others.</summary>
    public bool HasGap { get; }

    /// <summary>Whether a word was too long for a line. Chinese and Japanese may break between any two letters.</summary>
    public bool SplitsWord { get; }

    /// <summary>How badly the lines are broken: 0 where nobody would stumble.</summary>
    public int BadBreaks { get; }

    /// <summary>The length of the longest stretch that no line may break.</summary>
    public int LongestWord
    {
        get
        {
            var (longest, length) = (0, 0);
            foreach (var letter in PlainText)
            {
                length = letter is ' ' or '\n' or >= FirstEastAsian ? 0 : length + 1;
                longest = Math.Max(longest, length);
            }
            return longest;
        }
    }

    private float AlignFactor => (int)Style.Align / 2f;

    private TextBlock Block
    {
        get
        {
            lock (Gate)
                if (_block == null)
                    Shape(_block = new TextBlock(), Runs());
            return _block;
        }
    }

    /// <summary>How far right the block starts when it is aligned in a box of the given width.</summary>
    public float OffsetIn(float boxWidth) => (boxWidth - Width) * AlignFactor;

    /// <summary>Draws the block aligned in a box whose top left corner is (x, y).</summary>
    public void Draw(SKCanvas canvas, float x, float y, float boxWidth, float alpha = 1, Color? color = null) =>
        Draw(canvas, new Vector2(x + OffsetIn(boxWidth), y), alpha, color);

    /// <param name="color">Takes the place of the style's colour, so that recolouring needs no new layout.</param>
    public void Draw(SKCanvas canvas, Vector2 topLeft, float alpha = 1, Color? color = null)
    {
        var paint = _paint ??= new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        var matrix = canvas.TotalMatrix;
        var own = color ?? Style.Color;
        alpha *= own.A;
        paint.StrokeWidth = Style.Outline * 2;
        paint.Style = Style.Outline > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
        if (Style.Shadow != Vector2.Zero)
            DrawBacking(canvas, matrix, paint, topLeft + Style.Shadow, Style.ShadowColor, alpha);
        if (Style.Outline > 0)
            DrawBacking(canvas, matrix, paint, topLeft, Style.OutlineColor, alpha);

        paint.Style = SKPaintStyle.Fill;
        foreach (var piece in _pieces)
        {
            var fill = Legible(piece.Run.Color ?? own.WithAlpha(1), own);
            paint.Color = fill.WithAlpha(fill.A * alpha);
            Print(canvas, matrix, piece, topLeft, paint);
            if (!piece.Run.Underline)
                continue;
            canvas.SetMatrix(matrix);
            canvas.DrawRect(
                topLeft.X + piece.Box.Left,
                topLeft.Y + piece.Baseline + Style.Size / 9,
                piece.Box.Width,
                Style.Size / 16,
                paint
            );
        }
        canvas.SetMatrix(matrix);
    }

    /// <summary>The target of the [url=…] under a point, if any.</summary>
    public string? UrlAt(Vector2 point) => Array.Find(_pieces, piece => piece.Box.Contains(point.X, point.Y))?.Run.Url;

    /// <summary>The caret before a char of <see cref="PlainText"/>, as a rectangle of no width.</summary>
    public SKRect CaretAt(int index)
    {
        var codePoint = Block.CharacterToCodePointIndex(Math.Clamp(index, 0, PlainText.Length));
        var caret = Block.GetCaretInfo(new CaretPosition(codePoint));
        if (caret.IsNone)
            return new SKRect(0, 0, 0, Height);
        var line = Block.Lines[Math.Clamp(caret.LineIndex, 0, LineCount - 1)];
        return SKRect.Create(caret.CaretXCoord + Shift(line), line.YCoord, 0, line.Height);
    }

    /// <summary>What covers the chars between two caret indices: a rectangle on each of their lines.</summary>
    public SKRect[] BoxesOf(int from, int to)
    {
        if (from >= to)
            return [];
        var (first, last) = (CaretAt(from), CaretAt(to));
        return
        [
            .. Block
                .Lines.Where(line => line.YCoord >= first.Top && line.YCoord <= last.Top)
                .Select(line =>
                    new SKRect(
                        line.YCoord == first.Top ? first.Left : Shift(line),
                        line.YCoord,
                        line.YCoord == last.Top ? last.Left : Shift(line) + line.Width,
                        line.YCoord + line.Height
                    ).Standardized
                ),
        ];
    }

    /// <summary>The caret index nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        if (PlainText.Length == 0)
            return 0;
        var line = Block.Lines.LastOrDefault(line => line.YCoord <= point.Y) ?? Block.Lines[0];
        var hit = Block.HitTest(point.X - Shift(line), point.Y);
        return Math.Min(Block.CodePointToCharacterIndex(Math.Max(0, hit.ClosestCodePointIndex)), PlainText.Length);
    }

    /// <summary>
    /// For the layout's only user: puts other digits in the place of some, as a clock does every second. After false,
    /// which any other difference gives, the layout must be dropped.
    /// </summary>
    internal bool TryRenumber(string text)
    {
        if (
            text.Length != PlainText.Length
            || _source.Text != PlainText
            || Truncated
            || text.AsSpan().ContainsAnyInRange('\uD800', '\uDFFF')
        )
            return false;
        for (var i = 0; i < text.Length; i++)
            if (text[i] != PlainText[i] && !TrySwapDigit(i, text[i]))
                return false;
        (_source.Text, PlainText, _block) = (text, text, null);
        return true;
    }

    private bool TrySwapDigit(int index, char digit)
    {
        foreach (var piece in _pieces)
            if (piece.Glyphs.TrySwapDigit(index, PlainText[index], digit))
                return true;
        return false;
    }

    private static bool IsVisible(FontRun run) =>
        run.RunKind != FontRunKind.TrailingWhitespace && run.Glyphs.Length > 0;

    private static bool BindsToNeighbour(char letter) =>
        letter < FirstEastAsian
        && (char.IsLetterOrDigit(letter) || letter is '.' or ',' or '\'' or '!' or '?' or ':' or '%');

    private bool StartsInsideWord(TextLine line) => IsInsideWord(SharedBlock.CodePointToCharacterIndex(line.Start));

    private bool SplitsPhrase(TextLine line)
    {
        var index = SharedBlock.CodePointToCharacterIndex(line.Start);
        if (index == 0 || index >= PlainText.Length)
            return false;
        var (before, after) = (PlainText[index - 1], PlainText[index]);
        return (before == '-' && char.IsLetter(after))
            || (Localization.Info.BreaksBetweenPhrases && Japanese.Binds(before, after));
    }

    private bool IsInsideWord(int index) =>
        index > 0
        && index < PlainText.Length
        && BindsToNeighbour(PlainText[index - 1])
        && BindsToNeighbour(PlainText[index]);

    private IReadOnlyList<TextRun> Runs() => Style.Markup ? Markup.Parse(_source.Text) : [new TextRun(_source.Text)];

    /// <summary>Lays the text out in the block, and tells which run each of its styles stands for.</summary>
    private Dictionary<IStyle, TextRun> Shape(TextBlock block, IReadOnlyList<TextRun> runs)
    {
        block.Clear();
        block.MaxWidth = float.IsFinite(_source.MaxWidth) ? Math.Max(_source.MaxWidth, 1) + WrapTolerance : null;
        // A block calls itself truncated as soon as it reaches its limit, so it first gets a line to spare.
        block.MaxLines = _source.MaxLines > 0 ? _source.MaxLines + 1 : null;
        (block.EllipsisEnabled, block.Alignment) = (_source.Ellipsis, TextAlignment.Left);
        Dictionary<IStyle, TextRun> looks = [];
        // An empty text still has the height of a line, and a place for the caret.
        foreach (var run in PlainText.Length > 0 ? runs : [new TextRun(" ")])
        {
            var style = StyleOf(run);
            looks[style] = run;
            block.AddText(SpaceInBrackets().Replace(run.Text, "\u00A0"), style);
        }
        if (_source.MaxLines > 0 && block.LineCount > _source.MaxLines)
            block.MaxLines = _source.MaxLines;
        block.Layout();
        return looks;
    }

    /// <summary>The space in an amount such as "(8 Hours)", which reads badly across two lines.</summary>
    [GeneratedRegex(@"(?<=\(\d+) (?=\p{L}+\.?\))")]
    private static partial Regex SpaceInBrackets();

    private Style StyleOf(TextRun run) =>
        new()
        {
            FontFamily = Fonts.Family(Style.Typeface),
            FontSize = run.Size ?? Style.Size,
            FontWeight = Fonts.Weight(run.Bold || Style.Bold),
            FontItalic = run.Italic || Style.Italic,
            LineHeight = Style.LineHeight,
        };

    private float Shift(TextLine line) => (Width - line.Width) * AlignFactor;

    private Piece ToPiece(FontRun run, Dictionary<IStyle, TextRun> looks)
    {
        var (line, shift) = (run.Line, Shift(run.Line));
        var box = SKRect.Create(run.XCoord + shift, line.YCoord, run.Width, line.Height);
        return new Piece(
            new GlyphRun(run),
            looks.GetValueOrDefault(run.Style),
            box,
            shift,
            line.YCoord + line.BaseLine
        );
    }

    /// <summary>Dark text without an outline stands on a light ground, where a pale stretch of it, such as a link, fades.</summary>
    private Color Legible(Color fill, Color own) =>
        Style.Red is { } red && fill is { R: > 0.6f, G: < 0.35f, B: < 0.35f } ? red.WithAlpha(fill.A)
        : Style.Outline == 0 && own.Brightness < 0.35f && fill.Brightness > 0.55f
            ? fill.Darker(1 - ReadableBrightness / fill.Brightness)
        : fill;

    private void DrawBacking(
        SKCanvas canvas,
        in SKMatrix matrix,
        SKPaint paint,
        Vector2 topLeft,
        Color color,
        float alpha
    )
    {
        paint.Color = color.WithAlpha(color.A * alpha);
        foreach (var piece in _pieces)
            if (!piece.Glyphs.IsPicture)
                Print(canvas, matrix, piece, topLeft, paint);
    }

    private static void Print(SKCanvas canvas, in SKMatrix matrix, Piece piece, Vector2 topLeft, SKPaint paint) =>
        piece.Glyphs.Draw(
            canvas,
            matrix.PreConcat(SKMatrix.CreateTranslation(topLeft.X + piece.Shift, topLeft.Y)),
            paint
        );

    private sealed record Piece(GlyphRun Glyphs, TextRun Run, SKRect Box, float Shift, float Baseline);
}
