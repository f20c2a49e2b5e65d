namespace tovo.Accounts;

/// <summary>A language of the interface. A term that it lacks is shown in English.</summary>
/// <param name="Name">In English, which is also the term of its name.</param>
/// <param name="DisplayName">In the language itself.</param>
public sealed record GameLanguage(string Name, string Code, string DisplayName)
{
    private const string SavedKey = "language";

    public static IReadOnlyList<GameLanguage> Offered { get; } =
    [
        new("English", Localization.English, "English"),
        new("Spanish", "es", "Español"),
        new("Portuguese", "pt", "Português"),
        new("Russian", "ru", "Ру\u0301сский\u0301"),
        new("Turkish", "tr", "Türkçe"),
        new("Italian", "it", "Italiano"),
        new("French", "fr", "Français"),
        new("German", "de", "Deutsch"),
        new("Japanese", "ja", "日本語"),
        new("Chinese", "zh", "中文"),
    ];

    /// <summary>Null in a language that is not offered.</summary>
    public static GameLanguage? Current => Offered.FirstOrDefault(language => language.Code == Localization.Language);

    /// <summary>Takes up the language that the player chose in an earlier run, or else the system's.</summary>
    public static void Restore()
    {
        var (saved, system) = (Preferences.GetString(SavedKey), PhoneServices.Current.Device.SystemLanguage);
        var chosen =
            Offered.FirstOrDefault(language => language.Name == saved)
            ?? Offered.FirstOrDefault(language => language.Name == system && language.Code != Localization.English);
        Localization.Language = chosen?.Code ?? Localization.Language;
        if (Localization.Language != Localization.English)
            RefreshNames();
    }

    /// <summary>Logs in again in this language. The screen cannot turn round as it runs, so a change of direction waits for the next start.</summary>
    public void SwitchTo()
    {
        Preferences.SetString(SavedKey, Name);
        Preferences.Save();
        if (Localization.IsRightToLeft)
        {
            SetNewLanguageOnRestart();
            return;
        }
        FontHelper.Instance.PrepareFonts(Code);
        Localization.Language = Code;
        RefreshNames();
        GameManager.Instance.InitGame();
    }

    private static void SetNewLanguageOnRestart() =>
        UIGeneralModal.InformTerms("ChangeLanguage", "ChangeLanguageOnRestartDescription");

    private static void RefreshNames()
    {
        Bonuses.RefreshBonusesNames();
        BuildingsTypes.RefreshBuildingNames();
        BuildingsTypes.RefreshBuildingNamesPlural();
        BuildingsTypes.RefreshBuildingDescriptions();
        ResourcesTypes.RefreshNames();
        ResearchTypes.RefreshNames();
        ResearchTypes.RefreshDescription();
        TroopTypes.RefreshNames();
    }
}
