using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Zund.Engine;

/// <summary>Takes typing and paste while it has the focus. It reports changes made by code too.</summary>
public class TextField : Control
{
    private string _text = "";
    private float _lastEdit;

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
        set => Set(value ?? "", int.MaxValue, notify: true);
    }

    public bool IsFocused => Focused == this;

    internal int Caret { get; private set; }
    internal bool AllSelected { get; private set; }
    internal bool ShowsCaret => IsFocused && (Clock.Time - _lastEdit) % 1 < 0.55f;

    private int Previous => StringInfo.ParseCombiningCharacters(_text).LastOrDefault(start => start < Caret);
    private int Next => Caret + StringInfo.GetNextTextElementLength(_text, Caret);

    public void SetSilently(string text) => Set(text, int.MaxValue, notify: false);

    public void Focus()
    {
        if (IsFocused)
            return;
        Focused?.Blur();
        Focused = this;
        MoveCaret(_text.Length);
        Report(EditBegan.Invoke);
    }

    public void Blur()
    {
        if (!IsFocused)
            return;
        (Focused, AllSelected) = (null, false);
        Report(EditEnded, _text);
    }

    public override void OnTap(PointerEvent pointer)
    {
        var hadFocus = IsFocused;
        Focus();
        if (hadFocus)
            MoveCaret(((FieldLabel)Label).IndexAt(pointer.Position));
        else
            AllSelected = Kind == FieldKind.Digits;
    }

    internal void Insert(string typed)
    {
        typed = string.Concat(typed.Where(Takes));
        if (typed.Length == 0)
            return;
        var (from, to) = AllSelected ? (0, _text.Length) : (Caret, Caret);
        if (CharacterLimit > 0)
            typed = Cut(typed, Math.Max(0, CharacterLimit - _text.Length + to - from));
        Replace(from, to, typed);
    }

    internal void Press(Key key)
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
            case Key.Backspace or Key.Delete when AllSelected:
                Text = "";
                break;
            case Key.Backspace:
                Replace(Previous, Caret, "");
                break;
            case Key.Delete:
                Replace(Caret, Next, "");
                break;
            case Key.Left or Key.Right:
                MoveCaret(key == Key.Left ? Previous : Next);
                break;
            case Key.Home or Key.End:
                MoveCaret(key == Key.Home ? 0 : _text.Length);
                break;
            case Key.SelectAll:
                AllSelected = true;
                break;
            case Key.Copy or Key.Cut when AllSelected && Kind != FieldKind.Password:
                Clipboard.Text = _text;
                if (key == Key.Cut)
                    Text = "";
                break;
            case Key.Paste:
                Insert(Clipboard.Text);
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

    private void MoveCaret(int index) =>
        (Caret, AllSelected, _lastEdit) = (Math.Min(index, _text.Length), false, Clock.Time);

    private void Set(string text, int caret, bool notify)
    {
        var before = _text;
        _text = CharacterLimit > 0 ? Cut(text, CharacterLimit) : text;
        MoveCaret(caret);
        Show();
        if (notify && _text != before)
            Report(Changed, _text);
    }

    private void Show()
    {
        Label.Text = Kind == FieldKind.Password ? new string('•', _text.Length) : _text;
        Placeholder.Enabled = _text.Length == 0;
    }
}
