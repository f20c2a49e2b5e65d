/*
 * Owns three channels: looping music, effects, and character voices. Instance creates the manager
 * on the persistent stage at first use, and OnCreated then fills in missing preferences, applies
 * both switches, starts the loading music and prepares the other clips. The switches are stored as
 * text in the preferences and applied by enabling or disabling the music and effects channels.
 * PlayInGameMusic runs the routine that fades from the current theme to the in-game music.
 */
namespace tovo.Accounts;

/// <summary>Plays all music and effects, and keeps the player's two switches for them.</summary>
public sealed class SoundManager : Component
{
    private const string MusicKey = "isGameMusicOn";
    private const string EffectsKey = "isGameSFXOn";
    private const float FadeStep = 0.02f;

    private static readonly Wait FadePause = Wait.Seconds(0.03);
    private static SoundManager? m_Instance;

    private readonly SoundChannel audioSourceMusic = new() { Loops = true };
    private readonly SoundChannel audioSourceSFX = new();
    /// <summary>
    /// Separate because the voices change the channel's pitch, which would otherwise alter the
    /// effects played on audioSourceSFX.
    /// </summary>
    private readonly SoundChannel audioSourceCharacterShowOffSFX = new();
    private bool _fading;

    /// <summary>
    /// A manager that has been destroyed is replaced by a new one on the next access.
    /// </summary>
    public static SoundManager Instance =>
        m_Instance.IsAlive() ? m_Instance : new Node("_SoundManager", Stage.Persistent).Add<SoundManager>();

    public bool IsGameMusicOn
    {
        get => IsOn(MusicKey);
        set
        {
            Store(MusicKey, value);
            SetGameMusicState(value);
        }
    }

    public bool IsGameSFXOn
    {
        get => IsOn(EffectsKey);
        set
        {
            Store(EffectsKey, value);
            SetGameSFXState(value);
        }
    }

    public void PlayInGameMusic()
    {
        // A second fade would take the first one's lowered volume for the level to return to.
        if (!_fading)
            StartRoutine(IPlayInGameMusic());
    }

    public void PlayTapSound() => PlayEffect(SoundEffects.Tap);

    public void PlayOngoingAttackSound() => PlayEffect(SoundEffects.OngoingAttack);

    public void PlayMailSound() => PlayEffect(SoundEffects.Mail);

    public void PlayGatherMarchSound() => PlayEffect(SoundEffects.GatherMarch);

    public void PlayAttackMarchSound() => PlayEffect(SoundEffects.AttackMarch);

    public void PlayCompleteActionSound() => PlayEffect(SoundEffects.CompleteAction);

    public void PlayNotificationSound() => PlayEffect(SoundEffects.Notification);

    public void PlayRewardSound() => PlayEffect(SoundEffects.Reward);

    public void PlayTaskCompletionSound() => PlayEffect(SoundEffects.TaskCompletion);

    public void PlayScoutingSound() => PlayEffect(SoundEffects.Scouting);

    public void PlaySkillPointSound() => PlayEffect(SoundEffects.SkillPoint);

    public void PlaySpeedupSound() => PlayEffect(SoundEffects.Speedup);

    public void PlayStartBuildingSound() => PlayEffect(SoundEffects.StartBuilding);

    public void PlayStoreAccessSound() => PlayEffect(SoundEffects.StoreAccess);

    public void PlayTroopsTrainingSound() => PlayEffect(SoundEffects.TroopTraining);

    internal void handleCharacterShowOffEvent()
    {
        audioSourceCharacterShowOffSFX.Clip = Rng.Pick(SoundEffects.Voices);
        audioSourceCharacterShowOffSFX.Pitch = Rng.Range(1.2f, 2f);
        audioSourceCharacterShowOffSFX.Play();
    }

    internal void SetGameMusicState(bool enabled)
    {
        audioSourceMusic.Enabled = enabled;
        // Starts the current theme when music is switched on, so the channel must be enabled
        // first.
        audioSourceMusic.Play();
    }

    internal void SetGameSFXState(bool enabled) => audioSourceSFX.Enabled = enabled;

    internal void PlayLoadingMusic() => PlayMusic(MusicThemes.Loading);

    // The switches apply at once, since the call that creates the manager usually plays something too.
    protected override void OnCreated()
    {
        m_Instance = this;
        // Only missing keys get a value, so a choice the player has made survives restarts.
        foreach (var key in new[] { MusicKey, EffectsKey }.Where(key => !Preferences.Has(key)))
            Preferences.SetString(key, "true");
        Preferences.Save();
        SetGameMusicState(IsGameMusicOn);
        SetGameSFXState(IsGameSFXOn);
        PlayLoadingMusic();
        // The loading theme is left out, as it was started just above.
        foreach (var clip in SoundEffects.All.Append(MusicThemes.InGame))
            clip.Prepare();
    }

    protected override void OnEnabled()
    {
        WhileEnabled(Button.AnyClicked.Subscribe(OnButtonClicked));
    }

    protected override void OnDestroyed() => audioSourceMusic.Stop();

    /// <summary>
    /// Text that is not a bool, or none, counts as on. TryParse ignores case, so the true written
    /// by OnCreated and the True of ToString are read alike.
    /// </summary>
    private static bool IsOn(string key) => !bool.TryParse(Preferences.GetString(key), out var isOn) || isOn;

    private static void Store(string key, bool isOn)
    {
        Preferences.SetString(key, isOn.ToString());
        Preferences.Save();
    }

    // For the rows and pictures that are tappable without being one of the theme's controls.
    private void OnButtonClicked(Button button)
    {
        // ScaleButton and buttons for which ButtonSound.Replaces holds are passed over, so they
        // get no tap from here.
        if (button is { ShowsState: true } and not ScaleButton && !ButtonSound.Replaces(button))
            PlayTapSound();
    }

    private void PlayEffect(SoundClip clip) => audioSourceSFX.PlayOnce(clip);

    private void PlayMusic(SoundClip theme)
    {
        audioSourceMusic.Clip = theme;
        audioSourceMusic.Play();
    }

    private IEnumerator IPlayInGameMusic()
    {
        _fading = true;
        // Read before the volume is lowered, as the level to climb back to.
        var level = audioSourceMusic.Volume;
        // From full volume, steps of 0.02 every 0.03 s take about 50 steps and 1.5 s.
        while (audioSourceMusic.Volume > 0)
        {
            audioSourceMusic.Volume -= FadeStep;
            yield return FadePause;
        }
        PlayMusic(MusicThemes.InGame);
        // The second test ends the climb at full volume when the level was 1, where the first
        // alone would still hold.
        while (audioSourceMusic.Volume <= level && audioSourceMusic.Volume < 1)
        {
            audioSourceMusic.Volume += FadeStep;
            yield return FadePause;
        }
        _fading = false;
    }
}
