namespace Zund.Engine;

/// <summary>Mixes what the <see cref="SoundChannel"/>s play. Until an output is opened, nothing is even synthesised.</summary>
public static class Audio
{
    public const int SampleRate = 32000;

    private const int MostVoices = 24;

    private static readonly Lock Gate = new();
    private static readonly List<Voice> Voices = [];

    /// <summary>A clip was started on an enabled channel, whether or not it can be heard.</summary>
    public static event Action<SoundClip>? Played;

    public static bool IsOpen { get; private set; }

    /// <summary>Silences everything and holds it where it is.</summary>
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
            // A clip started twice at once would only be twice as loud.
            var doubled = Voices.Exists(voice => voice.Clip == clip && voice.Channel == channel && voice.Position == 0);
            if (!doubled && (loops || Voices.Count < MostVoices))
                Voices.Add(new Voice(channel, clip, loops));
        }
    }

    internal static void Stop(SoundChannel channel)
    {
        lock (Gate)
            Voices.RemoveAll(voice => voice.Channel == channel);
    }

    private static void Mix(Span<float> buffer)
    {
        buffer.Clear();
        if (Muted)
            return;
        lock (Gate)
        {
            for (var i = Voices.Count - 1; i >= 0; i--)
                if (!Voices[i].AddTo(buffer))
                    Voices.RemoveAt(i);
        }
        foreach (ref var sample in buffer)
            sample = Math.Clamp(sample, -1, 1);
    }

    private sealed class Voice(SoundChannel channel, SoundClip clip, bool loops)
    {
        public SoundChannel Channel { get; } = channel;
        public SoundClip Clip { get; } = clip;
        public double Position { get; private set; }

        /// <summary>Returns false when it has ended. It waits at its start while the clip is being synthesised.</summary>
        public bool AddTo(Span<float> buffer)
        {
            if (Clip.Samples is not { } samples)
                return true;
            var (volume, step) = (Channel.Volume, Channel.Pitch);
            foreach (ref var sample in buffer)
            {
                if (Position >= samples.Length)
                {
                    if (!loops || samples.Length == 0)
                        return false;
                    Position %= samples.Length;
                }
                var index = (int)Position;
                sample +=
                    volume
                    * float.Lerp(samples[index], samples[(index + 1) % samples.Length], (float)(Position - index));
                Position += step;
            }
            return true;
        }
    }
}
