namespace tovo.Accounts;

/// <param name="lng">Of the country's centre, east positive.</param>
public sealed record CountryInfo(
    string countryCode,
    string countryName,
    string continentName,
    float lng = 0,
    float lat = 0,
    params string[] languages
);
