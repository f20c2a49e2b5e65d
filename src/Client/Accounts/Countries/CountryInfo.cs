using System.Globalization;

namespace tovo.Accounts;

/// <param name="countryName">In English.</param>
/// <param name="lng">Of the country's centre, east positive.</param>
public sealed record CountryInfo(
    string countryCode,
    string countryName,
    string continentName,
    float lng = 0,
    float lat = 0,
    params string[] languages
)
{
    /// <summary>In the game's language, as the system knows it. A few have a term, as it does not.</summary>
    public string LocalName =>
        Localization.TryGet($"Country.{countryCode}", out var name) ? name
        : Localization.Language == Localization.English ? countryName
        : NameIn(Localization.Language);

    private string NameIn(string language)
    {
        // Chinese would be written as in that country.
        var script = language == "zh" ? "-Hans" : "";
        try
        {
            var name = new RegionInfo($"{language}{script}-{countryCode}").NativeName;
            return name == countryCode ? countryName : name;
        }
        catch (ArgumentException)
        {
            return countryName;
        }
    }
}
