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
        Assert.Equal(["Loading"], played);
        Assert.Equal("False", Preferences.GetString("isGameSFXOn"));

        (sounds.IsGameMusicOn, sounds.IsGameSFXOn) = (true, true);
        game.Show(Theme.Button("Ok", () => { })).Tap("Ok");
        Assert.Equal(["Loading", "InGame", "Tap"], played);
    }

    [Scenario]
    public void EveryClipIsAudibleAndMusicLoopsWithoutAClick()
    {
        Open([.. SoundEffects.All, MusicThemes.Loading, MusicThemes.InGame]);

        Assert.All(SoundEffects.All, clip => Assert.InRange(clip.Samples!.Max(Math.Abs), 0.1f, 0.8f));
        Assert.All(SoundEffects.All, clip => Assert.InRange(clip.Samples![^1], -0.005f, 0.005f));
        Assert.All(
            [MusicThemes.Loading, MusicThemes.InGame],
            clip => Assert.InRange(clip.Samples![0] - clip.Samples[^1], -0.03f, 0.03f)
        );
        Assert.Equal(48 * 6 * 0.31, MusicThemes.InGame.Samples!.Length / (double)Audio.SampleRate, 0.01);
    }

    [Scenario]
    public void ChannelsMixLoopAndAreCutWhenDisabled()
    {
        var (tune, blip) = (
            new SoundClip("tune", () => [0.5f, 0.25f]),
            new SoundClip("blip", () => [0.5f, 0.5f, 0.5f, 0.5f])
        );
        var output = Open([tune, blip]);
        var effects = new SoundChannel();
        new SoundChannel
        {
            Clip = tune,
            Loops = true,
            Volume = 0.5f,
        }.Play();
        effects.PlayOnce(blip);
        effects.PlayOnce(blip);

        Assert.Equal([0.75f, 0.625f, 0.75f], output.Take(3));
        effects.Enabled = false;
        Assert.Equal([0.125f, 0.25f], output.Take(2));
    }

    [Theory]
    [InlineData("A4", 440)]
    [InlineData("C4", 261.6)]
    [InlineData("F#5", 740)]
    [InlineData("Bb2", 116.5)]
    public void NotesAreInTune(string note, double hertz)
    {
        var second = new Score(1).Add(Instruments.Flute, note).Once(1, echo: 0)[..Audio.SampleRate];

        Assert.Equal(hertz, second.Zip(second.Skip(1)).Count(pair => pair.First < 0 && pair.Second >= 0), 1.5);
    }

    private static Recorder Open(SoundClip[] clips)
    {
        var output = new Recorder();
        Audio.Open(output);
        Array.ForEach(clips, clip => clip.Prepare());
        Assert.True(SpinWait.SpinUntil(() => clips.All(clip => clip.Samples != null), TimeSpan.FromMinutes(1)));
        return output;
    }

    private sealed class Recorder : IAudioOutput
    {
        private Action<Span<float>>? _fill;

        public void Start(Action<Span<float>> fill) => _fill = fill;

        public float[] Take(int count)
        {
            var buffer = new float[count];
            _fill!(buffer);
            return buffer;
        }
    }
}
