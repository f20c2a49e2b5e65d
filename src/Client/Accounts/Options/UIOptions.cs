/*
 * An options page with switches for music, sound effects and snow, and a button that opens the
 * language list. The switches only mirror settings kept in SoundManager and GameManager: OnEnabled
 * copies the settings to them, and a change goes back through the static handlers.
 */
namespace tovo.Accounts;

/// <summary>The more menu's options page, which has the city's snow besides.</summary>
public sealed class UIOptions : View
{
    private Toggle musicToggle = null!;
    private Toggle soundFxToggle = null!;
    private Toggle snowFXToggle = null!;
    private Label currentLanguage = null!;

    private static SoundManager Sounds => SoundManager.Instance;

    // A switch also reports as it starts, which must not start the music over.
    public static void ToogleMusic(bool isOn)
    {
        if (isOn != Sounds.IsGameMusicOn)
            Sounds.IsGameMusicOn = isOn;
    }

    public static void ToggleSoundFx(bool isOn)
    {
        // Guarded like the music, so that a report of the present state does not reach the setter.
        if (isOn != Sounds.IsGameSFXOn)
            Sounds.IsGameSFXOn = isOn;
    }

    /// <summary>
    /// Has no such guard: each report is assigned, even one that repeats the present value.
    /// </summary>
    public static void ToggleSnowFX(bool isOn) => GameManager.IsSnowFXOn = isOn;

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme.Banner("banner_minstrel", height: null).Grow(),
            SettingWidgets.Row(
                "icon_music",
                "OptionMusic",
                musicToggle = Theme.Switch(ToogleMusic).Named("Music Switch")
            ),
            SettingWidgets.Row(
                "icon_horn",
                "OptionSounds",
                soundFxToggle = Theme.Switch(ToggleSoundFx).Named("Sound Switch")
            ),
            SettingWidgets.Row(
                "icon_snowflake",
                "OptionSnow",
                snowFXToggle = Theme.Switch(ToggleSnowFX).Named("Snow Switch")
            ),
            SettingWidgets.Row(
                "more_website",
                "Language",
                Theme
                    .Button(out currentLanguage, tone: Tone.Blue)
                    .Opens(() => GameManager.Instance.uiWindows.languageSelector)
                    .Named("Change Language")
            )
        );

    protected override void OnEnabled()
    {
        // The page builds no title of its own, so it sets the one of UIMoreWindows each time it
        // comes up.
        UIMoreWindows.SetTitle("GameOptionsMenu");
        // All three are set silently, so that showing a stored setting does not run the handler as
        // if the player had pressed.
        musicToggle.SetSilently(Sounds.IsGameMusicOn);
        soundFxToggle.SetSilently(Sounds.IsGameSFXOn);
        snowFXToggle.SetSilently(GameManager.IsSnowFXOn);
        // The language's name serves as a term to be translated; when it is null or empty, the
        // button falls back to the term "Change".
        currentLanguage.Term = Localization.Info.Name is { Length: > 0 } name ? name : "Change";
    }
}
