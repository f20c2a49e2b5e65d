/*
 * Checks how a text field selects, replaces and cuts text by keys and by pointer. Shown puts a
 * filled field on the screen; a test then gives it focus by a tap or by Focus, sends its input and
 * reads Text, Number or SelectedText.
 */
namespace Zund.Engine.Tests;

public class FieldSelectionTests : WidgetTest
{
    [Theory]
    [InlineData("5000", 5000)]
    [InlineData("99999999999999999999999", long.MaxValue)]
    public void TypingReplacesANumberEvenAfterCodeHasRewrittenIt(string typed, long expected)
    {
        var field = Shown(FieldKind.Digits, "8,000");
        Tap(20, 960);
        field.Text = "8,500";
        // The tap selected the whole number, and the selection holds although the text changed. 23
        // digits exceed a long and end at its maximum.
        Input.Type(typed);
        Frame();
        Assert.Equal(expected, field.Number);
    }

    [Fact]
    public void ShiftExtendsTheSelectionByWholeCharactersAndCutTakesOnlyThat()
    {
        var field = Shown(FieldKind.Line, "to arms😀");
        field.Focus();
        // Three steps select "ms😀", as the emoji is one step though it takes two chars.
        for (var i = 0; i < 3; i++)
            Input.PressKey(Key.Left, shift: true);
        Array.ForEach([Key.Cut, Key.Home, Key.Paste], Input.PressKey);
        Frame();
        Assert.Equal("ms😀to ar", field.Text);
    }

    [Fact]
    public void ThePointerSelectsAWordByADoubleTapAndAStretchByADrag()
    {
        var field = Shown(FieldKind.Line, "hold the gate");
        Tap(20, 960);
        Tap(20, 960);
        Assert.Equal("hold", field.SelectedText);
        // The drag starts right of the text, thus at its end, and goes back to just behind "hold".
        Drag(new Vector2(900, 960), new Vector2(new TextLayout("hold", TextStyle.Default).Width - 900, 0));
        Assert.Equal(" the gate", field.SelectedText);
        Renderer.Snapshot(108).Dispose();
    }

    [Fact]
    public void UpAndDownMoveBetweenLines()
    {
        var field = Shown(FieldKind.Multiline, "aaa\naaa");
        field.Focus();
        Input.PressKey(Key.Left);
        // The caret keeps its column, from behind the second letter below to behind the second
        // above.
        Input.PressKey(Key.Up, shift: true);
        Frame();
        Assert.Equal("a\naa", field.SelectedText);
    }

    private TextField Shown(FieldKind kind, string text)
    {
        var field = Ui.Field(kind: kind).Do(it => it.Text = text);
        Show(field);
        return field;
    }
}
