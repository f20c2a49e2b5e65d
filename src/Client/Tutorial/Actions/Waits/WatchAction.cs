namespace tovo.Tutorial;

/// <summary>Subscribes, once for each visit and for the life of the target. Without a target it stays unfinished.</summary>
public abstract class WatchAction : StateAction
{
    public Func<Node?>? gameObject { get; init; }

    protected abstract void Watch(Node target);

    protected override void OnEnter()
    {
        if (Resolve(gameObject) is { } target)
            Watch(target);
    }

    /// <summary>Sends the event at each notice, whatever the state is by then.</summary>
    protected void Relay(Listeners notice, string? machineEvent)
    {
        notice.Add(() => Send(machineEvent));
        Finish();
    }
}
