/*
 * Returns text unchanged if it matches a number pattern, "0" if it does not, and an empty string
 * for null or empty input.
 */
using System.Text.RegularExpressions;

namespace tovo.City;

// What nothing calls now.
public static partial class Utilities
{
    public static string CleanStringForInt(string? input) => Clean(input, WholeNumber());

    public static string CleanStringForFloat(string? input) => Clean(input, DecimalNumber());

    [GeneratedRegex("([-+]?[0-9]+)")]
    private static partial Regex WholeNumber();

    /// <summary>
    /// Anchored at both ends: "-1.5" passes, "1.5x" gives "0".
    /// </summary>
    [GeneratedRegex(@"^-?[0-9]*(?:\.[0-9]*)?$")]
    private static partial Regex DecimalNumber();

    private static string Clean(string? input, Regex pattern) =>
        string.IsNullOrEmpty(input) ? ""
        : pattern.IsMatch(input) ? input
        : "0";
}
