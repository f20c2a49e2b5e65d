namespace Zund.Engine;

/// <summary>Moves one value from wherever it is on the first step to an end value.</summary>
public sealed class ValueTween<T> : Tween
    where T : struct
{
    private readonly Func<T> _get;
    private readonly Action<T> _set;
    private readonly Func<T, T, float, T> _blend;
    private readonly T _end;
    private T? _start;

    public ValueTween(Func<T> get, Action<T> set, T end, float duration, Func<T, T, float, T> blend)
        : base(Ease.OutQuad)
    {
        (_get, _set, _end, _blend) = (get, set, end, blend);
        Duration = duration;
    }

    /// <summary>Starts from this value, which is set at once.</summary>
    public ValueTween<T> From(T start)
    {
        _start = start;
        _set(start);
        return this;
    }

    protected override void Begin() => _start ??= _get();

    protected override void Apply(float progress) => _set(_blend(_start!.Value, _end, progress));
}
