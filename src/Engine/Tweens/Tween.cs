namespace Zund.Engine;

/// <summary>
/// A change over game time. It starts by itself, reads its start value on its first step, outlives the hiding of its
/// target and ends with the target's destruction.
/// </summary>
public abstract partial class Tween : IAwaitable
{
    private float _position;
    private float _delayLeft;
    private int _loops = 1;
    private LoopType _loopType;
    private bool _begun;
    private bool _paused;
    private bool _autoKill = true;
    private Action? _onComplete;
    private Action? _onKill;

    protected Tween(Ease ease)
    {
        Ease = ease;
        Running.Add(this);
    }

    /// <summary>The length of one loop.</summary>
    public float Duration { get; protected set; }
    public object? Id { get; private set; }
    public Node? Target { get; private set; }
    public bool IsKilled { get; private set; }
    public bool IsComplete { get; private set; }
    public bool IsDone => IsKilled || IsComplete;
    public bool IsPlaying => !IsDone && !_paused;

    internal float Delay { get; private set; }
    internal float TotalDuration => _loops < 0 ? float.PositiveInfinity : Duration * _loops;

    /// <summary>Inside a sequence, which drives it from then on.</summary>
    internal bool IsNested { get; set; }

    private Ease Ease { get; set; }

    public Tween SetEase(Ease ease) => With(() => Ease = ease);

    public Tween SetDelay(float seconds) => With(() => Delay = _delayLeft = seconds);

    /// <summary>-1 loops for ever.</summary>
    public Tween SetLoops(int loops, LoopType type = LoopType.Restart) =>
        With(() => (_loops, _loopType) = (loops, type));

    public Tween SetId(object id) => With(() => Id = id);

    public Tween SetTarget(Node target) => With(() => Target = target);

    /// <summary>Off, a finished tween stays for <see cref="Rewind"/> and <see cref="Play"/>.</summary>
    public Tween SetAutoKill(bool autoKill) => With(() => _autoKill = autoKill);

    public Tween OnComplete(Action? action) => With(() => _onComplete += action);

    public Tween OnKill(Action? action) => With(() => _onKill += action);

    public Tween Pause() => With(() => _paused = true);

    public Tween Play() => With(() => _paused = false);

    /// <summary>Back to the start value, paused.</summary>
    public void Rewind()
    {
        if (_begun && !IsKilled)
            Seek(0);
        (_position, _delayLeft, _paused, IsComplete) = (0, Delay, true, false);
    }

    /// <summary>Jumps to the end, with its callback. An endless tween has none.</summary>
    public void Complete()
    {
        if (IsDone || _loops < 0)
            return;
        Seek(TotalDuration);
        if (_autoKill)
            Kill();
    }

    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        if (IsKilled)
            return;
        IsKilled = true;
        Stage.Guard(_onKill);
    }

    /// <summary>Reads the start values.</summary>
    protected virtual void Begin() { }

    /// <summary>Shows the state at an eased share of one loop.</summary>
    protected abstract void Apply(float progress);

    internal void Seek(float position)
    {
        if (!_begun)
        {
            _begun = true;
            Begin();
        }
        var previous = _position;
        _position = Math.Clamp(position, 0, TotalDuration);
        var atEnd = position >= TotalDuration;
        ApplyLoop(previous, atEnd);

        var completesNow = atEnd && !IsComplete && !IsKilled;
        IsComplete = atEnd;
        if (completesNow)
            _onComplete?.Invoke();
    }

    private void ApplyLoop(float previous, bool atEnd)
    {
        if (Duration <= 0)
        {
            Apply(1);
            return;
        }
        var loop = atEnd ? _loops - 1 : (int)(_position / Duration);
        if (_loopType == LoopType.Restart && loop > (int)(previous / Duration))
            Apply(1);
        var t = atEnd ? 1 : _position / Duration - loop;
        Apply(Ease.At(_loopType == LoopType.Yoyo && loop % 2 == 1 ? 1 - t : t));

        // An endless tween would lose precision as its position grew.
        if (_loops < 0)
            _position %= 2 * Duration;
    }

    private void Step(float seconds)
    {
        if (Target is { IsDestroyed: true })
            Kill();
        if (!IsPlaying)
            return;
        var waited = Math.Min(_delayLeft, seconds);
        _delayLeft -= waited;
        if (_delayLeft > 0)
            return;

        Seek(_position + seconds - waited);
        if (IsComplete && _autoKill)
            Kill();
    }

    private Tween With(Action change)
    {
        change();
        return this;
    }
}
