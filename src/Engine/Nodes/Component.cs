using System.Diagnostics.CodeAnalysis;

namespace Zund.Engine;

/// <summary>
/// Behaviour on a node. The hooks run in the order attached, created, enabled, started, update, late update, disabled,
/// destroyed; an exception in one is logged and the frame goes on.
/// </summary>
public abstract partial class Component
{
    private bool _created;
    private bool _started;

    public Node Node { get; private set; } = null!;
    public bool IsDestroyed { get; private set; }

    /// <summary>Enabled, on a node that is active in the hierarchy.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    public bool Enabled
    {
        get;
        set
        {
            field = value;
            if (Node != null)
                Synchronise();
        }
    } = true;

    /// <summary>Where the component stands in the stage's update lists; -1 outside them.</summary>
    internal int UpdateSlot = -1;
    internal int LateUpdateSlot = -1;

    [return: NotNullIfNotNull(nameof(component))]
    public static implicit operator Node?(Component? component) => component?.Node;

    public T? Get<T>()
        where T : class => Node.Get<T>();

    /// <summary>Switches the component's node on or off.</summary>
    public void SetActive(bool active) => Node.SetActive(active);

    /// <summary>Removes this component alone, at once.</summary>
    public void Remove()
    {
        Enabled = false;
        TearDown();
        Node.Remove(this);
    }

    /// <summary>Runs as the component is put on its node, active or not: the place to build children.</summary>
    protected virtual void OnAttached() { }

    /// <summary>Runs once, when the node is first active.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Runs once, before the first update, so after the creator has configured the component.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisabled() { }

    /// <summary>Runs only if <see cref="OnCreated"/> has.</summary>
    protected virtual void OnDestroyed() { }

    protected virtual void OnPaused(bool paused) { }

    protected virtual void OnQuit() { }

    internal void AttachTo(Node node)
    {
        Node = node;
        OnAttached();
        Synchronise();
    }

    /// <summary>Fires whichever hooks bring the component in line with its node. Safe to call again from a hook.</summary>
    internal void Synchronise()
    {
        if (IsDestroyed)
            return;
        if (!Node.ActiveInHierarchy)
            StopAllRoutines();
        else if (!_created)
        {
            _created = true;
            Run(Hook.Created);
        }

        var running = Enabled && Node.ActiveInHierarchy && !IsDestroyed;
        if (running == IsActiveAndEnabled)
            return;
        IsActiveAndEnabled = running;
        if (running)
            Stage.Enter(this, _started);
        else
            Stage.Leave(this);
        Run(running ? Hook.Enabled : Hook.Disabled);
    }

    internal void EnsureStarted()
    {
        if (_started || !IsActiveAndEnabled)
            return;
        _started = true;
        Run(Hook.Started);
    }

    internal void TearDown()
    {
        if (IsDestroyed)
            return;
        Enabled = false;
        StopAllRoutines();
        if (_created)
            Run(Hook.Destroyed);
        CancelInvoke();
        DisposeSubscriptions();
        IsDestroyed = true;
    }

    internal void Run(Hook hook)
    {
        try
        {
            Dispatch(hook);
        }
        catch (Exception error)
        {
            Log.Error(error, "{Component} on {Node} failed in {Hook}", GetType().Name, Node.Path, hook);
        }
    }

    private void Dispatch(Hook hook)
    {
        switch (hook)
        {
            case Hook.Created:
                OnCreated();
                break;
            case Hook.Enabled:
                OnEnabled();
                break;
            case Hook.Started:
                OnStarted();
                break;
            case Hook.Update:
                OnUpdate();
                break;
            case Hook.LateUpdate:
                OnLateUpdate();
                break;
            case Hook.Disabled:
                DisposeEnabledSubscriptions();
                OnDisabled();
                break;
            case Hook.Destroyed:
                OnDestroyed();
                break;
            case Hook.Paused or Hook.Resumed:
                OnPaused(hook == Hook.Paused);
                break;
            case Hook.Quit:
                OnQuit();
                break;
        }
    }
}
