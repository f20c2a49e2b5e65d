/*
 * A popup with switches for music and sound effects and a button to the language screen. A switch
 * here is a pair of faces without a state of its own: SoundManager holds the setting, OnShow
 * copies it to the faces, and a press flips it and shows the result. Row, Switch and CheckState
 * come from SettingWidgets through the static using.
 */
using static tovo.Accounts.SettingWidgets;

namespace tovo.Accounts;

[NamedScreen(Constants.OPTIONS, Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UnityUIOptions : SimpleTweenScreen
{
    private Node soundOn = null!;
    private Node soundOff = null!;
    private Node musicOn = null!;
    private Node musicOff = null!;
    private Label languageDesc = null!;

    private static SoundManager Sounds => SoundManager.Instance;

    /// <summary>
    /// The value of the assignment is the new state, so one expression stores and shows it: with
    /// the music on, a press stores false and shows the off face.
    /// </summary>
    public void ToogleMusic() => CheckState(Sounds.IsGameMusicOn = !Sounds.IsGameMusicOn, musicOn, musicOff);

    public void ToggleSoundFx() => CheckState(Sounds.IsGameSFXOn = !Sounds.IsGameSFXOn, soundOn, soundOff);

    public void OpenLanguageScreen() => screenManager.Show<UnityUIChangeLanguage>();

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("GameOptionsMenu"),
            Close,
            Theme.Banner("banner_minstrel", height: 500),
            Row("icon_music", "OptionMusic", Switch("Music Switch", out musicOn, out musicOff, ToogleMusic)),
            Row("icon_horn", "OptionSounds", Switch("Sound Switch", out soundOn, out soundOff, ToggleSoundFx)),
            Theme.DarkWell(
                Ui.Row(
                    Theme.Gap,
                    Theme.Icon("more_website", 96),
                    languageDesc = Theme.Strong().FontSize(38).OneLine().Grow(),
                    Theme.Button("Change", OpenLanguageScreen, Tone.Blue).Small().Named("Change Language")
                )
            )
        );

    protected override void OnShow()
    {
        // Read again at each showing, because UIOptions changes the same settings.
        CheckState(Sounds.IsGameMusicOn, musicOn, musicOff);
        CheckState(Sounds.IsGameSFXOn, soundOn, soundOff);
        // The inner colour marks the language's name and the outer one the rest of the phrase,
        // which is put together anew at each showing.
        languageDesc.Text =
            $"<color=#4C87A4>{Localization.Fact("Language", $"<color=#56FF00>{Localization.Info.DisplayName}</color>")}</color>";
    }
}
