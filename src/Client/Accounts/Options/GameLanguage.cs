namespace tovo.Accounts;

/// <summary>The player's choice of the interface's language. A term that it lacks is shown in English.</summary>
public static class GameLanguage
{
    private const string SavedKey = "language";

    /// <summary>Takes up the language that the player chose in an earlier run, or else the system's.</summary>
    public static void Restore()
    {
        var (saved, system) = (Preferences.GetString(SavedKey), PhoneServices.Current.Device.SystemLanguage);
        var chosen =
            LanguageInfo.Translated.FirstOrDefault(language => language.Name == saved)
            ?? LanguageInfo.Translated.FirstOrDefault(language =>
                language.Name == system && language.Code != Localization.English
            );
        Localization.Language = chosen?.Code ?? Localization.Language;
        if (Localization.Language != Localization.English)
            RefreshNames();
    }

    /// <summary>Logs in again in this language. The screen cannot turn round as it runs, so a change of direction waits for the next start.</summary>
    public static void SwitchTo(this LanguageInfo language)
    {
        Preferences.SetString(SavedKey, language.Name);
        Preferences.Save();
        if (Localization.IsRightToLeft)
        {
            SetNewLanguageOnRestart();
            return;
        }
        FontHelper.Instance.PrepareFonts(language.Code);
        Localization.Language = language.Code;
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
