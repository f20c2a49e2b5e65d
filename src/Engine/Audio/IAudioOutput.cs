namespace Zund.Engine;

/// <summary>A device that plays mono samples at <see cref="Audio.SampleRate"/>.</summary>
public interface IAudioOutput
{
    /// <summary>From now on, calls <paramref name="fill"/> for each buffer it needs, on any thread.</summary>
    void Start(Action<Span<float>> fill);
}
