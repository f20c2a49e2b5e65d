using System.Globalization;

namespace Zund.Services;

/// <summary>Takes the country from the system's locale, and so needs no network.</summary>
public sealed class LocaleGeolocation(CultureInfo locale) : IGeolocation
{
    public Task<string> Ask() => Task.FromResult(locale.Name.Split('-') is [_, .., var region] ? $"({region})" : "");
}
