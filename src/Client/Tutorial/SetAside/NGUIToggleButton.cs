/*
 * Sets a button's Interactable from a condition, once on entering or repeatedly with everyFrame,
 * and can put the earlier value back on leaving.
 */
namespace tovo.Tutorial;

/// <summary>Switches a button on or off. Without a button it stays unfinished.</summary>
public class NGUIToggleButton : StateAction
{
    private Button? button;
    private bool originalInteractable;

    public Func<Node?>? gameObject { get; init; }
    public bool resetOnExit { get; init; }
    public bool everyFrame { get; init; }

    /// <summary>With none, the button is left alone.</summary>
    public Func<bool>? interactable { get; init; }

    protected override void OnEnter()
    {
        if ((button = Resolve(gameObject)?.Get<Button>()) == null)
            return;
        // Must be read before DoAction overwrites it, because OnExit restores this value.
        originalInteractable = button.Interactable;
        DoAction();
        if (!everyFrame)
            Finish();
    }

    protected override void OnUpdate() => DoAction();

    protected override void OnExit()
    {
        // Without a condition nothing was changed, so there is nothing to restore.
        if (resetOnExit && interactable != null)
            button?.Interactable = originalInteractable;
    }

    private void DoAction()
    {
        if (interactable != null)
            button?.Interactable = interactable();
    }
}
