using System.Text;

namespace Zund.Engine;

/// <summary>Treats a text that is shown by the rules of the game's language, whatever the system's is.</summary>
public static class LocalText
{
    /// <summary>Turkish has a dotted and a dotless i in either case.</summary>
    public static string ToLocalUpper(this string text) => Localization.Culture.TextInfo.ToUpper(text);

    /// <summary>In a right-to-left language, breaks between words into lines of at most so many characters; 0 for any.</summary>
    public static string WrapRightToLeft(this string text, int lineLength) =>
        Localization.IsRightToLeft && lineLength > 0
            ? string.Join('\n', text.Split('\n').Select(line => Wrap(line, lineLength)))
            : text;

    private static string Wrap(string paragraph, int lineLength)
    {
        var (text, lineStart) = (new StringBuilder(), 0);
        foreach (var word in paragraph.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (text.Length > lineStart && text.Length - lineStart + 1 + word.Length > lineLength)
                lineStart = text.Append('\n').Length;
            else if (text.Length > lineStart)
                text.Append(' ');
            text.Append(word);
        }
        return text.ToString();
    }
}
