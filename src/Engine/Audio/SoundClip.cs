namespace Zund.Engine;

/// <summary>A named sound that is synthesised once, off the main thread.</summary>
public sealed class SoundClip(string name, Func<float[]> synthesise)
{
    private bool _requested;
    private volatile float[]? _samples;

    public string Name { get; } = name;

    /// <summary>Null until it is ready.</summary>
    public float[]? Samples => _samples;

    /// <summary>Starts synthesising ahead of the first play, if there is an output to play on.</summary>
    public void Prepare()
    {
        if (Audio.IsOpen && !Interlocked.Exchange(ref _requested, true))
            new Thread(Synthesise) { IsBackground = true, Name = $"Sound {Name}" }.Start();
    }

    public override string ToString() => Name;

    private void Synthesise()
    {
        try
        {
            _samples = synthesise();
        }
        catch (Exception error)
        {
            Log.Error(error, "Sound {Name} could not be synthesised", Name);
            _samples = [];
        }
    }
}
