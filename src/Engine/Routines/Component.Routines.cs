using System.Collections;

namespace Zund.Engine;

public abstract partial class Component
{
    private List<Routine>? _routines;
    private bool _hasUsedTimers;

    /// <summary>
    /// Runs the first step at once and the rest over later frames, until the node is deactivated. On an inactive node
    /// nothing runs and the handle is done.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps, string? name = null)
    {
        var routine = new Routine(this, steps, name);
        if (!Node.ActiveInHierarchy || IsDestroyed)
        {
            routine.Stop();
            return routine;
        }
        (_routines ??= []).Add(routine);
        RoutineRunner.Add(routine);
        routine.Step();
        return routine;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopRoutine(string name) => _routines?.FindAll(routine => routine.Name == name).ForEach(StopRoutine);

    public void StopAllRoutines()
    {
        while (_routines is [.., var last])
            last.Stop();
    }

    /// <summary>Calls once after a delay in game time, also if the node is hidden by then.</summary>
    public void Invoke(Action action, double delay) => Repeat(action, delay, interval: 0);

    /// <summary>Calls after the first delay and then at every interval, hidden or not. Starting it again stacks.</summary>
    public void Repeat(Action action, double firstDelay, double interval)
    {
        _hasUsedTimers = true;
        if (!IsDestroyed)
            Timers.Start(this, action, firstDelay, interval);
    }

    /// <summary>Cancels every pending call and repeat of that method, or all of this component's.</summary>
    public void CancelInvoke(Action? action = null)
    {
        if (_hasUsedTimers)
            Timers.Cancel(this, action);
    }

    public bool IsInvoking(Action? action = null) => _hasUsedTimers && Timers.IsPending(this, action);

    internal void Forget(Routine routine) => _routines?.Remove(routine);
}
