namespace Zund.Engine;

/// <summary>Mixes what the <see cref="SoundChannel"/>s play. Until an output is opened, nothing is even synthesised.</summary>
public static class Audio
{
    public const int SampleRate = 32000;

    private const int MostVoices = 24;

    /// <summary>A cut in the middle of a wave would click.</summary>
    private const int FadeSamples = SampleRate / 100;

    /// <summary>News that comes in a bunch, or a press and its click, make one sound: two would only be louder.</summary>
    private const int DoubleSamples = SampleRate * 12 / 100;

    private static readonly Lock Gate = new();
    private static readonly List<Voice> Voices = [];
    private static int _openness = FadeSamples;

    /// <summary>A clip was started on an enabled channel, whether or not it can be heard.</summary>
    public static event Action<SoundClip>? Played;

    public static bool IsOpen { get; private set; }

    /// <summary>Silences everything, which plays on unheard: what rang meanwhile must not ring later, all at once.</summary>
    public static bool Muted { get; set; }

    public static void Open(IAudioOutput output)
    {
        IsOpen = true;
        output.Start(Mix);
    }

    internal static void Start(SoundChannel channel, SoundClip clip, bool loops)
    {
        Played?.Invoke(clip);
        if (!IsOpen)
            return;
        clip.Prepare();
        lock (Gate)
        {
            var doubled = Voices.Exists(voice => voice.Clip == clip && voice.Channel == channel && voice.IsFresh);
            if (!doubled && (loops || Voices.Count < MostVoices))
                Voices.Add(new Voice(channel, clip, loops));
        }
    }

    internal static void Stop(SoundChannel channel)
    {
        lock (Gate)
            Voices.RemoveAll(voice => voice.Channel == channel && !voice.FadeOut());
    }

    private static void Mix(Span<float> buffer)
    {
        buffer.Clear();
        lock (Gate)
        {
            for (var i = Voices.Count - 1; i >= 0; i--)
                if (!Voices[i].AddTo(buffer))
                    Voices.RemoveAt(i);
        }
        foreach (ref var sample in buffer)
        {
            _openness = Math.Clamp(_openness + (Muted ? -1 : 1), 0, FadeSamples);
            sample = Math.Clamp(sample * _openness / FadeSamples, -1, 1);
        }
    }

    private sealed class Voice(SoundChannel channel, SoundClip clip, bool loops)
    {
        private double _position;
        private int _played;
        private int _fade = FadeSamples;
        private bool _isFading;

        public SoundChannel Channel { get; } = channel;
        public SoundClip Clip { get; } = clip;

        /// <summary>It has only just begun, and goes on.</summary>
        public bool IsFresh => !_isFading && _played < DoubleSamples;

        /// <summary>Returns false when it has not begun, and so has nothing to fade.</summary>
        public bool FadeOut()
        {
            _isFading = true;
            return _played > 0;
        }

        /// <summary>Returns false when it has ended. It waits at its start while the clip is being synthesised.</summary>
        public bool AddTo(Span<float> buffer)
        {
            if (Clip.Samples is not { } samples)
                return true;
            if (samples.Length == 0)
                return false;
            _played += buffer.Length;
            var (volume, step) = (Channel.Volume / FadeSamples, Channel.Pitch);
            foreach (ref var sample in buffer)
            {
                if (_position >= samples.Length && loops)
                    _position %= samples.Length;
                if (_position >= samples.Length || (_isFading && --_fade == 0))
                    return false;
                sample += volume * _fade * At(samples, _position);
                _position += step;
            }
            return true;
        }

        private static float At(float[] samples, double position)
        {
            var index = (int)position;
            return float.Lerp(samples[index], samples[(index + 1) % samples.Length], (float)(position - index));
        }
    }
}
