using System.Diagnostics.CodeAnalysis;

namespace Zund.Engine;

/// <summary>Takes typing and paste while it has the focus. It reports changes made by code too.</summary>
public partial class TextField : Control
{
    private string _text = "";
    private bool _isReporting;

    public static TextField? Focused { get; private set; }

    public Listeners<string> Changed { get; } = new();

    /// <summary>Enter was pressed.</summary>
    public Listeners<string> Submitted { get; } = new();

    /// <summary>The field lost the focus, by Enter, Escape or a press elsewhere.</summary>
    public Listeners<string> EditEnded { get; } = new();
    public Listeners EditBegan { get; } = new();

    public Label Label { get; private set; } = null!;

    /// <summary>Shown while the field is empty.</summary>
    public Label Placeholder { get; private set; } = null!;

    /// <summary>In chars; 0 for no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Says which typed or pasted chars are taken.</summary>
    public Func<char, bool>? Accepts { get; set; }

    public FieldKind Kind
    {
        get;
        set
        {
            field = value;
            Label.TextAlignment = Placeholder.TextAlignment = value == FieldKind.Multiline ? Align.TopLeft : Align.Left;
            Placeholder.MaxLines = value == FieldKind.Multiline ? 0 : 1;
            Show();
        }
    }

    /// <summary>For the text, and fainter for the placeholder. Markup is never read.</summary>
    public TextStyle Style
    {
        get => Label.Style;
        set
        {
            Label.Style = value with { Markup = false };
            Placeholder.Style = value with { Color = value.Color.WithAlpha(0.5f) };
        }
    }

    [AllowNull]
    public string Text
    {
        get => _text;
        set => Set(value ?? "", caret: null, notify: true);
    }

    /// <summary>What the text's digits spell, whatever stands between them: 0 for none, the largest number for too many.</summary>
    public long Number =>
        string.Concat(_text.Where(char.IsAsciiDigit)) is not { Length: > 0 } digits ? 0
        : long.TryParse(digits, out var number) ? number
        : long.MaxValue;

    public bool IsFocused => Focused == this;

    public override bool IsSelectable => true;

    public override void OnSubmit() => Focus();

    /// <summary>
    /// Shows what the page has. Who has the focus keeps his text: only what answers <see cref="Changed"/> may correct it.
    /// </summary>
    public void SetSilently(string text)
    {
        if (!IsFocused || _isReporting)
            Set(text, caret: null, notify: false);
    }

    public void Focus()
    {
        if (IsFocused)
            return;
        Focused?.Blur();
        Focused = this;
        Select(Kind == FieldKind.Digits ? 0 : _text.Length, _text.Length);
        Report(EditBegan.Invoke);
    }

    public void Blur()
    {
        if (!IsFocused)
            return;
        (Focused, _anchor) = (null, Caret);
        Report(EditEnded, _text);
    }

    internal void Insert(string typed)
    {
        typed = string.Concat(typed.Where(Takes));
        if (typed.Length == 0)
            return;
        var (from, to) = Selection;
        if (CharacterLimit > 0)
            typed = Cut(typed, Math.Max(0, CharacterLimit - _text.Length + to - from));
        Replace(from, to, typed);
    }

    internal void Press(Key key, bool shift)
    {
        switch (key)
        {
            case Key.Enter when Kind == FieldKind.Multiline:
                Insert("\n");
                break;
            case Key.Enter:
                Blur();
                Report(Submitted, _text);
                break;
            case Key.Escape:
                Blur();
                break;
            case Key.Backspace or Key.Delete when HasSelection:
                Replace(Selection.From, Selection.To, "");
                break;
            case Key.Backspace:
                Replace(Previous, Caret, "");
                break;
            case Key.Delete:
                Replace(Caret, Next, "");
                break;
            case Key.Left or Key.Right or Key.Up or Key.Down or Key.Home or Key.End:
                MoveCaret(key, extend: shift);
                break;
            case Key.SelectAll:
                Select(0, _text.Length);
                break;
            case Key.Copy or Key.Cut when HasSelection && Kind != FieldKind.Password:
                Clipboard.Text = SelectedText;
                if (key == Key.Cut)
                    Replace(Selection.From, Selection.To, "");
                break;
            case Key.Paste:
                // On one line, a break becomes a space, or two words would run together.
                Insert(
                    Kind == FieldKind.Line ? Clipboard.Text.Trim('\r', '\n').ReplaceLineEndings(" ") : Clipboard.Text
                );
                break;
        }
    }

    protected override void OnAttached()
    {
        Placeholder = new Node("Placeholder", Node).Add<Label>();
        Label = new Node("Text", Node).Add(new FieldLabel(this)).Shrink(1);
        (Style, Kind) = (TextStyle.Default, FieldKind.Line);
    }

    protected override void OnInteractableChanged()
    {
        if (!Interactable)
            Blur();
    }

    protected override void OnDisabled() => Blur();

    private static string Cut(string text, int length) =>
        text.Length <= length ? text : text[..(char.IsLowSurrogate(text[length]) && length > 0 ? length - 1 : length)];

    private bool Takes(char letter) =>
        (
            Kind == FieldKind.Digits
                ? char.IsAsciiDigit(letter)
                : !char.IsControl(letter) || (letter == '\n' && Kind == FieldKind.Multiline)
        ) && (Accepts?.Invoke(letter) ?? true);

    private void Replace(int from, int to, string with) =>
        Set(_text[..from] + with + _text[to..], from + with.Length, notify: true);

    // Code that rewrites the text under the player's hands leaves a selection of all of it standing.
    private void Set(string text, int? caret, bool notify)
    {
        var (before, wasSelected) = (_text, IsFocused && Selection == (0, _text.Length) && HasSelection);
        _text = CharacterLimit > 0 ? Cut(text, CharacterLimit) : text;
        if (caret is { } index)
            Select(index, index);
        else if (_text != before)
            Select(wasSelected ? 0 : _text.Length, _text.Length);
        Show();
        if (!notify || _text == before)
            return;
        _isReporting = true;
        Report(Changed, _text);
        _isReporting = false;
    }

    private void Show()
    {
        Label.Text = Kind == FieldKind.Password ? new string('•', _text.Length) : _text;
        Placeholder.Enabled = _text.Length == 0;
    }
}
