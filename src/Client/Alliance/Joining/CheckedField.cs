/*
 * Pairs a text input with a count of the characters left and a line for the result of a check. It
 * does no checking of its own: the form that holds it reads Text, then calls ShowVerdict or
 * HideVerdict. Nothing here listens to the input either, so the count changes just when
 * ShowCounter is called.
 */
namespace tovo.Alliances;

/// <summary>A field of the founding form: it counts its characters, and shows what a check has found.</summary>
public sealed class CheckedField(string term, int longest) : View
{
    private const string ErrorColor = "[FF2F2F]";

    private Label _charsLeft = null!;
    private Label _feedback = null!;
    private Image _mark = null!;

    /// <summary>
    /// The limit leaves room for five characters too many, 25 for a longest of 20, so that an
    /// overlong text can be reported.
    /// </summary>
    public TextField Input { get; } = Theme.Field($"{term}Placeholder", limit: longest + 5).Grow();
    public string Text => Input.Text.Trim();

    public void HideCounter() => _charsLeft.SetActive(false);

    public void ShowCounter()
    {
        _charsLeft.SetActive(true);
        // Counts the trimmed text and may fall below zero: 22 characters with a longest of 20 give
        // -2.
        _charsLeft.Text = Localization.Get("AllianceCharsLeft", ("AMOUNT", longest - Text.Length));
    }

    /// <param name="errorTerm">Null for a text that is free to use.</param>
    public void ShowVerdict(string? errorTerm)
    {
        _mark.SetActive(true);
        _mark.SpriteName = errorTerm == null ? "mark_check" : "mark_x";
        _feedback.Text = errorTerm == null ? "" : ErrorColor + Localization.Get(errorTerm);
    }

    public void HideVerdict()
    {
        _mark.SetActive(false);
        _feedback.Text = "";
    }

    protected override Node Build() =>
        Ui.Column(
            6,
            Ui.Row(Theme.SmallGap, Theme.Strong(term).Grow(), _charsLeft = Theme.Caption().OneLine()).Margin(right: 84),
            Ui.Row(Theme.SmallGap, Input, Ui.Stack(_mark = Theme.Icon(size: 72).Hidden()).Size(72)),
            _feedback = Theme.Strong().FontSize(28).OneLine().MinHeight(40)
        );
}
