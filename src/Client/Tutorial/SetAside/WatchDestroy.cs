/*
 * Sends an event when the target is destroyed, through a Lifetime added if missing.
 */
namespace tovo.Tutorial;

public sealed class WatchDestroy : WatchAction
{
    public string? sendEvent { get; init; }

    protected override void Watch(Node target) => Relay(target.GetOrAdd<Lifetime>().Destroyed, sendEvent);
}
