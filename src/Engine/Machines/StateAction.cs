namespace Zund.Engine;

/// <summary>One thing that a state does. Its public properties are its parameters; it keeps its fields between visits.</summary>
public abstract class StateAction
{
    private bool _isEntered;

    public StateMachine Machine { get; internal set; } = null!;
    public bool IsFinished { get; private set; }

    protected Node Owner => Machine.Node;

    /// <summary>What is wrong with the parameters, or null.</summary>
    public virtual string? ErrorCheck() => null;

    protected virtual void OnEnter() { }

    /// <summary>Runs each frame until the action has finished.</summary>
    protected virtual void OnUpdate() { }

    protected virtual void OnExit() { }

    /// <summary>Counts only while the action's state is the current one.</summary>
    protected void Finish()
    {
        if (!_isEntered)
            return;
        IsFinished = true;
        Machine.Advance();
    }

    protected void Send(string? machineEvent) => Machine.Send(machineEvent);

    /// <summary>A target is looked up when it is needed, as screens are built late. Without one, the owner is meant.</summary>
    protected Node? Resolve(Func<Node?>? target) =>
        (target == null ? Owner : target()) is { IsDestroyed: false } node ? node : null;

    internal void Enter()
    {
        (_isEntered, IsFinished) = (true, false);
        OnEnter();
    }

    internal void Update()
    {
        if (_isEntered && !IsFinished)
            OnUpdate();
    }

    internal void Exit()
    {
        (var wasEntered, _isEntered, IsFinished) = (_isEntered, false, false);
        if (wasEntered)
            OnExit();
    }
}
