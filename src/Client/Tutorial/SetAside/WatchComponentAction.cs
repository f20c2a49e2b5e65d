namespace tovo.Tutorial;

/// <summary>Watches the node of a component; switching the component alone off does not count.</summary>
public abstract class WatchComponentAction : WatchAction
{
    /// <summary>The name of a class among the target's components, or of a base class.</summary>
    public string behaviour { get; init; } = "";

    /// <summary>Takes precedence over <see cref="behaviour"/>.</summary>
    public Component? component { get; init; }

    public override string? ErrorCheck() =>
        Resolve(gameObject) is { } target && behaviour != "" && ComponentOn(target) == null
            ? "Behaviour missing"
            : null;

    protected abstract void Watch(Listeners disabled);

    protected override void Watch(Node target)
    {
        if (ComponentOn(target) is { } componentTarget)
            Watch(componentTarget.Node.GetOrAdd<Lifetime>().Disabled);
        else
            Log.Warning(" {0} missing behaviour: {1}", target.Name, behaviour);
    }

    private Component? ComponentOn(Node target) =>
        component ?? target.Components.FirstOrDefault(candidate => IsNamed(candidate.GetType()));

    private bool IsNamed(Type? type) =>
        type != null && (type.Name == behaviour || type.FullName == behaviour || IsNamed(type.BaseType));
}
