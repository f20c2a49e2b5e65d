namespace Zund.Engine;

/// <summary>Tells others what becomes of its node: <c>node.GetOrAdd&lt;Lifetime&gt;()</c>.</summary>
public sealed class Lifetime : Component
{
    /// <summary>The node was deactivated, by itself or with a parent, or destroyed.</summary>
    public Listeners Disabled { get; } = new();
    public Listeners Destroyed { get; } = new();

    protected override void OnDisabled() => Disabled.Invoke();

    protected override void OnDestroyed() => Destroyed.Invoke();
}
