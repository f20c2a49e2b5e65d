/*
 * Relays an event whenever the target's Lifetime gives notice that it was disabled.
 */
namespace tovo.Tutorial;

public sealed class WatchGameObjectDisable : WatchAction
{
    public string? sendEvent { get; init; }

    protected override void Watch(Node target) => Relay(target.GetOrAdd<Lifetime>().Disabled, sendEvent);
}
