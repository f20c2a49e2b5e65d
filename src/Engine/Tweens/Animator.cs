namespace Zund.Engine;

/// <summary>Plays one <see cref="Clip"/> at a time. Showing its node again starts over from <see cref="DefaultClip"/>.</summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, Clip> _clips = [];
    private readonly Dictionary<string, string> _triggers = [];
    private bool _finished;
    private int _plays;

    public event Action<string>? ClipEntered;

    /// <summary>Raised when a clip reaches its end or gives way to another.</summary>
    public event Action<string>? ClipExited;

    public string? DefaultClip { get; set; }
    public Clip? Current { get; private set; }
    public float NormalizedTime { get; private set; }

    /// <summary>0 holds the pose, for scrubbing with <see cref="Play"/>.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Adds a clip, which its own name and any further triggers start.</summary>
    public Animator Add(Clip clip, params string[] triggers)
    {
        _clips[clip.Name] = clip;
        foreach (var trigger in triggers.Append(clip.Name))
            _triggers[trigger] = clip.Name;
        return this;
    }

    /// <summary>Starts the trigger's clip unless it is the current one; an unknown trigger does nothing.</summary>
    public void SetTrigger(string trigger)
    {
        if (_triggers.TryGetValue(trigger, out var name) && Current?.Name != name)
            Play(name);
    }

    public void Play(string name, float normalizedTime = 0)
    {
        var clip = _clips[name];
        var isNew = clip != Current || _finished;
        if (isNew)
            Finish();
        (Current, NormalizedTime, _finished) = (clip, Math.Clamp(normalizedTime, 0, 1), false);
        _plays++;
        clip.Sample(NormalizedTime);
        if (isNew)
            ClipEntered?.Invoke(name);
    }

    protected override void OnEnabled()
    {
        if (Current == null && DefaultClip != null)
            Play(DefaultClip);
    }

    protected override void OnDisabled() => Current = null;

    protected override void OnUpdate()
    {
        if (Current is not { } clip || _finished || Speed <= 0)
            return;
        var (from, play) = (NormalizedTime, _plays);
        var to = clip.Duration > 0 ? from + Clock.Elapsed * Speed / clip.Duration : 1;
        NormalizedTime = clip.Loops ? to % 1 : Math.Min(to, 1);
        clip.Sample(NormalizedTime);
        foreach (var (at, call) in clip.Events)
            if (at >= from && (at < to || to >= 1))
                call();

        // An event may have hidden the node or started another clip.
        if (to < 1 || clip.Loops || Current == null || play != _plays)
            return;
        Finish();
        if (clip.Next != null && Current != null && play == _plays)
            Play(clip.Next);
    }

    private void Finish()
    {
        if (Current == null || _finished)
            return;
        _finished = true;
        ClipExited?.Invoke(Current.Name);
    }
}
