/*
 * Drives child tweens by position along one time line. Insert marks a child as nested, so that
 * Tween.Advance no longer steps it, and Apply seeks each child whose start has been reached. When
 * time runs backwards, as in a new loop or a rewind, the later steps are taken back first.
 */
namespace Zund.Engine;

/// <summary>Tweens and callbacks on one time line. Add the steps first, then set loops, id and callbacks.</summary>
public sealed class Sequence() : Tween(Ease.Linear)
{
    private readonly List<Step> _steps = [];
    private float _lastStart;
    private float _time;

    /// <summary>
    /// The argument is evaluated before Insert extends Duration, so _lastStart is where this step
    /// begins, ready for Join.
    /// </summary>
    public Sequence Append(Tween tween) => Insert(_lastStart = Duration, tween);

    /// <summary>Runs alongside the step appended last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        tween.IsNested = true;
        // A nested tween never counts down its own delay, so the delay is added to its start.
        var step = new Step(at + tween.Delay, tween);
        // Steps stay sorted by start, and equal starts keep the order in which they were added.
        _steps.Insert(_steps.FindLastIndex(other => other.Start <= step.Start) + 1, step);
        Duration = Math.Max(Duration, step.Start + tween.TotalDuration);
        if (Target == null && tween.Target != null)
            SetTarget(tween.Target);
        return this;
    }

    public Sequence AppendInterval(float seconds)
    {
        _lastStart = Duration;
        Duration += seconds;
        return this;
    }

    public Sequence InsertCallback(float at, Action action) => Insert(at, Over(0, _ => { }).OnComplete(action));

    protected override void Apply(float progress)
    {
        var time = progress * Duration;
        if (time < _time)
            TakeBackStepsAfter(time);
        _time = time;
        foreach (var step in _steps)
        {
            if (step.Start > time || IsKilled)
                break;
            step.Show(progress >= 1 ? float.MaxValue : time - step.Start);
        }
    }

    private void TakeBackStepsAfter(float time)
    {
        // Goes from last to first, so that a value moved by several steps ends at what the
        // earliest one started from.
        for (var i = _steps.Count - 1; i >= 0 && _steps[i].Start >= time; i--)
            _steps[i].TakeBack();
    }

    private sealed record Step(float Start, Tween Tween)
    {
        private bool _reached;

        public void Show(float position)
        {
            _reached = true;
            if (!Tween.IsComplete || position < Tween.TotalDuration)
                Tween.Seek(position);
        }

        public void TakeBack()
        {
            // -1 lies before the end even of a tween without length, so it clears IsComplete and a
            // callback can fire again in the next loop.
            if (_reached)
                Tween.Seek(-1);
            _reached = false;
        }
    }
}
