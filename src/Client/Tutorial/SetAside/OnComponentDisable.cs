/*
 * Adds a listener that takes itself off when it first fires, so Finish runs once.
 */
namespace tovo.Tutorial;

/// <summary>Finishes at the first disabling.</summary>
public sealed class OnComponentDisable : WatchComponentAction
{
    protected override void Watch(Listeners disabled)
    {
        disabled.Add(Once);

        void Once()
        {
            disabled.Remove(Once);
            Finish();
        }
    }
}
