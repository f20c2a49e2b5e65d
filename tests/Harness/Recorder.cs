namespace Zund.Harness;

/// <summary>Stands in for the speaker, and hands out what it would have played.</summary>
public sealed class Recorder : IAudioOutput
{
    private Action<Span<float>>? _fill;

    /// <summary>Opens the game's sound on a recorder, with the given clips ready to play.</summary>
    public static Recorder Open(params IReadOnlyCollection<SoundClip> clips)
    {
        var output = new Recorder();
        Audio.Open(output);
        foreach (var clip in clips)
            clip.Prepare();
        SpinWait.SpinUntil(() => clips.All(clip => clip.Samples != null));
        return output;
    }

    public void Start(Action<Span<float>> fill) => _fill = fill;

    /// <summary>The whole of a clip as it sounds on a channel of its own.</summary>
    public float[] Take(SoundClip clip, float pitch = 1)
    {
        new SoundChannel { Clip = clip, Pitch = pitch }.Play();
        return Take((int)(clip.Samples!.Length / pitch));
    }

    public float[] Take(int count)
    {
        var buffer = new float[count];
        _fill!(buffer);
        return buffer;
    }
}
