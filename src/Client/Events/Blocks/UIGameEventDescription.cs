/*
 * Displays a ready-made look and keeps hold of the label and the button within it. The static
 * methods build the variants: a title over a picture, a plain line, and a question with a button.
 * SetupVisuals then changes the text or the click.
 */
namespace tovo.Events;

/// <summary>A text, perhaps with a button.</summary>
public sealed class UIGameEventDescription(Label textLabel, Node look, Button? button = null) : UIGameEventBlock
{
    public static UIGameEventDescription Title(string picture)
    {
        var title = Theme.Title().FontSize(44);
        var ribbon = Theme.Ribbon(title).MaxWidth(980).Anchor(Align.Bottom, 0, -52);
        return new(title, Theme.Banner(picture, height: 340).With(ribbon).Margin(bottom: 36));
    }

    public static UIGameEventDescription Line()
    {
        var text = Theme.Strong().Tint(Palette.Oak).Centered();
        // The label is both the text and the whole look.
        return new(text, text);
    }

    public static UIGameEventDescription Question(string term, string buttonTerm)
    {
        var (text, button) = (Theme.Body(term).Grow(), Theme.Button(buttonTerm, tone: Tone.Blue).Small());
        return new(text, Theme.CardRow(Theme.Icon("icon_question", 80), text, button), button);
    }

    /// <summary>
    /// Does nothing for a title or a line, which have no button.
    /// </summary>
    public void SetupVisuals(Action onClick) => button?.Clicked.Set(onClick);

    public void SetupVisuals(string text) => textLabel.Text = text;

    protected override Node Build() => look;
}
