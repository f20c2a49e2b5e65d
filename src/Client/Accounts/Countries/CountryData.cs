/*
 * Reads the table of countries on first use, keeps it, and looks up names and continents by row or
 * by code. Lookups by code go through GetCountryID, whose -1 for an unknown code falls outside the
 * table and so yields "Unknown" instead of an exception.
 */
using System.Globalization;

namespace tovo.Accounts;

/// <summary>The countries and territories by their codes, with "XX" last for none of them.</summary>
public sealed class CountryData
{
    public const string NoCountry = "XX";

    private const string Unknown = "Unknown";

    /// <summary>
    /// Single throws unless exactly one such table exists.
    /// </summary>
    public CountryInfo[] countryInfo =>
        field ??= [
            .. File.ReadLines(ContentFolder.Files("tables", "countries.txt").Single())
                .Where(line => !line.StartsWith('#'))
                .Select(line => Read(line.Split(';'))),
        ];

    /// <summary>The row with exactly that code, or -1.</summary>
    public int GetCountryID(string cc) => Array.FindIndex(countryInfo, row => row.countryCode == cc);

    public string GetCountryName(int id) => countryInfo.ElementAtOrDefault(id)?.LocalName ?? Unknown;

    public string GetCountryName(string cc) => GetCountryName(GetCountryID(cc));

    public string GetContinentName(int id) => countryInfo.ElementAtOrDefault(id)?.continentName ?? Unknown;

    public string GetContinentName(string cc) => GetContinentName(GetCountryID(cc));

    /// <summary>
    /// A row has either all six cells or is read for its first three only. With fewer than three,
    /// as on a blank line, reading the table throws.
    /// </summary>
    private static CountryInfo Read(string[] cells) =>
        cells is [var code, var name, var continent, var lng, var lat, var languages]
            ? new(code, name, continent, Degrees(lng), Degrees(lat), languages.Split(','))
            : new(cells[0], cells[1], cells[2]);

    /// <summary>
    /// The table writes a decimal point, which a device set to a decimal comma would otherwise
    /// misread.
    /// </summary>
    private static float Degrees(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
