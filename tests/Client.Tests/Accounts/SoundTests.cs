/*
 * Checks sound at several depths: which clips the interface plays, what the channels mix sample by
 * sample, and whether clips and notes keep to loudness and pitch limits. The first two scenarios
 * drive a game and watch Audio.Played or ShouldSound; the rest need no game and measure samples
 * directly. Reading the recorder's output moves it forward, so the order of the Take calls in the
 * channel scenario is part of the test.
 */
namespace Zund.Client.Tests;

public class SoundTests
{
    [Scenario]
    public void TheSwitchesAreStoredAndDecideWhatPlays()
    {
        using var game = Play.Blank();
        var played = new List<string>();
        Audio.Played += clip => played.Add(clip.Name);
        var sounds = SoundManager.Instance;
        Assert.Equal("true", Preferences.GetString("isGameMusicOn"));

        (sounds.IsGameMusicOn, sounds.IsGameSFXOn) = (false, false);
        sounds.PlayMailSound();
        sounds.PlayInGameMusic();
        game.Wait(8);
        // Neither request was heard while the switches were off. The music request is remembered,
        // since InGame appears in the later list once its switch is on, but the mail sound is
        // dropped.
        Assert.Equal(["Loading"], played);
        Assert.Equal("False", Preferences.GetString("isGameSFXOn"));

        (sounds.IsGameMusicOn, sounds.IsGameSFXOn) = (true, true);
        game.Show(Theme.Button("Ok", () => { })).Tap("Ok");
        Assert.Equal(["Loading", "InGame", "Tap"], played);
    }

    [Scenario]
    public void ARewardSoundsTheSameWhereverItIsCollected()
    {
        using var game = Play.From(Saves.Midgame).Achieve(new LocalServer.Quests.Feat("visitVillage"));
        game.Tap("Collect").ShouldSound("Reward").Wait(1).TapBuilding(BuildingsTypes.QUARRY).ShouldSound("Reward");
        game.OpenMissions("CityQuests").Tap("QuestCollect", beside: "Visit a village").ShouldSound("Reward").Wait(1);

        GameManager.Instance.ShowDailyRewardModal();
        game.Tap("Today").ShouldSound("Reward").Wait(5).Minimise(TimeSpan.FromDays(1)).LogIn().ShouldRecover();
        GameManager.Instance.ShowDailyRewardModal();
        game.Tap("Collect Button").ShouldSound("Reward").Wait(5).ShouldAgreeWithServer();
    }

    [Scenario]
    public void EveryClipIsAudibleAndMusicLoopsWithoutAClick()
    {
        Recorder.Open([.. SoundEffects.All, MusicThemes.Loading, MusicThemes.InGame]);

        Assert.All(SoundEffects.All, clip => Assert.InRange(clip.Samples!.Max(Math.Abs), 0.1f, 0.8f));
        Assert.All(SoundEffects.All, clip => Assert.InRange(clip.Samples![^1], -0.005f, 0.005f));
        // A looping clip goes from its last sample straight to its first, so a larger jump between
        // the two would be heard as a click at each turn.
        Assert.All(
            [MusicThemes.Loading, MusicThemes.InGame],
            clip => Assert.InRange(clip.Samples![0] - clip.Samples[^1], -0.03f, 0.03f)
        );
    }

    [Scenario]
    public void TheAlarmStandsOutAndNoPartOfTheMusicDoes()
    {
        Recorder.Open([.. SoundEffects.All, MusicThemes.InGame]);

        var effects = SoundEffects.All.ToDictionary(clip => clip, clip => Loudness.Of(clip.Samples!).Small);
        // The alarm has to leave the dictionary first, or Max could pick the alarm itself and the
        // difference would be 0.
        Assert.True(effects.Remove(SoundEffects.OngoingAttack, out var alarm));
        Assert.InRange(alarm - effects.Values.Max(), 3, 6);

        var music = MusicThemes.InGame.Samples!;
        // Chunk adds a shorter piece at the end if the length does not divide evenly by PartCount,
        // and that piece is measured like the others.
        var parts = music
            .Chunk(music.Length / MusicThemes.PartCount)
            .Select(part => Loudness.Of(part).Average)
            .ToList();
        Assert.InRange(parts.Max() - parts.Min(), 0, 1.2);
    }

    [Scenario]
    public void ChannelsMixLoopAndFadeWhenDisabled()
    {
        var (tune, tone) = (
            new SoundClip("tune", () => [0.5f, 0.25f]),
            new SoundClip("tone", () => [.. Enumerable.Repeat(0.5f, Audio.SampleRate)])
        );
        var output = Recorder.Open(tune, tone);
        var effects = new SoundChannel();
        new SoundChannel
        {
            Clip = tune,
            Loops = true,
            Volume = 0.5f,
        }.Play();
        effects.PlayOnce(tone);
        effects.PlayOnce(tone);
        // The tune at half volume gives 0.25 and 0.125, and the tone adds 0.5 to each. Two
        // PlayOnce calls for one clip count once; otherwise the first sample would be 1.25.
        Assert.Equal([0.75f, 0.625f], output.Take(2));

        // News that comes a frame later is still one sound.
        effects.PlayOnce(tone);
        Assert.Equal([0.75f, 0.625f], output.Take(2));

        effects.Enabled = false;
        // A fiftieth of a second must be enough for the whole fade, because ShouldFade compares
        // the last peak with the target exactly.
        ShouldFade(output.Take(Audio.SampleRate / 50), from: 0.75f, to: 0.25f);
        Audio.Muted = true;
        ShouldFade(output.Take(Audio.SampleRate / 50), from: 0.25f, to: 0);

        effects.Enabled = true;
        effects.PlayOnce(tone);
        // One sample more than the tone's full second, so nothing of it is left when the mute is
        // lifted and only the tune's peak of 0.25 remains.
        Assert.All(output.Take(Audio.SampleRate + 1), sample => Assert.Equal(0, sample));
        Audio.Muted = false;
        Assert.Equal(0.25f, output.Take(Audio.SampleRate / 50).Max());
    }

    private static void ShouldFade(float[] samples, float from, float to)
    {
        // The tune alternates between a loud and a soft sample. Taking every second one keeps the
        // loud ones, so that the fade is the only change left between neighbours.
        var peaks = samples.Where((_, index) => index % 2 == 0).ToArray();
        Assert.Equal(from, peaks[0], 0.01);
        Assert.Equal(to, peaks[^1]);
        Assert.All(peaks.Zip(peaks.Skip(1)), pair => Assert.InRange(pair.First - pair.Second, 0, 0.01f));
    }

    [Theory]
    [InlineData("A4", 440)]
    [InlineData("C4", 261.6)]
    [InlineData("F#5", 740)]
    [InlineData("Bb2", 116.5)]
    public void NotesAreInTune(string note, double hertz)
    {
        // Over exactly one second, the number of upward zero crossings is the frequency in hertz.
        // For C4 the tolerance of 1.5 accepts counts from 261 to 263.
        var second = new Score(1).Add(Instruments.Flute, note).Once(1, echo: 0)[..Audio.SampleRate];

        Assert.Equal(hertz, second.Zip(second.Skip(1)).Count(pair => pair.First < 0 && pair.Second >= 0), 1.5);
    }
}
