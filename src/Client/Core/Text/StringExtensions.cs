/*
 * Offers string helpers that accept null. UnicodeSafeSubstring counts in UTF-16 units but moves by
 * whole text elements, and asks ContinuesACharacter whether its start fell inside a character.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace tovo;

public static class StringExtensions
{
    /// <summary>
    /// The invariant culture keeps "i" becoming "I" even on a Turkish system.
    /// </summary>
    public static string FirstCharToUpper(this string? s) =>
        s.emptyOrNull() ? "" : char.ToUpperInvariant(s[0]) + s[1..];

    /// <summary>
    /// The attribute tells the compiler that the string is not null after a false result, which
    /// lets FirstCharToUpper index it.
    /// </summary>
    public static bool emptyOrNull([NotNullWhen(false)] this string? str) => string.IsNullOrEmpty(str);

    /// <summary>A substring of at most that many UTF-16 units that never splits a character.</summary>
    public static string UnicodeSafeSubstring(this string? str, int startIndex, int length)
    {
        // A start equal to the length passes, and the loop then finds no elements.
        if (str == null || startIndex < 0 || length < 1 || startIndex > str.Length)
            return "";
        var text = new StringBuilder();
        var elements = StringInfo.GetTextElementEnumerator(str, startIndex);
        while (text.Length < length && elements.MoveNext())
        {
            var element = elements.GetTextElement();
            // Starting on the second half of a surrogate pair drops that half. An element must
            // also fit whole: "a" and a two-unit emoji, cut to length 2, give just "a".
            if (!(text.Length == 0 && ContinuesACharacter(element[0])) && text.Length + element.Length <= length)
                text.Append(element);
        }
        return text.ToString();
    }

    private static bool ContinuesACharacter(char c) =>
        char.IsLowSurrogate(c)
        || char.GetUnicodeCategory(c)
            is UnicodeCategory.NonSpacingMark
                or UnicodeCategory.SpacingCombiningMark
                or UnicodeCategory.EnclosingMark;
}
