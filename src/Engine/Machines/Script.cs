namespace Zund.Engine;

/// <summary>The everyday actions of a <see cref="StateMachine"/>'s graph.</summary>
public static class Script
{
    /// <summary>Calls a method, sets a property or writes a preference.</summary>
    public static StateAction Do(Action action) => new Call(action);

    /// <summary>Finishes after so many seconds, and then sends the event if there is one.</summary>
    public static StateAction After(double seconds, string? send = null) => new Waiting(null, seconds, send);

    public static StateAction Until(Func<bool> condition, string? send = null) => new Waiting(condition, 0, send);

    /// <summary>Sends the event if the condition holds on entering.</summary>
    public static StateAction If(Func<bool> condition, string send) => new Test(condition, send);

    /// <summary>Shows the node for as long as the state lasts.</summary>
    public static StateAction Showing(Node node) => new Call(() => node.SetActive(true), () => node.SetActive(false));

    private sealed class Call(Action enter, Action? exit = null) : StateAction
    {
        protected override void OnEnter()
        {
            enter();
            Finish();
        }

        protected override void OnExit() => exit?.Invoke();
    }

    private sealed class Test(Func<bool> condition, string send) : StateAction
    {
        protected override void OnEnter()
        {
            if (condition())
                Send(send);
            Finish();
        }
    }

    private sealed class Waiting(Func<bool>? condition, double seconds, string? send) : StateAction
    {
        private double _due;

        protected override void OnEnter()
        {
            _due = Clock.Time + seconds;
            OnUpdate();
        }

        protected override void OnUpdate()
        {
            if (Clock.Time < _due || condition?.Invoke() == false)
                return;
            Send(send);
            Finish();
        }
    }
}
