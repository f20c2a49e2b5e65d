/*
 * Drives nested iterators as one routine on behalf of a component. Step checks the current wait,
 * then runs the innermost iterator until it yields something that must be waited for. The runner
 * calls Resume in each of its passes until the routine is done, and Stop may come at any time,
 * even from inside a step.
 */
using System.Collections;

namespace Zund.Engine;

/// <summary>A running iterator. It may yield null, a <see cref="Wait"/>, another iterator or an <see cref="IAwaitable"/>.</summary>
public sealed class Routine : IAwaitable
{
    /// <summary>
    /// The innermost iterator is on top; the ones below wait for it to finish.
    /// </summary>
    private readonly Stack<IEnumerator> _calls;
    private readonly Component _owner;
    private object? _awaited;
    private double _deadline;
    private long _yieldedInPass;
    private bool _isStepping;

    internal Routine(Component owner, IEnumerator steps, string? name)
    {
        _owner = owner;
        _calls = new([steps]);
        Name = name;
    }

    public string? Name { get; }
    public bool IsDone { get; private set; }

    /// <summary>Also runs the finally blocks that the steps are in.</summary>
    public void Stop()
    {
        IsDone = true;
        _owner.Forget(this);
        // During a step the iterators are still executing, so Step disposes them after they have
        // returned.
        if (!_isStepping)
            LeaveCalls();
    }

    internal void Resume(bool endOfFrame)
    {
        // A routine waiting for the end of the frame resumes only in that pass, and the others
        // only in the earlier one.
        if (IsDone || _yieldedInPass == RoutineRunner.Pass || endOfFrame != (_awaited == Wait.EndOfFrame))
            return;
        Step();
    }

    internal void Step()
    {
        _isStepping = true;
        try
        {
            if (IsWaitOver())
                RunToNextWait();
        }
        catch (Exception error)
        {
            Log.Error(error, "A routine of {Component} failed", _owner.GetType().Name);
            Stop();
        }
        _isStepping = false;
        if (IsDone)
            LeaveCalls();
    }

    private void LeaveCalls()
    {
        // Goes from the innermost outwards, so inner finally blocks run before outer ones.
        while (_calls.TryPop(out var call))
            (call as IDisposable)?.Dispose();
    }

    private bool IsWaitOver() =>
        _awaited switch
        {
            Wait { Condition: { } condition } => condition(),
            Wait wait => Now(wait) >= _deadline,
            IAwaitable awaitable => awaitable.IsDone,
            _ => true,
        };

    private void RunToNextWait()
    {
        while (!IsDone && _calls.TryPeek(out var call))
        {
            if (!call.MoveNext())
                _calls.Pop();
            else if (call.Current is IEnumerator nested)
                _calls.Push(nested);
            else if (BeginWait(call.Current))
                return;
        }
        Stop();
    }

    private bool BeginWait(object? awaited)
    {
        _awaited = awaited;
        _yieldedInPass = RoutineRunner.Pass;
        if (awaited is Wait wait)
            _deadline = Now(wait) + wait.Duration;
        // True means pause here. A condition already met or an awaitable already done lets the
        // routine run on at once, while null or a timed wait, even of zero seconds, pauses until a
        // later pass.
        return awaited is not (IAwaitable or Wait { Condition: not null }) || !IsWaitOver();
    }

    private static double Now(Wait wait) => wait.IsRealTime ? Clock.RealTime : Clock.Time;
}
