/*
 * Turns text into other forms: hashes, escaped and cased text, checks on what a user typed, and
 * readable names for keys. The methods keep no state. GenerateUniqueCode chains EncodeDigitPairs
 * and GenerateMD5, and NameOfKey falls back on FormatCamelCaseStrings when no translation exists.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace tovo.Core;

public static partial class Utils
{
    /// <summary>
    /// A character's position here is the number it encodes, from 0 to 64, so reordering the
    /// letters changes the codes that EncodeDigitPairs makes.
    /// </summary>
    private const string CodeAlphabet = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789!@#";

    /// <summary>A new client identifier, made from the time and the device's identifier.</summary>
    public static string GenerateUniqueCode() =>
        GenerateMD5(
            EncodeDigitPairs(Clock.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture))
                + PhoneServices.Current.Device.UniqueIdentifier
        );

    /// <summary>
    /// Hashes the UTF-8 bytes and gives 32 uppercase hex digits; a caller that needs lowercase must
    /// convert it, as HashEmailForGravatar does.
    /// </summary>
    public static string GenerateMD5(string text) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// The address is lowered before hashing, so that its casing does not change the result, and
    /// the hex digits are lowered after.
    /// </summary>
    public static string HashEmailForGravatar(string email) => GenerateMD5(email.ToLowerInvariant()).ToLowerInvariant();

    public static string EscapeURL(string url) => Uri.EscapeDataString(url);

    public static bool IsEmailValid(string email) =>
        Regex.IsMatch(email, @"[-0-9a-zA-Z.+_]+@[-0-9a-zA-Z.+_]+\.[a-zA-Z]{2,4}");

    /// <summary>
    /// Passes when no forbidden character is found, so underscores, spaces and an empty text pass
    /// too.
    /// </summary>
    public static bool IsAlphaNumberic(string str) => !Regex.IsMatch(str, "[^a-zA-Z0-9_ ]+");

    /// <summary>The words of a camel-case key, for keys that have no term.</summary>
    public static string FormatCamelCaseStrings(string str, bool firstLetterUpperCase = false)
    {
        // \B spares a capital that starts a word: "woodCost" becomes "wood cost", and "WoodCost"
        // becomes "Wood cost".
        var words = Regex.Replace(str, @"\B[A-Z]", letter => " " + letter.Value.ToLowerInvariant());
        return firstLetterUpperCase ? Regex.Replace(words, "^[a-z]", letter => letter.Value.ToUpperInvariant()) : words;
    }

    public static string UppercaseFirst(string? s) => s.FirstCharToUpper();

    public static bool HasArabicGlyphs(string text) =>
        text.Any(c =>
            c
                is (>= '\u0600' and <= '\u06FF')
                    or (>= '\u0750' and <= '\u077F')
                    or (>= '\uFB50' and <= '\uFC3F')
                    or (>= '\uFE70' and <= '\uFEFC')
        );

    public static string ColorToHex(Color color) => color.ToHex();

    /// <summary>
    /// Expects only the digits 0 to 9, since each is used as an index. "0765" gives "hgf": 07 is h,
    /// while 65 is past the alphabet and is split into 6 and 5, g and f.
    /// </summary>
    internal static string EncodeDigitPairs(string digits)
    {
        var code = new StringBuilder();
        // Steps by pairs, so the last digit of an odd count is dropped; the second bound stops
        // after 66 digits.
        for (var i = 0; i + 1 < digits.Length && i < CodeAlphabet.Length; i += 2)
        {
            var (tens, ones) = (digits[i] - '0', digits[i + 1] - '0');
            if (tens * 10 + ones < CodeAlphabet.Length)
                code.Append(CodeAlphabet[tens * 10 + ones]);
            else
                code.Append(CodeAlphabet[tens]).Append(CodeAlphabet[ones]);
        }
        return code.ToString();
    }

    /// <summary>A key of the server's tables in words: translated if it is a known one, else spelled out.</summary>
    public static string NameOfKey(string key) =>
        Localization.Has($"Key.{key}") ? Localization.Get($"Key.{key}") : FormatCamelCaseStrings(key, true);
}
