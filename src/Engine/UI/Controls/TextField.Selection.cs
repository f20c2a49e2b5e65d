/*
 * Turns taps, drags and caret keys into a selection over _text. The shown FieldLabel maps pointer
 * positions to char indices, and the handlers finish in Select, which clamps both ends and
 * restarts the caret's blink. Tap and drag call Focus before Select, because gaining the focus
 * places a selection of its own that would otherwise win.
 */
using System.Globalization;

namespace Zund.Engine;

// The selection runs from an anchor to the caret: dragging and Shift move the caret alone.
public partial class TextField
{
    private const float DoubleTapTime = 0.4f;

    private int _anchor;
    private double _lastEdit;
    /// <summary>
    /// Minus infinity keeps the very first tap from counting as a second one.
    /// </summary>
    private double _lastTap = double.NegativeInfinity;

    public string SelectedText => _text[Selection.From..Selection.To];

    internal int Caret { get; private set; }
    internal (int From, int To) Selection => (Math.Min(_anchor, Caret), Math.Max(_anchor, Caret));
    /// <summary>
    /// Lit for the first 0.55 of each second since the last Select: 1.3 s after it shows, 1.7 s
    /// after it doesn't.
    /// </summary>
    internal bool ShowsCaret => IsFocused && (Clock.Time - _lastEdit) % 1 < 0.55f;

    private bool HasSelection => _anchor != Caret;
    private FieldLabel Shown => (FieldLabel)Label;
    /// <summary>
    /// Steps by whole text elements, so an accent or surrogate pair isn't split; 0 when nothing
    /// lies before the caret.
    /// </summary>
    private int Previous => StringInfo.ParseCombiningCharacters(_text).LastOrDefault(start => start < Caret);
    private int Next => Caret + StringInfo.GetNextTextElementLength(_text, Caret);

    /// <summary>In chars. The caret ends up at the second.</summary>
    public void Select(int anchor, int caret) =>
        (_anchor, Caret, _lastEdit) = (
            Math.Clamp(anchor, 0, _text.Length),
            Math.Clamp(caret, 0, _text.Length),
            Clock.Time
        );

    public override void OnTap(PointerEvent pointer)
    {
        // Read before Focus and the new _lastTap, which would both change the answer.
        var isSecond = IsFocused && Clock.RealTime - _lastTap < DoubleTapTime;
        var index = Shown.IndexAt(pointer.Position);
        _lastTap = Clock.RealTime;
        Focus();
        if (isSecond || Kind == FieldKind.Digits)
            SelectWordAt(index);
        else
            Select(index, index);
    }

    // Up and down is left to the list that the field lies in, unless its own lines are being edited.
    public override bool TakesDrag(PointerEvent pointer)
    {
        var travel = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return travel.X >= travel.Y || (IsFocused && Kind == FieldKind.Multiline);
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        // Anchors where the press began, not where the pointer has got to since.
        var index = Shown.IndexAt(pointer.PressPosition);
        Focus();
        Select(index, index);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (IsFocused)
            Select(_anchor, Shown.IndexAt(pointer.Position));
    }

    private void SelectWordAt(int index)
    {
        // Grows both ways from the index: in "ab cd", 1 gives 0 to 2.
        var (from, to) = (index, index);
        while (from > 0 && JoinsWord(_text[from - 1]))
            from--;
        while (to < _text.Length && JoinsWord(_text[to]))
            to++;
        Select(from, to);
    }

    /// <summary>
    /// Digits and passwords have no word borders, so all of the text is taken.
    /// </summary>
    private bool JoinsWord(char letter) => Kind is FieldKind.Digits or FieldKind.Password || !char.IsWhiteSpace(letter);

    private void MoveCaret(Key key, bool extend)
    {
        // Without Shift, Left or Right only drops a selection: with 1 to 4 selected, Left lands on
        // 1.
        var collapses = HasSelection && !extend;
        var index = key switch
        {
            Key.Left => collapses ? Selection.From : Previous,
            Key.Right => collapses ? Selection.To : Next,
            Key.Up or Key.Down => Shown.IndexOnNextLine(Caret, key == Key.Up ? -1 : 1),
            Key.Home => 0,
            _ => _text.Length,
        };
        Select(extend ? _anchor : index, index);
    }
}
