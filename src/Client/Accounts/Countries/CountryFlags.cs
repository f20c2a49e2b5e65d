using System.Diagnostics.CodeAnalysis;

namespace tovo.Accounts;

/// <summary>The flags by their codes.</summary>
public static class CountryFlags
{
    public const string Atlas = "Flags";
    internal const string HoistedPrefix = "hoisted_";

    public sealed record Choice(string Code, string Name, string NodeName);

    public static bool TryGet(string? code, [NotNullWhen(true)] out Sprite? flag) =>
        Sprites.TryGet(Atlas, code, out flag);

    /// <summary>The flag on a staff, to stand by a castle.</summary>
    public static bool TryGetHoisted(string? code, [NotNullWhen(true)] out Sprite? flag) =>
        Sprites.TryGet(HoistedPrefix + code, out flag);

    /// <summary>Shows a country's flag. Without one for that code the picture stays as it is.</summary>
    public static void ShowFlag(this Image image, string? code)
    {
        if (TryGet(code is { Length: > 0 } ? code : CountryData.NoCountry, out var flag))
            image.Sprite = flag;
    }

    /// <summary>All that have a picture: the countries by name, then the others.</summary>
    public static List<Choice> Choices()
    {
        var scene = GameManager.Instance.uiComponentsSpecific;
        var countries = scene
            .countryDetection.countryData.countryInfo.Select(row => new Choice(
                row.countryCode,
                row.LocalName,
                row.countryName.ToUpperInvariant()
            ))
            .OrderBy(choice => choice.Name, StringComparer.Create(Localization.Culture, ignoreCase: true));
        var others = scene.extraflagsData.data.Select(flag => new Choice(
            flag.flagID,
            Localization.Get(flag.flagNameLocalizationKey),
            "zzzzzz_" + flag.flagNameLocalizationKey
        ));
        return [.. countries.Concat(others).Where(choice => TryGet(choice.Code, out _))];
    }
}
