/*
 * Sends an event when the node of the component found by WatchComponentAction is disabled.
 */
namespace tovo.Tutorial;

public sealed class WatchDisable : WatchComponentAction
{
    public string? sendEvent { get; init; }

    protected override void Watch(Listeners disabled) => Relay(disabled, sendEvent);
}
