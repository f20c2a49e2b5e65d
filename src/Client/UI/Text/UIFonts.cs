namespace tovo.UI;

/// <summary>The body text in each of its faces.</summary>
public sealed class UIFonts
{
    public TextStyle regular => TextStyles.Body;
    public TextStyle bold => regular with { Bold = true };
    public TextStyle italic => regular with { Italic = true };
    public TextStyle regularSerif => regular with { Typeface = Typeface.Serif };
    public TextStyle boldSerif => regularSerif with { Bold = true };
}
