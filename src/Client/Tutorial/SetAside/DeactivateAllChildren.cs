/*
 * Switches off a node's direct children on entering, but not the node itself.
 */
namespace tovo.Tutorial;

public sealed class DeactivateAllChildren : InstantAction
{
    public required Func<Node?> gameobj { get; init; }

    protected override void Apply() => Resolve(gameobj)?.Children.ToList().ForEach(child => child.SetActive(false));
}
