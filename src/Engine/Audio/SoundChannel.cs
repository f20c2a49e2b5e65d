namespace Zund.Engine;

/// <summary>Plays one clip of its own, or any number of overlapping ones, at one volume.</summary>
public sealed class SoundChannel
{
    public SoundClip? Clip { get; set; }
    public bool Loops { get; init; }
    public float Volume
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    } = 1;

    /// <summary>The speed of playing: 2 is an octave up.</summary>
    public float Pitch
    {
        get;
        set => field = Math.Clamp(value, 0.1f, 8);
    } = 1;

    /// <summary>Disabling cuts off what is sounding, and nothing plays until it is enabled again.</summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            if (!value)
                Stop();
        }
    } = true;

    /// <summary>Plays <see cref="Clip"/> from its start, in place of whatever was sounding.</summary>
    public void Play()
    {
        Stop();
        if (Enabled && Clip != null)
            Audio.Start(this, Clip, Loops);
    }

    /// <summary>Plays a clip over whatever is sounding.</summary>
    public void PlayOnce(SoundClip clip)
    {
        if (Enabled)
            Audio.Start(this, clip, loops: false);
    }

    public void Stop() => Audio.Stop(this);
}
